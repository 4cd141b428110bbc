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
        if (missing.Amount == 0)
            return missing;

        var amount = rewardProvider.GetSmartRewardAmountByPlayerLevel(row.SRValue, missing.Id,
            adsData.RwContextGetOfferMultiplier);
        return new CurrencyAmount(missing.Currency, amount);
    }

    /// <summary>
    /// Returns the gems for the whole missing amount. Null for currencies that aren't offered for an advertisement either.
    /// </summary>
    public CurrencyAmount? GetGemPrice(CurrencyAmount missing)
    {
        if (GetReward(missing) is not { Amount: > 0 } reward || missing.Amount <= 0)
            return null;

        var gems = (long)Math.Ceiling((double)missing.Amount / reward.Amount * adsData.RwContextGetOfferGemRatio);
        return new CurrencyAmount(gameData.GetCurrencyData(adsData.SkipTimeCurrency), gems);
    }

    /// <summary>Gives the reward for an advertisement or a ticket.</summary>
    public PendingReward? Give(CurrencyAmount missing) => currencyController.Give(GetReward(missing));

    /// <returns>Null if the player can't pay. Nothing is deducted then.</returns>
    public PendingReward? Buy(CurrencyAmount missing) =>
        GetGemPrice(missing) is { } price && currencyController.TryPay(price) ? currencyController.Give(missing) : null;
}
