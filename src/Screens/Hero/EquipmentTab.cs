using Game.Equipment;
using Game.Guide;
using Game.Missions;
using Game.Saves;
using Game.Ui;
using Game.Units;
using Game.Upgrades;
using R3;

namespace Game.UiViews;

/// <summary>Fills a page of things to wear, and knows what there is worth the player's attention.</summary>
public sealed class EquipmentTab(UiTabEquipmentView view, IInventoryItemsProvider inventory, InventoryCells cells,
    ICharactersController characters, IUpgradeSequenceController upgrades, IUiIndicatorService indicators)
{
    private const float NothingToMerge = 0.45f;

    private readonly Subject<string> _onSelect = new();

    public IReadOnlyList<string> Slots { get; } = [.. view.SlotsEquipped.Select(static slot => slot.Id)];

    /// <summary>The guid of what was pressed.</summary>
    public Observable<string> OnSelect => _onSelect;

    /// <summary>Asked also while the page is closed: it is what leads the player there.</summary>
    public EAttentionState Attention => CanUpgradeWorn ? EAttentionState.Upgrade
        : CanMerge || view.SlotsEquipped.Exists(IsWaitingFor) ? EAttentionState.Simple : EAttentionState.None;

    private bool CanMerge => inventory.HasMergeItems(inventory.GetAvailableItemsBySlots(Slots, excludeEquipped: false));

    private bool CanUpgradeWorn => view.SlotsEquipped.Exists(slot => CanUpgrade(inventory.GetEquippedBySlot(slot.Id)));

    public void Begin()
    {
        foreach (var slot in view.SlotsEquipped)
        {
            var cell = slot.UiInventoryCell;
            cell.ButtonSelect.Clicked.Subscribe(_ => _onSelect.OnNext(cell.Guid)).EndWith(cell);
            slot.Shadow.Picture = inventory.GetItemsDataByPredicate(data => data.Slot == slot.Id)
                .Select(inventory.GetIconByItemId).FirstOrDefault();
        }
    }

    public void Fill()
    {
        foreach (var slot in view.SlotsEquipped)
        {
            var worn = inventory.GetEquippedBySlot(slot.Id);
            slot.UiInventoryCell.Object.Active = worn is not null;
            if (worn is not null)
                cells.Fill(slot.UiInventoryCell, worn);
        }

        view.CollectionInventoryCells.Clear();
        foreach (var item in inventory.SortItems(inventory.GetAvailableItemsBySlots(Slots, excludeEquipped: true)))
        {
            var cell = view.CollectionInventoryCells.AddItem();
            cells.Fill(cell, item);
            cell.ButtonSelect.Clicked.Subscribe(_ => _onSelect.OnNext(cell.Guid)).EndWith(cell.Object);
        }

        var isEmpty = view.CollectionInventoryCells.Count() == 0;
        (view.NoItemsCaptionRoot.Active, view.CollectionInventoryCells.CollectionRoot.Active) = (isEmpty, !isEmpty);
        Mark(view.AttentionMerge, CanMerge, EAttentionState.Simple);
        view.MergeLook.Alpha = CanMerge ? 1 : NothingToMerge;
        ShowUpgrades();
        ShowStats();
    }

    /// <summary>What can be paid changes with every coin.</summary>
    public void ShowUpgrades()
    {
        foreach (var slot in view.SlotsEquipped)
        {
            Mark(slot.AttentionState, IsWaitingFor(slot), EAttentionState.Simple);
            Mark(slot.UiInventoryCell.AttentionState, CanUpgrade(inventory.GetEquippedBySlot(slot.Id)), EAttentionState.UpgradeGreen);
        }

        // Who is asked to improve something may wear only the best.
        var isPractice = indicators.HasActiveIndicators(MissionTypes.UpgradeEquipmentXTimes) && !CanUpgradeWorn;
        foreach (var cell in view.CollectionInventoryCells.GetItems())
        {
            if (isPractice && CanUpgrade(inventory.GetItemByGuid(cell.Guid)))
                Mark(cell.AttentionState, true, EAttentionState.UpgradeGreen);
            else
                Mark(cell.AttentionState, inventory.GetEquippedBySlot(inventory.GetItemData(cell.Id)!.Slot) is null, EAttentionState.Simple);
        }
    }

    private static void Mark(AttentionState badge, bool isWorthIt, EAttentionState state) =>
        badge.SetState(isWorthIt ? state : EAttentionState.None, checkState: true);

    private void ShowStats()
    {
        if (characters.PlayerMain is not { } hero)
            return;
        foreach (var (type, text) in view.Stats)
            text.Value = ((long)upgrades.GetValue(type, hero)).ToFormatNumber();
    }

    private bool CanUpgrade(InventoryItemDto? item) => item is not null && inventory.CanUpgrade(item.Guid, out _, out _);

    /// <summary>He wears nothing there, and could.</summary>
    private bool IsWaitingFor(EquippedSlotView slot) => inventory.GetEquippedBySlot(slot.Id) is null
        && inventory.GetAvailableItemsBySlots([slot.Id], excludeEquipped: true).Count > 0;
}
