namespace Core.Pools;

/// <summary>
/// Hands out the item that came back last, or makes one. Each item is released once, to the pool that it is from.
/// </summary>
/// <param name="capacity">How many are made ahead; no upper bound.</param>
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

    /// <summary>Idle items stay: they belong to their scene.</summary>
    public virtual void Dispose()
    {
    }

    /// <summary>Makes the items ahead. A subclass calls it once it can make any.</summary>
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
