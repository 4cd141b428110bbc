namespace Engine.Entities;

/// <summary>
/// Ties a view to one entity after another, and each learns of the other's end. Views without a base class of their own
/// derive from <see cref="LinkableView{TEntity}"/> instead.
/// </summary>
public sealed class ViewLink<TEntity> : IDisposable where TEntity : Entity
{
    private readonly EntityLink _link = new();
    private readonly UnsubscribeEvent _unsubscribe = new();
    private bool _isViewEnding;

    /// <summary>Gets what has to end when the view lets go of the entity.</summary>
    public required Action<TEntity, UnsubscribeEvent> Subscribe { get; init; }

    /// <summary>The view lets go of an entity that still lives.</summary>
    public required Action<TEntity> Unsubscribe { get; init; }

    /// <summary>The view stays and shows nothing any more.</summary>
    public required Action Clear { get; init; }

    /// <summary>
    /// The view lets go of a dying entity while it still has its components. Otherwise it hears of the end afterwards,
    /// and what it subscribed ends with its next entity.
    /// </summary>
    public bool LetsGoBeforeEnd { get; init; }

    public TEntity? Entity => (TEntity?)_link.Entity;

    public void Link(TEntity entity)
    {
        _link.Link(entity);
        Forget(entity);
        if (LetsGoBeforeEnd)
            entity.BeforeDestroy += LetGo;
        else
            entity.AfterDestroy += LetGo;
        Subscribe(entity, _unsubscribe);
    }

    public void Unlink()
    {
        if (_link.Entity is { } entity)
            LetGo(entity);
    }

    /// <summary>For the end of the view.</summary>
    public void Dispose()
    {
        _isViewEnding = true;
        Unlink();
    }

    private void LetGo(Entity entity)
    {
        _link.Unlink();
        if (entity.IsEnabled)
        {
            Forget(entity);
            _unsubscribe.Invoke();
            Unsubscribe((TEntity)entity);
        }

        if (!_isViewEnding)
            Clear();
    }

    private void Forget(Entity entity)
    {
        entity.BeforeDestroy -= LetGo;
        entity.AfterDestroy -= LetGo;
    }
}
