namespace Game.Buildings;

/// <summary>Base class of systems that set up the buildings with a certain component when they are added to the level.</summary>
/// <param name="role">Matches the component that the buildings must have.</param>
public abstract class ABuildingRoleSystem(GameContext gameContext, Matcher<GameEntity> role)
    : ReactiveSystem<GameEntity>(gameContext)
{
    protected override Collector<GameEntity> GetTrigger(Context<GameEntity> context) => context.CreateCollector(role);

    protected override bool Filter(GameEntity entity) =>
        entity is { HasBuildingView: true, IsDestroyed: false } && role.Matches(entity);

    protected override void Execute(List<GameEntity> entities) => entities.ForEach(Connect);

    /// <summary>Called once for each building.</summary>
    protected abstract void Connect(GameEntity entity);
}
