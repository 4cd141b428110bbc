using Engine.Scenes;

namespace Engine.Entities;

/// <summary>
/// Base class for components that show an entity. If the entity or the scene object is destroyed, the link ends.
/// </summary>
public abstract class LinkableView<TEntity> : SceneComponent where TEntity : Entity
{
    private readonly ViewLink<TEntity> _link;

    protected LinkableView()
    {
        _link = new ViewLink<TEntity>
        {
            Subscribe = Subscribe,
            Unsubscribe = _ => OnUnsubscribe(),
            Clear = OnClear,
            UnlinksBeforeDestroy = true,
        };

        // Objects that were never active aren't notified in any other way when they are destroyed.
        Lifetime.Add(_link);
    }

    public void Link(TEntity entity)
    {
        if (_link.Entity != entity)
            _link.Link(entity);
    }

    public void Unlink() => _link.Unlink();

    /// <param name="unsubscribe">Collects what should end when the view is unlinked.</param>
    protected virtual void Subscribe(TEntity entity, Subscriptions unsubscribe)
    {
    }

    /// <summary>Called when the view is unlinked, while the entity still has its components.</summary>
    protected virtual void OnUnsubscribe()
    {
    }

    /// <summary>
    /// Called after the view was unlinked, unless the view itself is being destroyed.
    /// By default, the scene object stays as it is.
    /// </summary>
    protected virtual void OnClear()
    {
    }

    /// <summary>Unlinks the view. Subclasses must call this first.</summary>
    protected override void OnDestroyed() => _link.Dispose();
}
