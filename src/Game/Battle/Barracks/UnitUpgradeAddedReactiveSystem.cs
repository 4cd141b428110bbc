using Game.Buildings;
using Game.World;

namespace Game.Battle;

public interface IUnitUpgradeAddedReactiveSystem : IWindowZoneSystem;

/// <summary>Handles the zones in which soldiers can be upgraded. They close at the victory.</summary>
public sealed class UnitUpgradeAddedReactiveSystem(GameContext context, SignalBus signalBus)
    : AWindowZoneSystem(context, GameMatcher.UnitUpgrade), IUnitUpgradeAddedReactiveSystem
{
    protected override TriggerZone? GetZone(GameEntity entity) => entity.UnitUpgrade.Data.ActivateTriggerZone;

    protected override void Connect(GameEntity entity)
    {
        base.Connect(entity);
        if (GetZone(entity) is { } zone)
            signalBus.OnVictory(() => zone.Show(false)).EndWith(zone);
    }
}
