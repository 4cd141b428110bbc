namespace Engine.Entities;

/// <summary>Tells listener components, once a frame, about the entities whose watched component changed.</summary>
/// <param name="watched">The index of the watched component.</param>
public abstract class EventSystem<TEntity>(Context<TEntity> context, int watched, ComponentChange change)
    : ReactiveSystem<TEntity>(context) where TEntity : Entity
{
    // The base constructor calls this; parameters are stored before it runs.
    protected sealed override Collector<TEntity> GetTrigger(Context<TEntity> context) =>
        context.CreateCollector(Matcher<TEntity>.All(watched), change);

    protected override bool Filter(TEntity entity) => entity.HasComponent(watched) == (change == ComponentChange.Added);

    /// <summary>The component whose values the callbacks are told; null when it was removed.</summary>
    protected IComponent? Watched(TEntity entity) => entity.HasComponent(watched) ? entity.GetComponent(watched) : null;

    protected abstract void Call(TEntity listener, TEntity changed, IComponent? watched);
}

/// <summary>The callbacks hang on the changed entity itself.</summary>
public abstract class SelfEventSystem<TEntity>(
    Context<TEntity> context, int watched, ComponentChange change, int listener)
    : EventSystem<TEntity>(context, watched, change) where TEntity : Entity
{
    protected sealed override bool Filter(TEntity entity) => base.Filter(entity) && entity.HasComponent(listener);

    protected sealed override void Execute(List<TEntity> entities)
    {
        foreach (var entity in entities)
        {
            // An earlier callback of this pass may have changed it.
            if (Filter(entity))
                Call(entity, entity, Watched(entity));
        }
    }
}

/// <summary>The callbacks hang on other entities and hear about every change in the context.</summary>
public abstract class AnyEventSystem<TEntity>(
    Context<TEntity> context, int watched, ComponentChange change, int listener)
    : EventSystem<TEntity>(context, watched, change) where TEntity : Entity
{
    private readonly Group<TEntity> _listeners = context.GetGroup(Matcher<TEntity>.All(listener));

    protected sealed override void Execute(List<TEntity> entities)
    {
        foreach (var entity in entities)
        {
            using var _ = ListPool<TEntity>.Get(out var listeners);
            _listeners.GetEntities(listeners);
            foreach (var hearer in listeners)
            {
                // An earlier callback may have ended the entity, or taken the last callback off this hearer.
                if (Filter(entity) && hearer.HasComponent(listener))
                    Call(hearer, entity, Watched(entity));
            }
        }
    }
}
