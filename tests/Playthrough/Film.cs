using System.Numerics;
using Engine.Desktop;
using Engine.Loop;

namespace Playthrough;

/// <summary>Pictures of what somebody would see who looked over the player's shoulder.</summary>
internal sealed class Film : IDisposable
{
    private const double Interval = 1.5;

    private readonly GameLoop _loop;
    private readonly string _folder;
    private readonly GameWindow _window;
    private PictureSeries? _pictures;

    /// <remarks>It has to be there before the player, who takes the controls.</remarks>
    public Film(GameLoop loop, string folder)
    {
        (_loop, _folder) = (loop, folder);
        _window = new GameWindow(loop, "Playthrough", new Vector2(1280, 720), isHidden: true)
        {
            WantsPicture = () => _pictures is { IsDue: true },
        };
    }

    public void Begin() => _pictures = new PictureSeries(_loop, _window, _folder, Interval);

    public void Dispose()
    {
        _pictures?.Dispose();
        _window.Dispose();
    }
}
