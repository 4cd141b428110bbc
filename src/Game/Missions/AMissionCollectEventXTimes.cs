using Game.Guide;
using Game.World;
using R3;

namespace Game.Missions;

/// <summary>Something has to happen so many times.</summary>
public abstract class AMissionCollectEventXTimes : CountingMission
{
    protected sealed override void Begin() => CollectEvents(() => Add(1));

    protected abstract void CollectEvents(Action onEvent);
}

/// <summary>What happens on islands: the player is shown where the ship lies, and only if he asks.</summary>
public abstract class BattleEventMission : AMissionCollectEventXTimes
{
    [Inject]
    private readonly ShipToIslands _ship = null!;

    public override bool CanShowWay => _ship.Find() is not null;

    public override Tween? FlyToTarget(Action? complete) => FlyToTarget(_ship.Find(), complete);
}

/// <summary>
/// What happens in a window: it opens for whoever asks for the way, if the player has it yet. What he can use there is lit
/// under the name of the kind of mission.
/// </summary>
public abstract class WindowEventMission(Action open, IFeatureUnlockController features, EFeatureUnlockType feature,
    IUiIndicatorService indicators) : AMissionCollectEventXTimes
{
    public override bool CanShowWay => features.IsFeatureActive(feature);

    public override Tween? FlyToTarget(Action? complete)
    {
        if (CanShowWay)
        {
            Light(MissionData.MissionType);
            open();
        }

        complete?.Invoke();
        return null;
    }

    /// <summary>Until the mission ends.</summary>
    protected void Light(string key) => indicators.Active(key).AddTo(Disposable);
}
