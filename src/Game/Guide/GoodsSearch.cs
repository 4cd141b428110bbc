using Game.Buildings;
using Game.Goods;
using Game.Tables;
using Game.Workshops;

namespace Game.Guide;

/// <summary>Finds the place where the player gets a missing good soonest.</summary>
public sealed class GoodsSearch(Lazy<IResourceTargetProvider> resourceTargetProvider, ICurrencyController currencyController,
    IBuildingsProvider buildingsProvider, DeliveryOptions deliveryOptions)
{
    /// <summary>Minimum amount that is worth the walk to a pile or to the stall.</summary>
    private const int MinAmount = 5;

    /// <summary>Maximum amount to bring to a building at once, as the hero can't carry everything.</summary>
    private const long MaxLoad = 8;

    /// <summary>Returns how much of an amount the player should bring next.</summary>
    public static long GetLoad(long amount) => Math.Clamp(amount, 0, MaxLoad);

    /// <summary>
    /// Returns the player's largest pile of the good, or else its source. If the stall has nothing to sell, coins lead to the
    /// goods for it instead of its empty till.
    /// </summary>
    /// <param name="currentTarget">Where the player is going now. A pile there comes first, even a small one.</param>
    public Transform? Find(string currency, Transform? currentTarget = null)
    {
        var largePile = FindPiles(currency, currentTarget).Find(static pile => pile.Amount >= MinAmount).Place;
        if (largePile is not null)
            return largePile;

        var saleStep = currency == GameData.REGULAR_COINS ? FindNextSaleStep() : null;
        return saleStep ?? resourceTargetProvider.Value.GetResourceTransformForCurrency(currency);
    }

    /// <summary>
    /// Returns where the player should go next for a good. If the workshop that makes it is idle, this is the source of its
    /// material until he has enough of that.
    /// </summary>
    /// <param name="currentTarget">Where the player is going now.</param>
    public Transform? FindNextStep(CurrencyAmount needed, Transform? currentTarget)
    {
        var place = Find(needed.Id, currentTarget);
        var producer = resourceTargetProvider.Value.GetProductionCurrenciesBuildings(needed.Id)?.Entity;
        if (producer is not { HasResourceConverter: true } workshop
            || workshop.ResourceConverter.Data.DropTriggerZone?.Transform != place)
        {
            return place;
        }

        // Once the player is on his way to the workshop, material for one product is enough. Otherwise, the arrow would turn
        // round while he unloads.
        var productAmount = currentTarget == place ? 1 : needed.Amount;
        var material = WorkshopInput.GetMissingMaterial(workshop, productAmount).FirstOrDefault();
        if (material is null || currencyController.GetAmountWithFlying(material.Id) >= GetLoad(material.Amount))
            return place;

        return Find(material.Id, currentTarget);
    }

    /// <summary>
    /// Returns the next of several piles that together contain everything that the player lacks of this amount. Null if they
    /// don't, or if he lacks nothing.
    /// </summary>
    /// <param name="currentTarget">Where the player is going now. A pile there comes first.</param>
    public Transform? FindPileWithRest(CurrencyAmount needed, Transform? currentTarget)
    {
        var missingAmount = needed.Amount - currencyController.GetAmountWithFlying(needed.Id);
        if (missingAmount <= 0)
            return null;

        var piles = FindPiles(needed.Id, currentTarget);
        return piles.Sum(static pile => pile.Amount) < missingAmount ? null : piles[0].Place;
    }

    /// <summary>Returns all piles that contain the good: the one at the current target, and then the largest first.</summary>
    private List<(Transform? Place, long Amount)> FindPiles(string currency, Transform? currentTarget)
    {
        using var _ = buildingsProvider.GetCollectionZones(out var owners);

        // During an upgrade, piles can't be collected.
        return
        [
            .. owners.Where(static owner => !owner.Building.HasUpgradeProcess)
                .Select(static owner => owner.BuildingCollectionZone.Data)
                .Select(pile => (Place: pile.CollectTriggerZone?.Transform, Amount: CountGoods(pile, currency)))
                .Where(static pile => pile is { Place: not null, Amount: > 0 })
                .OrderByDescending(pile => pile.Place == currentTarget).ThenByDescending(static pile => pile.Amount),
        ];
    }

    private static long CountGoods(OcCollectionZone pile, string currency) =>
        pile.StockZone?.StockFormation?.GetCurrencyAmountsFromLootAnimations()
            .Where(good => good.Id == currency).Sum(static good => good.Amount) ?? 0;

    /// <summary>
    /// Returns the place where the player gets something for the empty stall, or the stall if he has enough. Null if the stall
    /// has something to sell.
    /// </summary>
    public Transform? FindNextSaleStep()
    {
        var tradeTent = buildingsProvider.GetTradeTent();
        if (tradeTent is not { Building.Level: > 0, TradeTent.Data: { Stock.Sum: 0 } stall })
            return null;

        var acceptedGoods = stall.Stock.AcceptedGoods;
        if (acceptedGoods.Any(good => deliveryOptions.CountSpare(good) >= MinAmount))
            return stall.CollectTriggerZone?.Transform;

        return acceptedGoods.OrderByDescending(good => currencyController.GetAmountWithUpgrade(good.Id))
            .Select(good => Find(good.Id)).FirstOrDefault(static place => place is not null);
    }
}
