using Game.Goods;
using Game.Tables;
using Game.Workshops;

namespace Game.Trade;

/// <summary>Reserves goods for customers, so that no two of them order the same ones.</summary>
internal static class Reservations
{
    /// <summary>Returns the amount that a customer can order: everything that isn't reserved for others.</summary>
    public static long GetFreeAmount(this CurrencyWallet stock, GameEntity customer)
    {
        // PERF: called for every customer in a queue in every frame.
        var freeAmount = stock.AccumulatedProgressAmount;
        foreach (var (otherCustomer, reservedAmount) in stock.Reserved)
        {
            if (otherCustomer != customer)
                freeAmount -= reservedAmount;
        }

        return freeAmount;
    }

    public static bool HasAnyFor(this Stock stock, GameEntity customer)
    {
        foreach (var good in stock.Goods)
        {
            if (good.GetFreeAmount(customer) > 0)
                return true;
        }

        return false;
    }

    /// <summary>Whether a customer is being served, who will take goods from this stock.</summary>
    public static bool HasActivePurchase(this Stock stock) =>
        stock.Goods.Any(static good => good.InPurchaseProcess.Count > 0);

    /// <summary>Reserves the goods of an order, and marks that the customer is being served.</summary>
    /// <returns>False if the goods aren't available or are reserved for others.</returns>
    public static bool TryStart(this Stock stock, GameEntity customer, CurrencyAmount order)
    {
        var good = stock[order.Id];
        if (good.GetFreeAmount(customer) < order.Amount)
            return false;

        good.InPurchaseProcess[customer] = order.Amount;
        good.Reserved[customer] = order.Amount;
        return true;
    }

    /// <summary>Removes the reservation of a customer.</summary>
    public static void CancelReservation(this Stock stock, GameEntity customer, string currencyId)
    {
        stock[currencyId].Reserved.Remove(customer);
        stock[currencyId].InPurchaseProcess.Remove(customer);
    }
}
