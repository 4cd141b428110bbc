using Game.Equipment;

namespace Game.UiViews.Console;

/// <summary>Adds items to the inventory, or removes them if the text in the input field starts with a minus.</summary>
public sealed class DebugItemsPage(IInventoryItemsProvider inventoryItemsProvider) : IConsolePage
{
    public string Name => "Items";

    public IEnumerable<ConsoleEntry> GetEntries() => inventoryItemsProvider.GetItemsId().Select(id =>
        new ConsoleEntry($"{id}: {inventoryItemsProvider.GetItemCountById(id)}", text =>
        {
            if (text.StartsWith('-'))
                inventoryItemsProvider.RemoveItemById(id, save: true);
            else
                inventoryItemsProvider.CreateItem(id, save: true);
        }));
}
