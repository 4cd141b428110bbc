using Engine.Logging;

namespace Engine.Navigation;

/// <summary>A request to update the ground. Disposing it cancels the callback, but not the update.</summary>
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
