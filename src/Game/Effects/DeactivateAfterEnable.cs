namespace Game.Effects;

/// <summary>Switches its object off some time after it was switched on.</summary>
public sealed class DeactivateAfterEnable : SceneComponent
{
    private TimedCall? _delay;

    /// <summary>In seconds.</summary>
    public required float LifeTime { get; init; }

    protected override void OnEnabled()
    {
        _delay?.Kill();
        _delay = Loop.Timers.AfterUnscaled(LifeTime, () => Object.Active = false).EndWith(this);
    }
}
