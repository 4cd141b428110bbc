using Game.Equipment;
using Game.Tables;

namespace Game.Rewards;

/// <summary>Gives rewards to the player.</summary>
public interface IRewardController
{
    /// <param name="rewards">The given rewards are added to this list, so that they can be shown.</param>
    void ApplyRewardItems(IReadOnlyList<ItemAmount> items, RewardsListItem rewards);

    /// <inheritdoc cref="ApplyRewardItems"/>
    void ApplyRewardSkins(IReadOnlyList<ItemAmount> skins, RewardsListItem rewards);

    void ApplyRewardCurrencies(IReadOnlyList<CurrencyAmount> currencyAmounts);
}
