using Game.Buffs;
using Game.Buildings;
using Game.Online;
using Game.Rewards;
using Game.Saves;
using Game.Tables;
using Game.Ui;

namespace Game.Missions;

/// <summary>Something that is offered for an advertisement for a limited time.</summary>
public abstract record TimedOffer;

public sealed record GoodsOffer(UiOfferDataChest Goods) : TimedOffer;

/// <summary>A chest on the map with a temporary harvest boost.</summary>
public sealed record BoostOffer(GameEntity Chest) : TimedOffer;

/// <summary>Chooses the offer that is most useful for the player at the moment.</summary>
public sealed class TimedOfferChoice(
    AdsData adsData,
    GameData gameData,
    IBuildingsProvider buildingsProvider,
    IMissionsController missionsController,
    IRewardProvider rewardProvider,
    IUpgradeRWCoinsMultPlusX coinsMult,
    IBuffService buffService,
    IFeatureUnlockController featureUnlockController)
{
    /// <summary>Whether the mission is to clear a building site, for which a harvest boost is more useful than goods.</summary>
    private bool IsBoostWanted => adsData is { RwUiOfferForceOnMission: true, RwUiHarvestBoostEnabled: true }
        && featureUnlockController.IsFeatureEnable(EFeatureUnlockType.RwChestHarvestBoost)
        && missionsController.CurrentMission is MissionUnlockBuildingByDestroyResourceX
        && !buffService.HasEffect(EBuffType.IncreaseObjectDamage);

    /// <summary>Returns null if there is nothing to offer.</summary>
    public TimedOffer? Choose()
    {
        if (IsBoostWanted && buildingsProvider.GetRwChestHarvestBoost() is { } chest)
            return new BoostOffer(chest);

        return FindGoods() is { } goods ? new GoodsOffer(goods) : null;
    }

    /// <summary>Returns the goods that the current mission needs, or otherwise the default ones.</summary>
    private UiOfferDataChest? FindGoods()
    {
        var offerTable = gameData.GetDataBase<RwUiOfferData>();
        var reward = missionsController.CurrentMission?.GetRewardForUiOffer();
        if (reward is null || offerTable.GetDataBySrCurrency(reward.Id) is null)
            reward = rewardProvider.GetDefaultReward();
        if (reward?.Currency is not { } currency || offerTable.GetDataBySrCurrency(currency.Id) is not { } row)
            return null;

        var multiplier = currency == gameData.BaseCurrency
            ? coinsMult.GetUpgradeValue(adsData.RwUiOfferMultiplier)
            : adsData.RwUiOfferMultiplier;
        return new UiOfferDataChest(rewardProvider.GetSmartReward(currency, multiplier), row.SRCaption,
            gameData.GetIcon(row.SRIcon));
    }
}
