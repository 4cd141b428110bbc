using Game.App;

namespace Game.Entities;

/// <summary>
/// A system that runs once per interval of game time. It runs several times after a long frame, and carries over the
/// remaining time.
/// </summary>
public abstract class IntervalExecuteSystem : IInitializeSystem, IUpdateSystem
{
    private readonly ITimeProvider _timeProvider;
    private float _accumulator;
    private float _interval;

    /// <param name="interval">Seconds.</param>
    protected IntervalExecuteSystem(ITimeProvider timeProvider, float interval)
    {
        _timeProvider = timeProvider;
        _accumulator = interval;
        Interval = interval;
    }

    public float Interval
    {
        get => _interval;
        set
        {
            // This form of the condition also rejects NaN.
            if (!(value > 0))
                throw new ArgumentException($"[{GetType().Name}] Interval must be greater then zero");

            _interval = value;
        }
    }

    public virtual void Initialize() => _accumulator = 0;

    public void Update()
    {
        _accumulator += _timeProvider.DeltaTime;
        while (_accumulator >= _interval)
        {
            _accumulator -= _interval;
            UpdateInterval();
        }
    }

    protected abstract void UpdateInterval();
}
