using Engine.Desktop;

namespace Playthrough;

/// <summary>Pictures of what somebody would see who looked over the player's shoulder.</summary>
internal sealed class Film : IDisposable
{
    private readonly GameLoop _loop;
    private readonly string _folder;
    private readonly double _interval;
    private readonly GameWindow _window;
    private PictureSeries? _pictures;

    /// <remarks>It has to be there before the player, who takes the controls.</remarks>
    /// <param name="interval">Seconds between two pictures.</param>
    public Film(GameLoop loop, string folder, double interval)
    {
        (_loop, _folder, _interval) = (loop, folder, interval);
        _window = new GameWindow(loop, "Playthrough", new Vector2(1280, 720), isHidden: true)
        {
            WantsPicture = () => _pictures is { IsNear: true },
        };
    }

    public void Begin() => _pictures = new PictureSeries(_loop, _window, _folder, _interval);

    public void Dispose()
    {
        _pictures?.Dispose();
        _window.Dispose();
    }
}
