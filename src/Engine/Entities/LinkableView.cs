using Engine.Scenes;

namespace Engine.Entities;

/// <summary>A component that shows an entity. Scene object and entity learn of each other's end.</summary>
public abstract class LinkableView<TEntity> : SceneComponent where TEntity : Entity
{
    private readonly EntityLink _link = new();
    private readonly UnsubscribeEvent _unsubscribe = new();
    private bool _isEnding;

    // Objects that were never active are told of their end in no other way.
    protected LinkableView() => Lifetime.Add(new Ending(this));

    public void Link(TEntity entity)
    {
        if (!_link.Link(entity))
            return;
        entity.BeforeDestroy += LetGo;
        Subscribe(entity, _unsubscribe);
    }

    public void Unlink()
    {
        if (_link.Entity is { } entity)
            LetGo(entity);
    }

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
    protected override void OnDestroyed() => End();

    private void LetGo(Entity entity)
    {
        _link.Unlink();
        if (entity.IsEnabled)
        {
            entity.BeforeDestroy -= LetGo;
            _unsubscribe.Invoke();
            OnUnsubscribe();
        }

        if (!_isEnding)
            OnClear();
    }

    private void End()
    {
        _isEnding = true;
        Unlink();
    }

    private sealed class Ending(LinkableView<TEntity> view) : IDisposable
    {
        public void Dispose() => view.End();
    }
}
