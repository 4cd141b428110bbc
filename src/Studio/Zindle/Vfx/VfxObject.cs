using Core.Pools;
using Engine.Scenes;
using Zindle.Scheduler;

namespace Zindle.Vfx;

/// <summary>An effect that goes back to its pool when it is over.</summary>
public sealed class VfxObject : SceneComponent, IPoolable<VfxObject>
{
    private Action<VfxObject>? _release;
    private IDisposable? _timer;

    /// <summary>Seconds.</summary>
    public float LifeTime { get; init; }

    public void Play()
    {
        // Played twice, the earlier timer would cut the second time short.
        _timer?.Dispose();
        _timer = ZindleScheduler.Timer(LifeTime, () => _release?.Invoke(this));
    }

    void IPoolable<VfxObject>.SetRelease(Action<VfxObject> release) => _release = release;

    void IPoolable<VfxObject>.Reset() => _timer?.Dispose();

    protected override void OnDestroyed() => _timer?.Dispose();
}
