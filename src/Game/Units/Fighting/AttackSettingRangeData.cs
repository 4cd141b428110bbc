using Game.Effects;

namespace Game.Units;

/// <summary>A way to shoot.</summary>
public sealed record AttackSettingRangeData
{
    public required Template<BulletFly> Bullet { get; init; }

    /// <summary>Real seconds for which a missile sticks in its target.</summary>
    public float BulletDestroyDelay { get; init; } = 0.1f;

    public float VfxHitDestroyDelay { get; init; } = 3;

    /// <summary>Height over the way, for missiles that fly in a bow.</summary>
    public Curve? AnimationCurve { get; init; }

    public Curve? SpeedAnimationCurve { get; init; }

    public bool ShouldIgnoreRaycastToTarget { get; init; }

    public float StartAttackRandomDelay { get; init; } = 0.1f;

    public int BulletsCount { get; init; } = 1;

    /// <summary>Only the first missiles of a volley count.</summary>
    public bool ShouldSetLimitHitCount { get; init; }

    public int LimitHitCount { get; init; } = 1;

    public float Scatter { get; init; }

    public float Speed { get; init; } = 5;

    public float MaxLifeTime { get; init; } = 5;

    /// <summary>Missiles follow their target.</summary>
    public bool AlwaysHit { get; init; }

    public Template? VfxHit { get; init; }

    public SoundFxData? SoundHit { get; init; }

    public bool ShouldUseSplashDamage { get; init; }

    public float SplashRange { get; init; } = 1;

    public float SplashAngle { get; init; } = 360;

    public Template? SplashVfx { get; init; }

    public bool ShouldSkipAnimationAttackEvent { get; init; }

    public float AttackSpeedMultWithOutAnimationEvent { get; init; } = 1;

    public float DurationWindupAttackPercents { get; init; } = 30;

    public float DurationPostAttackPercent { get; init; } = 30;
}
