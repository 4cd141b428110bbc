using Game.Goods;
using Game.Trade;

namespace Game.Rewards;

/// <summary>Makes rewards as large as the player's level deserves, and knows what goods cost at the market.</summary>
public interface IRewardProvider
{
    /// <param name="value">In units of the currency's reward.</param>
    int GetSmartRewardAmountByPlayerLevel(float value, string currencyId, float addMult);

    /// <summary>So many times what the player usually gets of it.</summary>
    CurrencyAmount GetSmartReward(CurrencyData currency, float addMult);

    /// <param name="currencyId">Null for the usual one.</param>
    /// <returns>Null if the tables say nothing about it.</returns>
    CurrencyAmount? GetDefaultReward(string? currencyId = null);

    /// <summary>Changes the amount itself.</summary>
    CurrencyAmount ConvertToSmartReward(CurrencyAmount currencyAmount, float addMult, long countMultiplier);

    /// <param name="columnName">A column of multipliers in the currencies' table.</param>
    float GetMult(string columnName);

    /// <summary>For having waited until the advertisement came.</summary>
    CurrencyAmount? GetRewardForAdWarningTimerComplete(string currencyId);

    CurrencyAmount? GetRewardChest();

    /// <summary>Coins to help with a price, a few times what is usual.</summary>
    CurrencyAmount? GetRewardCoins(float addMult);

    /// <summary>The player has earned them.</summary>
    Gift? GiveRewardCoins(float addMult);

    /// <summary>For one piece.</summary>
    long GetSellPrice(ResDisposeScheme row);

    /// <inheritdoc cref="GetSellPrice"/>
    long GetBuyPrice(ResDisposeScheme row);
}
