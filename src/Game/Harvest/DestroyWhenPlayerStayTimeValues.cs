using Game.Entities;
using R3;

namespace Game.Harvest;

/// <summary>Settings and progress of an object that the hero collects by staying next to it.</summary>
public sealed class DestroyWhenPlayerStayTimeValues : CpViewHolder<DestroyWhenPlayerStayTimeCv>
{
    private readonly ReactiveProperty<float> _progress = new(0);
    private float _timeElapsedS;

    /// <summary>Maximum distance of the hero, in world units.</summary>
    public float TriggerRadius { get; init; } = 1.5f;

    public float TriggerRadiusSqr => TriggerRadius * TriggerRadius;

    /// <summary>Seconds that the hero has to stay.</summary>
    public float TimeoutS { get; init; } = 2;

    public float TimeElapsedS
    {
        get => _timeElapsedS;
        set
        {
            _timeElapsedS = value;
            _progress.Value = Math.Clamp(value / TimeoutS, 0, 1);
        }
    }

    public bool IsElapsed => TimeoutS < _timeElapsedS;

    public ReadOnlyReactiveProperty<float> Progress => _progress;

    public ReactiveProperty<bool> IsPlayerNearby { get; } = new(false);

    public override void Dispose()
    {
        _progress.Dispose();
        IsPlayerNearby.Dispose();
        base.Dispose();
    }
}
