namespace Core.Pools;

/// <summary>An item that brings itself back to its pool.</summary>
public interface IPoolable<T>
{
    /// <param name="release">To be called with the item itself when it is done.</param>
    void SetRelease(Action<T> release);

    /// <summary>Each time the item comes back, before it is switched off.</summary>
    void Reset();
}
