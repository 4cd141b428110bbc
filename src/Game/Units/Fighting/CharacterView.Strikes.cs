using Game.Equipment;

namespace Game.Units;

/// <summary>How others make the unit strike. The work is done by <see cref="Strikes"/>.</summary>
public partial class CharacterView
{
    /// <summary>Seconds from one blow to the next, the way to another raider included.</summary>
    private const double LongestPause = 4;

    private readonly Strikes _strikes;
    private double _lastBlow = double.NegativeInfinity;

    /// <summary>He has struck somebody just now.</summary>
    public bool IsFighting => !IsDeath && Loop.Clock.Time - _lastBlow < LongestPause;

    /// <summary>Whom he strikes, or is about to; null if there is nobody.</summary>
    public CharacterView? Rival => Read<CharacterView>(BlackBoardNames.TARGET) is { IsDeath: false } rival ? rival : null;

    /// <summary>What it beats down, or is about to.</summary>
    public OcBuildingTarget? Stormed => Read<OcBuildingTarget>(BlackBoardNames.TARGET_BUILDING);

    /// <inheritdoc cref="Strikes.DefaultWeapon"/>
    public WeaponData? DefaultWeapon => _strikes.DefaultWeapon;

    /// <inheritdoc cref="Strikes.IsBlockAttackTimer"/>
    public bool IsBlockAttackTimer => _strikes.IsBlockAttackTimer;

    public Transform? BulletSpawnPoint => GetCurrentWeaponModelData()?.WeaponSelectorData.BulletSpawnPoint
        ?? BulletSpawnPointObject ?? Transform;

    public bool ShouldIgnoreRaycastToTarget => GetAttackSetting()?.ShouldIgnoreRaycastToTarget ?? false;

    /// <summary>Seconds from one strike to the next.</summary>
    public float AttackSpeed => _strikes.AttackSpeed;

    internal CcWeaponSelector? WeaponSelector => Get<CcWeaponSelector>();

    public IAttackSettings? GetAttackSetting() => _strikes.GetAttackSetting();

    public WeaponView? GetCurrentWeaponModelData() => WeaponSelector?.CurrentWeapon;

    public void SetDefaultWeapon(WeaponData weaponData) => _strikes.SetDefaultWeapon(weaponData);

    public void PlayFeedbackAttack() => PlayFeedback(FeedbackAttack);

    internal void NoteBlow() => _lastBlow = Loop.Clock.Time;

    /// <inheritdoc cref="Strikes.Begin"/>
    public void SetAnimationTrigger(string trigger) => _strikes.Begin(trigger);
}
