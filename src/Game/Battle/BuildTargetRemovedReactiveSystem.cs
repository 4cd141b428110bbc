/*
 * Reacts to entities being marked as destroyed and removes the indicator that
 * BuildTargetAddedReactiveSystem added when it connected the building.
 */
using Game.Entities;
using Game.Units;

namespace Game.Battle;

/// <summary>Removes the health bars of destroyed buildings.</summary>
public sealed class BuildTargetRemovedReactiveSystem(
    GameContext gameContext,
    IUiCharactersIndicatorViewPresenter charactersIndicator)
    : CleanupReactiveSystem<GameEntity>(gameContext)
{
    protected override Collector<GameEntity> GetTrigger(Context<GameEntity> context) =>
        context.CreateCollector(GameMatcher.Destroyed);

    /// <summary>
    /// Other entities can be marked as destroyed too, so only those with a building target pass.
    /// </summary>
    protected override bool Filter(GameEntity entity) => entity is { HasBuildingTarget: true, IsDestroyed: true };

    protected override void Execute(List<GameEntity> entities)
    {
        foreach (var entity in entities)
            charactersIndicator.RemoveBuildingIndicator(entity);
    }
}
