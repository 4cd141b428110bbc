using Game.Tables;

namespace Game.Units;

/// <summary>Settings of a ranged attack.</summary>
public sealed record AttackSettingRangeData
{
    public required Template<BulletFly> Bullet { get; init; }

    /// <summary>Time for which a projectile stays visible after a hit, in unscaled seconds.</summary>
    public float BulletDestroyDelay { get; init; } = 0.1f;

    public float VfxHitDestroyDelay { get; init; } = 3;

    /// <summary>
    /// Height of the trajectory, for projectiles that fly in an arc. Both the time and the value of the curve are fractions
    /// of the distance to the target.
    /// </summary>
    public Curve? AnimationCurve { get; init; }

    /// <summary>Factor for <see cref="Speed"/>, by the fraction of the distance that the projectile has flown.</summary>
    public Curve? SpeedAnimationCurve { get; init; }

    public bool ShouldIgnoreRaycastToTarget { get; init; }

    /// <inheritdoc cref="IAttackSettings.StartAttackRandomDelay"/>
    public float StartAttackRandomDelay { get; init; } = 0.1f;

    public int BulletsCount { get; init; } = 1;

    /// <summary>Whether only the first <see cref="LimitHitCount"/> projectiles of an attack cause damage.</summary>
    public bool ShouldSetLimitHitCount { get; init; }

    public int LimitHitCount { get; init; } = 1;

    /// <summary>Maximum distance between the goal of a projectile and its target, in world units.</summary>
    public float Scatter { get; init; }

    public float Speed { get; init; } = 5;

    public float MaxLifeTime { get; init; } = 5;

    /// <summary>Whether projectiles follow their target.</summary>
    public bool AlwaysHit { get; init; }

    public Template? VfxHit { get; init; }

    public SoundFxData? SoundHit { get; init; }

    public bool ShouldUseSplashDamage { get; init; }

    public float SplashRange { get; init; } = 1;

    public float SplashAngle { get; init; } = 360;

    public Template? SplashVfx { get; init; }

    public bool ShouldSkipAnimationAttackEvent { get; init; }

    /// <inheritdoc cref="IAttackSettings.AttackSpeedMultWithOutAnimationEvent"/>
    public float AttackSpeedMultWithOutAnimationEvent { get; init; } = 1;

    /// <inheritdoc cref="IAttackSettings.DurationWindupAttackPercents"/>
    public float DurationWindupAttackPercents { get; init; } = 30;

    /// <inheritdoc cref="IAttackSettings.DurationPostAttackPercent"/>
    public float DurationPostAttackPercent { get; init; } = 30;
}
