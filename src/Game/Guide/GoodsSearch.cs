using Game.Buildings;
using Game.Goods;
using Game.Tables;

namespace Game.Guide;

/// <summary>Finds the place where the player gets a missing good soonest.</summary>
public sealed class GoodsSearch(Lazy<IResourceTargetProvider> sources, ICurrencyController currencies,
    IBuildingsProvider buildings, DeliveryOptions deliveryOptions)
{
    /// <summary>Smaller amounts aren't worth the walk to a pile or to the stall.</summary>
    private const int MinAmount = 5;

    /// <summary>
    /// Returns the player's largest pile of the good, or else its source. If the stall has nothing to sell, coins lead to the
    /// goods for it instead of its empty till.
    /// </summary>
    public Transform? Find(string currency) => FindPile(currency)
        ?? (currency == GameData.REGULAR_COINS ? FindSale() : null) ?? sources.Value.GetResourceTransformForCurrency(currency);

    /// <summary>
    /// Returns a pile with everything that the player lacks of this amount. Null if there is none, or if he lacks nothing.
    /// </summary>
    public Transform? FindRest(CurrencyAmount needed) =>
        needed.Amount - currencies.GetAmount(needed.Id) is > 0 and var lack ? FindPile(needed.Id, lack) : null;

    private Transform? FindPile(string currency, long minAmount = MinAmount)
    {
        using var _ = buildings.GetCollectionZones(out var owners);
        // During an upgrade, piles can't be collected.
        var (pile, amount) = owners.Where(static owner => !owner.BuildingView.BuildingView.HasUpgradeProcess)
            .Select(static owner => owner.BuildingCollectionZone.Data)
            .Select(pile => (pile, Amount: pile.StockZone?.StockFormation?.GetCurrencyAmountsFromLootAnimations()
                .Where(good => good.Id == currency).Sum(static good => good.Amount) ?? 0))
            .MaxBy(static pile => pile.Amount);
        return amount < minAmount ? null : pile.CollectTriggerZone?.Transform;
    }

    private Transform? FindSale()
    {
        if (buildings.GetTradeTent() is not { BuildingView.BuildingView.Level: > 0, TradeTent.Data: { Stock.Sum: 0 } stall })
            return null;
        return stall.Stock.AcceptedGoods.Any(good => deliveryOptions.CountSpare(good) >= MinAmount)
            ? stall.CollectTriggerZone?.Transform
            : stall.Stock.AcceptedGoods.OrderByDescending(good => currencies.GetAmountWithUpgrade(good.Id))
                .Select(good => Find(good.Id)).FirstOrDefault(static place => place is not null);
    }
}
