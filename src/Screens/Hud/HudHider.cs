using Game.Levels;
using Game.World;

namespace Game.UiViews;

/// <summary>Hides the buttons at the edges of the screen while the camera shows the player something.</summary>
public sealed class HudHider(ITargetCameraController camera, LevelOpening opening, GameLoop loop) : ITick, IDisposable
{
    private readonly HudAreas _hud = loop.Module<HudAreas>();

    public void Tick() => _hud.IsAside = !opening.IsComplete || camera.IsBlockFollowToLeader;

    public void Dispose() => _hud.IsAside = false;
}
