namespace Core.Pools;

/// <summary>
/// Reuses items, the one returned last first. If there are none, it creates another. An item must be released only once,
/// and to the pool that created it.
/// </summary>
/// <param name="capacity">Number of items to create in advance. The pool can grow beyond it.</param>
public abstract class APool<T>(int capacity) : IPool<T>, IDisposable
{
    private readonly Stack<T> _pool = new(capacity);

    public virtual T Spawn()
    {
        if (!_pool.TryPop(out var item))
            item = InternalCreate();
        OnSpawned(item);
        return item;
    }

    public virtual void Release(T item)
    {
        OnRelease(item);
        _pool.Push(item);
    }

    /// <summary>Ends the pool. Idle items aren't destroyed, as they belong to their scene.</summary>
    public virtual void Dispose()
    {
    }

    /// <summary>Creates items in advance. Subclasses must call this as soon as they can create any.</summary>
    protected virtual void Initialize()
    {
        for (var i = 0; i < capacity; i++)
            _pool.Push(InternalCreate());
    }

    protected virtual void OnSpawned(T item)
    {
    }

    protected virtual void OnCreated(T item)
    {
    }

    protected virtual void OnRelease(T item)
    {
    }

    protected abstract T AllocNew();

    private T InternalCreate()
    {
        var item = AllocNew();
        OnCreated(item);
        return item;
    }
}
