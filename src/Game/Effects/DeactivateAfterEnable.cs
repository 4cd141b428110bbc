namespace Game.Effects;

/// <summary>Switches its object off some time after it was switched on.</summary>
public sealed class DeactivateAfterEnable : SceneComponent
{
    private TimedCall? _deactivationTimer;

    /// <summary>Seconds until the object is switched off.</summary>
    public required float LifeTime { get; init; }

    protected override void OnEnabled()
    {
        _deactivationTimer?.Kill();
        _deactivationTimer = Loop.Timers.AfterUnscaled(LifeTime, () => Object.Active = false).EndWith(this);
    }
}
