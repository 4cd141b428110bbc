using Game.Buildings;
using R3;

namespace Game.Harvest;

/// <summary>
/// Removes harvestable objects that are in the way when a building reaches a new level. Nothing is saved, since the level
/// determines what has to be removed.
/// </summary>
public sealed class ResourcesDestroyByLevelUpAddedReactiveSystem(GameContext gameContext)
    : ABuildingRoleSystem(gameContext, GameMatcher.ResourcesDestroyByLevelUp)
{
    protected override void Connect(GameEntity entity)
    {
        var building = entity.Building;
        var obstacles = entity.ResourcesDestroyByLevelUp.Data;
        building.OnLevelUp.Subscribe(level => Clear(obstacles, level)).EndWith(building);
        for (var level = 1; level <= building.Level; level++)
            Clear(obstacles, level);
    }

    private static void Clear(OcResourcesDestroyByLevelUp obstacles, int level)
    {
        foreach (var resource in obstacles.ResourcesDestroyByLevel.GetValueOrDefault(level, []))
        {
            if (resource.Exists())
                resource.Object.Destroy();
        }
    }
}
