/*
 * Connects views with the handlers that keep them up to date. The constructor indexes the
 * factories by view class, and the trigger collects entities whose UiViews component changes.
 * Execute then looks up the factory for each view and initializes a new handler with the entity
 * and the view.
 */
namespace Game.Entities;

/// <summary>
/// Creates a handler for every view that is added to an entity. The class of the view determines the type of the handler.
/// </summary>
public sealed class ViewsAddedReactiveSystem : ReactiveSystem<GameEntity>
{
    private readonly Dictionary<Type, IEntityViewHandlerFactory> _entityViewHandlerFactories = [];

    public ViewsAddedReactiveSystem(GameContext gameContext,
        IReadOnlyList<IEntityViewHandlerFactory> factories) : base(gameContext)
    {
        foreach (var factory in factories)
        {
            // The first factory for a view class wins; later ones are only logged.
            if (!_entityViewHandlerFactories.TryAdd(factory.ViewType, factory))
                Log.Error($"Cannot add factory for type: {factory.ViewType}");
        }
    }

    protected override Collector<GameEntity> GetTrigger(Context<GameEntity> context) =>
        context.CreateCollector(GameMatcher.UiViews);

    /// <summary>
    /// An entity can lose its views or be destroyed between being collected and being processed.
    /// </summary>
    protected override bool Filter(GameEntity entity) => entity.HasUiViews && !entity.IsDestroyed;

    protected override void Execute(List<GameEntity> entities)
    {
        foreach (var entity in entities)
        {
            foreach (var view in entity.UiViews.Value)
            {
                // Looks for the exact runtime class, so a subclass of a bound view needs its own
                // binding.
                if (_entityViewHandlerFactories.TryGetValue(view.GetType(), out var factory))
                    factory.Create().Initialize(entity, view);
                else
                    Log.Error($"No view factory: {view.GetType().Name}", view);
            }
        }
    }
}
