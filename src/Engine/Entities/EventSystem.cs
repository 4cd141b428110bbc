namespace Engine.Entities;

/// <summary>Notifies listener components, once a frame, about entities whose watched component has changed.</summary>
/// <param name="watched">Index of the watched component.</param>
public abstract class EventSystem<TEntity>(Context<TEntity> context, int watched, ComponentChange change)
    : ReactiveSystem<TEntity>(context) where TEntity : Entity<TEntity>
{
    // Called by the base constructor, which works because the parameters are stored before it runs.
    protected sealed override Collector<TEntity> GetTrigger(Context<TEntity> context) =>
        context.CreateCollector(Matcher<TEntity>.All(watched), change);

    protected override bool Filter(TEntity entity) => entity.HasComponent(watched) == (change == ComponentChange.Added);

    /// <summary>The component whose values the callbacks get; null if it was removed.</summary>
    protected IComponent? GetWatched(TEntity entity) => entity.HasComponent(watched) ? entity.GetComponent(watched) : null;

    protected abstract void Call(TEntity listener, TEntity changed, IComponent? watched);
}

/// <summary>Notifies listeners on the changed entity itself.</summary>
public abstract class SelfEventSystem<TEntity>(
    Context<TEntity> context, int watched, ComponentChange change, int listener)
    : EventSystem<TEntity>(context, watched, change) where TEntity : Entity<TEntity>
{
    protected sealed override bool Filter(TEntity entity) => base.Filter(entity) && entity.HasComponent(listener);

    protected sealed override void Execute(List<TEntity> entities)
    {
        foreach (var entity in entities)
        {
            // An earlier callback may have changed the entity.
            if (Filter(entity))
                Call(entity, entity, GetWatched(entity));
        }
    }
}

/// <summary>Notifies listeners on other entities about every change in the context.</summary>
public abstract class AnyEventSystem<TEntity>(
    Context<TEntity> context, int watched, ComponentChange change, int listener)
    : EventSystem<TEntity>(context, watched, change) where TEntity : Entity<TEntity>
{
    private readonly Group<TEntity> _listeners = context.GetGroup(Matcher<TEntity>.All(listener));

    protected sealed override void Execute(List<TEntity> entities)
    {
        foreach (var entity in entities)
        {
            using var _ = ListPool<TEntity>.Get(out var listeners);
            _listeners.GetEntities(listeners);
            foreach (var receiver in listeners)
            {
                // An earlier callback may have destroyed the entity, or removed the last callback from this listener.
                if (Filter(entity) && receiver.HasComponent(listener))
                    Call(receiver, entity, GetWatched(entity));
            }
        }
    }
}
