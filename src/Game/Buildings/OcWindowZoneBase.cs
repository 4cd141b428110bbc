using Game.Entities;
using Game.World;
using R3;

namespace Game.Buildings;

/// <summary>
/// Base class for buildings with a trigger zone that opens a window. The zone is active while the building is built.
/// </summary>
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

    /// <summary>
    /// Called when the building was built or upgraded. Not called for levels that are restored from the saved game.
    /// </summary>
    protected virtual void Remember(int level)
    {
    }
}
