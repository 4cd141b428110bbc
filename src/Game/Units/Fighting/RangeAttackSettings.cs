/*
 * Fires projectiles from a pool and turns their hits into damage and effects. Attack waits a
 * random delay, then Shoot launches the projectiles through InitBullet, and each one calls back
 * into OnHit when it arrives. The projectiles of one shot share a Volley, which counts hits for
 * the limit and passes only the first to the caller. Construct must run before the first shot,
 * because the pool is used without a null check.
 */
using Game.Effects;
using R3;

namespace Game.Units;

/// <summary>Ranged attacks with one or more projectiles. Each damages either its target or everything around it.</summary>
public sealed class RangeAttackSettings(AttackSettingRangeData data) : AttackSetting, IAttackSettings
{
    /// <summary>
    /// Fires for each projectile that causes damage, whereas the onHit callback of an attack runs
    /// at most once.
    /// </summary>
    private readonly Subject<Unit> _onBulletHit = new();
    /// <summary>
    /// Refilled for each damaging hit and handed to the onHit callback as is, so its contents last
    /// only until the next hit.
    /// </summary>
    private readonly List<ITargetDamage> _targetDamages = [];
    private PoolController _poolController = null!;
    /// <summary>
    /// This and the next two fields start with the configured values. The setters change only this
    /// instance and leave the settings record as it is.
    /// </summary>
    private int _bulletsCount = data.BulletsCount;
    private float _scatter = data.Scatter;
    /// <summary>
    /// Read when a projectile hits, so a change also affects projectiles that are already flying.
    /// Count and scatter are read at launch.
    /// </summary>
    private float _splashRange = data.SplashRange;

    public Observable<Unit> OnBulletHit => _onBulletHit;

    public bool ShouldIgnoreRaycastToTarget => data.ShouldIgnoreRaycastToTarget;

    public float StartAttackRandomDelay => data.StartAttackRandomDelay;

    public bool ShouldAttackTowerCharactersFirst => true;

    public bool ShouldUseSplashDamage => data.ShouldUseSplashDamage;

    public bool ShouldSkipAnimationAttackEvent => data.ShouldSkipAnimationAttackEvent;

    public float SplashRange => _splashRange;

    public float SplashAngle => data.SplashAngle;

    /// <summary>Height of the trajectory, relative to its length.</summary>
    public Curve? HeightCurve => data.AnimationCurve;

    public float AttackSpeedMultWithOutAnimationEvent => data.AttackSpeedMultWithOutAnimationEvent;

    public float DurationWindupAttackPercents => data.DurationWindupAttackPercents;

    public float DurationPostAttackPercent => data.DurationPostAttackPercent;

    public void Construct(PoolController poolController) => _poolController = poolController;

    public void SetBulletsCount(int value) => _bulletsCount = value;

    public void SetScatter(int value) => _scatter = value;

    public void SetSplashRange(float value) => _splashRange = value;

    public void Attack(IAttacking attacking, ITargetDamage target, float damage, Action<HitData>? onHit,
        WeaponView? weaponView) =>
        DelayBeforeAttack(data.StartAttackRandomDelay, () => Shoot(attacking, target, damage, onHit));

    private void Shoot(IAttacking attacking, ITargetDamage target, float damage, Action<HitData>? onHit)
    {
        // Only the attacker is checked here. The target is checked for each projectile in
        // InitBullet.
        if (!AttackHelper.IsValidAttackSource(attacking))
            return;

        if (attacking.BulletSpawnPoint is not { } spawnPoint)
        {
            Log.Error($"error not set BulletSpawnPoint for {attacking.AttackingTransform!.Object.Name}");
            return;
        }

        var volley = new Volley(onHit);
        // A count of 0 or less still fires one projectile.
        for (var i = 0; i < Math.Max(1, _bulletsCount); i++)
            InitBullet(spawnPoint.Position, attacking, target, new DamageData(damage, attacking, data.SoundHit), volley);
        (attacking as CharacterView)?.PlayFeedbackAttack();
    }

    private void InitBullet(Vector3 spawnPoint, IAttacking attacking, ITargetDamage target, DamageData damage,
        Volley volley)
    {
        // The projectile is skipped if the target is no longer valid or the pool supplies none.
        // The others of the shot are still tried.
        if (!AttackHelper.IsValidAttackTarget(target)
            || _poolController.SpawnPool(data.Bullet, data.MaxLifeTime)?.Get<BulletFly>() is not { } bullet)
        {
            return;
        }

        bullet.Transform.Position = spawnPoint;
        // Position and subscriptions come before Init, which lets the projectile read its start
        // position and ensures that no report is missed.
        bullet.OnHit.Subscribe(dto => OnHit(bullet, dto, volley)).EndWith(bullet);
        bullet.OnFlyComplete.Subscribe(_ => bullet.Object.Destroy()).EndWith(bullet);
        // The random point lies within a sphere of radius 1, so a scatter of 2 moves the goal by
        // up to 2 units, and 0 leaves it on the target.
        bullet.Init(new RangeAttackSettingsDto
        {
            DamageData = damage,
            Attacking = attacking,
            TargetDamage = target,
            TargetDamageOffset = GetRandomPointInSphere() * _scatter,
            Speed = data.Speed,
            AlwaysHit = data.AlwaysHit,
            AttackerIsEnemy = attacking.IsEnemy,
            AnimationCurve = data.AnimationCurve,
            SpeedAnimationCurve = data.SpeedAnimationCurve,
            DelayDestroy = data.BulletDestroyDelay,
        });
    }

    private void OnHit(BulletFly bullet, RangeAttackSettingsDto dto, Volley volley)
    {
        // With a limit of 1 and three projectiles, the first hit raises the count to 1, and the
        // other two end here without damage or effects. Projectiles whose target is gone don't use
        // up the limit.
        if (!AttackHelper.IsValidAttackTarget(dto.TargetDamage)
            || data.ShouldSetLimitHitCount && volley.HitCount >= data.LimitHitCount)
        {
            return;
        }

        volley.HitCount++;
        _onBulletHit.OnNext(Unit.Default);
        // The hit point is the position of the target's object, not of the projectile. The negated
        // forward direction turns effects back along the flight path.
        ApplyDamage(dto, dto.TargetDamage.TargetGo!.Transform.Position, -bullet.Transform.Forward);
        // Must follow ApplyDamage, which fills the list that is reported.
        volley.ReportHit(new HitData(dto.DamageData, _targetDamages));
    }

    private void ApplyDamage(RangeAttackSettingsDto dto, Vector3 hitPoint, Vector3 hitDirection)
    {
        _targetDamages.Clear();
        if (data.ShouldUseSplashDamage)
        {
            // Splash is centred on the hit point. The aimed target gets no entry of its own, so it
            // is damaged only if one of the searches returns it.
            _targetDamages.AddRange(GetNearestEnemiesByRange(hitPoint, dto.AttackerIsEnemy, _splashRange));
            _targetDamages.AddRange(GetBuildingsByRange(hitPoint, dto.AttackerIsEnemy, _splashRange));
            ShowEffect(data.SplashVfx, hitPoint, hitDirection, _poolController.VfxDefaultLifeTime);
        }
        else
        {
            _targetDamages.Add(dto.TargetDamage);
        }

        // Works on a copy in case damage changes the list. Targets caught by splash count as base
        // targets too, unlike in melee attacks.
        foreach (var hit in _targetDamages.ToArray())
            hit.ApplyDamage(dto.DamageData, isBaseTarget: true);
        ShowEffect(data.VfxHit, hitPoint, hitDirection, data.VfxHitDestroyDelay);
    }

    private void ShowEffect(Template? template, Vector3 point, Vector3 direction, float seconds)
    {
        // No effect is shown if the pool returns null.
        if (_poolController.SpawnPool(template, seconds) is not { } effect)
            return;

        effect.Transform.Position = point;
        effect.Transform.Forward = direction;
    }

    private Vector3 GetRandomPointInSphere()
    {
        // Draws points from a cube with sides from -1 to 1 until one lies inside the sphere, which
        // spreads them evenly. For example, (0.5, 0.5, 0.5) has a squared length of 0.75 and is
        // kept, while (0.9, 0.9, 0.9) has 2.43 and is drawn again.
        while (true)
        {
            var point = new Vector3(Loop.Random.NextSingle(), Loop.Random.NextSingle(), Loop.Random.NextSingle()) * 2
                - Vector3.One;
            if (point.LengthSquared() <= 1)
                return point;
        }
    }

    /// <summary>Projectiles of the same attack. Only the first hit is reported.</summary>
    private sealed class Volley(Action<HitData>? onHit)
    {
        private Action<HitData>? _onHit = onHit;

        public int HitCount { get; set; }

        public void ReportHit(HitData hit)
        {
            var report = _onHit;
            // Cleared before the call, so a further hit raised from within the callback can't
            // report a second time.
            _onHit = null;
            report?.Invoke(hit);
        }
    }
}
