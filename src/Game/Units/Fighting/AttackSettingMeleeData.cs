namespace Game.Units;

/// <summary>Settings of a melee attack.</summary>
public sealed record AttackSettingMeleeData
{
    public bool ShouldIgnoreRaycastToTarget { get; init; }

    /// <inheritdoc cref="IAttackSettings.StartAttackRandomDelay"/>
    public float StartAttackRandomDelay { get; init; } = 0.1f;

    /// <summary>Whether the attack hits everything in front of the attacker instead of a single target.</summary>
    public bool ShouldUseSplashDamage { get; init; }

    public float SplashRange { get; init; } = 3;

    /// <summary>Full angle of the cone in which targets are hit, in degrees.</summary>
    public float SplashAngle { get; init; } = 180;

    /// <summary>
    /// Whether targets are hit one after the other at calculated times, instead of at the event in the attack animation.
    /// </summary>
    public bool ShouldSkipAnimationAttackEvent { get; init; }

    /// <inheritdoc cref="IAttackSettings.AttackSpeedMultWithOutAnimationEvent"/>
    public float AttackSpeedWithOutAnimationEventMult { get; init; } = 1;

    /// <inheritdoc cref="IAttackSettings.DurationWindupAttackPercents"/>
    public float DurationWindupAttackPercents { get; init; } = 30;

    /// <inheritdoc cref="IAttackSettings.DurationPostAttackPercent"/>
    public float DurationPostAttackPercent { get; init; } = 30;
}
