using Game.Buildings;
using Game.World;

namespace Game.Battle;

public interface IUnitUpgradeAddedReactiveSystem : IWindowZoneSystem;

/// <summary>Handles the zones in which soldiers can be upgraded.</summary>
public sealed class UnitUpgradeAddedReactiveSystem(GameContext context)
    : AWindowZoneSystem(context, GameMatcher.UnitUpgrade), IUnitUpgradeAddedReactiveSystem
{
    protected override TriggerZone? GetZone(GameEntity entity) => entity.UnitUpgrade.Data.ActivateTriggerZone;
}
