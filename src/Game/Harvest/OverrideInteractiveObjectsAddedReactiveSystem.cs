using Game.Buildings;
using Game.Upgrades;
using R3;

namespace Game.Harvest;

/// <summary>Updates how fast the objects around a building grow again, when its level or a technology changes.</summary>
public sealed class OverrideInteractiveObjectsAddedReactiveSystem(GameContext context,
    IRespawnTimeReduction respawnTimeReduction) : ABuildingRoleSystem(context, GameMatcher.OverrideInteractiveObjects)
{
    protected override void Connect(GameEntity entity)
    {
        var building = entity.BuildingView.BuildingView;
        building.LevelView.OnLevelUpdate.Subscribe(_ => Override(entity)).EndWith(building);
        respawnTimeReduction.OnValueAdd.Where(id => id == building.BuildingData.Id).Subscribe(_ => Override(entity))
            .EndWith(building);
        Override(entity);
    }

    private static void Override(GameEntity entity)
    {
        var building = entity.BuildingView.BuildingView;
        if (!entity.OverrideInteractiveObjects.Data.HasOverrideData(building.Level, out var repairTime))
            return;

        foreach (var harvestable in building.Object.GetAllInChildren<InteractiveObject>(withInactive: true))
            harvestable.OverrideRepairTime(repairTime);
    }
}
