/*
 * Destroys the objects listed for each level a building has reached. Execute subscribes to later
 * level-ups and then goes through the levels already reached, so a building that is loaded at a
 * higher level clears the same objects as one that grew during play.
 */
using Engine.Entities;
using Engine.Scenes;
using Game.ObjectComponents.Buildings;
using R3;

namespace Game.Systems.WorldObjects;

/// <summary>Buildings that grow push away what stands in their way. Nothing is saved: their level says it all.</summary>
public sealed class ResourcesDestroyByLevelUpAddedReactiveSystem(GameContext context)
    : ReactiveSystem<GameEntity>(context)
{
    protected override Collector<GameEntity> GetTrigger(Context<GameEntity> context) =>
        context.CreateCollector(GameMatcher.ResourcesDestroyByLevelUp);

    protected override bool Filter(GameEntity entity) =>
        entity is { HasResourcesDestroyByLevelUp: true, HasBuildingView: true, IsDestroyed: false };

    protected override void Execute(List<GameEntity> entities)
    {
        foreach (var entity in entities)
        {
            var building = entity.BuildingView.BuildingView;
            var inTheWay = entity.ResourcesDestroyByLevelUp.Data;
            building.OnLevelUp.Subscribe(level => Clear(inTheWay, level)).EndWith(building);
            // At level 3 this clears the lists of 1, 2 and 3; at level 0 it does nothing.
            for (var level = 1; level <= building.Level; level++)
                Clear(inTheWay, level);
        }
    }

    private static void Clear(OcResourcesDestroyByLevelUp inTheWay, int level)
    {
        foreach (var resource in inTheWay.ResourcesDestroyByLevel.GetValueOrDefault(level, []))
        {
            // An object may be gone already, for example if it is listed under two levels.
            if (resource.Exists())
                resource.Object.Destroy();
        }
    }
}
