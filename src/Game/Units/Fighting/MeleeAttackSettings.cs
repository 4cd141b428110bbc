/*
 * Carries out melee attacks with one of two timings. Attack either waits a random delay and then
 * hits all targets at once, or spreads the hits over the attack cycle with one timer per target.
 * Both ways collect their targets with FindTargets, which refills one list shared by all attacks
 * of this instance, and deal damage through Hit. Validity is checked when a delay ends, because
 * attacker and target can change in the meantime.
 */
using R3;

namespace Game.Units;

/// <summary>Melee attacks, which hit either a single target or everything in front of the attacker.</summary>
public sealed class MeleeAttackSettings(AttackSettingMeleeData data) : AttackSetting, IAttackSettings
{
    /// <summary>
    /// Cleared by each FindTargets call. The onHit callback receives this same list, so a receiver
    /// that needs the targets later has to copy them.
    /// </summary>
    private readonly List<ITargetDamage> _targetDamages = [];

    public Observable<Unit> OnBulletHit { get; } = Observable.Never<Unit>();

    public bool ShouldIgnoreRaycastToTarget => data.ShouldIgnoreRaycastToTarget;

    public float StartAttackRandomDelay => data.StartAttackRandomDelay;

    public bool ShouldAttackTowerCharactersFirst => false;

    public bool ShouldUseSplashDamage => data.ShouldUseSplashDamage;

    public bool ShouldSkipAnimationAttackEvent => data.ShouldSkipAnimationAttackEvent;

    public float SplashRange => data.SplashRange;

    public float SplashAngle => data.SplashAngle;

    public float AttackSpeedMultWithOutAnimationEvent => data.AttackSpeedWithOutAnimationEventMult;

    public float DurationWindupAttackPercents => data.DurationWindupAttackPercents;

    public float DurationPostAttackPercent => data.DurationPostAttackPercent;

    public void Attack(IAttacking attacking, ITargetDamage target, float damage, Action<HitData>? onHit,
        WeaponView? weaponView)
    {
        // The random start delay applies only to the other branch. Here the windup decides when
        // the first hit lands.
        if (data.ShouldSkipAnimationAttackEvent)
        {
            AttackWithOutEventAnimation(attacking, target, new DamageData(damage, attacking), weaponView);
        }
        else
        {
            DelayBeforeAttack(data.StartAttackRandomDelay,
                () => AttackFromEventAnimation(attacking, target, new DamageData(damage, attacking), onHit));
        }
    }

    private void AttackFromEventAnimation(IAttacking attacking, ITargetDamage target, DamageData damage,
        Action<HitData>? onHit)
    {
        if (!AttackHelper.IsValidAttackParams(attacking, target))
            return;

        FindTargets(attacking, target);
        // Iterates over a copy, because applying damage runs other code, and a change to the list
        // during the loop would throw.
        foreach (var hitTarget in _targetDamages.ToArray())
            Hit(attacking, target, hitTarget, damage);
        onHit?.Invoke(new HitData(damage, _targetDamages));
    }

    /// <summary>Hits the targets one after the other, from the attacker's right to the left.</summary>
    private void AttackWithOutEventAnimation(IAttacking attacking, ITargetDamage target, DamageData damage,
        WeaponView? weaponView)
    {
        if (!AttackHelper.IsValidAttackParams(attacking, target))
            return;

        FindTargets(attacking, target);
        var attacker = attacking.AttackingTransform!;
        // The array is a snapshot that the timers use later, when the shared list may already hold
        // the targets of another attack.
        var orderedTargets = _targetDamages.OrderByDescending(GetOffsetToTheRight).ToArray();

        // The settings of the weapon in use take precedence for the timing, but the targets still
        // come from the splash settings of this instance.
        IAttackSettings timing =
            weaponView.Exists() && weaponView.WeaponData.AttackSettings is { } weaponSettings ? weaponSettings : this;
        var cycle = timing.AttackSpeedMultWithOutAnimationEvent * attacking.AttackSpeed;
        var windup = timing.DurationWindupAttackPercents * cycle / 100;
        var recovery = timing.DurationPostAttackPercent * cycle / 100;
        // Hits fill the time between windup and recovery. With a cycle of 2 seconds and 30 percent
        // for each, windup and recovery take 0.6 seconds, and two targets get a step of 0.4, so
        // they are hit at 0.6 and 1.0 seconds. With no targets, the float division doesn't throw,
        // and the loop below doesn't run.
        var step = (cycle - windup - recovery) / orderedTargets.Length;

        for (var i = 0; i < orderedTargets.Length; i++)
        {
            var hitTarget = orderedTargets[i];
            Loop.Timers.After(windup + i * step, () =>
            {
                // The aimed target is checked again along with this one, so once the attack itself
                // is no longer valid, its remaining hits are dropped too.
                if (AttackHelper.IsValidAttackParams(attacking, target) && AttackHelper.IsValidAttackTarget(hitTarget))
                    Hit(attacking, target, hitTarget, damage);
            }).EndWith(attacker.Object);
        }

        float GetOffsetToTheRight(ITargetDamage hitTarget)
        {
            var offset = hitTarget.TargetGo!.Transform.Position - attacker.Position;
            // Sideways part of the offset, ignoring height. For an attacker facing positive Z, a
            // target at X = 2 gives 2 and one at X = -2 gives -2, so the first is hit earlier.
            return offset.X * attacker.Forward.Z - offset.Z * attacker.Forward.X;
        }
    }

    /// <param name="target">The target of the attack. Others are hit along with it.</param>
    private static void Hit(IAttacking attacking, ITargetDamage target, ITargetDamage hitTarget, DamageData damage)
    {
        // Only the aimed target counts as the base target. Feedback plays once per hit, so a
        // splash attack on three targets plays it three times.
        hitTarget.ApplyDamage(damage, isBaseTarget: hitTarget == target);
        (attacking as CharacterView)?.PlayFeedbackAttack();
    }

    /// <summary>
    /// Fills _targetDamages. Callers must have validated the attacker first, since its transform is
    /// used without a null check.
    /// </summary>
    private void FindTargets(IAttacking attacking, ITargetDamage target)
    {
        _targetDamages.Clear();
        if (!data.ShouldUseSplashDamage)
        {
            _targetDamages.Add(target);
            return;
        }

        var attacker = attacking.AttackingTransform!;
        // Resources have their own search, and units are not hit along with them.
        if (target is CollectedResource resource)
        {
            var nearbyResources = CollectedResourceController.GetNearestMiningResourcesByAngleRange(attacker.Position,
                attacker.Forward, SplashRange, SplashAngle);

            // Resources that need another tool aren't damaged.
            _targetDamages.AddRange(nearbyResources.Where(other => other.GetWeaponTarget() == resource.GetWeaponTarget()));
            return;
        }

        // Units search within a cone. Other attackers search by range alone, and only when hits
        // come from the animation event. A targeted unit isn't added separately, so it is hit only
        // if the search returns it.
        if (attacking is CharacterView character)
            _targetDamages.AddRange(GetNearestEnemiesByRangeAngle(character, SplashRange, SplashAngle));
        else if (!data.ShouldSkipAnimationAttackEvent)
            _targetDamages.AddRange(GetNearestEnemiesByRange(attacker.Position, attacking.IsEnemy, SplashRange));
        // An attacked building is added whatever the unit search has found.
        if (target is OcBuildingTarget)
            _targetDamages.Add(target);
    }
}
