using Game.Equipment;
using R3;

namespace Game.Units;

/// <summary>Turns one strike into damage: when it lands, and who else is hit.</summary>
public interface IAttackSettings
{
    Observable<Unit> OnBulletHit { get; }

    bool ShouldIgnoreRaycastToTarget { get; }

    float StartAttackRandomDelay { get; }

    bool ShouldAttackTowerCharactersFirst { get; }

    bool ShouldUseSplashDamage { get; }

    /// <summary>The settings time the hits themselves instead of waiting for the animation.</summary>
    bool ShouldSkipAnimationAttackEvent { get; }

    float SplashRange { get; }

    /// <summary>The whole opening of the cone, in degrees.</summary>
    float SplashAngle { get; }

    float AttackSpeedMultWithOutAnimationEvent { get; }

    float DurationWindupAttackPercents { get; }

    float DurationPostAttackPercent { get; }

    /// <summary>Runs one strike. No damage lands inside the call.</summary>
    void Attack(IAttacking attacking, ITargetDamage target, float damage, Action<HitData>? onHit, WeaponView? weaponView);

    void RedefineSplashRange(float value);
}
