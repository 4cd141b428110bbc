using Game.Equipment;
using Game.Saves;

namespace Game.UiViews;

/// <summary>Rates items by their main stat, to compare items of the same kind.</summary>
internal static class ItemWorth
{
    /// <summary>Id of the stat in the item table.</summary>
    public const string Damage = "Damage";

    /// <inheritdoc cref="Damage"/>
    public const string Health = "Health";

    /// <inheritdoc cref="Damage"/>
    public const string Speed = "Speed";

    /// <summary>Returns the item's damage or health stat if it has one, and otherwise its last stat.</summary>
    public static string? GetMainStat(this IInventoryItemsProvider inventoryItemsProvider, string id)
    {
        var stats = inventoryItemsProvider.GetStatsDataById(id).Keys;
        return stats.FirstOrDefault(static stat => stat is Damage or Health) ?? stats.LastOrDefault();
    }

    public static float GetWorth(this IInventoryItemsProvider inventoryItemsProvider, InventoryItemDto item) =>
        inventoryItemsProvider.GetMainStat(item.Id) is { } stat
            ? inventoryItemsProvider.GetInventoryItemsStatWithModificator(stat, item)
            : 0;
}
