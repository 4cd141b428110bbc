using Game.Ui;

namespace Game.Entities;

/// <summary>A view on the screen that follows one entity after another.</summary>
public abstract class LinkableUiView<TEntity> : UiView, ILinkable where TEntity : Entity
{
    private readonly ViewLink<TEntity> _link;

    protected LinkableUiView()
    {
        _link = new ViewLink<TEntity> { Subscribe = Subscribe, Unsubscribe = OnUnsubscribe, Clear = OnClear };
        // Views that were never shown are told of their end in no other way.
        Lifetime.Add(_link);
    }

    public virtual int Hash => Transform.GetHashCode();

    public virtual void Link(Entity entity) => _link.Link((TEntity)entity);

    public virtual void Unlink() => _link.Unlink();

    /// <param name="unsubscribeEvent">
    /// Takes what has to end with the link. If the entity ends first, that happens at the next unlinking only.
    /// </param>
    protected abstract void Subscribe(TEntity entity, UnsubscribeEvent unsubscribeEvent);

    /// <summary>The view lets go of an entity that still lives.</summary>
    protected virtual void OnUnsubscribe(TEntity entity)
    {
    }

    /// <summary>The view shows nothing any more but stays.</summary>
    protected virtual void OnClear()
    {
    }

    /// <summary>Lets go of the entity. Subclasses call this first.</summary>
    protected override void OnDestroyed() => _link.Dispose();
}
