using Game.App;
using Game.Saves;
using Game.Tables;
using R3;

namespace Game.Equipment;

/// <summary>Shows the equipped items on the hero's model.</summary>
public abstract class WornEquipment : InjectedSceneComponent
{
    private IInventoryItemsProvider _inventoryItemsProvider = null!;
    private GameData _gameData = null!;
    private InventoryItemDto? _previewItem;

    public void Construct(IInventoryItemsProvider inventoryItemsProvider, GameData gameData)
    {
        _inventoryItemsProvider = inventoryItemsProvider;
        _gameData = gameData;
        inventoryItemsProvider.OnEquipChange.Subscribe(_ => Show()).EndWith(this);
        Show();
    }

    /// <summary>Shows how the hero would look with another item. For copies of him in previews.</summary>
    /// <param name="item">An item that is shown instead of the equipped one in its slot.</param>
    public void ShowPreview(InventoryItemDto? item)
    {
        _previewItem = item;
        Show();
    }

    protected abstract void Show();

    /// <returns>Index of the item's rarity, or null for an empty slot.</returns>
    protected int? GetRarityIndex(string slot)
    {
        var data = _inventoryItemsProvider.GetItemData(_previewItem?.Id);
        if (data?.Slot != slot)
            data = _inventoryItemsProvider.GetItemData(_inventoryItemsProvider.GetEquippedBySlot(slot)?.Id);
        return data is null ? null : _gameData.GetRarityIndex(data.Rarity);
    }
}
