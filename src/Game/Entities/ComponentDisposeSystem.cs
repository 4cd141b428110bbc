namespace Game.Entities;

/// <summary>
/// Disposes components that are removed from an entity, before other handlers of the removal are called. The pool disposes
/// them again, which has no effect.
/// </summary>
public class ComponentDisposeSystem<TEntity>(Context<TEntity> context) : IInitializeSystem
    where TEntity : Entity<TEntity>
{
    public virtual void Initialize()
    {
        // Systems are initialized again after a reset.
        context.EntityCreated -= Watch;
        context.EntityCreated += Watch;
    }

    private static void Watch(TEntity entity) => entity.ComponentRemoved += DisposeComponent;

    private static void DisposeComponent(Entity entity, int index, IComponent component) =>
        (component as IDisposable)?.Dispose();
}
