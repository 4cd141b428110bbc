/*
 * Fills one equipment page with the equipped items, the other available ones and the hero's stats,
 * and works out the badges for upgrades, merges and empty slots. Begin connects the fixed slots,
 * and Fill rebuilds the contents from the inventory. SetAttentionStateCanUpgrade only repaints
 * badges, finding the items by the guids that Fill has put into the cells. A click on an equipped
 * or a listed item leaves through OnSelect.
 */
using Game.Equipment;
using Game.Guide;
using Game.Missions;
using Game.Saves;
using Game.Ui;
using Game.Units;
using Game.Upgrades;
using R3;

namespace Game.UiViews;

/// <summary>Controls a page with equipment, and tells whether it has something new for the player.</summary>
public sealed class EquipmentTab(
    UiTabEquipmentView view,
    IInventoryItemsProvider inventoryItemsProvider,
    InventoryCells inventoryCells,
    ICharactersController charactersController,
    IUpgradeSequenceController upgradeSequenceController,
    IUiIndicatorService uiIndicatorService)
{
    private readonly Subject<string> _onSelect = new();

    /// <summary>
    /// Read once at construction, so the view's slots must have their ids by then.
    /// </summary>
    public IReadOnlyList<string> Slots { get; } = [.. view.SlotsEquipped.Select(static slot => slot.Id)];

    /// <summary>Raised with the guid of the item that was clicked.</summary>
    public Observable<string> OnSelect => _onSelect;

    /// <summary>The badge of the page's tab. It is also used while the page is closed.</summary>
    public EAttentionState Attention
    {
        get
        {
            // An upgrade of an equipped item outranks the rest: if there is also something to
            // merge, the badge still shows Upgrade. All of this is asked of the inventory and not
            // of the cells, which may be outdated while the page is closed.
            if (CanUpgradeWorn)
                return EAttentionState.Upgrade;

            return CanMerge || view.SlotsEquipped.Exists(CanFill) ? EAttentionState.Simple : EAttentionState.None;
        }
    }

    private bool CanMerge
    {
        get
        {
            // Equipped items count as merge material too, although the list of available items
            // leaves them out.
            var items = inventoryItemsProvider.GetAvailableItemsBySlots(Slots, excludeEquipped: false);
            return inventoryItemsProvider.HasMergeItems(items);
        }
    }

    private bool CanUpgradeWorn =>
        view.SlotsEquipped.Exists(slot => CanUpgrade(inventoryItemsProvider.GetEquippedBySlot(slot.Id)));

    /// <summary>
    /// To be called once per view, since a second call would make each click on a slot raise
    /// OnSelect twice.
    /// </summary>
    public void Begin()
    {
        foreach (var slot in view.SlotsEquipped)
        {
            var cell = slot.UiInventoryCell;
            // The guid is read at the click and not now, because Fill puts other items into the
            // same cell later.
            cell.ButtonSelect.Clicked.Subscribe(_ => _onSelect.OnNext(cell.Guid)).EndWith(cell);
            // The first item in the data that fits the slot lends its icon. Without such an item
            // the picture is null.
            slot.Silhouette.Picture = inventoryItemsProvider.GetItemsDataByPredicate(data => data.Slot == slot.Id)
                .Select(inventoryItemsProvider.GetIconByItemId).FirstOrDefault();
        }
    }

    public void Fill()
    {
        TabShowEquippedItems();
        TabShowAvailableItems();
        var canMerge = CanMerge;
        view.ButtonMerge.Object.Active = canMerge;
        ShowBadge(view.AttentionMerge, canMerge, EAttentionState.Simple);
        // Has to follow the two calls that fill the cells, as it looks up the items by the cells'
        // guids.
        SetAttentionStateCanUpgrade();
        ShowStats();
    }

    /// <summary>
    /// Updates the badges for possible upgrades, empty slots and better items. Also called whenever a currency has changed.
    /// </summary>
    public void SetAttentionStateCanUpgrade()
    {
        foreach (var slot in view.SlotsEquipped)
        {
            ShowBadge(slot.AttentionState, CanFill(slot), EAttentionState.Simple);
            var canUpgrade = CanUpgrade(inventoryItemsProvider.GetEquippedBySlot(slot.Id));
            ShowBadge(slot.UiInventoryCell.AttentionState, canUpgrade, EAttentionState.UpgradeGreen);
        }

        // For a mission about upgrades, other items are marked too if none of the equipped ones can be upgraded.
        var marksAllUpgrades = uiIndicatorService.HasActiveIndicators(MissionTypes.UpgradeEquipmentXTimes) && !CanUpgradeWorn;
        // While all upgrades are marked, an item that is both upgradable and better gets the green
        // badge. Otherwise only being better than the equipped item counts.
        foreach (var cell in view.CollectionInventoryCells.GetItems())
        {
            var item = inventoryItemsProvider.GetItemByGuid(cell.Guid);
            if (marksAllUpgrades && CanUpgrade(item))
                ShowBadge(cell.AttentionState, isVisible: true, EAttentionState.UpgradeGreen);
            else
                ShowBadge(cell.AttentionState, item is not null && IsBetter(item), EAttentionState.Simple);
        }
    }

    private void TabShowEquippedItems()
    {
        foreach (var slot in view.SlotsEquipped)
        {
            var equippedItem = inventoryItemsProvider.GetEquippedBySlot(slot.Id);
            // An empty slot only hides its cell, which keeps its former contents.
            // EquippedSlotView.IsEquipped reads this same flag.
            slot.UiInventoryCell.Object.Active = equippedItem is not null;
            if (equippedItem is not null)
                inventoryCells.Fill(slot.UiInventoryCell, equippedItem);
        }
    }

    private void TabShowAvailableItems()
    {
        view.CollectionInventoryCells.Clear();
        var availableItems = inventoryItemsProvider.GetAvailableItemsBySlots(Slots, excludeEquipped: true);
        foreach (var item in inventoryItemsProvider.SortItems(availableItems))
        {
            var cell = view.CollectionInventoryCells.AddItem();
            inventoryCells.Fill(cell, item);
            // Bound to the cell's object, as these cells are cleared and added anew by each Fill,
            // unlike those of the slots.
            cell.ButtonSelect.Clicked.Subscribe(_ => _onSelect.OnNext(cell.Guid)).EndWith(cell.Object);
        }

        var isEmpty = view.CollectionInventoryCells.Count() == 0;
        view.NoItemsCaptionRoot.Active = isEmpty;
        view.CollectionInventoryCells.CollectionRoot.Active = !isEmpty;
    }

    /// <summary>
    /// Sets None for a badge that doesn't apply, so callers must also call this when the answer is
    /// no, or an old badge would remain.
    /// </summary>
    private static void ShowBadge(AttentionState badge, bool isVisible, EAttentionState state) =>
        badge.SetState(isVisible ? state : EAttentionState.None, checkState: true);

    private void ShowStats()
    {
        // Without a hero the texts keep what they showed before.
        if (charactersController.PlayerMain is not { } hero)
            return;

        // The cast drops the fraction, so a value of 12.9 is shown as 12.
        foreach (var (type, text) in view.Stats)
            text.Value = ((long)upgradeSequenceController.GetValue(type, hero)).ToFormatNumber();
    }

    /// <summary>Whether the item is better than the equipped one of its kind, or there is none.</summary>
    private bool IsBetter(InventoryItemDto item)
    {
        // The item data must know this id, as a missing entry would throw here.
        var slotId = inventoryItemsProvider.GetItemData(item.Id)!.Slot;
        // Equal worth is not better: against an equipped item worth 40, another one of 40 gets no
        // badge and one of 41 does.
        return inventoryItemsProvider.GetEquippedBySlot(slotId) is not { } equippedItem
            || inventoryItemsProvider.GetWorth(item) > inventoryItemsProvider.GetWorth(equippedItem);
    }

    /// <summary>
    /// Accepts null, so callers can pass the result for an empty slot directly and get false.
    /// </summary>
    private bool CanUpgrade(InventoryItemDto? item) =>
        item is not null && inventoryItemsProvider.CanUpgrade(item.Guid, out _, out _);

    /// <summary>Whether the slot is empty although the player has an item for it.</summary>
    private bool CanFill(EquippedSlotView slot) => inventoryItemsProvider.GetEquippedBySlot(slot.Id) is null
        && inventoryItemsProvider.GetAvailableItemsBySlots([slot.Id], excludeEquipped: true).Count > 0;
}
