using Zindle.Scheduler;

namespace Zindle.Vfx;

/// <summary>An effect that goes back to its pool when it is over.</summary>
public sealed class VfxObject : SceneComponent, IDisposable
{
    private readonly Action _onTimerElapsedCache;
    private bool _isSpawned;
    private Action<VfxObject>? _despawn;
    private TaskDisposable _timerDisposable = TaskDisposable.Empty;

    public VfxObject() => _onTimerElapsedCache = Dispose;

    /// <summary>
    /// Off for effects that fade out: whoever listens to <see cref="Stopping"/> then calls <see cref="OnStopped"/>.
    /// </summary>
    public bool AutoDespawn { get; init; } = true;

    /// <summary>Stops by itself after <see cref="LifeTime"/>.</summary>
    public bool KillByTime { get; init; } = true;

    /// <summary>Seconds.</summary>
    public float LifeTime { get; init; }

    public Action? Playing { get; set; }

    public Action? Stopping { get; set; }

    public void Play()
    {
        // Played twice, the earlier timer would cut the second time short.
        _timerDisposable.Dispose();
        if (KillByTime)
            _timerDisposable = ZindleScheduler.Timer(LifeTime, _onTimerElapsedCache);
        Playing?.Invoke();
    }

    /// <summary>Ends the effect before its time.</summary>
    public void Dispose()
    {
        if (!_isSpawned || !this.Exists())
            return;
        Stopping?.Invoke();
        if (AutoDespawn)
            OnStopped();
    }

    /// <summary>Nothing is to be seen any longer: the effect goes back to its pool, once.</summary>
    public void OnStopped()
    {
        if (!_isSpawned)
            return;
        _isSpawned = false;
        _timerDisposable.Dispose();
        _despawn?.Invoke(this);
    }

    internal void OnSpawned() => _isSpawned = true;

    internal void SetDespawn(Action<VfxObject> despawn) => _despawn = despawn;

    protected override void OnDestroyed() => _timerDisposable.Dispose();
}
