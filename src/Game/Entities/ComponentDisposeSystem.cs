namespace Game.Entities;

/// <summary>
/// Disposes what is taken off an entity while the other listeners of the removal are still to come. The pool disposes
/// it once more, which finds nothing left to do.
/// </summary>
public class ComponentDisposeSystem<TEntity>(Context<TEntity> context) : IInitializeSystem
    where TEntity : Entity<TEntity>
{
    public virtual void Initialize()
    {
        // A restarted world initialises its systems again.
        context.EntityCreated -= Watch;
        context.EntityCreated += Watch;
    }

    private static void Watch(TEntity entity) => entity.ComponentRemoved += DisposeComponent;

    private static void DisposeComponent(Entity entity, int index, IComponent component) =>
        (component as IDisposable)?.Dispose();
}
