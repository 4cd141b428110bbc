using Engine.Entities;
using Libs.OpenUI;

namespace Game.EcsCore.Linkables.Impls;

/// <summary>A view on the screen that follows one entity after another.</summary>
public abstract class LinkableUiView<TEntity> : UiView, ILinkable where TEntity : Entity
{
    private readonly EntityLink _entityLink = new();
    private readonly UnsubscribeEvent _unsubscribeEvent = new();
    private bool _destroyed;

    // Views that were never shown are told of their end in no other way.
    protected LinkableUiView() => Lifetime.Add(new Ending(this));

    public virtual int Hash => Transform.GetHashCode();

    public virtual void Link(Entity entity)
    {
        var shown = (TEntity)entity;
        _entityLink.Link(entity);
        entity.AfterDestroy -= LetGo;
        entity.AfterDestroy += LetGo;
        Subscribe(shown, _unsubscribeEvent);
    }

    public virtual void Unlink()
    {
        if (_entityLink.Entity is { } entity)
            LetGo(entity);
    }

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
    protected override void OnDestroyed() => End();

    private void LetGo(Entity entity)
    {
        _entityLink.Unlink();
        if (entity.IsEnabled)
        {
            entity.AfterDestroy -= LetGo;
            _unsubscribeEvent.Invoke();
            OnUnsubscribe((TEntity)entity);
        }

        if (!_destroyed)
            OnClear();
    }

    private void End()
    {
        _destroyed = true;
        Unlink();
    }

    private sealed class Ending(LinkableUiView<TEntity> view) : IDisposable
    {
        public void Dispose() => view.End();
    }
}
