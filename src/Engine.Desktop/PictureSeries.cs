using System.Globalization;

namespace Engine.Desktop;

/// <summary>Writes a picture of the window at regular intervals of the loop's time.</summary>
public sealed class PictureSeries : IDisposable
{
    /// <summary>Seconds. What a picture shows is partly found out in those before it.</summary>
    private const double Before = 0.1;

    private readonly GameLoop _loop;
    private readonly GameWindow _window;
    private readonly string _folder;
    private readonly double _interval;
    private double _next;

    /// <exception cref="IOException">The folder can't be made.</exception>
    public PictureSeries(GameLoop loop, GameWindow window, string folder, double interval)
    {
        (_loop, _window, _folder, _interval, _next) = (loop, window, folder, interval, interval);
        Directory.CreateDirectory(folder);
        window.Drawn += Save;
    }

    /// <summary>For whoever draws only what is saved.</summary>
    public bool IsNear => _loop.Clock.UnscaledTime >= _next - Before;

    private bool IsDue => _loop.Clock.UnscaledTime >= _next;

    public void Dispose() => _window.Drawn -= Save;

    private void Save()
    {
        if (!IsDue)
            return;
        var time = _loop.Clock.UnscaledTime;
        // First, so that a folder that can't be written is tried again at the next interval, not in every frame.
        _next = (Math.Floor(time / _interval) + 1) * _interval;
        GameWindow.SavePicture(Path.Combine(_folder, time.ToString("00000.00", CultureInfo.InvariantCulture) + ".png"));
    }
}
