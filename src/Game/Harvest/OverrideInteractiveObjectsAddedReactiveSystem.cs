/*
 * Pushes a repair time that depends on the building's level onto the interactive objects below
 * that building. Connect subscribes to level updates and to respawn reductions for this building's
 * id, then runs Override once itself. Both subscriptions end with the building.
 */
using Game.Buildings;
using Game.Upgrades;
using R3;

namespace Game.Harvest;

/// <summary>Updates how fast the objects around a building grow again, when its level or a technology changes.</summary>
public sealed class OverrideInteractiveObjectsAddedReactiveSystem(GameContext gameContext,
    IRespawnTimeReduction respawnTimeReduction) : ABuildingRoleSystem(gameContext, GameMatcher.OverrideInteractiveObjects)
{
    protected override void Connect(GameEntity entity)
    {
        var building = entity.Building;
        building.LevelView.OnLevelUpdate.Subscribe(_ => Override(entity)).EndWith(building);
        respawnTimeReduction.OnValueAdd.Where(id => id == building.BuildingData.Id).Subscribe(_ => Override(entity))
            .EndWith(building);
        // Covers the level that the building already has, without waiting for a first event.
        Override(entity);
    }

    private static void Override(GameEntity entity)
    {
        var building = entity.Building;
        // Without data for this level, the objects keep the repair time they had.
        if (!entity.OverrideInteractiveObjects.Data.HasOverrideData(building.Level, out var repairTime))
            return;

        // Inactive children are included, so that objects hidden at the moment get the new time
        // too.
        foreach (var harvestable in building.Object.GetAllInChildren<InteractiveObject>(withInactive: true))
            harvestable.OverrideRepairTime(repairTime);
    }
}
