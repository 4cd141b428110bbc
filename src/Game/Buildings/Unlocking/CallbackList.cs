namespace Game.Buildings;

/// <summary>
/// A list of callbacks that are called once. An exception in one of them doesn't prevent the others from being called.
/// </summary>
public sealed class CallbackList
{
    private readonly List<Action> _callbacks = [];

    public void Add(Action? callback)
    {
        if (callback is not null)
            _callbacks.Add(callback);
    }

    /// <summary>Calls and removes all callbacks. Those that are added during this are kept for the next time.</summary>
    public void InvokeAll()
    {
        var callbacks = _callbacks.ToArray();
        _callbacks.Clear();
        foreach (var callback in callbacks)
            Invoke(callback);
    }

    private static void Invoke(Action callback)
    {
        try
        {
            callback();
        }
        catch (Exception exception)
        {
            Log.Exception(exception, callback.Target);
        }
    }
}
