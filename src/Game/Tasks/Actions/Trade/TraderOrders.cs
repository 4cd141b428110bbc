/*
 * Chooses, books and settles the orders of customers. A customer calls Choose, then TryStart until
 * it succeeds, then Pay; Forget cancels at any point before payment. Two books in each stock's
 * wallet, both keyed by the customer, hold the state: Reserved is written by Choose and limits
 * what others may order, while InPurchaseProcess is written by TryStart and limits what others may
 * start to take. Forget clears both.
 */
using Game.Controllers.Currencies;
using Game.Models.Currency;
using Game.ObjectComponents.Buildings;
using Game.ObjectComponents.Characters;
using Game.Settings.Tables;
using Game.Systems.Buildings;
using Game.UiViews;

namespace Game.Tasks.Actions.Trade;

/// <summary>
/// What customers order at the stalls, and what they pay. Nobody orders what another has ordered already, nor more than
/// the stall's pile of money has room for.
/// </summary>
public sealed class TraderOrders(ICurrencyController currencyController, Lazy<TradeTentAddedReactiveSystem> stalls,
    Lazy<ICollectionZoneAddedReactiveSystem> piles, Random random)
{
    /// <returns>None if there is nothing to ask for at the moment.</returns>
    public CurrencyAmount? Choose(OcTradeTent tent, CcTrader trader)
    {
        var level = tent.Entity.BuildingView.BuildingView.Level;
        var goods = tent.GetResourceLevelDataAvailableByLevel(level) ?? [];
        var stocks = StocksOf(tent);
        var room = RoomOf(tent, level);
        var choices = new List<CurrencyAmount>();
        foreach (var stock in stocks.Values)
        {
            // With 10 in stock, 4 reserved by others and room for 5 coins, 5 are free: a piece is
            // taken to bring at least one coin.
            var free = Math.Min(FreeOf(stock, trader.Entity), room);
            if (free < 1 || goods.FirstOrDefault(row => row.Currency.Id == stock.CurrencyId) is not { } row)
                continue;
            var wanted = Draw((int)Math.Min(free, row.MinMaxOrder.Min), (int)Math.Min(free, row.MinMaxOrder.Max));
            // Room for 30 at a price of 4 and a multiplier of 1.5 allows 5 pieces, which bring
            // exactly 30. At least one piece is ordered even if its price doesn't fit.
            var affordable = (int)(room / (float)Math.Max(1, PriceOf(row)) / trader.PurchaseMult);
            choices.Add(new CurrencyAmount(row.Currency, Math.Min(wanted, Math.Max(1, affordable))));
        }

        // An empty stall is told what to bring.
        if (stocks.Values.All(stock => FreeOf(stock, trader.Entity) <= 0) && goods is [var first, ..])
            choices.Add(new CurrencyAmount(first.Currency, Draw(first.MinMaxOrder.Min, first.MinMaxOrder.Max)));
        if (choices.Count == 0)
            return null;
        var order = choices[random.Next(choices.Count)];
        // Goods without a stock entry are ordered without a reservation.
        if (stocks.TryGetValue(order.Id, out var ordered))
            ordered.Wallet.Reserved[trader.Entity] = order.Amount;
        return order;
    }

    /// <summary>The goods are there, and nobody else is taking them.</summary>
    public static bool TryStart(OcTradeTent tent, GameEntity trader, CurrencyAmount order)
    {
        // Counts goods being taken, not reservations: with 5 in stock and 3 in process, an order
        // for 3 has to wait.
        if (!StocksOf(tent).TryGetValue(order.Id, out var stock)
            || stock.AccumulatedProgressAmount - stock.Wallet.InPurchaseProcess.Values.Sum() < order.Amount)
            return false;
        stock.Wallet.InPurchaseProcess[trader] = order.Amount;
        return true;
    }

    public void Pay(OcTradeTent tent, CcTrader trader, CurrencyAmount order, Action complete)
    {
        var level = tent.Entity.BuildingView.BuildingView.Level;
        var row = tent.GetResourceLevelDataAvailableByLevel(level)?.FirstOrDefault(good => good.Currency.Id == order.Id);
        // With no price or no zone nothing is paid, but complete still runs, so that the
        // customer's task can end.
        if (row?.CurrencyAmount is not { Currency: { } money } price || tent.CollectionZone is not { CollectTriggerZone: { } zone } pile)
        {
            Forget(tent, trader.Entity, order.Id);
            complete();
            return;
        }

        var total = order.Amount * price.Amount;
        // MathF.Round takes halves to the even number: 3 pieces at 5 with a multiplier of 1.5 make
        // 22.5, so 22, of which 7 are extra.
        var extra = (long)MathF.Round(total * trader.PurchaseMult) - total;
        var mostVisible = pile.MaxVisualAmount(level);
        // The amount passed is the number of pieces; the price of one and the extra follow as
        // separate arguments.
        zone.CurrencyTween = currencyController.AddToDropZone(tent.Entity, zone, pile.StockZone, zone.Transform,
            trader.Transform, new CurrencyAmount(money, order.Amount), () =>
            {
                stalls.Value.TakeCurrencyAmount(tent.Entity, order);
                if (pile.StockZone?.StockFormation is { } lying && lying.LootAnimations.Count > mostVisible)
                    piles.Value.SetCollectionStockZoneData(tent.Entity, lying.GetCurrencyAmountsFromLootAnimations());
                stalls.Value.ShowCurrencyNotZeroValue(tent.Entity);
                // Comes after the goods have left the stock. Released earlier, they would count as
                // free for others.
                Forget(tent, trader.Entity, order.Id);
                // Cleared before complete, so that the zone is free again for whatever follows.
                zone.CurrencyTween = null;
                complete();
            }, null, price.Amount, extra);
    }

    /// <summary>
    /// Does nothing for unknown goods or a customer without bookings, so it may be called twice.
    /// </summary>
    public static void Forget(OcTradeTent tent, GameEntity trader, string currencyId)
    {
        if (!StocksOf(tent).TryGetValue(currencyId, out var stock))
            return;
        stock.Wallet.Reserved.Remove(trader);
        stock.Wallet.InPurchaseProcess.Remove(trader);
    }

    /// <summary>
    /// Without a capacity view there are no stocks: Choose then offers the first goods of the
    /// level, and TryStart refuses.
    /// </summary>
    private static Dictionary<string, UiCurrencyView> StocksOf(OcTradeTent tent) =>
        tent.UiBuildingMarketCapacityView?.Currencies ?? [];

    /// <summary>
    /// His own reservation doesn't count against him. The result can be negative.
    /// </summary>
    private static long FreeOf(UiCurrencyView stock, GameEntity trader) => stock.AccumulatedProgressAmount
        - stock.Wallet.Reserved.Where(reserved => reserved.Key != trader).Sum(static reserved => reserved.Value);

    /// <summary>
    /// Zero without a collection zone, which leaves only the order for an empty stall.
    /// </summary>
    private static long RoomOf(OcTradeTent tent, int level) => (tent.CollectionZone?.MaxResourceAmount(level) ?? 0)
        - (tent.CollectionZone?.StockZone?.StockFormation?.GetSumCurrencyAmountsFromLootAnimations() ?? 0);

    private static long PriceOf(TradeTentResourceLevelData row) => row.CurrencyAmount?.Amount ?? 1;

    /// <summary>
    /// The upper bound is exclusive: 2 and 5 give 2, 3 or 4. Bounds that are equal or reversed give
    /// the first one.
    /// </summary>
    private int Draw(int least, int most) => most > least ? random.Next(least, most) : least;
}
