using Game.Tables;

namespace Game.Goods;

/// <summary>
/// Payments and rewards in windows. Prices are always paid completely; for gradual payments in trigger zones see
/// <see cref="HeroDelivery"/>.
/// </summary>
public static class CurrencyControllerExtensions
{
    public static bool HasCurrencyId(this ICurrencyController currencies, string id) =>
        currencies.GetCurrencyDataById(id) is not null;

    /// <returns>Null if there is no reward.</returns>
    internal static PendingReward? Give(this ICurrencyController currencies, CurrencyAmount? reward)
    {
        if (reward is not { Amount: > 0 })
            return null;

        // Copied, since the same reward may be given several times, and each transaction needs its own guid.
        var gift = new PendingReward(new CurrencyAmount(reward.Currency, reward.Amount));
        currencies.AddTransaction(gift.Goods);
        return gift;
    }

    /// <returns>False if the player can't afford it. Then nothing is subtracted.</returns>
    public static bool TryPay(this ICurrencyController currencies, CurrencyAmount price)
    {
        if (!currencies.HasCurrency(price))
            return false;

        currencies.SpendCurrency(price);
        return true;
    }

    /// <inheritdoc cref="TryPay(ICurrencyController, CurrencyAmount)"/>
    public static bool TryPay(this ICurrencyController currencies, IReadOnlyList<CurrencyAmount> prices)
    {
        if (!currencies.HasCurrency(prices))
            return false;

        currencies.SpendCurrencies(prices);
        return true;
    }

    /// <inheritdoc cref="TryPay(ICurrencyController, CurrencyAmount)"/>
    public static bool TryPayTicket(this ICurrencyController currencies)
    {
        if (!currencies.HasTickets())
            return false;

        currencies.SpendTicketReward();
        return true;
    }
}
