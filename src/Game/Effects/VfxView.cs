using Core.Pools;

namespace Game.Effects;

/// <summary>An effect that returns to its pool, either automatically after some time or when it is disposed.</summary>
public sealed class VfxView : SceneComponent, IPoolable<VfxView>, IDisposable
{
    private Action<VfxView>? _release;
    private TimedCall? _releaseTimer;

    public bool AutoKill { get; init; }

    /// <summary>Seconds until the effect returns automatically.</summary>
    public float KillDelay { get; init; }

    public void SetRelease(Action<VfxView> release) => _release = release;

    public void Play()
    {
        _releaseTimer?.Kill();
        if (AutoKill)
            _releaseTimer = Loop.Timers.After(KillDelay, () => _release?.Invoke(this)).EndWith(this);
    }

    public void Dispose()
    {
        if (this.Exists() && !AutoKill)
            _release?.Invoke(this);
    }

    void IPoolable<VfxView>.Reset() => _releaseTimer?.Kill();
}
