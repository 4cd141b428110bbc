namespace Game.Buildings;

/// <summary>Brings the buildings of one role to life as they come into the level.</summary>
/// <param name="role">The component that makes a building one of them.</param>
public abstract class ABuildingRoleSystem(GameContext context, Matcher<GameEntity> role)
    : ReactiveSystem<GameEntity>(context)
{
    protected override Collector<GameEntity> GetTrigger(Context<GameEntity> context) => context.CreateCollector(role);

    protected override bool Filter(GameEntity entity) =>
        entity is { HasBuildingView: true, IsDestroyed: false } && role.Matches(entity);

    protected override void Execute(List<GameEntity> entities) => entities.ForEach(Connect);

    /// <summary>Once for each building.</summary>
    protected abstract void Connect(GameEntity entity);
}
