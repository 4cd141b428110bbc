using Game.Goods;

namespace Game.Guide;

/// <summary>Offers goods that a price lacks for a watched advertisement, a ticket or gems.</summary>
public interface IUiPopupNotEnoughRwViewPresenter
{
    /// <param name="currencyAmounts">All that is missing.</param>
    /// <param name="offerCurrencyAmount">The part that is offered now.</param>
    void Open(IReadOnlyList<CurrencyAmount> currencyAmounts, CurrencyAmount offerCurrencyAmount);

    /// <summary>What there is for each of the missing amounts; null for what can't be had this way.</summary>
    IReadOnlyList<CurrencyAmount?> GetRewardCurrencies(IReadOnlyList<CurrencyAmount> currencyAmounts);
}
