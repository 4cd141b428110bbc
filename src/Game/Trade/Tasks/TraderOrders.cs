using Game.Goods;
using Game.Tables;
using Game.Upgrades;

namespace Game.Trade;

/// <summary>
/// The orders and payments of customers at the market stalls. Customers don't order goods that are reserved for others, nor
/// more than the pile of money has space for.
/// </summary>
public sealed class TraderOrders(CurrencyFlights flights, IUpgradeCitizenXOrderSizeByY technologies,
    Random random)
{
    /// <returns>Null if there is nothing to order.</returns>
    public CurrencyAmount? Choose(OcTradeTent tent, CcTrader trader)
    {
        var level = tent.Entity.BuildingView.BuildingView.Level;
        var goods = tent.GetResourceLevelDataAvailableByLevel(level) ?? [];

        // If the stall is empty, the order shows the player what to bring. Nothing is reserved for it.
        if (!tent.Stock.HasAnyFor(trader.Entity))
            return goods is [var first, ..] ? new CurrencyAmount(first.Currency, first.DrawOrder(random)) : null;

        var spaceLeft = GetSpaceLeft(tent, level);
        var choices = new List<CurrencyAmount>();
        foreach (var stock in tent.Stock.Goods)
        {
            var free = Math.Min(stock.FreeFor(trader.Entity), spaceLeft);
            if (free < 1 || goods.FirstOrDefault(row => row.Currency.Id == stock.CurrencyId) is not { } row)
                continue;

            var wanted = technologies.GetUpgradeValue(trader.Entity.CharacterView.Value.CharacterDataId,
                row.DrawOrder(random, free));
            var affordable = (int)(spaceLeft / (float)Math.Max(1, GetPrice(row)) / trader.PurchaseMult);

            // Technologies can make an order larger than the stock. It is limited, since the customer would wait in vain.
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
            }, price.Amount, extra, _ => RemoveUnit(tent.Stock[order.Id], trader.Entity));
    }

    /// <summary>Removes one unit with each payment, so that nothing is duplicated if the game ends in between.</summary>
    private static void RemoveUnit(CurrencyWallet stock, GameEntity trader)
    {
        stock.Reserved[trader]--;
        stock.InPurchaseProcess[trader]--;
        stock.IncrementProgress(-1);
    }

    private static long GetSpaceLeft(OcTradeTent tent, int level) => (tent.CollectionZone?.MaxResourceAmount(level) ?? 0)
        - (tent.CollectionZone?.StockZone?.StockFormation?.GetSumCurrencyAmountsFromLootAnimations() ?? 0);

    private static long GetPrice(TradeTentResourceLevelData row) => row.CurrencyAmount?.Amount ?? 1;
}
