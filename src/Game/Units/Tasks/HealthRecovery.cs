namespace Game.Units;

/// <summary>Restores a part of the hero's health every second.</summary>
public sealed class HealthRecovery : ActionTask
{
    private const float Interval = 1;

    private float _timer;
    private double _lastRecoveryTime;

    public Parameter<CharacterView> Character { get; init; } = Bound<CharacterView>();

    /// <summary>Number of steps in which the full health is restored.</summary>
    public Parameter<float> HealAmount { get; init; } = Bound<float>();

    public Parameter<float> MaxHealth { get; init; } = Bound<float>();

    public Parameter<float> CurrentHealth { get; init; } = Bound<float>();

    protected override void OnUpdate()
    {
        if (Character.Value is not { IsMainPlayer: true } hero)
            return;

        _timer += Clock.Delta;
        if (_timer < Interval)
            return;

        _timer = 0;

        // The first step after a fight is a good moment for an advertisement. Pauses don't count, as the clock stops too.
        if (Clock.Time - _lastRecoveryTime > 2 * Interval)
            hero.ShowAdStartRestoreHp();
        _lastRecoveryTime = Clock.Time;

        CurrentHealth.Value = Math.Clamp(CurrentHealth.Value + MaxHealth.Value / HealAmount.Value, 0, MaxHealth.Value);
        hero.SetHealth(CurrentHealth.Value);
    }
}
