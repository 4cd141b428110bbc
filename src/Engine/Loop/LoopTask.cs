using Engine.Logging;
using Engine.Scenes;

namespace Engine.Loop;

/// <summary>
/// Something that runs over several frames: a timed call or a tween. Its first step is in the frame after it was
/// started, so that the caller has the handle before anything happens.
/// </summary>
public abstract class LoopTask : IDisposable
{
    private SceneObject? _ownerObject;
    private SceneComponent? _ownerComponent;
    private long _startFrame;

    /// <summary>Whether it was completed, killed, or ended with its owner.</summary>
    public bool HasEnded { get; private set; }

    public bool IsPaused { get; private set; }

    public bool IsRunning => !HasEnded && !IsPaused;

    public void Pause() => IsPaused = true;

    public void Resume() => IsPaused = false;

    /// <summary>Stops the task where it is. Callbacks for its completion aren't called.</summary>
    public void Kill()
    {
        if (HasEnded)
            return;

        HasEnded = true;
        OnEnded();
    }

    void IDisposable.Dispose() => Kill();

    internal bool HasLostOwner => _ownerObject is { IsDestroyed: true }
        || (_ownerComponent is not null && !_ownerComponent.Exists());

    internal void TieTo(SceneObject owner) => _ownerObject = owner;

    internal void TieTo(SceneComponent owner) => _ownerComponent = owner;

    internal void MarkStarted(Clock clock) => _startFrame = clock.Frame;

    /// <summary>Lets the task continue in this frame. Returns false if it has ended.</summary>
    internal bool Step(Clock clock)
    {
        if (HasEnded)
            return false;

        if (HasLostOwner)
        {
            Kill();
            return false;
        }

        if (IsPaused || clock.Frame == _startFrame)
            return true;

        try
        {
            OnStep(clock);
        }
        catch (Exception exception)
        {
            Log.Exception(exception, (object?)_ownerComponent ?? _ownerObject?.Path ?? GetType().Name);
            OnFailed(exception);
        }

        return !HasEnded;
    }

    protected abstract void OnStep(Clock clock);

    /// <summary>A task that throws is killed by default, since it would probably throw again in each frame.</summary>
    protected virtual void OnFailed(Exception exception) => Kill();

    /// <summary>Called once, however the task ended.</summary>
    protected virtual void OnEnded()
    {
    }
}
