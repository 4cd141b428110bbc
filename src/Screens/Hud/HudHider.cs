using Game.Levels;
using Game.World;

namespace Game.UiViews;

/// <summary>
/// Hides the buttons at the edges of the screen while the camera shows the player something, and locks those in the world.
/// </summary>
public sealed class HudHider(ITargetCameraController targetCameraController, LevelOpening levelOpening, GameLoop loop)
    : ITick, IDisposable
{
    private readonly HudAreas _hud = loop.Module<HudAreas>();
    private readonly Canvases _canvases = loop.Module<Canvases>();

    public void Tick() => SetHidden(!levelOpening.IsComplete || targetCameraController.IsBlockFollowToLeader);

    public void Dispose() => SetHidden(false);

    private void SetHidden(bool isHidden)
    {
        _canvases.IsWorldLocked = isHidden;
        _hud.IsPartlyHidden = isHidden;
    }
}
