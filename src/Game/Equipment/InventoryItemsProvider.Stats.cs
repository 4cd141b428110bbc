/*
 * Calculates what items contribute to stats, from the catalog and the levels of the items, without
 * changing the inventory. An item's own value is its base value at its level plus the item
 * bonuses, which are rounded amounts. Hero bonuses are instead added up over the equipped items
 * into one factor. Both kinds pass through GetBonus, which translates the bonus name from the
 * tables into the stats it affects.
 */
using Game.Saves;

namespace Game.Equipment;

/// <summary>
/// Effects of equipment. Some bonuses improve the item itself, others the hero. Names that are in neither dictionary belong
/// to skills of his squad.
/// </summary>
public sealed partial class InventoryItemsProvider
{
    private static readonly Dictionary<string, string[]> ItemBonus = new()
    {
        ["AttackItemMultPercent"] = [nameof(EUpgradeSequenceType.Damage), nameof(EUpgradeSequenceType.ObjectsDamage)],
        ["HealthItemMultPercent"] = [nameof(EUpgradeSequenceType.Health)],
    };

    private static readonly Dictionary<string, string[]> HeroBonus = new()
    {
        ["AttackMultPercent"] = [nameof(EUpgradeSequenceType.Damage), nameof(EUpgradeSequenceType.ObjectsDamage)],
        ["HealthMultPercent"] = [nameof(EUpgradeSequenceType.Health)],
        ["MoveSpeedMultPercent"] = [nameof(EUpgradeSequenceType.Speed)],
        ["AttackSpeedMultPercent"] = [nameof(EUpgradeSequenceType.SpeedWeapon)],
        ["IncDamageDecreasePercent"] = [nameof(EUpgradeSequenceType.DamageDecrease)],
    };

    /// <summary>Names of bonuses that the tables can use, besides the skills of the squad.</summary>
    public static IEnumerable<string> BonusNames => ItemBonus.Keys.Concat(HeroBonus.Keys);

    public IReadOnlyDictionary<string, StatValue> GetStatsDataById(string id) => Catalog.GetStats(id);

    /// <summary>
    /// Level 1 has the base value, so a stat of 10 with 2 per level is 14 at level 3.
    /// </summary>
    public float GetStatValueCalculate(StatValue statValue, int level) =>
        statValue.StatsValue + statValue.UpgradeValue * (level - 1);

    /// <summary>
    /// With lockedRarity false, returns the bonuses of the item itself and of items of its type up
    /// to its rarity; with true, only those of higher rarities. The id must be in the tables. The
    /// same stat can occur several times, once for each item that has it.
    /// </summary>
    public List<StatsBonusItem> GetStatsBonusDataById(string id, bool lockedRarity)
    {
        var bonuses = new List<StatsBonusItem>();
        foreach (var item in Catalog.GetItemsOfSameType(GetItemData(id)!, withHigherRarity: lockedRarity))
        {
            foreach (var (stat, value) in Catalog.GetBonus(item.ItemID))
                bonuses.Add(new StatsBonusItem(stat, value, GetColor(item.Rarity)));
        }

        return bonuses;
    }

    public IReadOnlyDictionary<string, float> GetStatsBonusDataByIdSingleItem(string id) => Catalog.GetBonus(id);

    public Color GetStatColor(Color defaultColor, string itemType, string bonusName)
    {
        // Ids are in table order, so the colour comes from the last row of this type that has the
        // bonus.
        var bestItemId = GetItemsIdByType(itemType).LastOrDefault(id => Catalog.GetBonus(id).ContainsKey(bonusName));
        return bestItemId is null ? defaultColor : GetColor(GetItemData(bestItemId)!.Rarity);
    }

    /// <summary>
    /// Never returns less than 1, so a small percentage of a small value still has an effect.
    /// </summary>
    public float GetItemMultPercentValue(float itemValue, float bonusStat) =>
        Math.Max(1, MathF.Ceiling(itemValue * bonusStat * 0.01f));

    /// <summary>
    /// Each bonus is rounded up by itself before adding: two bonuses of 5 percent on 10 give 1
    /// each, so 2.
    /// </summary>
    public float GetItemBonusItemModificator(string statType, string equipItemId, float itemValue) =>
        GetBonus(equipItemId, ItemBonus, statType).Sum(bonus => GetItemMultPercentValue(itemValue, bonus.Value));

    public float GetItemModificator(string statType, string equipItemId, int equipItemLevel) =>
        Catalog.GetStats(equipItemId).TryGetValue(statType, out var stat)
            ? GetStatValueCalculate(stat, equipItemLevel)
            : 0;

    /// <summary>
    /// Returns a fraction, not a percentage: bonuses of 10 and 5 give 0.15.
    /// </summary>
    public float GetItemBonusMultModificator(string statType, string equipItemId) =>
        GetBonus(equipItemId, HeroBonus, statType).Sum(static bonus => bonus.Value * 0.01f);

    public float GetInventoryItemsStatWithModificator(string statType, InventoryItemDto inventoryItemDto)
    {
        // The bonuses are taken from the value at the current level, so they grow with each
        // upgrade.
        var value = GetItemModificator(statType, inventoryItemDto.Id, inventoryItemDto.Level);
        return value + GetItemBonusItemModificator(statType, inventoryItemDto.Id, value);
    }

    /// <summary>
    /// Percents of different items are added, not multiplied. Nothing equipped gives 1, which
    /// leaves a stat unchanged.
    /// </summary>
    public float GetInventoryItemsStatModifier(string statType) =>
        1 + Equipped.Sum(item => GetItemBonusMultModificator(statType, item.Id));

    private IEnumerable<StatsBonusItem> GetBonus(string id, Dictionary<string, string[]> effects, string statType) =>
        GetStatsBonusDataById(id, lockedRarity: false)
            .Where(bonus => effects.TryGetValue(bonus.Stat, out var stats) && stats.Contains(statType));

    private Color GetColor(string rarity) => gameData.GetRarityData(rarity)?.Color ?? Color.White;
}
