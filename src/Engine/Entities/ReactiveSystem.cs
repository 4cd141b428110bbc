namespace Engine.Entities;

/// <summary>
/// Reacts to changed entities. Subclasses define which changes are collected, which of the entities
/// still qualify when the system runs, and what to do with them.
/// </summary>
public abstract class ReactiveSystemBase<TEntity> : IReactiveSystem where TEntity : Entity<TEntity>
{
    private readonly Collector<TEntity> _collector;

    /// <summary>Calls <see cref="GetTrigger"/> before the constructor of the subclass has run.</summary>
    protected ReactiveSystemBase(Context<TEntity> context) => _collector = GetTrigger(context);

    protected ReactiveSystemBase(Collector<TEntity> collector) => _collector = collector;

    public virtual void Activate() => _collector.Activate();

    public virtual void Deactivate() => _collector.Deactivate();

    public virtual void Clear() => _collector.Clear();

    protected abstract Collector<TEntity> GetTrigger(Context<TEntity> context);

    /// <summary>Checked when the system runs, since the entity may have changed again after it was collected.</summary>
    protected abstract bool Filter(TEntity entity);

    protected abstract void Execute(List<TEntity> entities);

    protected void React()
    {
        if (_collector.Count == 0)
            return;

        using var changedLease = ListPool<TEntity>.Get(out var changedEntities);
        using var entitiesLease = ListPool<TEntity>.Get(out var entities);
        _collector.MoveTo(changedEntities);
        try
        {
            foreach (var entity in changedEntities)
            {
                if (!Filter(entity))
                    continue;

                entity.Retain(this);
                entities.Add(entity);
            }

            if (entities.Count > 0)
                Execute(entities);
        }
        finally
        {
            foreach (var entity in entities)
                entity.Release(this);
        }
    }
}

/// <summary>Reacts in the update phase.</summary>
public abstract class ReactiveSystem<TEntity>(Context<TEntity> context) : ReactiveSystemBase<TEntity>(context),
    IUpdateSystem where TEntity : Entity<TEntity>
{
    public virtual void Update() => React();
}
