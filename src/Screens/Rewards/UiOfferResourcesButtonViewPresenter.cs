using Engine.Scenes;
using Engine.Tweens;
using Game.Controllers.Ads;
using Game.Controllers.Currencies;
using Game.Controllers.Levels;
using Game.Controllers.Missions;
using Game.Dao;
using Game.Providers;
using Game.Settings.Tables;
using Game.Signals;
using Libs.OpenUI;
using ProjectContext;
using R3;

namespace Game.UiViews;

/// <summary>
/// Lets the button with the goods come and go. Its pauses are counted in time that is played at home, over all launches, so
/// nobody misses an offer by sailing away.
/// </summary>
public sealed class UiOfferResourcesButtonViewPresenter(ISceneController sceneController, AdsData adsData, UiOfferGoods goods,
    IUiChestRewardPresenter popup, IMissionsController missions, IBuildingsProvider buildingsProvider,
    ITimerMainLevelController playTime, IGameDataController gameDataController, ICurrencyController currencyController,
    IAdController adController) : UiPresenter<UiOfferResourcesButtonView>
{
    private Tween? _stay;
    private Tween? _pause;
    private Tween? _missionPause;
    private UiOfferDataChest? _offer;
    private bool _hasBegun;

    private bool IsActive => _stay is { IsOver: false };

    private bool HasBuilding => buildingsProvider.GetBuildingViewById(adsData.RwUiOfferRequiredBuilding) is { Level: > 0 };

    public override void Initialize()
    {
        base.Initialize();
        _view.ButtonSelect.Object.Active = false;
        if (sceneController.IsTravelLevel || !adsData.RwUiOfferEnabled)
            return;
        _view.Object.SetFirstSibling();
        _view.ButtonSelect.Clicked.Subscribe(_ => Press()).AddTo(Disposables);
        popup.OnCloseUiOffer.Subscribe(Close).AddTo(Disposables);
        _signalBus.Subscribe<SignalLevelStart>(() =>
        {
            if (HasBuilding)
                Restore();
        }).AddTo(Disposables);
        _signalBus.Subscribe<SignalBuildingLevelUp>(signal =>
        {
            if (!signal.IsRestore && signal.Building.BuildingData.Id == adsData.RwUiOfferRequiredBuilding)
                Begin(() => Leave(adsData.RwUiOfferCooldownTime));
        }).AddTo(Disposables);
        missions.OnShowMissionInfo.Subscribe(_ => HelpWithMission()).AddTo(Disposables);
    }

    private void Begin(Action action)
    {
        if (_hasBegun)
            return;
        _hasBegun = true;
        action();
    }

    private void Restore() => Begin(() =>
    {
        var record = gameDataController.CurrentGameData.LevelVo.RwUiOffer;
        var left = adsData.RwUiOfferCooldownTime - Math.Abs(playTime.TimePassedSeconds - record.LastUsedTime);
        if (record.IsActive)
            Appear();
        else if (left >= 0)
            Wait(left);
        else
            Leave(adsData.RwUiOfferCooldownTime);
    });

    private void Appear()
    {
        _pause?.Kill();
        if (!ShowOffer())
        {
            Leave(adsData.RwUiOfferCooldownTime);
            return;
        }

        _stay = Change.Value(1, 0, adsData.RwUiOfferDisappearTime, left => _view.Slider.Value = left).Eased(Ease.Linear)
            .Unscaled().OnComplete(() => Leave(adsData.RwUiOfferCooldownTime)).EndWith(_view);
        gameDataController.CurrentGameData.UiOfferActivateCount++;
        if (!currencyController.HasTickets())
            new RewardOffer(AdPlacement.AdRewardedUiOfferGetCurrency, adController, _signalBus, _offer!.Reward.Id).CountShow();
        Save();
    }

    private void Leave(float seconds)
    {
        _stay?.Kill();
        _view.IsWanted = false;
        Save();
        Wait(seconds);
    }

    private void Wait(float seconds)
    {
        _pause?.Kill();
        _pause = Change.Wait(seconds, Appear).Unscaled().EndWith(_view);
        var past = adsData.RwUiOfferCooldownTime - seconds;
        _missionPause?.Kill();
        _missionPause = Change.Wait(adsData.RwUiOfferCooldownTimeMission - past).Unscaled().EndWith(_view);
    }

    private void Save()
    {
        var record = gameDataController.CurrentGameData.LevelVo.RwUiOffer;
        (record.IsActive, record.LastUsedTime) = (IsActive, playTime.TimePassedSeconds);
        _signalBus.Fire<SignalSaveGame>();
    }

    private bool ShowOffer()
    {
        _offer = goods.Choose();
        if (_offer is null)
            return false;
        _view.CurrencyView.Set(_offer.Reward.Currency, _offer.Reward.Amount);
        return _view.IsWanted = true;
    }

    private void Press()
    {
        if (!IsActive || _offer is null)
            return;
        _stay!.Pause();
        _view.IsWanted = false;
        popup.OpenUiOffer(_offer);
    }

    private void Close(bool isEarned)
    {
        if (!IsActive)
            return;
        if (isEarned || !ShowOffer())
            Leave(adsData.RwUiOfferCooldownTime);
        else
            _stay!.Resume();
    }

    /// <summary>Whoever has just read what to do may get help with it.</summary>
    private void HelpWithMission()
    {
        if (!adsData.RwUiOfferForceOnMission || !HasBuilding)
            return;
        _view.Loop.Timers.After(adsData.RwUiOfferMissionDelay, () =>
        {
            if (_hasBegun && !IsActive && _missionPause is not { IsOver: false })
                Appear();
        }, unscaled: true).EndWith(_view);
    }
}
