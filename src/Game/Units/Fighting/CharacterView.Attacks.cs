namespace Game.Units;

/// <summary>Attacks of the unit. They are implemented by <see cref="UnitAttacks"/>.</summary>
public partial class CharacterView
{
    /// <summary>Maximum time between two attacks during a fight, including the path to the next enemy. In seconds.</summary>
    private const double MaxAttackPause = 4;

    private readonly UnitAttacks _attacks;
    private double _lastAttackTime = double.NegativeInfinity;

    /// <summary>Whether the unit has attacked something within the last few seconds.</summary>
    public bool IsFighting => !IsDeath && Loop.Clock.Time - _lastAttackTime < MaxAttackPause;

    /// <summary>The unit that this one attacks or is about to attack. Null if there is none.</summary>
    public CharacterView? AttackedUnit =>
        Read<CharacterView>(BlackBoardNames.TARGET) is { IsDeath: false } target ? target : null;

    /// <summary>The building that the unit attacks or is about to attack.</summary>
    public OcBuildingTarget? AttackedBuilding => Read<OcBuildingTarget>(BlackBoardNames.TARGET_BUILDING);

    /// <inheritdoc cref="UnitAttacks.DefaultWeapon"/>
    public WeaponData? DefaultWeapon => _attacks.DefaultWeapon;

    /// <inheritdoc cref="UnitAttacks.IsBlockAttackTimer"/>
    public bool IsBlockAttackTimer => _attacks.IsBlockAttackTimer;

    public Transform? BulletSpawnPoint => GetCurrentWeaponModelData()?.WeaponSelectorData.BulletSpawnPoint
        ?? BulletSpawnPointObject ?? Transform;

    public bool ShouldIgnoreRaycastToTarget => GetAttackSetting()?.ShouldIgnoreRaycastToTarget ?? false;

    /// <summary>Seconds between two attacks.</summary>
    public float AttackSpeed => _attacks.AttackSpeed;

    internal CcWeaponSelector? WeaponSelector => Get<CcWeaponSelector>();

    public IAttackSettings? GetAttackSetting() => _attacks.GetAttackSetting();

    public WeaponView? GetCurrentWeaponModelData() => WeaponSelector?.CurrentWeapon;

    public void SetDefaultWeapon(WeaponData weaponData) => _attacks.SetDefaultWeapon(weaponData);

    public void PlayFeedbackAttack() => PlayFeedback(FeedbackAttack);

    internal void RecordAttack() => _lastAttackTime = Loop.Clock.Time;

    /// <inheritdoc cref="UnitAttacks.Begin"/>
    public void SetAnimationTrigger(string trigger) => _attacks.Begin(trigger);
}
