namespace Game.Units;

/// <summary>The data that a projectile needs.</summary>
public sealed record RangeAttackSettingsDto
{
    public required DamageData DamageData { get; init; }

    public GameEntity? Entity { get; init; }

    public required IAttacking Attacking { get; init; }

    public required ITargetDamage TargetDamage { get; init; }

    /// <summary>Offset from the center of the target, for scattered shots.</summary>
    public Vector3 TargetDamageOffset { get; init; }

    public float Speed { get; init; }

    public bool AlwaysHit { get; init; }

    public bool AttackerIsEnemy { get; init; }

    public Curve? AnimationCurve { get; init; }

    public Curve? SpeedAnimationCurve { get; init; }

    public float DelayDestroy { get; init; }
}
