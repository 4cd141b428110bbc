using System.Globalization;

namespace Engine.Desktop;

/// <summary>Saves screenshots of the window at regular intervals of game time.</summary>
public sealed class PictureSeries : IDisposable
{
    /// <summary>
    /// Frames are also drawn during this time before a screenshot, in seconds, as some effects need several frames.
    /// </summary>
    private const double LeadSeconds = 0.1;

    private readonly GameLoop _loop;
    private readonly GameWindow _window;
    private readonly string _folder;
    private readonly double _interval;
    private double _nextTime;

    /// <exception cref="IOException">The folder can't be created.</exception>
    public PictureSeries(GameLoop loop, GameWindow window, string folder, double interval)
    {
        _loop = loop;
        _window = window;
        _folder = folder;
        _interval = interval;
        _nextTime = interval;

        Directory.CreateDirectory(folder);
        window.Drawn += Save;
    }

    /// <summary>Whether a frame has to be drawn. For programs that draw only what is saved.</summary>
    public bool NeedsFrame => _loop.Clock.UnscaledTime >= _nextTime - LeadSeconds;

    private bool IsDue => _loop.Clock.UnscaledTime >= _nextTime;

    public void Dispose() => _window.Drawn -= Save;

    private void Save()
    {
        if (!IsDue)
            return;

        var time = _loop.Clock.UnscaledTime;

        // Set first, so that a failed attempt is repeated after the interval and not in every frame.
        _nextTime = (Math.Floor(time / _interval) + 1) * _interval;
        Screenshot.Save(Path.Combine(_folder, time.ToString("00000.00", CultureInfo.InvariantCulture) + ".png"));
    }
}
