using Game.Goods;
using Game.Tables;
using Game.Upgrades;

namespace Game.Trade;

/// <summary>
/// The orders and payments of customers at the market stalls. Customers don't order goods that are reserved for others, nor
/// more than the pile of money has space for.
/// </summary>
public sealed class TraderOrders(CurrencyFlights currencyFlights, IUpgradeCitizenXOrderSizeByY orderSizeUpgrades,
    Random random)
{
    /// <summary>
    /// Chooses random goods that are in stock, and reserves them for the customer. If there are none, chooses goods that the
    /// player should bring.
    /// </summary>
    /// <returns>Null if there is nothing to order.</returns>
    public CurrencyAmount? Choose(OcTradeTent tent, CcTrader trader)
    {
        var level = tent.Entity.Building.Level;
        var goods = tent.GetResourceLevelDataAvailableByLevel(level) ?? [];

        // Nothing is reserved for an order that can't be served yet.
        if (!tent.Stock.HasAnyFor(trader.Entity))
            return goods is [var good, ..] ? new CurrencyAmount(good.Currency, good.DrawOrder(random)) : null;

        var spaceLeft = GetSpaceLeft(tent, level);
        var possibleOrders = new List<CurrencyAmount>();
        foreach (var stock in tent.Stock.Goods)
        {
            // A unit costs at least one coin, so there can't be more units than coins that fit into the pile.
            var freeAmount = Math.Min(stock.GetFreeAmount(trader.Entity), spaceLeft);
            if (freeAmount < 1 || goods.FirstOrDefault(row => row.Currency.Id == stock.CurrencyId) is not { } row)
                continue;

            var wantedAmount = orderSizeUpgrades.GetUpgradeValue(trader.Entity.CharacterView.Value.CharacterDataId,
                row.DrawOrder(random, freeAmount));

            // Technologies can make an order larger than the stock. It is limited, since the customer would wait in vain.
            var availableAmount = Math.Min(wantedAmount, freeAmount);

            // The money for the order has to fit into the pile, unless the order is a single unit.
            var maxPaidAmount = (int)(spaceLeft / (float)Math.Max(1, GetPrice(row)) / trader.PurchaseMult);
            var amount = Math.Min(availableAmount, Math.Max(1, maxPaidAmount));
            possibleOrders.Add(new CurrencyAmount(row.Currency, amount));
        }

        if (possibleOrders.Count == 0)
            return null;

        var order = possibleOrders[random.Next(possibleOrders.Count)];
        tent.Stock[order.Id].Reserved[trader.Entity] = order.Amount;
        return order;
    }

    public void Pay(OcTradeTent tent, CcTrader trader, CurrencyAmount order, Action complete)
    {
        var level = tent.Entity.Building.Level;
        var row = tent.GetResourceLevelDataAvailableByLevel(level)?.FirstOrDefault(good => good.Currency.Id == order.Id);
        if (row?.CurrencyAmount is not { Currency: { } currency } price
            || tent.CollectionZone is not { CollectTriggerZone: { } zone } pile)
        {
            tent.Stock.CancelReservation(trader.Entity, order.Id);
            complete();
            return;
        }

        var totalPrice = order.Amount * price.Amount;
        var additionalPrice = (long)MathF.Round(totalPrice * trader.PurchaseMult) - totalPrice;
        zone.CurrencyTween = currencyFlights.AddToDropZone(
            tent.Entity,
            zone,
            pile.StockZone,
            target: zone.Transform,
            source: trader.Transform,
            new CurrencyAmount(currency, order.Amount),
            Finish,
            amountInLoot: price.Amount,
            additionalLast: additionalPrice,
            _ => RemoveUnit(tent.Stock[order.Id], trader.Entity));

        void Finish()
        {
            tent.Stock.CancelReservation(trader.Entity, order.Id);
            complete();
        }
    }

    /// <summary>Removes one unit with each payment, so that nothing is duplicated if the game ends in between.</summary>
    private static void RemoveUnit(CurrencyWallet stock, GameEntity trader)
    {
        stock.Reserved[trader]--;
        stock.InPurchaseProcess[trader]--;
        stock.IncrementProgress(-1);
    }

    /// <summary>Returns how much money still fits into the pile.</summary>
    private static long GetSpaceLeft(OcTradeTent tent, int level)
    {
        var capacity = tent.CollectionZone?.MaxResourceAmount(level) ?? 0;
        var money = tent.CollectionZone?.StockZone?.StockFormation?.GetSumCurrencyAmountsFromLootAnimations() ?? 0;
        return capacity - money;
    }

    private static long GetPrice(TradeTentResourceLevelData row) => row.CurrencyAmount?.Amount ?? 1;
}
