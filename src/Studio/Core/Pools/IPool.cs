namespace Core.Pools;

public interface IPool<T>
{
    T Spawn();

    void Release(T item);
}

/// <summary>An item that returns itself to its pool.</summary>
public interface IPoolable<T>
{
    /// <param name="release">Must be called with the item when it is no longer needed.</param>
    void SetRelease(Action<T> release);

    /// <summary>Called each time the item returns, before it is deactivated.</summary>
    void Reset();
}
