using Game.Equipment;
using Game.Saves;
using Game.Ui;
using R3;

namespace Game.UiViews;

/// <summary>Merges things of the hero's.</summary>
public interface IUiCharacterItemMergeViewPresenter
{
    /// <param name="slots">Only what is worn there.</param>
    void Open(IReadOnlyList<string> slots, Action closeAction);
}

/// <summary>
/// The first thing that is chosen says what comes out, how many it takes and what else may go in. All that the window
/// shows follows from what is chosen.
/// </summary>
public sealed class UiCharacterItemMergeViewPresenter(IInventoryItemsProvider inventory, InventoryCells cells, HeroInWindow stage,
    IUiCharItemReceivedInfoViewPresenter received)
    : UiWindowPresenter<UiCharacterItemMergeView>, IUiCharacterItemMergeViewPresenter
{
    private readonly List<UiInventoryCell> _chosen = [];
    private IReadOnlyList<string> _slots = [];
    private Action? _closeAction;

    private ItemsScheme? First => _chosen.Count > 0 ? inventory.GetItemData(_chosen[0].Id) : null;

    private bool IsFull => First is { } first && _chosen.Count == first.MergeCount;

    public override void Initialize()
    {
        base.Initialize();
        On(_view.ButtonClose, Close);
        On(_view.ButtonMerge, Merge);
        foreach (var slot in _view.Slots)
        {
            slot.Button?.Clicked.Subscribe(_ =>
            {
                if (slot.Source is { } source && _view.ButtonClose.Interactable)
                    Choose(source);
            }).AddTo(Disposables);
        }
    }

    public void Open(IReadOnlyList<string> slots, Action closeAction)
    {
        (_slots, _closeAction) = (slots, closeAction);
        stage.StandAt(_view.SpawnPointPlayerMain);
        ShowWithAnimation();
        Reopen();
    }

    private void Reopen()
    {
        _view.ButtonClose.Interactable = true;
        _view.ShowFeast(false);
        _chosen.Clear();
        _view.CollectionInventoryCells.Clear();
        foreach (var item in inventory.SortItems(inventory.GetAvailableItemsBySlots(_slots, excludeEquipped: false)))
        {
            var cell = _view.CollectionInventoryCells.AddItem();
            cells.Fill(cell, item);
            cell.ButtonSelect.Clicked.Subscribe(_ => Choose(cell)).EndWith(cell.Object);
        }

        ShowChoice();
        // A long row begins with the best of all, of which there may be only one.
        if (_view.CollectionInventoryCells.GetItems().FirstOrDefault(static cell => cell.IsMarked) is { } alike)
            alike.Object.GetInParents<ScrollView>()?.ScrollTo(alike.RectOf());
    }

    /// <summary>Or puts it back. With the first one all go back.</summary>
    private void Choose(UiInventoryCell cell)
    {
        var place = _chosen.IndexOf(cell);
        if (place == 0)
            _chosen.Clear();
        else if (place > 0)
            _chosen.RemoveAt(place);
        else if (!IsFull)
            _chosen.Add(cell);
        ShowChoice();
    }

    private void ShowChoice()
    {
        var first = First;
        var listed = _view.CollectionInventoryCells.GetItems();
        inventory.UnMarkMergeItems(listed);
        foreach (var cell in listed)
        {
            cell.MergeSelected.Active = _chosen.Contains(cell);
            cell.MergeUnable.Active = first is not null
                && !inventory.GetMergePredicate(cell.Id, first, countMergeResult: 0, useCountCondition: false);
            cell.MaxStateRoot.Active = first is null && inventory.GetItemData(cell.Id)!.MergeResult.Length == 0;
            cell.ButtonSelect.Interactable = !cell.MergeUnable.Active && !cell.MaxStateRoot.Active;
        }

        if (first is null)
            inventory.MarkMergeItems(listed);
        for (var i = 0; i < _view.Slots.Count; i++)
        {
            var slot = _view.Slots[i];
            slot.Object.Active = first is null || i < first.MergeCount;
            slot.Put(i < _chosen.Count ? _chosen[i] : null);
            if (slot.Source is { } source)
                cells.Fill(slot.UiInventoryCell, inventory.GetItemByGuid(source.Guid)!);
        }

        // A table from outside may name a thing that there isn't.
        var result = first is null ? null : inventory.GetItemData(first.MergeResult);
        if (first is not null && result is null)
        {
            Log.Error($"[{nameof(UiCharacterItemMergeViewPresenter)}] ShowMergeResult error data for mergeResult = "
                + $"{first.MergeResult} not found or mergeResult is empty");
        }

        _view.SlotResult.ShowCell(result is not null);
        if (result is not null)
            cells.Fill(_view.SlotResult.UiInventoryCell, result.ItemID, level: 1);
        stage.LookAt(result is null ? null : new InventoryItemDto { Id = result.ItemID, Level = 1 });
        _view.ReadyRoot.Active = _view.ButtonMerge.Interactable = IsFull && result is not null;
    }

    private void Merge()
    {
        if (!_view.ButtonMerge.Interactable)
            return;
        var result = inventory.Merge(_chosen[0].Id, [.. _chosen.Select(static cell => cell.Guid)]);
        _view.ButtonClose.Interactable = _view.ButtonMerge.Interactable = _view.ReadyRoot.Active = false;
        foreach (var cell in _view.CollectionInventoryCells.GetItems())
            cell.ButtonSelect.Interactable = false;
        stage.Cheer();
        _view.PlayAnimationMergeResult(() => received.OpenShowMerge(result.Guid, Reopen));
    }

    private void Close()
    {
        stage.LookAt(null);
        HideWithAnimation();
        var close = _closeAction;
        _closeAction = null;
        close?.Invoke();
    }
}
