using Game.Equipment;

namespace Game.UiViews.Console;

/// <summary>Equipment for the hero, one piece a press; with a minus in the field it goes again.</summary>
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
