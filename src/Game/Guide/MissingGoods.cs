using Game.Goods;
using Game.Rewards;
using Game.Tables;

namespace Game.Guide;

/// <summary>
/// What helps a player who can't pay a price: some of the good for an advertisement or a ticket, or all that he lacks for gems.
/// </summary>
public sealed class MissingGoods(GameData gameData, AdsData adsData, ICurrencyController currencyController,
    IRewardProvider rewardProvider)
{
    /// <summary>It grows with the player, not with what he lacks. Null for what can't be had this way.</summary>
    public CurrencyAmount? GetReward(CurrencyAmount missing)
    {
        if (gameData.GetDataBase<CurrenciesData>().GetDataById(missing.Id) is not { } row)
            return null;
        return missing.Amount == 0 ? missing : new CurrencyAmount(missing.Currency,
            rewardProvider.GetSmartRewardAmountByPlayerLevel(row.SRValue, missing.Id, adsData.RwContextGetOfferMultiplier));
    }

    /// <summary>None for what isn't given out for an advertisement either.</summary>
    public CurrencyAmount? GetGemPrice(CurrencyAmount missing) =>
        GetReward(missing) is { Amount: > 0 and var reward } && missing.Amount > 0
            ? new CurrencyAmount(gameData.GetCurrencyData(adsData.SkipTimeCurrency),
                (long)Math.Ceiling((double)missing.Amount / reward * adsData.RwContextGetOfferGemRatio))
            : null;

    /// <summary>The player has earned the reward.</summary>
    public Gift? Give(CurrencyAmount missing) => currencyController.Give(GetReward(missing));

    /// <returns>Null if he can't pay; then nothing was paid.</returns>
    public Gift? Buy(CurrencyAmount missing) =>
        GetGemPrice(missing) is { } price && currencyController.TryPay(price) ? currencyController.Give(missing) : null;
}
