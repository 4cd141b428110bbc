using Game.Guide;
using Game.Ui;
using R3;

namespace Game.Missions;

/// <summary>A mission that counts events, such as won battles.</summary>
public abstract class AMissionCollectEventXTimes : CountingMission
{
    protected sealed override void Begin() => CollectEvents(() => AddToCount(1));

    protected abstract void CollectEvents(Action onEvent);
}

/// <summary>
/// A mission that is done on islands. It has no arrow, but the camera shows the ship if the player asks where to go.
/// </summary>
public abstract class BattleEventMission : AMissionCollectEventXTimes
{
    [Inject]
    private readonly ShipToIslands _ship = null!;

    public override bool CanShowTarget => _ship.Find() is not null;

    public override Tween? FlyToTarget(Action? complete) => FlyToTarget(_ship.Find(), complete);
}

/// <summary>
/// A mission that is done in a window, which opens when the player asks where to go. Buttons that are registered under the
/// mission type are highlighted there.
/// </summary>
public abstract class WindowEventMission(
    Action openWindow,
    IFeatureUnlockController featureUnlockController,
    EFeatureUnlockType feature,
    IUiIndicatorService uiIndicatorService) : AMissionCollectEventXTimes
{
    public override bool CanShowTarget => featureUnlockController.IsFeatureActive(feature);

    public override Tween? FlyToTarget(Action? complete)
    {
        if (CanShowTarget)
        {
            HighlightButtons(MissionData.MissionType);
            openWindow();
        }

        complete?.Invoke();
        return null;
    }

    /// <summary>Highlights buttons until the mission ends.</summary>
    protected void HighlightButtons(string key) => uiIndicatorService.Active(key).AddTo(Disposable);
}
