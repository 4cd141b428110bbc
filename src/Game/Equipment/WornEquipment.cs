using Game.Entities;
using Game.Saves;
using Game.Tables;
using R3;

namespace Game.Equipment;

/// <summary>Shows on a hero what the player has put on.</summary>
public abstract class WornEquipment : InjectedSceneComponent
{
    private IInventoryItemsProvider _inventory = null!;
    private GameData _gameData = null!;
    private InventoryItemDto? _triedOn;
    private bool _isHidden;

    public void Construct(IInventoryItemsProvider inventory, GameData gameData)
    {
        (_inventory, _gameData) = (inventory, gameData);
        inventory.OnEquipChange.Subscribe(_ => Show()).EndWith(this);
        Show();
    }

    /// <summary>For a copy of the hero, who serves to look at something.</summary>
    /// <param name="item">Worn in place of what is in its slot.</param>
    /// <param name="isHidden">Nothing covers his clothes.</param>
    public void TryOn(InventoryItemDto? item, bool isHidden)
    {
        (_triedOn, _isHidden) = (item, isHidden);
        Show();
    }

    protected abstract void Show();

    /// <returns>Null for an empty slot.</returns>
    protected int? RankOf(string slot)
    {
        var data = _inventory.GetItemData(_triedOn?.Id);
        if (data?.Slot != slot)
            data = _inventory.GetItemData(_inventory.GetEquippedBySlot(slot)?.Id);
        return _isHidden || data is null ? null : _gameData.GetRarityIndex(data.Rarity);
    }
}
