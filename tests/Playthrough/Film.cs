using Engine.Desktop;

namespace Playthrough;

/// <summary>Saves screenshots of what the player sees.</summary>
internal sealed class Film : IDisposable
{
    private readonly GameLoop _loop;
    private readonly string _folder;
    private readonly double _interval;
    private readonly GameWindow _window;
    private PictureSeries? _pictures;

    /// <remarks>Has to be created before the <c>HomePlayer</c>, which replaces the window's input.</remarks>
    /// <param name="interval">Seconds between two screenshots.</param>
    public Film(GameLoop loop, string folder, double interval)
    {
        _loop = loop;
        _folder = folder;
        _interval = interval;
        _window = new GameWindow(loop, "Playthrough", new Vector2(1280, 720), isHidden: true)
        {
            IsFrameNeeded = () => _pictures is { NeedsFrame: true },
        };
    }

    public void Begin() => _pictures = new PictureSeries(_loop, _window, _folder, _interval);

    public void Dispose()
    {
        _pictures?.Dispose();
        _window.Dispose();
    }
}
