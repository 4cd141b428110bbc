using Game.Tables;

namespace Game.Goods;

/// <summary>
/// Payments and rewards in windows. Prices are always paid completely; for gradual payments in trigger zones see
/// <see cref="HeroDelivery"/>.
/// </summary>
public static class CurrencyControllerExtensions
{
    public static bool HasCurrencyId(this ICurrencyController currencyController, string id) =>
        currencyController.GetCurrencyDataById(id) is not null;

    /// <returns>Null if there is no reward.</returns>
    internal static PendingReward? Give(this ICurrencyController currencyController, CurrencyAmount? reward)
    {
        if (reward is not { Amount: > 0 })
            return null;

        // Copied, since the same reward may be given several times, and each transaction needs its own guid.
        var pendingReward = new PendingReward(new CurrencyAmount(reward.Currency, reward.Amount));
        currencyController.AddTransaction(pendingReward.Goods);
        return pendingReward;
    }

    /// <returns>False if the player can't afford it. Then nothing is subtracted.</returns>
    public static bool TryPay(this ICurrencyController currencyController, CurrencyAmount price)
    {
        if (!currencyController.HasCurrency(price))
            return false;

        currencyController.SpendCurrency(price);
        return true;
    }

    /// <inheritdoc cref="TryPay(ICurrencyController, CurrencyAmount)"/>
    public static bool TryPay(this ICurrencyController currencyController, IReadOnlyList<CurrencyAmount> prices)
    {
        if (!currencyController.HasCurrency(prices))
            return false;

        currencyController.SpendCurrencies(prices);
        return true;
    }

    /// <inheritdoc cref="TryPay(ICurrencyController, CurrencyAmount)"/>
    public static bool TryPayTicket(this ICurrencyController currencyController)
    {
        if (!currencyController.HasTickets())
            return false;

        currencyController.SpendTicketReward();
        return true;
    }
}
