using Engine.Scenes;
using Game.Controllers.Currencies;
using Game.ObjectComponents.Buildings;

namespace Game.Providers;

/// <summary>Where the player gets his next coins: from a pile, or by bringing something to sell.</summary>
public sealed class NextCoins(IBuildingsProvider buildingsProvider, ICurrencyController currencyController)
{
    /// <param name="findGood">Where a good comes from that can be sold and that the player hasn't got.</param>
    /// <returns>Null before there is a shop.</returns>
    public Transform? Find(Func<string, Transform?> findGood)
    {
        OcCollectionZone[] piles = [.. new[] { buildingsProvider.GetCashier(), buildingsProvider.GetTradeTent() }
            .Where(static shop => shop is { HasBuildingCollectionZone: true, BuildingView.BuildingView.Level: > 0 })
            .Select(static shop => shop!.BuildingCollectionZone.Data)];
        var isPaid = Array.Find(piles, static pile => pile.StockZone is { IsEmpty: false });
        return (isPaid is null ? FindSale(findGood) : null) ?? (isPaid ?? piles.FirstOrDefault())?.CollectTriggerZone?.Transform;
    }

    /// <returns>Null while customers still have something to buy.</returns>
    private Transform? FindSale(Func<string, Transform?> findGood)
    {
        if (buildingsProvider.GetTradeTent() is not { BuildingView.BuildingView.Level: > 0 } stall
            || stall.TradeTent.Data.Stock.Sum > 0)
            return null;
        var wanted = stall.TradeTent.Data.Stock.Room.Select(static room => room.Id).ToArray();
        return wanted.Any(currencyController.HasCurrency)
            ? stall.TradeTent.Data.CollectTriggerZone?.Transform
            // The dearest stand last.
            : wanted.Select(findGood).LastOrDefault(static source => source is not null);
    }
}
