using Game.Buffs;
using Game.Buildings;
using Game.Missions;
using Game.Tables;
using Game.Upgrades;
using Game.World;

namespace Game.Rewards;

/// <summary>What the player can have for an advertisement for a while.</summary>
public abstract record PassingOffer;

public sealed record GoodsOffer(UiOfferDataChest Goods) : PassingOffer;

/// <summary>Stronger blows, from a chest that stands in the ward.</summary>
public sealed record BoostOffer(GameEntity Chest) : PassingOffer;

/// <summary>Chooses what helps the player most now.</summary>
public sealed class PassingOfferChoice(AdsData adsData, GameData gameData, IBuildingsProvider buildings,
    IMissionsController missions, IRewardProvider rewardProvider, IUpgradeRWCoinsMultPlusX coinsMult, IBuffService buffs,
    IFeatureUnlockController features)
{
    /// <summary>Who has to clear a plot needs stronger blows more than goods.</summary>
    private bool IsBoostWanted => adsData is { RwUiOfferForceOnMission: true, RwUiHarvestBoostEnabled: true }
        && features.IsFeatureEnable(EFeatureUnlockType.RwChestHarvestBoost)
        && missions.CurrentMission is MissionUnlockBuildingByDestroyResourceX
        && !buffs.HasEffect(EBuffType.IncreaseObjectDamage);

    /// <summary>Null if there is nothing to offer.</summary>
    public PassingOffer? Choose()
    {
        if (IsBoostWanted && buildings.GetRwChestHarvestBoost() is { } chest)
            return new BoostOffer(chest);
        return FindGoods() is { } goods ? new GoodsOffer(goods) : null;
    }

    /// <summary>What the task needs, or else the usual.</summary>
    private UiOfferDataChest? FindGoods()
    {
        var looks = gameData.GetDataBase<RwUiOfferData>();
        var reward = missions.CurrentMission?.GetRewardForUiOffer();
        if (reward is null || looks.GetDataBySrCurrency(reward.Id) is null)
            reward = rewardProvider.GetDefaultReward();
        if (reward?.Currency is not { } currency || looks.GetDataBySrCurrency(currency.Id) is not { } look)
            return null;
        var multiplier = currency == gameData.BaseCurrency
            ? coinsMult.GetUpgradeValue(adsData.RwUiOfferMultiplier) : adsData.RwUiOfferMultiplier;
        return new UiOfferDataChest(rewardProvider.GetSmartReward(currency, multiplier), look.SRCaption,
            gameData.GetIcon(look.SRIcon));
    }
}
