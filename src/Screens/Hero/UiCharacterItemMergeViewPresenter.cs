/*
 * Runs the window for merging items. A click on a listed cell or a filled slot leads to
 * ToggleItem, which changes _selectedCells; UpdateSelection then redraws the list, the slots and
 * the result from it. Merge passes the selected items to the inventory, locks the controls and
 * plays the animation, after which a popup opens that gets ResetSelection as its callback. That
 * method rebuilds the list and unlocks the window for the next merge.
 */
using Game.Equipment;
using Game.Rewards;
using Game.Saves;
using Game.Ui;
using R3;

namespace Game.UiViews;

/// <summary>Opens the window in which items are merged.</summary>
public interface IUiCharacterItemMergeViewPresenter
{
    /// <param name="slots">Only items for these equipment slots are listed.</param>
    void Open(IReadOnlyList<string> slots, Action closeAction);
}

/// <summary>
/// Controls the merge window. The first selected item determines the result, the number of items and which others can be
/// selected. Everything that the window shows is derived from the selection.
/// </summary>
public sealed class UiCharacterItemMergeViewPresenter(IInventoryItemsProvider inventoryItemsProvider,
    InventoryCells inventoryCells, HeroPreview heroPreview, IUiCharItemReceivedInfoViewPresenter receivedItemsPopup)
    : UiWindowPresenter<UiCharacterItemMergeView>, IUiCharacterItemMergeViewPresenter
{
    /// <summary>
    /// Kept in the order of selection, since index 0 determines the merge. The cells belong to the
    /// list, so the selection must be emptied whenever the list is rebuilt.
    /// </summary>
    private readonly List<UiInventoryCell> _selectedCells = [];
    private IReadOnlyList<string> _slots = [];
    private Action? _closeAction;

    private ItemsScheme? FirstItem => _selectedCells.Count > 0 ? inventoryItemsProvider.GetItemData(_selectedCells[0].Id) : null;

    /// <summary>
    /// False for an empty selection, because FirstItem is null then. With a MergeCount of 3 it is
    /// false for two cells and true for three.
    /// </summary>
    private bool IsFull => FirstItem is { } firstItem && _selectedCells.Count == firstItem.MergeCount;

    public override void Initialize()
    {
        base.Initialize();
        On(_view.ButtonClose, Close);
        On(_view.ButtonMerge, Merge);
        foreach (var slot in _view.Slots)
        {
            // The close button doubles as the sign that no merge is running: Merge disables it and
            // ResetSelection enables it. Without this check, a click on a slot during the
            // animation would change the selection.
            slot.Button?.Clicked.Subscribe(_ =>
            {
                if (slot.Source is { } source && _view.ButtonClose.Interactable)
                    ToggleItem(source);
            }).AddTo(Disposables);
        }
    }

    /// <summary>
    /// The action is kept until Close calls it.
    /// </summary>
    public void Open(IReadOnlyList<string> slots, Action closeAction)
    {
        _slots = slots;
        _closeAction = closeAction;
        heroPreview.MoveTo(_view.SpawnPointPlayerMain);
        ShowWithAnimation();
        ResetSelection();
    }

    /// <summary>
    /// Needs this order: the selection is emptied before its cells are replaced, and the marks that
    /// the scrolling looks for are only set by UpdateSelection while nothing is selected.
    /// </summary>
    private void ResetSelection()
    {
        _view.ButtonClose.Interactable = true;
        _view.ShowResult(false);
        _selectedCells.Clear();
        ShowAvailableItems();
        UpdateSelection();

        // Scrolls to the first item that can be merged: the list starts with the best items, which are often unique.
        if (_view.CollectionInventoryCells.GetItems().FirstOrDefault(static cell => cell.IsMarked) is { } mergeable)
            mergeable.Object.GetInParents<ScrollView>()?.ScrollToCenter(mergeable.RectOf());
    }

    private void ShowAvailableItems()
    {
        _view.CollectionInventoryCells.Clear();
        var availableItems = inventoryItemsProvider.GetAvailableItemsBySlots(_slots, excludeEquipped: false);
        foreach (var item in inventoryItemsProvider.SortItems(availableItems))
        {
            var cell = _view.CollectionInventoryCells.AddItem();
            inventoryCells.Fill(cell, item);
            // The subscription ends with the cell's object, and each handler refers to the cell of
            // its own pass through the loop.
            cell.ButtonSelect.Clicked.Subscribe(_ => ToggleItem(cell)).EndWith(cell.Object);
        }
    }

    /// <summary>Selects or deselects an item. Deselecting the first one clears the selection.</summary>
    private void ToggleItem(UiInventoryCell cell)
    {
        // Suppose A, B and C are selected and MergeCount is 3. Clicking B leaves A and C, clicking
        // A clears everything, and clicking D (index -1) changes nothing because the selection is
        // full.
        var index = _selectedCells.IndexOf(cell);
        if (index == 0)
            _selectedCells.Clear();
        else if (index > 0)
            _selectedCells.RemoveAt(index);
        else if (!IsFull)
            _selectedCells.Add(cell);
        UpdateSelection();
    }

    private void UpdateSelection()
    {
        var firstItem = FirstItem;
        UpdateCells(firstItem);
        UpdateSlots(firstItem);
        ShowMergeResult(firstItem);
    }

    /// <summary>Shows in the list which items are selected, and which others can be.</summary>
    /// <param name="firstItem">The item that was selected first, or null.</param>
    private void UpdateCells(ItemsScheme? firstItem)
    {
        var listedCells = _view.CollectionInventoryCells.GetItems();
        inventoryItemsProvider.UnMarkMergeItems(listedCells);
        foreach (var cell in listedCells)
        {
            cell.MergeSelected.Active = _selectedCells.Contains(cell);
            cell.MergeUnable.Active = firstItem is not null
                && !inventoryItemsProvider.GetMergePredicate(cell.Id, firstItem, countMergeResult: 0, useCountCondition: false);
            // This state is only shown before the first selection. Afterwards the merge predicate
            // alone decides which cells are blocked.
            cell.MaxStateRoot.Active = firstItem is null && inventoryItemsProvider.GetItemData(cell.Id)!.MergeResult.Length == 0;
            cell.ButtonSelect.Interactable = !cell.MergeUnable.Active && !cell.MaxStateRoot.Active;
        }

        if (firstItem is null)
            inventoryItemsProvider.MarkMergeItems(listedCells);
    }

    private void UpdateSlots(ItemsScheme? firstItem)
    {
        // Before a selection, all slots are visible. With a MergeCount of 3 and two selected
        // cells, slots 0 and 1 are filled, slot 2 is empty and later ones are hidden. Deselecting
        // a cell moves the following ones up.
        for (var i = 0; i < _view.Slots.Count; i++)
        {
            var slot = _view.Slots[i];
            slot.Object.Active = firstItem is null || i < firstItem.MergeCount;
            slot.Put(i < _selectedCells.Count ? _selectedCells[i] : null);
            if (slot.Source is { } source)
                inventoryCells.Fill(slot.UiInventoryCell, inventoryItemsProvider.GetItemByGuid(source.Guid)!);
        }
    }

    private void ShowMergeResult(ItemsScheme? firstItem)
    {
        // A modified table may name an item that doesn't exist.
        var result = firstItem is null ? null : inventoryItemsProvider.GetItemData(firstItem.MergeResult);
        if (firstItem is not null && result is null)
        {
            Log.Error($"[{nameof(UiCharacterItemMergeViewPresenter)}] ShowMergeResult error data for mergeResult = "
                + $"{firstItem.MergeResult} not found or mergeResult is empty");
        }

        // The result depends on the first item alone, so the slot and the hero show it before
        // enough items are selected. Without a result, merging stays blocked even if the selection
        // is full.
        _view.SlotResult.ShowCell(result is not null);
        if (result is not null)
            inventoryCells.Fill(_view.SlotResult.UiInventoryCell, result.ItemID, level: 1);
        heroPreview.PreviewItem(result is null ? null : new InventoryItemDto { Id = result.ItemID, Level = 1 });

        var canMerge = IsFull && result is not null;
        _view.ButtonMerge.Interactable = canMerge;
        _view.ReadyRoot.Active = canMerge;
    }

    private void Merge()
    {
        // The button is only enabled for a full selection with a known result, so past this check
        // there is a first cell.
        if (!_view.ButtonMerge.Interactable)
            return;

        // The inventory merges before the animation starts, so the animation and the popup only
        // present a finished result.
        var result = inventoryItemsProvider.Merge(_selectedCells[0].Id, [.. _selectedCells.Select(static cell => cell.Guid)]);
        _view.ReadyRoot.Active = false;
        _view.ButtonMerge.Interactable = false;
        _view.ButtonClose.Interactable = false;
        foreach (var cell in _view.CollectionInventoryCells.GetItems())
            cell.ButtonSelect.Interactable = false;

        heroPreview.Cheer();
        _view.PlayAnimationMergeResult(() => receivedItemsPopup.OpenShowMerge(result.Guid, ResetSelection));
    }

    private void Close()
    {
        // The action is cleared before it is called, so it runs at most once per opening, and a
        // new one set during the call isn't lost.
        heroPreview.PreviewItem(null);
        HideWithAnimation();
        var close = _closeAction;
        _closeAction = null;
        close?.Invoke();
    }
}
