using Game.Goods;
using Game.Online;
using Game.Rewards;
using Game.Tables;

namespace Game.Guide;

/// <summary>
/// Offers for a player who can't pay a price: some of the missing currency for an advertisement or a ticket, or all of it
/// for gems.
/// </summary>
public sealed class MissingGoodsOffer(GameData gameData, AdsData adsData, ICurrencyController currencyController,
    IRewardProvider rewardProvider)
{
    /// <summary>
    /// Returns the reward for an advertisement. It depends on the player's level and not on the missing amount. Null for
    /// currencies that aren't offered.
    /// </summary>
    public CurrencyAmount? GetReward(CurrencyAmount missing)
    {
        if (gameData.GetDataBase<CurrenciesData>().GetDataById(missing.Id) is not { } row)
            return null;

        return missing.Amount == 0 ? missing : new CurrencyAmount(missing.Currency,
            rewardProvider.GetSmartRewardAmountByPlayerLevel(row.SRValue, missing.Id, adsData.RwContextGetOfferMultiplier));
    }

    /// <summary>Returns null for currencies that aren't offered for an advertisement either.</summary>
    public CurrencyAmount? GetGemPrice(CurrencyAmount missing) =>
        GetReward(missing) is { Amount: > 0 and var reward } && missing.Amount > 0
            ? new CurrencyAmount(gameData.GetCurrencyData(adsData.SkipTimeCurrency),
                (long)Math.Ceiling((double)missing.Amount / reward * adsData.RwContextGetOfferGemRatio))
            : null;

    /// <summary>Gives the reward for an advertisement or a ticket.</summary>
    public PendingReward? Give(CurrencyAmount missing) => currencyController.Give(GetReward(missing));

    /// <returns>Null if the player can't pay. Nothing is deducted then.</returns>
    public PendingReward? Buy(CurrencyAmount missing) =>
        GetGemPrice(missing) is { } price && currencyController.TryPay(price) ? currencyController.Give(missing) : null;
}
