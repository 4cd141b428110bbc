using Game.Ui;

namespace Game.Entities;

/// <summary>A UI view that shows one entity after another.</summary>
public abstract class LinkableUiView<TEntity> : UiView, ILinkable where TEntity : Entity
{
    private readonly ViewLink<TEntity> _link;

    protected LinkableUiView()
    {
        _link = new ViewLink<TEntity> { Subscribe = Subscribe, Unsubscribe = OnUnsubscribe, Clear = OnClear };

        // OnDestroyed isn't called for views that were never active.
        Lifetime.Add(_link);
    }

    public virtual int Hash => Transform.GetHashCode();

    public virtual void Link(Entity entity) => _link.Link((TEntity)entity);

    public virtual void Unlink() => _link.Unlink();

    /// <param name="unsubscribeEvent">
    /// Add here what has to end with the link. If the entity is destroyed first, that only happens at the next unlinking.
    /// </param>
    protected abstract void Subscribe(TEntity entity, Subscriptions unsubscribeEvent);

    /// <summary>Called when the view is unlinked from an entity that still exists.</summary>
    protected virtual void OnUnsubscribe(TEntity entity)
    {
    }

    /// <summary>Called when the view has no entity any more, but continues to exist.</summary>
    protected virtual void OnClear()
    {
    }

    /// <summary>Unlinks the entity. Subclasses must call this first.</summary>
    protected override void OnDestroyed() => _link.Dispose();
}
