using Game.Equipment;
using Game.Goods;

namespace Game.Rewards;

/// <summary>Hands rewards over to the player.</summary>
public interface IRewardController
{
    /// <param name="rewards">Gets what was given, to show it.</param>
    void ApplyRewardItems(IReadOnlyList<ItemAmount> items, RewardsListItem rewards);

    /// <inheritdoc cref="ApplyRewardItems"/>
    void ApplyRewardSkins(IReadOnlyList<ItemAmount> skins, RewardsListItem rewards);

    void ApplyRewardCurrencies(IReadOnlyList<CurrencyAmount> currencyAmounts);
}
