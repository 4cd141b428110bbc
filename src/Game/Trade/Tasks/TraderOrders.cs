using Game.Goods;
using Game.Upgrades;

namespace Game.Trade;

/// <summary>
/// What customers order at the stalls, and what they pay. Nobody orders what another has ordered already, nor more than
/// the stall's pile of money has room for.
/// </summary>
public sealed class TraderOrders(CurrencyFlights flights, IUpgradeCitizenXOrderSizeByY technologies,
    Random random)
{
    /// <returns>None if there is nothing to ask for at the moment.</returns>
    public CurrencyAmount? Choose(OcTradeTent tent, CcTrader trader)
    {
        var level = tent.Entity.BuildingView.BuildingView.Level;
        var goods = tent.GetResourceLevelDataAvailableByLevel(level) ?? [];
        // An empty stall is told what to bring. That is a wish: whatever comes is free for everybody.
        if (!tent.Stock.HasAnyFor(trader.Entity))
            return goods is [var first, ..] ? new CurrencyAmount(first.Currency, first.DrawOrder(random)) : null;
        var room = RoomOf(tent, level);
        var choices = new List<CurrencyAmount>();
        foreach (var stock in tent.Stock.Goods)
        {
            var free = Math.Min(stock.FreeFor(trader.Entity), room);
            if (free < 1 || goods.FirstOrDefault(row => row.Currency.Id == stock.CurrencyId) is not { } row)
                continue;
            var wanted = technologies.GetUpgradeValue(trader.Entity.CharacterView.Value.CharacterDataId,
                row.DrawOrder(random, free));
            var affordable = (int)(room / (float)Math.Max(1, PriceOf(row)) / trader.PurchaseMult);
            // Nobody waits at a full counter because he has learnt to want more than is there.
            choices.Add(new CurrencyAmount(row.Currency, Math.Min(Math.Min(wanted, free), Math.Max(1, affordable))));
        }

        if (choices.Count == 0)
            return null;
        var order = choices[random.Next(choices.Count)];
        tent.Stock[order.Id].Reserved[trader.Entity] = order.Amount;
        return order;
    }

    public void Pay(OcTradeTent tent, CcTrader trader, CurrencyAmount order, Action complete)
    {
        var level = tent.Entity.BuildingView.BuildingView.Level;
        var row = tent.GetResourceLevelDataAvailableByLevel(level)?.FirstOrDefault(good => good.Currency.Id == order.Id);
        if (row?.CurrencyAmount is not { Currency: { } money } price
            || tent.CollectionZone is not { CollectTriggerZone: { } zone } pile)
        {
            tent.Stock.Forget(trader.Entity, order.Id);
            complete();
            return;
        }

        var total = order.Amount * price.Amount;
        var extra = (long)MathF.Round(total * trader.PurchaseMult) - total;
        zone.CurrencyTween = flights.AddToDropZone(tent.Entity, zone, pile.StockZone, zone.Transform,
            trader.Transform, new CurrencyAmount(money, order.Amount), () =>
            {
                tent.Stock.Forget(trader.Entity, order.Id);
                complete();
            }, null, price.Amount, extra, _ => Hand(tent.Stock[order.Id], trader.Entity));
    }

    /// <summary>One piece for each payment, so that nothing is there twice when the game ends between them.</summary>
    private static void Hand(CurrencyWallet stock, GameEntity trader)
    {
        stock.Reserved[trader]--;
        stock.InPurchaseProcess[trader]--;
        stock.IncrementProgress(-1);
    }

    private static long RoomOf(OcTradeTent tent, int level) => (tent.CollectionZone?.MaxResourceAmount(level) ?? 0)
        - (tent.CollectionZone?.StockZone?.StockFormation?.GetSumCurrencyAmountsFromLootAnimations() ?? 0);

    private static long PriceOf(TradeTentResourceLevelData row) => row.CurrencyAmount?.Amount ?? 1;
}
