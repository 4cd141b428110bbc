using Engine.Scenes;

namespace Engine.Entities;

/// <summary>A component that shows an entity. Scene object and entity learn of each other's end.</summary>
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
            LetsGoBeforeEnd = true,
        };
        // Objects that were never active are told of their end in no other way.
        Lifetime.Add(_link);
    }

    public void Link(TEntity entity)
    {
        if (_link.Entity != entity)
            _link.Link(entity);
    }

    public void Unlink() => _link.Unlink();

    /// <param name="unsubscribe">Takes what has to end when the view lets go of the entity.</param>
    protected virtual void Subscribe(TEntity entity, UnsubscribeEvent unsubscribe)
    {
    }

    /// <summary>The view lets go of an entity that still lives.</summary>
    protected virtual void OnUnsubscribe()
    {
    }

    /// <summary>The entity is gone but the scene object stays, unless this ends it as well.</summary>
    protected virtual void OnClear()
    {
    }

    /// <summary>Lets go of the entity. Subclasses call this first.</summary>
    protected override void OnDestroyed() => _link.Dispose();
}
