using Game.Goods;
using Game.Tables;

namespace Game.Rewards;

/// <summary>Calculates rewards from the player's level, and the prices of goods at the market.</summary>
public interface IRewardProvider
{
    /// <param name="value">The amount before the multiplier for the player's level is applied.</param>
    int GetSmartRewardAmountByPlayerLevel(float value, string currencyId, float addMult);

    /// <summary>Returns the usual reward for the player's level, multiplied by <paramref name="addMult"/>.</summary>
    CurrencyAmount GetSmartReward(CurrencyData currency, float addMult);

    /// <param name="currencyId">Null for the default currency.</param>
    /// <returns>Null if the tables have no data for it.</returns>
    CurrencyAmount? GetDefaultReward(string? currencyId = null);

    /// <summary>
    /// Sets the amount to <paramref name="countMultiplier"/> times the reward for the player's level. Returns the same
    /// object.
    /// </summary>
    CurrencyAmount ConvertToSmartReward(CurrencyAmount currencyAmount, float addMult, long countMultiplier);

    /// <param name="columnName">The name of a column with multipliers in the table of currencies.</param>
    float GetMult(string columnName);

    /// <summary>Returns the reward for waiting through the countdown before an advertisement.</summary>
    CurrencyAmount? GetRewardForAdWarningTimerComplete(string currencyId);

    CurrencyAmount? GetRewardChest();

    /// <summary>
    /// Returns coins that help the player to pay a price: the default reward, multiplied by <paramref name="addMult"/>.
    /// </summary>
    CurrencyAmount? GetRewardCoins(float addMult);

    /// <summary>Gives the coins of <see cref="GetRewardCoins"/> to the player.</summary>
    PendingReward? GiveRewardCoins(float addMult);

    /// <summary>Returns the price of one unit.</summary>
    long GetSellPrice(ResDisposeScheme row);

    /// <inheritdoc cref="GetSellPrice"/>
    long GetBuyPrice(ResDisposeScheme row);
}
