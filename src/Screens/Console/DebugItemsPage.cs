using Game.Equipment;

namespace Game.UiViews.Console;

/// <summary>Adds items to the inventory, or removes them if the text in the input field starts with a minus.</summary>
public sealed class DebugItemsPage(IInventoryItemsProvider inventory) : IConsolePage
{
    public string Name => "Items";

    public IEnumerable<ConsoleEntry> GetEntries() => inventory.GetItemsId().Select(id =>
        new ConsoleEntry($"{id}: {inventory.GetItemCountById(id)}", text =>
        {
            if (text.StartsWith('-'))
                inventory.RemoveItemById(id, save: true);
            else
                inventory.CreateItem(id, save: true);
        }));
}
