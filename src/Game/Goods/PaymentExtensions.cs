namespace Game.Goods;

/// <summary>
/// What windows take and give: the whole price or nothing. What is paid on the ground goes there bit by bit, see
/// <see cref="HeroDelivery"/>.
/// </summary>
public static class PaymentExtensions
{
    /// <returns>Null if that is nothing.</returns>
    internal static Gift? Give(this ICurrencyController currencies, CurrencyAmount? reward)
    {
        if (reward is not { Amount: > 0 })
            return null;
        // Goods of their own: the same reward may be given twice in a row.
        var gift = new Gift(new CurrencyAmount(reward.Currency, reward.Amount));
        currencies.AddTransaction(gift.Goods);
        return gift;
    }

    /// <returns>False if the player can't; then nothing was paid.</returns>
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
