using Zindle.Scheduler;

namespace Zindle.Vfx;

/// <summary>An effect that returns to its pool when it ends.</summary>
public sealed class VfxObject : SceneComponent, IDisposable
{
    private readonly Action _onTimerElapsedCache;
    private bool _isSpawned;
    private Action<VfxObject>? _despawn;
    private TaskDisposable _timerDisposable = TaskDisposable.Empty;

    public VfxObject() => _onTimerElapsedCache = Dispose;

    /// <summary>
    /// Whether the effect returns to its pool as soon as it stops. For effects that fade out, set this to false and call
    /// <see cref="OnStopped"/> some time after <see cref="Stopping"/>.
    /// </summary>
    public bool AutoDespawn { get; init; } = true;

    /// <summary>Whether the effect stops after its <see cref="LifeTime"/>.</summary>
    public bool KillByTime { get; init; } = true;

    /// <summary>Seconds until the effect stops, if <see cref="KillByTime"/> is set.</summary>
    public float LifeTime { get; init; }

    public Action? Playing { get; set; }

    public Action? Stopping { get; set; }

    /// <summary>
    /// Whether the effect is in use. False if it was destroyed together with its parent, so that it never returns to the pool.
    /// </summary>
    private bool IsSpawned => _isSpawned && this.Exists();

    public void Play()
    {
        // If the effect is played again, the earlier timer must not stop it.
        _timerDisposable.Dispose();
        if (KillByTime)
            _timerDisposable = ZindleScheduler.Timer(LifeTime, _onTimerElapsedCache);
        Playing?.Invoke();
    }

    /// <summary>Stops the effect.</summary>
    public void Dispose()
    {
        if (!IsSpawned)
            return;

        Stopping?.Invoke();
        if (AutoDespawn)
            OnStopped();
    }

    /// <summary>Returns the effect to its pool. Must be called when it is no longer visible.</summary>
    public void OnStopped()
    {
        if (!IsSpawned)
            return;

        _isSpawned = false;
        _timerDisposable.Dispose();
        _despawn?.Invoke(this);
    }

    internal void OnSpawned() => _isSpawned = true;

    internal void SetDespawn(Action<VfxObject> despawn) => _despawn = despawn;

    protected override void OnDestroyed() => _timerDisposable.Dispose();
}
