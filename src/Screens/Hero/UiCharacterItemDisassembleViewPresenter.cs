using Game.Equipment;
using Game.Rewards;
using Game.Ui;

namespace Game.UiViews;

/// <summary>Resets an item to its first level and returns the price of its upgrades.</summary>
public interface IUiCharacterItemDisassembleViewPresenter
{
    void Open(string guid);
}

/// <inheritdoc cref="IUiCharacterItemDisassembleViewPresenter"/>
public sealed class UiCharacterItemDisassembleViewPresenter(IInventoryItemsProvider inventoryItemsProvider,
    InventoryCells inventoryCells, IUiCharItemReceivedInfoViewPresenter receivedItemsPopup)
    : UiWindowPresenter<UiCharacterItemDisassembleView>, IUiCharacterItemDisassembleViewPresenter
{
    private string _lastGuid = "";

    public override void Initialize()
    {
        base.Initialize();
        On(_view.ButtonClose, () => HideWithAnimation());
        On(_view.ButtonCloseBack, () => HideWithAnimation());
        On(_view.ButtonDisassemble, Disassemble);
    }

    public void Open(string guid)
    {
        _lastGuid = guid;
        _view.ButtonDisassemble.Interactable = true;
        ShowWithAnimation();

        var item = inventoryItemsProvider.GetItemByGuid(guid)!;
        inventoryCells.Fill(_view.UiInventoryCellSlot, item);
        inventoryCells.Fill(_view.UiInventoryCellSlotAfter, item.Id, level: 1);
        _view.CollectionSlotCurrency.Clear();
        foreach (var amount in inventoryItemsProvider.GetBackUpgradeResources(guid) ?? [])
            _view.CollectionSlotCurrency.AddItem().Set(amount.Currency, amount.Amount);
    }

    private void Disassemble()
    {
        _view.ButtonDisassemble.Interactable = false;

        // The popup calculates the refund from the item's level, so the item is only reset when the popup is closed.
        receivedItemsPopup.OpenShowDisassemble(_lastGuid, () =>
        {
            inventoryItemsProvider.Disassemble(_lastGuid);
            HideWithAnimation();
        });
    }
}
