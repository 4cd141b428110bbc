using Game.Goods;
using Game.Tables;
using Game.Upgrades;
using Game.Workshops;

namespace Game.Trade;

/// <summary>What customers take from the counters of the market hall, and what they pay for it at the desk.</summary>
public sealed class CounterOrders(ICurrencyController currencyController, CurrencyFlights flights,
    ICounterAddedReactiveSystem counters, IUpgradeCitizenXOrderSizeByY technologies, GoodsUnderway underway,
    GameData gameData, Random random)
{
    /// <summary>A payment flies in so many pieces at most.</summary>
    private const int MostCoins = 5;

    /// <summary>Any counter that has something; else any that sells what the player can make.</summary>
    public OcCounter? ChooseCounter(IEnumerable<OcCounter> available)
    {
        var usable = available.Where(static counter => LevelOf(counter) > 0 && counter.HasValidData()
            && counter.GetResourceLevelDataAvailableByPlayerLevel(LevelOf(counter)).Count > 0).ToArray();
        var stocked = usable.Where(counter => counters.HasAnyCurrencyAmount(counter.Entity)).ToArray();
        var choice = stocked.Length > 0 ? stocked : usable;
        return choice.Length == 0 ? null : choice[random.Next(choice.Length)];
    }

    /// <summary>Something that lies there. An empty counter is told what to bring.</summary>
    /// <returns>None if there is nothing to ask for at the moment.</returns>
    public CurrencyAmount? Choose(OcCounter counter, CcCounterTrader trader)
    {
        var level = LevelOf(counter);
        var goods = counter.GetResourceLevelDataAvailableByLevel(level) ?? [];
        if (!counter.Stock.HasAnyFor(trader.Entity))
        {
            var known = counter.GetResourceLevelDataAvailableByPlayerLevel(level);
            var wishes = known.Count > 0 ? known : goods;
            if (wishes.Count == 0)
                return null;
            var wish = wishes[random.Next(wishes.Count)];
            return new CurrencyAmount(wish.Currency, wish.DrawOrder(random));
        }

        var choices = new List<CurrencyAmount>();
        foreach (var stock in counter.Stock.Goods)
        {
            var free = stock.FreeFor(trader.Entity);
            if (free < 1 || goods.FirstOrDefault(row => row.Currency.Id == stock.CurrencyId) is not { } row)
                continue;
            var raised = technologies.GetUpgradeValue(trader.Entity.CharacterView.Value.CharacterDataId,
                row.DrawOrder(random, free));
            choices.Add(new CurrencyAmount(row.Currency, Math.Min(raised, free)));
        }

        return choices.Count == 0 ? null : choices[random.Next(choices.Count)];
    }

    /// <summary>One after another: whoever comes second waits until the first has his goods.</summary>
    public static bool TryStart(OcCounter counter, CcCounterTrader trader, CurrencyAmount order) =>
        counter.Stock.Goods.All(static good => good.InPurchaseProcess.Count == 0)
        && counter.Stock.TryStart(trader.Entity, order);

    /// <summary>The goods change from the counter onto his back. He pays later.</summary>
    public void Take(OcCounter counter, CcCounterTrader trader, CurrencyAmount order)
    {
        counters.TakeCurrencyAmount(counter.Entity, order);
        var unpaid = order.Copy();
        trader.CurrencyOrders.Add(unpaid);
        underway.Note(unpaid);
        var customer = trader.Entity.CharacterView.Value;
        customer.DropLootInStackWithVisualClamp(order, (counter.CollectDropPoint ?? counter.Transform).Position);
        customer.Animator?.SetBool("Stack", true);
    }

    public CurrencyAmount PriceOf(CurrencyAmount order, CcCounterTrader trader) => new(gameData.BaseCurrency,
        (long)MathF.Ceiling(trader.PurchaseMult * currencyController.GetAmountWithUpgrade(order.Id) * order.Amount));

    /// <summary>Pays for the oldest order.</summary>
    public void Pay(OcCollectionZone pile, CcCounterTrader trader, CurrencyAmount price, Action complete)
    {
        var coins = Math.Min(MostCoins, price.Amount);
        var each = price.Amount / Math.Max(1, coins);
        var zone = pile.CollectTriggerZone!;
        // The goods are his now, and the player has money to come instead.
        underway.Settle(trader.CurrencyOrders[0]);
        trader.CurrencyOrders.RemoveAt(0);
        underway.Note(price);
        zone.CurrencyTween = flights.AddToDropZone(pile.Entity, zone, pile.StockZone, zone.Transform,
            trader.Transform, new CurrencyAmount(price.Currency, coins), complete, null, each,
            price.Amount - each * coins, coin => underway.Settle(price, coin.CurrencyAmount!.Amount));
    }

    private static int LevelOf(OcCounter counter) => counter.Entity.BuildingView.BuildingView.Level;
}
