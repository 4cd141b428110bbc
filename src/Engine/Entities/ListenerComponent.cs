namespace Engine.Entities;

/// <summary>Callbacks on an entity. Event systems call them in the order in which they were added.</summary>
public abstract class ListenerComponent<TDelegate> : IComponent, IDisposable where TDelegate : Delegate
{
    private TDelegate? _delegate;

    /// <summary>Never changes itself: callbacks that are added or removed during a call don't affect it.</summary>
    public TDelegate? Delegate => _delegate;

    public bool IsEmpty => _delegate is null;

    public void Add(TDelegate callback) =>
        Replace(callback, static (all, one) => (TDelegate)System.Delegate.Combine(all, one));

    /// <summary>Removes the last callback that is equal to this one.</summary>
    public void Remove(TDelegate callback) =>
        Replace(callback, static (all, one) => (TDelegate?)System.Delegate.Remove(all, one));

    public virtual void Dispose()
    {
        _delegate = null;
        GC.SuppressFinalize(this);
    }

    private void Replace(TDelegate callback, Func<TDelegate?, TDelegate, TDelegate?> change)
    {
        // Repeated if another thread has changed the delegate meanwhile.
        TDelegate? previous;
        do
        {
            previous = _delegate;
        }
        while (Interlocked.CompareExchange(ref _delegate, change(previous, callback), previous) != previous);
    }
}

internal sealed class ListenerSubscription<TDelegate>(
    int creationIndex, TDelegate callback, Action<int, TDelegate> unsubscribe) : IDisposable where TDelegate : Delegate
{
    private Action<int, TDelegate>? _unsubscribe = unsubscribe;

    public void Dispose() => Interlocked.Exchange(ref _unsubscribe, null)?.Invoke(creationIndex, callback);
}
