/*
 * Sends both ways of filling a cell through the overload by id and level, which leaves the cell's
 * Guid untouched.
 */
using Game.Equipment;
using Game.Saves;
using Game.Tables;

namespace Game.UiViews;

/// <summary>Fills inventory cells with the icon, level and rarity of an item.</summary>
public sealed class InventoryCells(IInventoryItemsProvider inventoryItemsProvider, GameData gameData)
{
    public void Fill(UiInventoryCellSlot cell, InventoryItemDto item)
    {
        cell.Guid = item.Guid;
        Fill(cell, item.Id, item.Level);
    }

    public void Fill(UiInventoryCellSlot cell, string id, int level)
    {
        cell.Id = id;
        cell.Amount.Value = $"{level}";
        cell.Icon.Picture = inventoryItemsProvider.GetIconByItemId(id);
        // An id without item data fails here, after the cell was partly filled.
        cell.SetRarity(inventoryItemsProvider.GetItemData(id)!.Rarity, gameData);
    }
}
