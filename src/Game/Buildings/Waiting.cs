namespace Game.Buildings;

/// <summary>Those who want to be told of something once. One who fails keeps nobody else from his turn.</summary>
public sealed class Waiting
{
    private readonly List<Action> _calls = [];

    public bool IsEmpty => _calls.Count == 0;

    public void Add(Action? call)
    {
        if (call is not null)
            _calls.Add(call);
    }

    /// <summary>Whoever asks again meanwhile waits for the next time.</summary>
    public void Tell()
    {
        var calls = _calls.ToArray();
        _calls.Clear();
        foreach (var call in calls)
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
}
