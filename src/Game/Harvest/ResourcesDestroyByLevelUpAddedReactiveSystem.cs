using Game.Buildings;
using R3;

namespace Game.Harvest;

/// <summary>Buildings that grow push away what stands in their way. Nothing is saved: their level says it all.</summary>
public sealed class ResourcesDestroyByLevelUpAddedReactiveSystem(GameContext context)
    : ABuildingRoleSystem(context, GameMatcher.ResourcesDestroyByLevelUp)
{
    protected override void Connect(GameEntity entity)
    {
        var building = entity.BuildingView.BuildingView;
        var inTheWay = entity.ResourcesDestroyByLevelUp.Data;
        building.OnLevelUp.Subscribe(level => Clear(inTheWay, level)).EndWith(building);
        for (var level = 1; level <= building.Level; level++)
            Clear(inTheWay, level);
    }

    private static void Clear(OcResourcesDestroyByLevelUp inTheWay, int level)
    {
        foreach (var resource in inTheWay.ResourcesDestroyByLevel.GetValueOrDefault(level, []))
        {
            if (resource.Exists())
                resource.Object.Destroy();
        }
    }
}
