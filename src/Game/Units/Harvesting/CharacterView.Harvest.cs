/*
 * Supplies a unit's harvesting with its target, tool check and damage. Harvesting takes the damage
 * from GetDamageObjectsValue, then passes it to AttackResource for a single hit or applies it
 * itself after a long step, which ends in FinishHarvest. The main player's damage comes from
 * upgrades and equipped items, that of other units from DamageObjects.
 */
using Game.Saves;

namespace Game.Units;

/// <summary>Harvesting of trees, rocks and other resources. The hero needs the right tool for each.</summary>
public partial class CharacterView
{
    [Inject]
    private readonly AttributeContext _attributeContext = null!;

    [Inject]
    internal readonly IInputProvider InputProvider = null!;

    /// <summary>Whether the unit has a resource to harvest.</summary>
    public bool IsHarvesting => Harvested is not null;

    public CollectedResource? Harvested => Read<CollectedResource>(BlackBoardNames.RESOURCE_OBJECT);

    internal Harvesting Harvesting => field ??= new Harvesting(this);

    internal LockedResources LockedResources => field ??= new LockedResources(this);

    internal float BlockedResourceSeconds => _gameData.blockedResAttackCD;

    /// <summary>Returns the damage to resources that the equipment and upgrades of a slot provide.</summary>
    public float GetItemBonusObjectDamageAdd(string slotId)
    {
        if (!IsMainPlayer)
            return 0;

        const string stat = nameof(EUpgradeSequenceType.ObjectsDamage);
        var toolBonus = _inventoryItemsProvider.GetEquippedItems()
            .Where(item => _inventoryItemsProvider.GetItemData(item.Id)?.Slot == slotId)
            .Sum(item => _inventoryItemsProvider.GetInventoryItemsStatWithModificator(stat, item));
        // The modifier scales the sum, not just the items: upgrades of 4 and items of 6 with a
        // modifier of 1.5 give 15.
        return (GetUpgradeSequenceItemsObjectDamageAdd(slotId) + toolBonus)
            * _inventoryItemsProvider.GetInventoryItemsStatModifier(stat);
    }

    /// <summary>
    /// Units without a weapon selector always pass; otherwise an empty id means that the tool is
    /// missing.
    /// </summary>
    internal bool HasToolFor(CollectedResource resource) => WeaponSelector is not { } selector
        || selector.GetActualWeaponId(resource.GetWeaponTarget()?.Id ?? "", useInventory: true).Length > 0;

    internal float GetDamageObjectsValue()
    {
        // Without a last weapon there is no slot to look up, so the main player also falls back to
        // DamageObjects.
        if (!IsMainPlayer || _attacks.LastWeapon is not { } tool)
            return DamageObjects;

        var slot = _inventoryItemsProvider.GetItemSchemeByItemType(tool.WeaponSelectorData.GetRootWeaponData().Id)?.Slot;
        var buff = _attributeContext.PlayerEntity?.ObjectDamage;
        // Mul applies before Add: 10 with Mul 2 and Add 3 gives 23. Without a buff, 1 and 0 leave
        // the value unchanged.
        return GetItemBonusObjectDamageAdd(slot ?? "") * (buff?.Mul ?? 1) + (buff?.Add ?? 0);
    }

    /// <summary>Hits a resource once.</summary>
    internal void AttackResource(CollectedResource resource, float damage)
    {
        if (GetAttackSetting() is not { } settings)
        {
            resource.ApplyDamage(damage, this, isBaseTarget: true);
            return;
        }

        // Has to precede the attack, because fights set the splash range of the same settings from
        // ATTACK_DISTANCE.
        settings.RedefineSplashRange(Blackboard.Get<float>(BlackBoardNames.COLLECT_DISTANCE));
        settings.Attack(this, resource, damage, onHit: null, GetCurrentWeaponModelData());
    }

    internal void FinishHarvest() => _attacks.CheckAutoHide(useDuration: true);

    private float GetUpgradeSequenceItemsObjectDamageAdd(string slotId)
    {
        var upgradeSequence = _upgradeSequenceController.GetUpgradeSequenceByRequiredItem(slotId, Kind.UpgradeSequenceList);
        if (upgradeSequence is null)
            return 0;

        // A sequence counts only if the unit has a record of its type; otherwise it adds 0.
        var upgrade = UpgradeSequenceDtoList.Find(record => record.Type == upgradeSequence.Type);
        return upgrade is null ? 0 : _upgradeSequenceController.GetCurrentApplyValue(upgrade, Kind);
    }
}
