using Game.Goods;
using Game.Tables;
using Game.Units;
using Game.Upgrades;
using Game.Workshops;

namespace Game.Trade;

/// <summary>The orders of customers at the counters of the market hall, and their payments at the cashier desk.</summary>
public sealed class CounterOrders(
    ICurrencyController currencyController,
    CurrencyFlights flights,
    ICounterAddedReactiveSystem counters,
    IUpgradeCitizenXOrderSizeByY technologies,
    GoodsInTransit underway,
    GameData gameData,
    Random random)
{
    /// <summary>Maximum number of coins that fly for one payment.</summary>
    private const int MaxCoins = 5;

    /// <summary>
    /// Returns a random counter with goods. If all are empty, returns one that sells goods of the player's level.
    /// </summary>
    public OcCounter? GetCounterBuilding(IEnumerable<OcCounter> available)
    {
        var usable = available.Where(static counter => LevelOf(counter) > 0 && counter.HasValidData()
            && counter.GetResourceLevelDataAvailableByPlayerLevel(LevelOf(counter)).Count > 0).ToArray();
        var stocked = usable.Where(counter => counters.HasAnyCurrencyAmount(counter.Entity)).ToArray();
        var choice = stocked.Length > 0 ? stocked : usable;
        return choice.Length == 0 ? null : choice[random.Next(choice.Length)];
    }

    /// <summary>
    /// Chooses random goods that are in stock. If the counter is empty, chooses goods that the player should bring.
    /// </summary>
    /// <returns>Null if there is nothing to order.</returns>
    public CurrencyAmount? Choose(OcCounter counter, CcCounterTrader trader)
    {
        var level = LevelOf(counter);
        var goods = counter.GetResourceLevelDataAvailableByLevel(level) ?? [];
        if (!counter.Stock.HasAnyFor(trader.Entity))
        {
            var unlocked = counter.GetResourceLevelDataAvailableByPlayerLevel(level);
            var options = unlocked.Count > 0 ? unlocked : goods;
            if (options.Count == 0)
                return null;

            var wish = options[random.Next(options.Count)];
            return new CurrencyAmount(wish.Currency, wish.DrawOrder(random));
        }

        var choices = new List<CurrencyAmount>();
        foreach (var stock in counter.Stock.Goods)
        {
            var free = stock.FreeFor(trader.Entity);
            if (free < 1 || goods.FirstOrDefault(row => row.Currency.Id == stock.CurrencyId) is not { } row)
                continue;

            var wanted = technologies.GetUpgradeValue(trader.Entity.CharacterView.Value.CharacterDataId,
                row.DrawOrder(random, free));
            choices.Add(new CurrencyAmount(row.Currency, Math.Min(wanted, free)));
        }

        return choices.Count == 0 ? null : choices[random.Next(choices.Count)];
    }

    /// <summary>Starts an order if its goods are available and the counter isn't serving anyone else.</summary>
    public static bool TryStart(OcCounter counter, CcCounterTrader trader, CurrencyAmount order) =>
        !counter.Stock.HasActivePurchase() && counter.Stock.TryStart(trader.Entity, order);

    /// <summary>Moves goods from the counter to the customer's back. They are paid for later.</summary>
    public void Take(OcCounter counter, CcCounterTrader trader, CurrencyAmount order)
    {
        counters.TakeCurrencyAmount(counter.Entity, order);
        var unpaid = order.Copy();
        trader.CurrencyOrders.Add(unpaid);
        underway.AddTransaction(unpaid);
        var customer = trader.Entity.CharacterView.Value;
        customer.DropLootInStackWithVisualClamp(order, (counter.CollectDropPoint ?? counter.Transform).Position);
        customer.Animator?.SetBool(AnimationHelper.Stack, true);
    }

    public CurrencyAmount PriceOf(CurrencyAmount order, CcCounterTrader trader) => new(gameData.BaseCurrency,
        (long)MathF.Ceiling(trader.PurchaseMult * currencyController.GetAmountWithUpgrade(order.Id) * order.Amount));

    /// <summary>Pays for the oldest order.</summary>
    public void Pay(OcCollectionZone pile, CcCounterTrader trader, CurrencyAmount price, Action complete)
    {
        var coins = Math.Min(MaxCoins, price.Amount);
        var coinValue = price.Amount / Math.Max(1, coins);
        var zone = pile.CollectTriggerZone!;

        // If the game ends now, the player is owed the money and not the goods.
        underway.RemoveTransaction(trader.CurrencyOrders[0]);
        trader.CurrencyOrders.RemoveAt(0);
        underway.AddTransaction(price);
        zone.CurrencyTween = flights.AddToDropZone(pile.Entity, zone, pile.StockZone, zone.Transform,
            trader.Transform, new CurrencyAmount(price.Currency, coins), complete, coinValue,
            price.Amount - coinValue * coins, coin => underway.RemoveTransaction(price, coin.CurrencyAmount!.Amount));
    }

    private static int LevelOf(OcCounter counter) => counter.Entity.BuildingView.BuildingView.Level;
}
