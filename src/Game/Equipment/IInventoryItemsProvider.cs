using Game.Saves;
using Game.Tables;
using R3;

namespace Game.Equipment;

/// <summary>
/// The hero's equipment: the items that he owns and wears, their prices and their effects. The guid identifies an item, the
/// id identifies its type.
/// </summary>
public interface IInventoryItemsProvider
{
    Observable<Unit> OnSetLoadedData { get; }

    /// <summary>Raised with the guid of an item that was equipped or unequipped, or whose level has changed.</summary>
    Observable<string> OnEquipChange { get; }

    /// <summary>Raised with the same guid after all handlers of <see cref="OnEquipChange"/>.</summary>
    Observable<string> OnEquipChangeComplete { get; }

    /// <summary>Raised with the guid of the item.</summary>
    Observable<string> OnDisassemble { get; }

    /// <summary>Raised with the guid of the new item.</summary>
    Observable<string> OnCreateItem { get; }

    /// <summary>Raised with the id of the item, since the item doesn't exist any more.</summary>
    Observable<string> OnRemoveItem { get; }

    /// <summary>Raised with the id of the result.</summary>
    Observable<string> OnMerge { get; }

    /// <summary>
    /// Raised with the guid of the item for each level, even if several are bought at once, because missions count all of them.
    /// </summary>
    Observable<string> OnUpgrade { get; }

    /// <summary>Returns the ids of all types of items.</summary>
    IReadOnlyList<string> GetItemsId();

    ItemsScheme? GetItemData(string? id);

    ItemsScheme? GetItemSchemeByItemType(string itemType);

    /// <summary>Returns the ids of the types of items that fulfil a condition.</summary>
    List<string> GetItemsDataByPredicate(Func<ItemsScheme, bool> predicate);

    List<string> GetItemsIdByType(string itemType);

    Picture? GetIconByItemId(string id);

    void ApplyRewards(IReadOnlyList<KeyValuePair<string, int>>? lootItems, IReadOnlyList<CurrencyAmount>? rewardCurrency);

    void AddItems(IReadOnlyList<string> items);

    /// <summary>Adds a number of items without saving the game.</summary>
    void AddItem(string id, int amount);

    InventoryItemDto CreateItem(string id, bool save);

    void RemoveItemById(string id, bool save);

    void RemoveItemByGuid(string guid);

    int GetItemCountById(string id);

    InventoryItemDto? GetItemByGuid(string guid);

    List<InventoryItemDto> GetAvailableItems();

    /// <summary>Returns the items that fit into one of these slots.</summary>
    List<InventoryItemDto> GetAvailableItemsBySlots(IReadOnlyList<string> slots, bool excludeEquipped);

    List<InventoryItemDto> GetInventoryItemsByPredicate(Func<InventoryItemDto, bool> predicate);

    List<InventoryItemDto> GetEquippedItems();

    InventoryItemDto? GetEquippedBySlot(string slot);

    /// <summary>Returns the id and level of the equipped item by slot.</summary>
    Dictionary<string, string> GetEquipItemsForAnalytics();

    /// <summary>Returns the items with the best ones first.</summary>
    List<InventoryItemDto> SortItems(IEnumerable<InventoryItemDto> items);

    /// <summary>Equips an item. Replaces the one in the same slot.</summary>
    void Equip(string guid);

    void UnEquip(string guid);

    bool HasEquip(string guid);

    /// <summary>Returns the id of the hero's weapon, or null.</summary>
    string? GetEquippedWeaponId();

    /// <summary>Returns the equipped variant of a tool. Empty if there is none.</summary>
    /// <param name="defaultId">Id of the tool's basic weapon. All variants of the tool have it as their item type.</param>
    string GetActualWeaponId(string defaultId);

    List<CurrencyAmount> GetPriceUpgrade(string id, int level);

    /// <summary>Returns the price for the highest level that the player can afford, which is at least the next one.</summary>
    List<CurrencyAmount> GetPriceUpgradeMax(string guid, out int level);

    bool CanUpgrade(string guid, out bool levelCondition, out bool priceCondition);

    /// <param name="fireEvents">
    /// False for all but the last of several levels. Call <see cref="UpgradeFireEvents"/> at the end.
    /// </param>
    void Upgrade(string guid, bool fireEvents);

    void UpgradeFireEvents(string guid);

    /// <summary>Refunds everything that was paid for the item's levels.</summary>
    void BackUpgradeResources(string guid);

    /// <summary>Returns what would be refunded, or null if the hero doesn't own the item.</summary>
    List<CurrencyAmount>? GetBackUpgradeResources(string guid);

    /// <summary>Resets an item to level 1 and refunds the price of its levels.</summary>
    void Disassemble(string lastGuid);

    /// <param name="mergeResultId">Id of the first source item, which determines the result.</param>
    InventoryItemDto Merge(string mergeResultId, IReadOnlyList<string> sourceItemsGuid);

    bool HasMergeItems(IReadOnlyList<InventoryItemDto> inventoryItemDtos);

    /// <summary>Returns whether an item can be merged with one of this type.</summary>
    /// <param name="countMergeResult">The number of items that have the same result.</param>
    bool GetMergePredicate(string targetId, ItemsScheme dataSource, int countMergeResult, bool useCountCondition);

    int GetCountByMergeResult(IReadOnlyList<IInventoryCell> cells, string mergeResult);

    /// <summary>Returns the cells whose items fit into this slot.</summary>
    IEnumerable<IInventoryCell> GetItemsBySlotId(IReadOnlyList<IInventoryCell> cells, string slotId);

    void MarkMergeItems(IReadOnlyList<IInventoryCell> cells);

    void UnMarkMergeItems(IReadOnlyList<IInventoryCell> cells);

    /// <summary>Returns the stats of an item by their names.</summary>
    IReadOnlyDictionary<string, StatValue> GetStatsDataById(string id);

    float GetStatValueCalculate(StatValue statValue, int level);

    /// <summary>Returns the bonuses of the item's rarity and all lower ones, or only those of higher rarities.</summary>
    List<StatsBonusItem> GetStatsBonusDataById(string id, bool lockedRarity);

    IReadOnlyDictionary<string, float> GetStatsBonusDataByIdSingleItem(string id);

    Color GetStatColor(Color defaultColor, string itemType, string bonusName);

    /// <summary>Returns a percentage of a value, rounded up to at least 1.</summary>
    float GetItemMultPercentValue(float itemValue, float bonusStat);

    /// <summary>Returns what bonuses add to the item's own value.</summary>
    float GetItemBonusItemModificator(string statType, string equipItemId, float itemValue);

    float GetItemModificator(string statType, string equipItemId, int equipItemLevel);

    /// <summary>Returns the fraction by which the item improves the hero's stat.</summary>
    float GetItemBonusMultModificator(string statType, string equipItemId);

    /// <summary>Returns everything that the item adds to this stat.</summary>
    float GetInventoryItemsStatWithModificator(string statType, InventoryItemDto inventoryItemDto);

    /// <summary>Returns the factor of all equipped items for this stat.</summary>
    float GetInventoryItemsStatModifier(string statType);
}
