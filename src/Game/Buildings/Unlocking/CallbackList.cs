namespace Game.Buildings;

/// <summary>
/// A list of callbacks that are called once. An exception in one of them doesn't prevent the others from being called.
/// </summary>
public sealed class CallbackList
{
    private readonly List<Action> _calls = [];

    public void Add(Action? call)
    {
        if (call is not null)
            _calls.Add(call);
    }

    /// <summary>Calls and removes all callbacks. Those that are added during this are kept for the next time.</summary>
    public void InvokeAll()
    {
        var calls = _calls.ToArray();
        _calls.Clear();
        foreach (var call in calls)
            Invoke(call);
    }

    private static void Invoke(Action call)
    {
        try
        {
            call();
        }
        catch (Exception exception)
        {
            Log.Exception(exception, call.Target);
        }
    }
}
