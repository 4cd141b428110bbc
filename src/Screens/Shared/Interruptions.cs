using Game.Battle;
using Game.Buildings;

namespace Game.UiViews;

/// <summary>
/// Decides when the game may present something that the player hasn't asked for. While he uses a window, it would cover what
/// he is doing there, or the camera would show it behind the window. Unlocked buildings and new levels wait until then.
/// </summary>
public sealed class Interruptions(IBuildingsController buildingsController, DepartureScene departure, GameLoop loop) : ITick
{
    private IDisposable? _unlockBlock;

    public bool AreAllowed => !departure.HasStarted && !loop.Module<FocusNavigator>().CapturesKeys;

    public void Tick()
    {
        if (!AreAllowed)
        {
            _unlockBlock ??= buildingsController.BlockUnlockBuilding();
            return;
        }

        _unlockBlock?.Dispose();
        _unlockBlock = null;
    }
}
