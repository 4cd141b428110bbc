using R3;

namespace Game.Units;

/// <summary>Defines how an attack causes damage: when it hits, and which other targets are hit too.</summary>
public interface IAttackSettings
{
    Observable<Unit> OnBulletHit { get; }

    bool ShouldIgnoreRaycastToTarget { get; }

    /// <summary>Maximum random delay of the hit or shot, in seconds.</summary>
    float StartAttackRandomDelay { get; }

    bool ShouldAttackTowerCharactersFirst { get; }

    bool ShouldUseSplashDamage { get; }

    /// <summary>Whether hits happen at calculated times, instead of at the event in the attack animation.</summary>
    bool ShouldSkipAnimationAttackEvent { get; }

    float SplashRange { get; }

    /// <summary>Full angle of the cone in which targets are hit, in degrees.</summary>
    float SplashAngle { get; }

    /// <summary>Factor for the time between two attacks, from which the times of the hits are calculated.</summary>
    float AttackSpeedMultWithOutAnimationEvent { get; }

    /// <summary>Time before the first hit, in percent of the time between two attacks.</summary>
    float DurationWindupAttackPercents { get; }

    /// <summary>Time after the last hit, in percent of the time between two attacks.</summary>
    float DurationPostAttackPercent { get; }

    /// <summary>Starts an attack. The damage is never applied before this method has returned.</summary>
    void Attack(IAttacking attacking, ITargetDamage target, float damage, Action<HitData>? onHit, WeaponView? weaponView);

    void RedefineSplashRange(float value);
}
