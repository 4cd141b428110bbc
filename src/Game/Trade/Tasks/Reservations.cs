using Game.Goods;
using Game.Workshops;

namespace Game.Trade;

/// <summary>Nobody gets what another has ordered, nor what another is just taking.</summary>
internal static class Reservations
{
    /// <summary>What a customer may order.</summary>
    public static long FreeFor(this CurrencyWallet stock, GameEntity customer)
    {
        // PERF: everybody in the queue asks in every frame.
        var free = stock.AccumulatedProgressAmount;
        foreach (var (other, amount) in stock.Reserved)
        {
            if (other != customer)
                free -= amount;
        }

        return free;
    }

    public static bool HasAnyFor(this Stock stock, GameEntity customer)
    {
        foreach (var good in stock.Goods)
        {
            if (good.FreeFor(customer) > 0)
                return true;
        }

        return false;
    }

    /// <returns>Whether the goods are there, and nobody else has ordered them.</returns>
    public static bool TryStart(this Stock stock, GameEntity customer, CurrencyAmount order)
    {
        var good = stock[order.Id];
        if (good.FreeFor(customer) < order.Amount)
            return false;
        good.Reserved[customer] = good.InPurchaseProcess[customer] = order.Amount;
        return true;
    }

    public static void Forget(this Stock stock, GameEntity customer, string currencyId)
    {
        stock[currencyId].Reserved.Remove(customer);
        stock[currencyId].InPurchaseProcess.Remove(customer);
    }
}
