namespace Game.Units;

/// <summary>A way to strike at arm's length.</summary>
public sealed record AttackSettingMeleeData
{
    public bool ShouldIgnoreRaycastToTarget { get; init; }

    public float StartAttackRandomDelay { get; init; } = 0.1f;

    /// <summary>Hits all who stand before the striker.</summary>
    public bool ShouldUseSplashDamage { get; init; }

    public float SplashRange { get; init; } = 3;

    /// <summary>The whole opening, in degrees.</summary>
    public float SplashAngle { get; init; } = 180;

    /// <summary>The blow sweeps over its targets by its own time, instead of landing when the clip says so.</summary>
    public bool ShouldSkipAnimationAttackEvent { get; init; }

    public float AttackSpeedWithOutAnimationEventMult { get; init; } = 1;

    public float DurationWindupAttackPercents { get; init; } = 30;

    public float DurationPostAttackPercent { get; init; } = 30;
}
