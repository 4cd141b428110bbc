using Engine.Logging;
using Game.Controllers.Missions;
using Game.Models.Currency;
using Game.Models.Technologies;
using Game.Providers;
using Game.Settings;
using Game.Settings.Tables;

namespace Game.UiViews;

/// <summary>Chooses what would help the player now: what his mission needs, or else money.</summary>
public sealed class UiOfferGoods(IMissionsController missions, IRewardProvider rewardProvider, GameData gameData, AdsData adsData,
    IUpgradeRWCoinsMultPlusX coinsMult)
{
    /// <returns>Null if the tables name nothing that can be offered.</returns>
    public UiOfferDataChest? Choose()
    {
        var looks = gameData.GetDataBase<RwUiOfferData>();
        var wanted = missions.CurrentMission?.GetRewardForUiOffer()?.Currency;
        var reward = wanted is not null && looks.GetDataBySrCurrency(wanted.Id) is not null
            ? new CurrencyAmount(wanted, 1)
            : rewardProvider.GetDefaultReward();
        if (reward is null)
            return null;
        if (looks.GetDataBySrCurrency(reward.Id) is not { } look)
        {
            Log.Error($"[{nameof(UiOfferGoods)}] {nameof(RwUiOfferData)} has no row for {reward.Id}");
            return null;
        }

        return new UiOfferDataChest(rewardProvider.ConvertToSmartReward(reward, GetMultiplier(reward.Id), 1),
            look.SRCaption, gameData.GetIcon(look.SRIcon));
    }

    /// <summary>What was learned about rewards is about money.</summary>
    private float GetMultiplier(string currency) => currency == adsData.RwUiOfferSmartModeDefaultCurrency
        ? coinsMult.GetUpgradeValue(adsData.RwUiOfferMultiplier)
        : adsData.RwUiOfferMultiplier;
}
