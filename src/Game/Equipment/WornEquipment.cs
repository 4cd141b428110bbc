using Game.App;
using Game.Saves;
using Game.Tables;
using R3;

namespace Game.Equipment;

/// <summary>Shows the equipped items on the hero's model.</summary>
public abstract class WornEquipment : InjectedSceneComponent
{
    private IInventoryItemsProvider _inventory = null!;
    private GameData _gameData = null!;
    private InventoryItemDto? _previewItem;

    public void Construct(IInventoryItemsProvider inventory, GameData gameData)
    {
        _inventory = inventory;
        _gameData = gameData;
        inventory.OnEquipChange.Subscribe(_ => Show()).EndWith(this);
        Show();
    }

    /// <summary>For copies of the hero in previews.</summary>
    /// <param name="item">An item that is shown instead of the equipped one in its slot.</param>
    public void TryOn(InventoryItemDto? item)
    {
        _previewItem = item;
        Show();
    }

    protected abstract void Show();

    /// <returns>Index of the item's rarity, or null for an empty slot.</returns>
    protected int? RankOf(string slot)
    {
        var data = _inventory.GetItemData(_previewItem?.Id);
        if (data?.Slot != slot)
            data = _inventory.GetItemData(_inventory.GetEquippedBySlot(slot)?.Id);
        return data is null ? null : _gameData.GetRarityIndex(data.Rarity);
    }
}
