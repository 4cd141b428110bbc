using System.Numerics;
using Game.Models.Formation;
using Game.Models.GameZones;
using Game.Models.Loot;

namespace Game.Controllers.Currencies;

/// <summary>Where in a building's pile an item comes to lie. A pile may hold more than can be seen.</summary>
internal static class PilePlaces
{
    /// <summary>Kept for the item while it is in the air; null if the pile is full.</summary>
    public static StockData? Reserve(StockZone zone, LootAnimation item)
    {
        if (zone.StockFormation is not { } pile || pile.GetFreeItem() is not { } place)
            return null;
        pile.Add(item, place);
        item.SetStockData(place);
        return place;
    }

    /// <summary>Puts the item where it belongs, or adds what it carries to the last of its kind.</summary>
    public static void Settle(GameEntity entity, StockZone? zone, LootAnimation item, StockData? place)
    {
        if (zone?.StockFormation is not { } pile)
        {
            item.DestroyProcess();
            return;
        }

        pile.FreeItem(item);
        pile.RemoveLootAnimation(item);
        var alike = pile.GetLastUsedItem(item)?.LootAnimation?.CurrencyAmount;
        if (place is not null && (alike is null || pile.LootAnimations.Count < Visible(entity, pile)))
        {
            pile.Add(item, place);
            StockFormation.SetPositionInStock(item, place);
            item.Transform.LocalPosition = Vector3.Zero;
            item.Transform.LocalRotation = Quaternion.Identity;
            return;
        }

        alike?.AddAmount(item.CurrencyAmount?.Amount ?? 0);
        item.DestroyProcess();
    }

    private static int Visible(GameEntity entity, StockFormation pile) => entity.HasBuildingCollectionZone
        ? entity.BuildingCollectionZone.Data.MaxVisualAmount(entity.BuildingView.BuildingView.Level)
        : pile.Items.Count;
}
