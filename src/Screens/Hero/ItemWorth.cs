using Game.Equipment;
using Game.Saves;

namespace Game.UiViews;

/// <summary>By what two things of one kind are compared.</summary>
internal static class ItemWorth
{
    /// <summary>Strength or health if it has them, or else its last stat.</summary>
    public static string? GetMainStat(this IInventoryItemsProvider inventory, string id)
    {
        var stats = inventory.GetStatsDataById(id).Keys;
        return stats.FirstOrDefault(static stat => stat is "Damage" or "Health") ?? stats.LastOrDefault();
    }

    public static float GetWorth(this IInventoryItemsProvider inventory, InventoryItemDto item) =>
        inventory.GetMainStat(item.Id) is { } stat ? inventory.GetInventoryItemsStatWithModificator(stat, item) : 0;
}
