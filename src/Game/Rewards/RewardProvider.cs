/*
 * Calculates reward amounts and resource prices from the currency table, the player's level and
 * the multipliers passed in. Most rewards start as the default amount from GetDefaultReward, which
 * ApplyLevel then scales through GetSmartRewardAmountByPlayerLevel. That method finds the
 * currency's multiplier column, reads it in the row for the level and rounds the product. The
 * table and level are read anew on every call, so results follow the player's progress. Only
 * GiveRewardCoins pays anything out.
 */
using Game.Goods;
using Game.Online;
using Game.Tables;
using Game.World;

namespace Game.Rewards;

/// <inheritdoc cref="IRewardProvider"/>
public sealed class RewardProvider(
    GameData gameData,
    AdsData adsData,
    IPlayerService playerService,
    ICurrencyController currencyController,
    IUpgradeRWCoinsMultPlusX coinsMult) : IRewardProvider
{
    /// <summary>Amounts above this are rounded to multiples of <see cref="RoundValue"/>.</summary>
    private const float MinRoundValue = 10;

    private const float RoundValue = 5;

    private CurrenciesData Table => gameData.GetDataBase<CurrenciesData>();

    private int Level => playerService.Player.Level.CurrentValue;

    /// <summary>
    /// The currency's SRMult names the column to read for the level. An unknown currency counts
    /// with a multiplier of 1. For example, 1.5 * 12 * 1 = 18 is rounded to 20.
    /// </summary>
    public int GetSmartRewardAmountByPlayerLevel(float value, string currencyId, float addMult)
    {
        var levelMult = Table.GetDataById(currencyId) is { } currency ? GetMult(currency.SRMult) : 1;
        return (int)Round(levelMult * value * addMult);
    }

    public CurrencyAmount GetSmartReward(CurrencyData currency, float addMult)
    {
        var defaultAmount = Table.GetDefaultCurrencyAmountForSmartMode(currency.Id);
        return new CurrencyAmount(currency, GetSmartRewardAmountByPlayerLevel(defaultAmount, currency.Id, addMult));
    }

    /// <summary>
    /// The amount is rounded but not yet scaled by level; callers do that with ApplyLevel. Returns
    /// null, after logging, if the level has no table row or the currency can't be parsed.
    /// </summary>
    public CurrencyAmount? GetDefaultReward(string? currencyId = null)
    {
        if (Table.GetDataByLevel(Level) is null)
        {
            Log.Error($"[RwUiOfferProvider] GetDefaultUiOfferReward data not found playerLevel = {Level}");
            return null;
        }

        currencyId ??= adsData.RwUiOfferSmartModeDefaultCurrency;
        var amount = (int)Round(Table.GetDefaultCurrencyAmountForSmartMode(currencyId));
        var reward = gameData.DeserializeCurrencyAmount(currencyId, amount);
        if (reward is null)
        {
            Log.Error("[RwUiOfferProvider] GetDefaultUiOfferReward defaultReward parse error "
                + $"currencyId = {currencyId}; amount = {amount}");
        }

        return reward;
    }

    /// <summary>
    /// Overwrites the amount in the object passed in and returns that object. The old amount is not
    /// used, as the new one comes from SRValue. An unknown currency leaves it unchanged. Rounding
    /// comes before countMultiplier: 12 becomes 10, and three times that is 30.
    /// </summary>
    public CurrencyAmount ConvertToSmartReward(CurrencyAmount currencyAmount, float addMult, long countMultiplier)
    {
        if (Table.GetDataById(currencyAmount.Id) is { } currency)
        {
            currencyAmount.SetAmount(countMultiplier
                * GetSmartRewardAmountByPlayerLevel(currency.SRValue, currencyAmount.Id, addMult));
        }

        return currencyAmount;
    }

    public float GetMult(string columnName) => Table.GetDataByLevel(Level) is { } level ? GetMult(columnName, level) : 1;

    public CurrencyAmount? GetRewardForAdWarningTimerComplete(string currencyId)
    {
        var reward = ApplyLevel(GetDefaultReward(currencyId), adsData.IntersWarningRewardValue);
        // A scaled amount of zero counts as no reward, so callers need to check only for null.
        return reward is { Amount: > 0 } ? reward : null;
    }

    public CurrencyAmount? GetRewardChest() =>
        ApplyLevel(GetDefaultReward(), coinsMult.GetUpgradeValue(adsData.RwChestMultiplier));

    public CurrencyAmount? GetRewardCoins(float addMult) => ApplyLevel(GetDefaultReward(), addMult);

    public PendingReward? GiveRewardCoins(float addMult) => currencyController.Give(GetRewardCoins(addMult));

    /// <summary>
    /// Rounds up, while GetBuyPrice rounds down: a product of 1.5 sells for 2 and buys for 1.
    /// Neither price falls below 1.
    /// </summary>
    public long GetSellPrice(ResDisposeScheme row) =>
        Math.Max(1, (long)MathF.Ceiling(row.SellPriceMult * GetBasePrice(row)));

    public long GetBuyPrice(ResDisposeScheme row) => Math.Max(1, (long)MathF.Floor(row.BuyPriceMult * GetBasePrice(row)));

    /// <summary>
    /// Small values are rounded up, so 0.2 still gives 1. Above the limit, 12 becomes 10 and 13
    /// becomes 15. MathF.Round takes halves to the even number, so 12.5 becomes 10 but 17.5 becomes
    /// 20.
    /// </summary>
    private static float Round(float value) =>
        value > MinRoundValue ? MathF.Round(value / RoundValue) * RoundValue : MathF.Ceiling(value);

    private static float GetMult(string columnName, CurrenciesScheme level)
    {
        // The text must match a property name exactly, including case; anything else gives 1.
        var mult = columnName switch
        {
            nameof(level.LevelRewardMultCoins) => level.LevelRewardMultCoins,
            nameof(level.LevelRewardMultRes) => level.LevelRewardMultRes,
            nameof(level.LevelRewardMultTier2) => level.LevelRewardMultTier2,
            nameof(level.LevelRewardMultStatic) => level.LevelRewardMultStatic,
            nameof(level.LevelRewardMultApples) => level.LevelRewardMultApples,
            nameof(level.LevelRewardMultPear) => level.LevelRewardMultPear,
            nameof(level.LevelRewardMultPlum) => level.LevelRewardMultPlum,
            nameof(level.LevelRewardMultCherry) => level.LevelRewardMultCherry,
            nameof(level.LevelRewardMultOrange) => level.LevelRewardMultOrange,
            nameof(level.LevelRewardMultBanana) => level.LevelRewardMultBanana,
            nameof(level.LevelRewardMultMango) => level.LevelRewardMultMango,
            _ => 1,
        };
        // A zero in the table means no scaling, so it can't wipe out the reward.
        return mult == 0 ? 1 : mult;
    }

    /// <summary>Multiplies the reward for the player's level. Returns the same object.</summary>
    private CurrencyAmount? ApplyLevel(CurrencyAmount? reward, float addMult)
    {
        // Replaces the amount in place, so a second call on the same object would scale it twice.
        // Null passes through.
        reward?.SetAmount(GetSmartRewardAmountByPlayerLevel(reward.Amount, reward.Id, addMult));
        return reward;
    }

    private float GetBasePrice(ResDisposeScheme row) => currencyController.GetAmountWithUpgrade(row.ResourceDisposeCur);
}
