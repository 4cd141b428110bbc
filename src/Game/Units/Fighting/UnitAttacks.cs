using Game.App;
using Game.Equipment;
using Game.Saves;
using Game.Tables;
using R3;

namespace Game.Units;

/// <summary>
/// Executes the attacks of a unit. The behaviour graph starts an attack, this class switches to the right weapon for the
/// target and plays the animation, and the damage is applied at an event in the animation.
/// </summary>
internal sealed class UnitAttacks(CharacterView unit)
{
    /// <summary>Attack animation of units that can't change their weapon.</summary>
    private const string AttackDefaultAnimationName = "Stavlet Attack Fast";

    [Inject]
    private readonly Container _container = null!;

    [Inject]
    private readonly GameData _gameData = null!;

    [Inject]
    private readonly ISceneController _sceneController = null!;

    [Inject]
    private readonly IInventoryItemsProvider _inventoryItemsProvider = null!;

    private OcBuildingTarget? _lastTargetBuilding;
    private CharacterView? _lastTargetEnemy;
    private CollectedResource? _lastCollectedResource;
    private WeaponView? _lastWeapon;
    private TimedCall? _autoHideWeaponTween;

    public WeaponView? LastWeapon => _lastWeapon;

    /// <summary>Weapon for targets that don't need a particular one.</summary>
    public WeaponData? DefaultWeapon { get; private set; }

    /// <summary>Whether the attack cooldown is paused, because the unit is still changing its weapon.</summary>
    public bool IsBlockAttackTimer => unit.WeaponSelector is { IsChanging: true };

    /// <summary>Seconds between two attacks.</summary>
    public float AttackSpeed => unit.Kind.AttackSpeed / GetItemBonusSpeedAttackModifier(_lastWeapon?.WeaponData.Id)
        * (_lastWeapon?.WeaponData.SpeedAnimationModifier ?? 1);

    /// <summary>Settings of attacks without a weapon.</summary>
    private IAttackSettings? UnarmedAttackSettings => field ??= unit.CharacterData?.MakeAttackSettings?.Invoke();

    public IAttackSettings? GetAttackSetting() =>
        _lastWeapon?.WeaponData.AttackSettings ?? UnarmedAttackSettings;

    public void SetDefaultWeapon(WeaponData weaponData)
    {
        DefaultWeapon = weaponData;
        if (unit.WeaponSelector is not { } selector)
        {
            Log.Error("[CharacterView] Character no component Entity.CharacterWeaponSelect", unit);
            return;
        }

        // Attacks with bare fists have no weapon model.
        if (!selector.SetWeaponById(weaponData.Id, completeShow: null))
            selector.HideActiveWeapon();
    }

    /// <summary>
    /// Attacks the target on the blackboard. If there are several, buildings come first, then resources, then units.
    /// </summary>
    public void Begin(string trigger)
    {
        if (unit.Harvesting.IsBusy)
            return;

        unit.Blackboard.Set(BlackBoardNames.ATTACK_SPEED, AttackSpeed);
        _lastTargetBuilding = unit.Blackboard.Get<OcBuildingTarget>(BlackBoardNames.TARGET_BUILDING);
        _lastTargetEnemy = unit.Blackboard.Get<CharacterView>(BlackBoardNames.TARGET);
        _lastCollectedResource = unit.Blackboard.Get<CollectedResource>(BlackBoardNames.RESOURCE_OBJECT);

        // If there was no input for a long time, the hero keeps his last resource, and waits until it has grown again.
        if (_lastTargetBuilding is null && _lastCollectedResource is { CanCollect: false })
            return;

        if (unit.WeaponSelector is not { } selector)
        {
            PlayAttack(trigger, AttackDefaultAnimationName);
            return;
        }

        var weaponId = GetWeaponTargetId(out var process);
        if (weaponId.Length == 0)
        {
            unit.LockedResources.ShowMissingTool(_lastCollectedResource);
            return;
        }

        _autoHideWeaponTween?.Kill();
        selector.SetWeaponById(weaponId, () => AttackWith(selector.CurrentWeapon!, process));
    }

    public void InitWeapon()
    {
        if (GetAttackSetting() is { } settings)
            _container.Inject(settings);

        DefaultWeapon = _gameData.GetDefaultWeaponData();
        if (unit.WeaponSelector is not { } selector)
            return;

        selector.OnSetCurrentWeapon.Subscribe(OnSetWeapon).EndWith(unit);
        if (!unit.IsMainPlayer)
            selector.TrySetDefaultWeapon(useInventory: true);
        else if (_sceneController.IsTravelLevel)
            DrawHeroWeapon(selector);

        if (selector.CurrentWeapon is not { } weapon)
            return;

        _lastWeapon = weapon;
        DefaultWeapon = weapon.WeaponData;
        CheckAutoHide(useDuration: false);
    }

    private void DrawHeroWeapon(CcWeaponSelector selector)
    {
        if (_inventoryItemsProvider.GetEquippedWeaponId() is { Length: > 0 } equipped)
            selector.SetWeapon(equipped);
        else
            selector.TrySetDefaultWeapon(useInventory: false);
    }

    private void OnSetWeapon(WeaponView weapon)
    {
        var data = weapon.WeaponData;
        var range = data.ShouldOverrideAttackDistance ? data.OverrideAttackDistance : unit.Kind.AttackDistance;
        unit.Blackboard.Set(BlackBoardNames.ATTACK_DISTANCE, range);
        unit.Blackboard.Set(BlackBoardNames.COLLECT_DISTANCE, range);
    }

    /// <summary>Hides the weapon at home, where there are no enemies.</summary>
    /// <param name="useDuration">Whether the weapon stays visible for a moment. Otherwise, it is hidden at once.</param>
    public void CheckAutoHide(bool useDuration)
    {
        if (unit.IsMainPlayerFor3dView || _sceneController.IsTravelLevel
            || unit.WeaponSelector is not { AutohideAfterAttack: true } selector)
        {
            return;
        }

        _autoHideWeaponTween?.Kill();
        if (useDuration)
        {
            _autoHideWeaponTween = unit.Loop.Timers
                .After(selector.DurationAutohideAfterAttack, () => selector.HideActiveWeapon()).EndWith(unit);
        }
        else
        {
            selector.HideActiveWeapon();
        }
    }

    private void AttackWith(WeaponView weapon, InteractiveObjectExtendProcess? process)
    {
        _lastWeapon = weapon;
        if (unit.LockedResources.TryRefuse(_lastCollectedResource))
            CheckAutoHide(useDuration: true);
        else if (process is not null)
            TryAttack(process);
        else
            PlayAttack(weapon.WeaponData.AnimationTrigger, weapon.WeaponData.AnimationClipName);
    }

    private void PlayAttack(string trigger, string clip)
    {
        if (GetAttackSetting() is { ShouldSkipAnimationAttackEvent: true })
            TryAttack(process: null);

        foreach (var helper in unit.AnimationHelpers)
        {
            if (helper.Object.IsActiveInHierarchy)
                helper.RecalculateAttackTime(AttackSpeed, clip);
        }

        unit.ApplyAnimationTrigger(trigger);
    }

    public void AttackEventFromAnimation()
    {
        if (GetAttackSetting() is not { ShouldSkipAnimationAttackEvent: true })
            TryAttack(process: null);
    }

    /// <param name="process">The long process of the target. Null if it is attacked with single hits.</param>
    private void TryAttack(InteractiveObjectExtendProcess? process)
    {
        if (unit.IsDeath)
            return;

        if (process is null)
            CheckAutoHide(useDuration: true);

        if (_lastTargetBuilding.Exists())
            Attack(_lastTargetBuilding);
        else if (_lastCollectedResource.Exists() && (unit.IsMainPlayer || unit.Entity.HasCharacterResourceHarvest))
            unit.Harvesting.TryCollectResources(_lastCollectedResource, isRepeat: false);
        else if (_lastTargetEnemy is { OcBuildingTarget: { IsNonDestructible: false } tower } && tower.Exists())
            Attack(tower);
        else if (_lastTargetEnemy.Exists())
            Attack(_lastTargetEnemy);
    }

    private void Attack(SceneComponent target)
    {
        if (GetAttackSetting() is not { } settings)
            return;

        var range = unit.Blackboard.Get<float>(BlackBoardNames.ATTACK_DISTANCE);
        settings.RedefineSplashRange(range);
        var offset = target is OcBuildingTarget building ? building.AttackDistanceOffset : 0;
        if (CharactersHelper.FlatDistance(unit.Transform.Position, target.Transform.Position) - offset > range)
            return;

        // Attacks on indestructible buildings don't count as fighting.
        if (target is not OcBuildingTarget { IsNonDestructible: true })
            unit.RecordAttack();

        var damage = GetDamageCharactersAndBuildingValue();
        if (target is CharacterView && unit.Blackboard.Get<CharacterView>(BlackBoardNames.PRIORITY_TARGET) is not null)
            damage *= unit.Blackboard.Get<float>(BlackBoardNames.PRIORITY_TARGET_ATTACK_MULTIPLIER);
        settings.Attack(unit, (ITargetDamage)target, damage, onHit: null, unit.GetCurrentWeaponModelData());
    }

    /// <summary>Returns the damage to units and buildings. Slow weapons cause more damage in proportion.</summary>
    private float GetDamageCharactersAndBuildingValue() => unit.DamageCharacters
        * unit.GetIslandMultiplier(static (islands, index) => islands.GetEnemyAttackMultiplier(index))
        * (_lastWeapon?.WeaponData.SpeedAnimationModifier ?? 1)
        * (_lastWeapon?.WeaponData.AdditionalAttackModifier ?? 1);

    private float GetItemBonusSpeedAttackModifier(string? weaponId)
    {
        const string stat = nameof(EUpgradeSequenceType.SpeedWeapon);
        if (!unit.IsMainPlayer)
            return 1;

        var weaponBonus = _inventoryItemsProvider.GetEquippedItems()
            .Where(item => _inventoryItemsProvider.GetItemData(item.Id)?.WeaponVariant == weaponId)
            .Sum(item => _inventoryItemsProvider.GetItemModificator(stat, item.Id, item.Level));
        return (1 + weaponBonus) * _inventoryItemsProvider.GetInventoryItemsStatModifier(stat);
    }

    /// <summary>Returns the id of the weapon or tool for the target. Empty if the hero doesn't have it.</summary>
    private string GetWeaponTargetId(out InteractiveObjectExtendProcess? process)
    {
        process = null;
        if (_lastTargetBuilding is not null)
            return GetRequiredWeaponId(_lastTargetBuilding.Entity);

        if (_lastCollectedResource is { } resource && (unit.IsMainPlayer || unit.Entity.HasCharacterResourceHarvest))
        {
            process = resource.InteractiveObjectExtendProcess;
            var tool = resource.GetWeaponTarget()?.Id ?? "";
            if (unit.IsMainPlayer)
                return unit.WeaponSelector!.GetActualWeaponId(tool, useInventory: true);

            return unit.WeaponSelector!.GetDefaultWeapon()?.GetWeaponData().Id ?? tool;
        }

        return _lastTargetEnemy switch
        {
            null => DefaultWeapon?.Id ?? "",
            { OcBuildingTarget: { IsNonDestructible: false } tower } => GetRequiredWeaponId(tower.Entity),
            var enemy => GetRequiredWeaponId(enemy.Entity),
        };
    }

    /// <summary>Returns the weapon or tool for an opponent. If the hero doesn't own it, he uses his default weapon.</summary>
    private string GetRequiredWeaponId(GameEntity target)
    {
        var id = target.HasWeaponTarget ? target.WeaponTarget.Data.WeaponData?.Id ?? "" : "";
        if (id.Length > 0 && unit.IsMainPlayer)
            id = unit.WeaponSelector!.GetActualWeaponId(id, useInventory: true);
        return id.Length > 0 ? id : DefaultWeapon?.Id ?? "";
    }
}
