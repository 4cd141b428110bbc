using Engine.Scenes;
using Game.Controllers.Ads;
using Game.Controllers.Currencies;
using Game.Controllers.Features;
using Game.Controllers.Levels;
using Game.Controllers.Missions;
using Game.Dao;
using Game.Dto;
using Game.Models.Buffs;
using Game.Models.Currency;
using Game.Models.Features;
using Game.Models.Missions.Kinds;
using Game.Models.Technologies;
using Game.Providers;
using Game.Services.Buffs;
using Game.Settings;
using Game.Settings.Tables;
using Game.Signals;
using Game.Systems.Rewards;
using Libs.OpenUI;
using ProjectContext;
using R3;

namespace Game.UiViews;

/// <summary>
/// The rhythm of the button: it stays for a while, and comes back after a pause. Only seconds of play at home count, also
/// over restarts.
/// </summary>
public sealed class UiOfferResourcesButtonViewPresenter(AdsData adsData, GameData gameData, ISceneController sceneController,
    IGameDataController gameDataController, ITimerMainLevelController timer, IBuildingsProvider buildings,
    IMissionsController missions, IRewardProvider rewardProvider, IUpgradeRWCoinsMultPlusX coinsMult,
    IUiChestRewardPresenter popup, HarvestBoostRwChestHandler boosts, IBuffService buffs, IBuffDatabase buffDatabase,
    IFeatureUnlockController features, ICurrencyController currencies)
    : UiPresenter<UiOfferResourcesButtonView>
{
    private UiOfferDataChest? _offer;

    /// <summary>Whose boost is offered in place of goods.</summary>
    private GameEntity? _boost;
    private bool _isConsidered;

    private RwUiOfferVo Rhythm => gameDataController.CurrentGameData.LevelVo.RwUiOffer;

    /// <summary>Who has to clear a plot needs stronger blows more than goods.</summary>
    private bool IsBoostWanted => adsData is { RwUiOfferForceOnMission: true, RwUiHarvestBoostEnabled: true }
        && features.IsFeatureEnable(EFeatureUnlockType.RwChestHarvestBoost)
        && missions.CurrentMission is MissionUnlockBuildingByDestroyResourceX
        && !buffs.HasEffect(EBuffType.IncreaseObjectDamage);

    private bool HasRequiredBuilding =>
        buildings.GetBuildingViewById(adsData.RwUiOfferRequiredBuilding) is { Level: > 0 };

    /// <summary>The counter may have begun anew.</summary>
    private long Passed => Math.Abs(timer.TimePassedSeconds - Rhythm.LastUsedTime);

    public override void Initialize()
    {
        base.Initialize();
        _view.Button.Object.Active = false;
        if (sceneController.IsTravelLevel || !adsData.RwUiOfferEnabled)
            return;
        _view.Object.SetFirstSibling();
        _view.Button.Clicked.Subscribe(_ => Ask()).AddTo(Disposables);
        popup.OnCloseUiOffer.Subscribe(Answer).AddTo(Disposables);
        missions.OnShowMissionInfo.Subscribe(_ => HurryForMission()).AddTo(Disposables);
        _signalBus.Subscribe<SignalLevelStart>(Begin).AddTo(Disposables);
    }

    private void Begin()
    {
        // A pause that was over long ago begins anew, so that nobody is met by an offer.
        if (Rhythm.IsActive)
            Turn(isActive: true);
        else if (Passed > adsData.RwUiOfferCooldownTime)
            Turn(isActive: false);
        timer.OnUpdateTimePassedSeconds.Subscribe(_ => Count()).AddTo(Disposables);
    }

    private void Ask()
    {
        if (!Rhythm.IsActive)
            return;
        _isConsidered = true;
        if (_boost is { } boost)
        {
            if (!currencies.HasTickets())
                TellOfBoost(EUiOfferAction.click);
            boosts.OpenView(boost, _ =>
            {
                TellOfBoost(EUiOfferAction.claim);
                TellOfBoost(EUiOfferAction.income);
                Answer(isTaken: true);
            }, _ => Answer(isTaken: false));
        }
        else
            popup.OpenUiOffer(_offer!);
    }

    private void Answer(bool isTaken)
    {
        _isConsidered = false;
        if (isTaken)
            Turn(isActive: false);
    }

    private void Count()
    {
        if (!HasRequiredBuilding)
            Rhythm.LastUsedTime = timer.TimePassedSeconds;
        else if (!Rhythm.IsActive)
        {
            if (Passed >= adsData.RwUiOfferCooldownTime)
                Turn(isActive: true);
        }
        else if (_isConsidered)
            Rhythm.LastUsedTime++;
        else if (Passed >= adsData.RwUiOfferDisappearTime)
            Turn(isActive: false);
        else
            _view.Slider.Fill = 1 - (float)Passed / adsData.RwUiOfferDisappearTime;
    }

    /// <summary>Who reads what he has to do may want help with it.</summary>
    private void HurryForMission()
    {
        if (!adsData.RwUiOfferForceOnMission)
            return;
        _view.Loop.Timers.After(adsData.RwUiOfferMissionDelay, () =>
        {
            if (HasRequiredBuilding && !Rhythm.IsActive && Passed >= adsData.RwUiOfferCooldownTimeMission)
                Turn(isActive: true);
        }, unscaled: true).EndWith(_view);
    }

    private void Turn(bool isActive)
    {
        (Rhythm.IsActive, Rhythm.LastUsedTime) = (isActive, timer.TimePassedSeconds);
        _boost = isActive && IsBoostWanted ? buildings.GetRwChestHarvestBoost() : null;
        _offer = isActive && _boost is null ? MakeOffer() : null;
        _view.Button.Object.Active = _offer is not null || _boost is not null;
        if (isActive)
            gameDataController.CurrentGameData.UiOfferActivateCount++;
        if (_boost is not null)
        {
            if (!currencies.HasTickets())
                TellOfBoost(EUiOfferAction.show);
            _view.CurrencyView.Set(gameData.GetIcon(features.GetFeatureUnlock(EFeatureUnlockType.RwChestHarvestBoost)?.UnlockIcon),
                $"X{1 + buffDatabase.Get(EBuffType.IncreaseObjectDamage)?.GetVariables<IncreaseObjectDamageVariable>()?.DamagePercent}");
            _view.Slider.Fill = 1;
        }
        else if (_offer is { } offer)
        {
            popup.AnnounceUiOffer(offer);
            _view.CurrencyView.Set(offer.Reward.Currency, offer.Reward.Amount);
            _view.Slider.Fill = 1;
        }

        _signalBus.Fire<SignalSaveGame>();
    }

    private void TellOfBoost(EUiOfferAction action) => _signalBus.Fire(new SignalAnalyticsCustomSend("custom_ctr",
        new Dictionary<string, object>
        {
            ["count"] = gameDataController.CurrentGameData.UiOfferActivateCount,
            ["place"] = AdPlacement.AdRewardedUiHarvestBoost,
            ["action_type"] = action.ToString(),
        }));

    /// <summary>What the task needs, or else the usual.</summary>
    private UiOfferDataChest? MakeOffer()
    {
        var looks = gameData.GetDataBase<RwUiOfferData>();
        var reward = missions.CurrentMission?.GetRewardForUiOffer();
        if (reward is null || looks.GetDataBySrCurrency(reward.Id) is null)
            reward = rewardProvider.GetDefaultReward();
        if (reward?.Currency is not { } currency || looks.GetDataBySrCurrency(currency.Id) is not { } look)
            return null;
        var multiplier = currency == gameData.BaseCurrency
            ? coinsMult.GetUpgradeValue(adsData.RwUiOfferMultiplier) : adsData.RwUiOfferMultiplier;
        var usual = gameData.GetDataBase<CurrenciesData>().GetDefaultCurrencyAmountForSmartMode(currency.Id);
        return new UiOfferDataChest(
            new CurrencyAmount(currency, rewardProvider.GetSmartRewardAmountByPlayerLevel(usual, currency.Id, multiplier)),
            look.SRCaption, gameData.GetIcon(look.SRIcon));
    }
}
