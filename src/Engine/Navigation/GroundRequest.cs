using Engine.Logging;

namespace Engine.Navigation;

/// <summary>Somebody waits for an update of the ground. Disposing it drops his callback, not the update.</summary>
internal sealed class GroundRequest(Action? completed) : IDisposable
{
    private Action? _completed = completed;

    public void Complete()
    {
        var completed = _completed;
        _completed = null;
        try
        {
            completed?.Invoke();
        }
        catch (Exception exception)
        {
            Log.Exception(exception, nameof(WalkableGround));
        }
    }

    public void Dispose() => _completed = null;
}
