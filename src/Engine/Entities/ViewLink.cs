namespace Engine.Entities;

/// <summary>
/// Links a view to one entity at a time. If either is destroyed, the link ends. Views that have no other base
/// class can derive from <see cref="LinkableView{TEntity}"/> instead.
/// </summary>
public sealed class ViewLink<TEntity> : IDisposable where TEntity : Entity
{
    private readonly EntityLink _link = new();
    private readonly Subscriptions _subscriptions = new();
    private bool _isViewDestroyed;

    /// <summary>
    /// Called when an entity is linked. Also gets the list to which it adds what should end when the view is unlinked.
    /// </summary>
    public required Action<TEntity, Subscriptions> Subscribe { get; init; }

    /// <summary>Called when the view is unlinked, if the entity still has its components.</summary>
    public required Action<TEntity> Unsubscribe { get; init; }

    /// <summary>Called after the view was unlinked, unless the view itself is being destroyed.</summary>
    public required Action Clear { get; init; }

    /// <summary>
    /// Unlinks the view before its entity is destroyed, while that still has its components. Otherwise the view is
    /// unlinked afterwards, and its subscriptions end only with those of its next entity.
    /// </summary>
    public bool UnlinksBeforeDestroy { get; init; }

    public TEntity? Entity => (TEntity?)_link.Entity;

    public void Link(TEntity entity)
    {
        _link.Link(entity);
        RemoveHandlers(entity);
        if (UnlinksBeforeDestroy)
            entity.BeforeDestroy += UnlinkFrom;
        else
            entity.AfterDestroy += UnlinkFrom;
        Subscribe(entity, _subscriptions);
    }

    public void Unlink()
    {
        if (_link.Entity is { } entity)
            UnlinkFrom(entity);
    }

    /// <summary>Call this when the view is destroyed.</summary>
    public void Dispose()
    {
        _isViewDestroyed = true;
        Unlink();
    }

    private void UnlinkFrom(Entity entity)
    {
        _link.Unlink();
        if (entity.IsEnabled)
        {
            RemoveHandlers(entity);
            _subscriptions.EndAll();
            Unsubscribe((TEntity)entity);
        }

        if (!_isViewDestroyed)
            Clear();
    }

    private void RemoveHandlers(Entity entity)
    {
        entity.BeforeDestroy -= UnlinkFrom;
        entity.AfterDestroy -= UnlinkFrom;
    }
}
