using Game.Goods;
using Game.Tables;
using Game.Units;
using Game.Upgrades;
using Game.Workshops;

namespace Game.Trade;

/// <summary>The orders of customers at the counters of the market hall, and their payments at the cashier desk.</summary>
public sealed class CounterOrders(
    ICurrencyController currencyController,
    CurrencyFlights currencyFlights,
    ICounterAddedReactiveSystem counters,
    IUpgradeCitizenXOrderSizeByY orderSizeUpgrades,
    GoodsInTransit goodsInTransit,
    GameData gameData,
    Random random)
{
    /// <summary>Maximum number of coins that fly for one payment.</summary>
    private const int MaxCoins = 5;

    /// <summary>
    /// Returns a random open counter that sells goods of the player's level, preferably one with goods in stock.
    /// </summary>
    public OcCounter? GetCounterBuilding(IEnumerable<OcCounter> availableCounters)
    {
        var openCounters = availableCounters.Where(static counter => GetLevel(counter) > 0 && counter.HasValidData()
            && counter.GetResourceLevelDataAvailableByPlayerLevel(GetLevel(counter)).Count > 0).ToArray();
        var stockedCounters = openCounters
            .Where(counter => counters.HasAnyCurrencyAmount(counter.Entity)).ToArray();
        var candidates = stockedCounters.Length > 0 ? stockedCounters : openCounters;
        return candidates.Length == 0 ? null : candidates[random.Next(candidates.Length)];
    }

    /// <summary>
    /// Chooses random goods that are in stock. If the counter is empty, chooses goods that the player should bring.
    /// </summary>
    /// <returns>Null if there is nothing to order.</returns>
    public CurrencyAmount? Choose(OcCounter counter, CcCounterTrader trader)
    {
        var level = GetLevel(counter);
        var goods = counter.GetResourceLevelDataAvailableByLevel(level) ?? [];
        if (!counter.Stock.HasAnyFor(trader.Entity))
        {
            var unlockedGoods = counter.GetResourceLevelDataAvailableByPlayerLevel(level);
            return ChooseMissing(unlockedGoods.Count > 0 ? unlockedGoods : goods);
        }

        var possibleOrders = new List<CurrencyAmount>();
        foreach (var stock in counter.Stock.Goods)
        {
            var freeAmount = stock.GetFreeAmount(trader.Entity);
            if (freeAmount < 1 || goods.FirstOrDefault(row => row.Currency.Id == stock.CurrencyId) is not { } row)
                continue;

            var wantedAmount = orderSizeUpgrades.GetUpgradeValue(trader.Entity.CharacterView.Value.CharacterDataId,
                row.DrawOrder(random, freeAmount));
            possibleOrders.Add(new CurrencyAmount(row.Currency, Math.Min(wantedAmount, freeAmount)));
        }

        return possibleOrders.Count == 0 ? null : possibleOrders[random.Next(possibleOrders.Count)];
    }

    /// <summary>Starts an order if its goods are available and the counter isn't serving anyone else.</summary>
    public static bool TryStart(OcCounter counter, CcCounterTrader trader, CurrencyAmount order) =>
        !counter.Stock.HasActivePurchase() && counter.Stock.TryStart(trader.Entity, order);

    /// <summary>Moves goods from the counter to the customer's back. They are paid for later.</summary>
    public void Take(OcCounter counter, CcCounterTrader trader, CurrencyAmount order)
    {
        counters.TakeCurrencyAmount(counter.Entity, order);
        var unpaidOrder = order.Copy();
        trader.CurrencyOrders.Add(unpaidOrder);
        goodsInTransit.AddTransaction(unpaidOrder);

        var customer = trader.Entity.CharacterView.Value;
        var shelf = counter.CollectDropPoint ?? counter.Transform;
        customer.DropLootInStackWithVisualClamp(order, shelf.Position);
        customer.Animator?.SetBool(AnimationHelper.Stack, true);
    }

    public CurrencyAmount GetPrice(CurrencyAmount order, CcCounterTrader trader)
    {
        var price = trader.PurchaseMult * currencyController.GetAmountWithUpgrade(order.Id) * order.Amount;
        return new CurrencyAmount(gameData.BaseCurrency, (long)MathF.Ceiling(price));
    }

    /// <summary>Pays for the oldest order.</summary>
    public void Pay(OcCollectionZone pile, CcCounterTrader trader, CurrencyAmount price, Action complete)
    {
        var coinCount = Math.Min(MaxCoins, price.Amount);
        var coinValue = price.Amount / Math.Max(1, coinCount);
        var zone = pile.CollectTriggerZone!;

        // If the game ends now, the player is owed the money and not the goods.
        goodsInTransit.RemoveTransaction(trader.CurrencyOrders[0]);
        trader.CurrencyOrders.RemoveAt(0);
        goodsInTransit.AddTransaction(price);
        zone.CurrencyTween = currencyFlights.AddToDropZone(
            pile.Entity,
            zone,
            pile.StockZone,
            target: zone.Transform,
            source: trader.Transform,
            new CurrencyAmount(price.Currency, coinCount),
            complete,
            amountInLoot: coinValue,
            additionalLast: price.Amount - coinValue * coinCount,
            coin => goodsInTransit.RemoveTransaction(price, coin.CurrencyAmount!.Amount));
    }

    /// <summary>Returns an order for random goods that the player should bring, or null if there are none.</summary>
    private CurrencyAmount? ChooseMissing(IReadOnlyList<TradeTentResourceLevelData> goods)
    {
        if (goods.Count == 0)
            return null;

        var good = goods[random.Next(goods.Count)];
        return new CurrencyAmount(good.Currency, good.DrawOrder(random));
    }

    private static int GetLevel(OcCounter counter) => counter.Entity.Building.Level;
}
