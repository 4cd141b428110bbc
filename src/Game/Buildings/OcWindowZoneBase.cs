using Game.Entities;
using Game.World;
using R3;

namespace Game.Buildings;

/// <summary>A building whose zone leads to a window. The zone is there as long as the building stands.</summary>
public abstract class OcWindowZoneBase : ObjectComponent
{
    public TriggerZone? ActivateTriggerZone { get; init; }

    public override void Init()
    {
        if (Get<BuildingView>() is not { } building)
            return;
        ActivateTriggerZone?.Show(building.Level > 0);
        building.OnLevelChange.Subscribe(level => ActivateTriggerZone?.Show(level > 0)).AddTo(Disposable);
        building.OnLevelUp.Subscribe(Remember).AddTo(Disposable);
    }

    /// <summary>The building has risen while the game was running.</summary>
    protected virtual void Remember(int level)
    {
    }
}
