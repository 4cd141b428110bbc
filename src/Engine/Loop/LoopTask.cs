using Engine.Logging;
using Engine.Scenes;

namespace Engine.Loop;

/// <summary>
/// Something that goes on over frames: a timed call or a tween. It takes its first step in the frame after
/// the one in which it was started, so its maker always holds the handle before anything happens.
/// </summary>
public abstract class LoopTask : IDisposable
{
    private SceneObject? _ownerObject;
    private SceneComponent? _ownerComponent;
    private long _startFrame;

    /// <summary>Done, killed, or ended with its owner.</summary>
    public bool IsOver { get; private set; }

    public bool IsPaused { get; private set; }

    public bool IsRunning => !IsOver && !IsPaused;

    public void Pause() => IsPaused = true;

    public void Resume() => IsPaused = false;

    /// <summary>Stops the task where it is. Nothing that waits for its end is called.</summary>
    public void Kill()
    {
        if (IsOver)
            return;
        IsOver = true;
        OnOver();
    }

    void IDisposable.Dispose() => Kill();

    internal bool HasLostOwner => _ownerObject is { IsDestroyed: true }
        || (_ownerComponent is not null && !_ownerComponent.Exists());

    internal void TieTo(SceneObject owner) => _ownerObject = owner;

    internal void TieTo(SceneComponent owner) => _ownerComponent = owner;

    internal void MarkStarted(Clock clock) => _startFrame = clock.Frame;

    internal bool Step(Clock clock)
    {
        if (IsOver)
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

        return !IsOver;
    }

    protected abstract void OnStep(Clock clock);

    /// <summary>What goes wrong once goes wrong in every frame, so a task that throws ends unless it knows better.</summary>
    protected virtual void OnFailed(Exception exception) => Kill();

    /// <summary>Called once, however the task ended.</summary>
    protected virtual void OnOver()
    {
    }
}
