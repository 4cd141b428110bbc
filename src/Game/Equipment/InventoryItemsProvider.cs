/*
 * Keeps the player's items in the saved game data and answers questions about them by joining each
 * record with its table row. Queries go through Items or Equipped, which skip records without a
 * row, while lookups by guid read the records directly. Changes are made on the records, announced
 * through the subjects, and followed or preceded by a save signal. Equipping keeps one item per
 * slot, and the other parts of the class rely on RaiseChange to save and announce changes of
 * stats.
 */
using Game.Goods;
using Game.Online;
using Game.Saves;
using Game.Tables;
using R3;

namespace Game.Equipment;

/// <inheritdoc cref="IInventoryItemsProvider"/>
public sealed partial class InventoryItemsProvider(SignalBus signalBus, GameData gameData,
    ICurrencyController currencyController, IGameDataController gameDataController)
    : IInventoryItemsProvider, ISetLoadedData
{
    /// <summary>
    /// Must equal the Slot value of weapons in the item table.
    /// </summary>
    private const string WeaponSlot = "Weapon";

    private readonly Subject<Unit> _onSetLoadedData = new();
    private readonly Subject<string> _onEquipChange = new();
    private readonly Subject<string> _onEquipChangeComplete = new();
    private readonly Subject<string> _onDisassemble = new();
    /// <summary>
    /// Passes the guid of the new item, unlike _onRemoveItem and _onMerge, which pass item ids.
    /// </summary>
    private readonly Subject<string> _onCreateItem = new();
    /// <summary>
    /// Passes the item id, since the record is already gone when subscribers are called.
    /// </summary>
    private readonly Subject<string> _onRemoveItem = new();
    private readonly Subject<string> _onMerge = new();
    private readonly Subject<string> _onUpgrade = new();
    /// <summary>
    /// Once created, the catalog is kept, so tables that are replaced after the first use aren't
    /// noticed.
    /// </summary>
    private ItemsCatalog? _catalog;

    public Observable<Unit> OnSetLoadedData => _onSetLoadedData;

    public Observable<string> OnEquipChange => _onEquipChange;

    public Observable<string> OnEquipChangeComplete => _onEquipChangeComplete;

    public Observable<string> OnDisassemble => _onDisassemble;

    public Observable<string> OnCreateItem => _onCreateItem;

    public Observable<string> OnRemoveItem => _onRemoveItem;

    public Observable<string> OnMerge => _onMerge;

    public Observable<string> OnUpgrade => _onUpgrade;

    /// <summary>
    /// The items in the tables. Only read when they are first needed, as the tables can be replaced while a level is being
    /// loaded.
    /// </summary>
    private ItemsCatalog Catalog => _catalog ??= new ItemsCatalog(gameData);

    /// <summary>
    /// Looked up on each access, so the items always belong to the current game data.
    /// </summary>
    private OrderedDictionary<string, InventoryItemDto> Records => gameDataController.CurrentGameData.InventoryItems;

    /// <summary>
    /// The player's items. Saved ones that aren't in the tables are hidden but not deleted, since a later version of the
    /// tables may contain them again.
    /// </summary>
    private IEnumerable<InventoryItemDto> Items => Records.Values.Where(item => GetItemData(item.Id) is not null);

    private IEnumerable<InventoryItemDto> Equipped => Items.Where(static item => item.IsEquip);

    /// <summary>
    /// Equipped reads the current game data rather than the argument, so the loaded data must
    /// already be current when this is called.
    /// </summary>
    public void SetLoadedData(GameDataVo record, bool useDefaultData)
    {
        // An item that was missing in the tables for a while is still marked as equipped, and so is the one that has replaced it.
        foreach (var itemsInSlot in Equipped.GroupBy(item => GetItemData(item.Id)!.Slot))
        {
            // The first item in saved order stays equipped. GroupBy has read all equipped items
            // before it returns the first group, so clearing the flag here doesn't disturb the
            // loop.
            foreach (var item in itemsInSlot.Skip(1))
                item.IsEquip = false;
        }

        _onSetLoadedData.OnNext(Unit.Default);
    }

    public IReadOnlyList<string> GetItemsId() => Catalog.Ids;

    public ItemsScheme? GetItemData(string? id) => Catalog.Find(id);

    public ItemsScheme? GetItemSchemeByItemType(string itemType) => Catalog.FindByType(itemType);

    /// <summary>
    /// Keeps the order of the table, which GetStatColor relies on to find the last matching item.
    /// </summary>
    public List<string> GetItemsDataByPredicate(Func<ItemsScheme, bool> predicate) =>
        [.. Catalog.Ids.Where(id => predicate(GetItemData(id)!))];

    public List<string> GetItemsIdByType(string itemType) => GetItemsDataByPredicate(row => row.ItemType == itemType);

    public Picture? GetIconByItemId(string id)
    {
        if (GetItemData(id) is { } data)
            return gameData.GetIconItems(data.Icon);

        Log.Error($"GetIconByItemId error data is null; id = {id}");
        return null;
    }

    /// <summary>
    /// Either list may be null. AddItem doesn't save, so everything is stored with one signal at
    /// the end.
    /// </summary>
    public void ApplyRewards(IReadOnlyList<KeyValuePair<string, int>>? lootItems,
        IReadOnlyList<CurrencyAmount>? rewardCurrency)
    {
        foreach (var (id, count) in lootItems ?? [])
            AddItem(id, count);
        foreach (var amount in rewardCurrency ?? [])
            currencyController.AddCurrency(amount);
        Save();
    }

    public void AddItems(IReadOnlyList<string> items)
    {
        foreach (var id in items)
            CreateItem(id, save: false);
        Save();
    }

    /// <summary>
    /// Creates a separate record for each piece, as items don't stack. The caller has to save.
    /// </summary>
    public void AddItem(string id, int amount)
    {
        for (var i = 0; i < amount; i++)
            CreateItem(id, save: false);
    }

    public InventoryItemDto CreateItem(string id, bool save)
    {
        var item = new InventoryItemDto { Guid = Guid.NewGuid().ToString(), Id = id, Level = 1 };
        Records.Add(item.Guid, item);
        // Subscribers run before the save signal, so whatever they change in the game data is
        // already there when it is fired.
        _onCreateItem.OnNext(item.Guid);
        if (save)
            Save();
        signalBus.Report("equip_received", ("item_id", item.Id));
        return item;
    }

    public void RemoveItemById(string id, bool save)
    {
        // Takes the last matching record, which is the most recently added one, as new items go to
        // the end. Nothing happens if the player has none.
        if (Items.LastOrDefault(item => item.Id == id) is not { } item)
            return;

        Records.Remove(item.Guid);
        _onRemoveItem.OnNext(id);
        if (save)
            Save();
    }

    public void RemoveItemByGuid(string guid)
    {
        if (!Records.Remove(guid, out var item))
        {
            Log.Error($"RemoveItem error guid = {guid} not found in  _gameData.InventoryItems");
            return;
        }

        _onRemoveItem.OnNext(item.Id);
        Save();
    }

    public int GetItemCountById(string id) => Items.Count(item => item.Id == id);

    /// <summary>
    /// Also finds items that Items hides because they have no table row.
    /// </summary>
    public InventoryItemDto? GetItemByGuid(string guid) => Records.GetValueOrDefault(guid);

    public List<InventoryItemDto> GetAvailableItems() => [.. Items];

    public List<InventoryItemDto> GetAvailableItemsBySlots(IReadOnlyList<string> slots, bool excludeEquipped) =>
        [.. Items.Where(item => !(excludeEquipped && item.IsEquip)
            && GetItemData(item.Id) is { } data && slots.Contains(data.Slot))];

    public IEnumerable<IInventoryCell> GetItemsBySlotId(IReadOnlyList<IInventoryCell> cells, string slotId) =>
        cells.Where(cell => GetItemData(cell.Id)!.Slot == slotId);

    public List<InventoryItemDto> GetInventoryItemsByPredicate(Func<InventoryItemDto, bool> predicate) =>
        [.. Items.Where(predicate)];

    public List<InventoryItemDto> GetEquippedItems() => [.. Equipped];

    public InventoryItemDto? GetEquippedBySlot(string slot) =>
        Equipped.FirstOrDefault(item => GetItemData(item.Id)!.Slot == slot);

    /// <summary>
    /// Maps each slot to the item id and level, such as "id_3" for level 3. DistinctBy keeps a slot
    /// with two equipped items from making ToDictionary throw.
    /// </summary>
    public Dictionary<string, string> GetEquipItemsForAnalytics() => Equipped
        .DistinctBy(item => GetItemData(item.Id)!.Slot)
        .ToDictionary(item => GetItemData(item.Id)!.Slot, static item => $"{item.Id}_{item.Level}");

    /// <summary>
    /// Sorts by rarity from high to low, then by the order of the slots in the tables, level from
    /// high to low, and id. Items with an unknown rarity or slot are left out, but each item must
    /// have a table row.
    /// </summary>
    public List<InventoryItemDto> SortItems(IEnumerable<InventoryItemDto> items)
    {
        var slots = gameData.SlotItemData.Select(static slot => slot.Type).ToList();
        return [.. items.Select(item => (Item: item, Data: GetItemData(item.Id)!))
            .Where(entry => gameData.GetRarityIndex(entry.Data.Rarity) >= 0 && slots.Contains(entry.Data.Slot))
            .OrderByDescending(entry => gameData.GetRarityIndex(entry.Data.Rarity))
            .ThenBy(entry => slots.IndexOf(entry.Data.Slot))
            .ThenByDescending(static entry => entry.Item.Level)
            .ThenBy(static entry => entry.Item.Id, StringComparer.Ordinal)
            .Select(static entry => entry.Item)];
    }

    public void Equip(string guid)
    {
        if (GetItemByGuid(guid) is not { } item)
        {
            Log.Error($"Equip error GetItemByGuid return bull for guid = {guid}");
            return;
        }

        if (GetItemData(item.Id) is not { } data)
        {
            Log.Error($"Equip error GetItemData return bull for guid = {guid}");
            return;
        }

        // The old item is cleared before the new one is set. In the other order, equipping an item
        // that is already worn could take it off. The change event names only the new item.
        GetEquippedBySlot(data.Slot)?.IsEquip = false;
        item.IsEquip = true;
        signalBus.Report("equip_wear", ("item_id", item.Id));
        RaiseChange(guid);
    }

    /// <summary>
    /// Unlike Equip, this throws for an unknown guid instead of logging it.
    /// </summary>
    public void UnEquip(string guid)
    {
        Records[guid].IsEquip = false;
        RaiseChange(guid);
    }

    public bool HasEquip(string guid) => Records[guid].IsEquip;

    public string? GetEquippedWeaponId() =>
        GetEquippedBySlot(WeaponSlot) is { } weapon ? GetItemData(weapon.Id)!.WeaponVariant : null;

    /// <summary>
    /// Takes an item type, not an item id, and only uses it to find the slot. The result is the
    /// weapon of whatever is worn there, which can be of another type, or an empty string if the
    /// type has no slot or the slot is empty.
    /// </summary>
    public string GetActualWeaponId(string defaultId)
    {
        if (GetItemSchemeByItemType(defaultId) is not { Slot.Length: > 0 } tool)
            return "";

        var equippedTool = GetEquippedBySlot(tool.Slot);
        return equippedTool is null ? "" : GetItemData(equippedTool.Id)!.WeaponVariant;
    }

    private void RaiseChange(string guid)
    {
        Save();
        _onEquipChange.OnNext(guid);
        // Sent after the direct subscribers of OnEquipChange have run, so listeners here can read
        // values that those have updated.
        _onEquipChangeComplete.OnNext(guid);
    }

    private void Save() => signalBus.Fire<SignalSaveGame>();
}
