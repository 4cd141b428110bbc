using Game.Tables;

namespace Game.Guide;

/// <summary>Offers goods that the player lacks to pay a price, for an advertisement, a ticket or gems.</summary>
public interface IUiPopupNotEnoughRwViewPresenter
{
    /// <param name="currencyAmounts">The rest of the price.</param>
    /// <param name="offerCurrencyAmount">The part of it for which the player is offered what he lacks.</param>
    void Open(IReadOnlyList<CurrencyAmount> currencyAmounts, CurrencyAmount offerCurrencyAmount);

    /// <summary>Returns the reward for each of the missing amounts, or null for currencies that aren't offered.</summary>
    IReadOnlyList<CurrencyAmount?> GetRewardCurrencies(IReadOnlyList<CurrencyAmount> currencyAmounts);
}
