namespace Game.Entities;

/// <summary>Reacts at the end of the frame, when entities that are marked as destroyed can still be read.</summary>
public abstract class CleanupReactiveSystem<TEntity> : ReactiveSystemBase<TEntity>, ICleanupSystem
    where TEntity : Entity<TEntity>
{
    protected CleanupReactiveSystem(Context<TEntity> context) : base(context)
    {
    }

    protected CleanupReactiveSystem(Collector<TEntity> collector) : base(collector)
    {
    }

    public virtual void Cleanup() => React();

    public override string ToString() => GetType().Name;
}
