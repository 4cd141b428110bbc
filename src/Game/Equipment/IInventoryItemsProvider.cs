using Game.Goods;
using Game.Saves;
using R3;

namespace Game.Equipment;

/// <summary>
/// The hero's equipment: what he owns and wears, what it costs to make it better, and what it does for him. An item is
/// told by its guid, its kind by its id.
/// </summary>
public interface IInventoryItemsProvider
{
    Observable<Unit> OnSetLoadedData { get; }

    /// <summary>The guid of an item that was put on or off, or has another level.</summary>
    Observable<string> OnEquipChange { get; }

    /// <summary>The same, after everybody has heard of it.</summary>
    Observable<string> OnEquipChangeComplete { get; }

    Observable<string> OnDisassemble { get; }

    Observable<string> OnCreateItem { get; }

    /// <summary>The id: the item itself is gone.</summary>
    Observable<string> OnRemoveItem { get; }

    /// <summary>The id of what came out.</summary>
    Observable<string> OnMerge { get; }

    /// <summary>Each level, also within a longer climb: a task counts them all.</summary>
    Observable<string> OnUpgrade { get; }

    /// <summary>Of all kinds of items.</summary>
    IReadOnlyList<string> GetItemsId();

    ItemsScheme? GetItemData(string? id);

    ItemsScheme? GetItemSchemeByItemType(string itemType);

    List<string> GetItemsDataByPredicate(Func<ItemsScheme, bool> predicate);

    List<string> GetItemsIdByType(string itemType);

    Picture? GetIconByItemId(string id);

    void ApplyRewards(IReadOnlyList<KeyValuePair<string, int>>? lootItems, IReadOnlyList<CurrencyAmount>? rewardCurrency);

    void AddItems(IReadOnlyList<string> items);

    /// <summary>Saves nothing by itself.</summary>
    void AddItem(string id, int amount);

    InventoryItemDto CreateItem(string id, bool save);

    void RemoveItemById(string id, bool save);

    void RemoveItemByGuid(string guid);

    int GetItemCountById(string id);

    InventoryItemDto? GetItemByGuid(string guid);

    List<InventoryItemDto> GetAvailableItems();

    /// <summary>Those that fit into one of these slots.</summary>
    List<InventoryItemDto> GetAvailableItemsBySlots(IReadOnlyList<string> slots, bool excludeEquipped);

    List<InventoryItemDto> GetInventoryItemsByPredicate(Func<InventoryItemDto, bool> predicate);

    List<InventoryItemDto> GetEquippedItems();

    InventoryItemDto? GetEquippedBySlot(string slot);

    /// <summary>By slot, the item and its level.</summary>
    Dictionary<string, string> GetEquipItemsForAnalytics();

    /// <summary>The best first.</summary>
    List<InventoryItemDto> SortItems(IEnumerable<InventoryItemDto> items);

    /// <summary>Takes off what was in its slot.</summary>
    void Equip(string guid);

    void UnEquip(string guid);

    bool HasEquip(string guid);

    /// <summary>What the hero fights with; null for nothing.</summary>
    string? GetEquippedWeaponId();

    /// <summary>The tool that he holds in place of the usual one of this kind; empty if he has none.</summary>
    string GetActualWeaponId(string defaultId);

    List<CurrencyAmount> GetPriceUpgrade(string id, int level);

    /// <summary>The highest level that the player can pay for at once, at least the next one, and what it costs.</summary>
    List<CurrencyAmount> GetPriceUpgradeMax(string guid, out int level);

    bool CanUpgrade(string guid, out bool levelCondition, out bool priceCondition);

    /// <param name="fireEvents">
    /// False for the steps of a longer climb, which ends with <see cref="UpgradeFireEvents"/>.
    /// </param>
    void Upgrade(string guid, bool fireEvents);

    void UpgradeFireEvents(string guid);

    /// <summary>Gives back all that was paid for the item's levels.</summary>
    void BackUpgradeResources(string guid);

    /// <summary>Null for an item that the hero doesn't own.</summary>
    List<CurrencyAmount>? GetBackUpgradeResources(string guid);

    /// <summary>Back to level 1, and the price back to the player.</summary>
    void Disassemble(string lastGuid);

    /// <param name="mergeResultId">The first source; it says what comes out.</param>
    InventoryItemDto Merge(string mergeResultId, IReadOnlyList<string> sourceItemsGuid);

    bool HasMergeItems(IReadOnlyList<InventoryItemDto> inventoryItemDtos);

    /// <summary>Whether an item may be merged into another one of this kind.</summary>
    /// <param name="countMergeResult">The items that there are for it.</param>
    bool GetMergePredicate(string targetId, ItemsScheme dataSource, int countMergeResult, bool useCountCondition);

    int GetCountByMergeResult(IReadOnlyList<IInventoryCell> cells, string mergeResult);

    void MarkMergeItems(IReadOnlyList<IInventoryCell> cells);

    void UnMarkMergeItems(IReadOnlyList<IInventoryCell> cells);

    /// <summary>By the name of the stat.</summary>
    IReadOnlyDictionary<string, StatValue> GetStatsDataById(string id);

    float GetStatValueCalculate(StatValue statValue, int level);

    /// <summary>The bonuses of the item's rarity and those below it, or else those that better ones would bring.</summary>
    List<StatsBonusItem> GetStatsBonusDataById(string id, bool lockedRarity);

    IReadOnlyDictionary<string, float> GetStatsBonusDataByIdSingleItem(string id);

    Color GetStatColor(Color defaultColor, string itemType, string bonusName);

    /// <summary>At least 1.</summary>
    float GetItemMultPercentValue(float itemValue, float bonusStat);

    /// <summary>What the item's own bonuses add to its value.</summary>
    float GetItemBonusItemModificator(string statType, string equipItemId, float itemValue);

    float GetItemModificator(string statType, string equipItemId, int equipItemLevel);

    /// <summary>The share by which the item improves the hero himself.</summary>
    float GetItemBonusMultModificator(string statType, string equipItemId);

    /// <summary>All that the item adds to this stat.</summary>
    float GetInventoryItemsStatWithModificator(string statType, InventoryItemDto inventoryItemDto);

    /// <summary>By what everything that the hero wears multiplies this stat.</summary>
    float GetInventoryItemsStatModifier(string statType);
}
