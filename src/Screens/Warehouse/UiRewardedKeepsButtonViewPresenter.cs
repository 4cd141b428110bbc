/*
 * Controls a button that leads to the window with the piles. ShowIfPileIsFull makes it visible
 * after a pile fills up, the level starts, a building with a warehouse levels up or the window
 * closes. It disappears when the window opens or when a collection leaves no full pile. The click
 * passes _hasSendAnalytics to the window, which reports the click only if it is true.
 */
using Game.App;
using Game.Buildings;
using Game.Goods;
using Game.Online;
using Game.Rewards;
using Game.Ui;
using Game.Workshops;
using Game.World;
using R3;

namespace Game.UiViews;

/// <summary>Shows the button when a pile is full that belongs to the warehouse.</summary>
public sealed class UiRewardedKeepsButtonViewPresenter(
    ISceneController sceneController,
    AdsData adsData,
    ICollectionZoneExecuteSystem pileCollection,
    WarehouseCollection warehouseCollection,
    UiRewardedKeepsViewPresenter rewardedKeepsWindow,
    IAdController adController,
    ICurrencyController currencyController) : UiPresenter<UiRewardedKeepsButtonView>
{
    /// <summary>Whether the offer was already counted as shown when the button appeared.</summary>
    private bool _hasSendAnalytics;

    public override void Initialize()
    {
        base.Initialize();
        // Comes before the check, so that the button is hidden even where nothing else is set up.
        _view.ButtonSelect.Object.Active = false;
        if (sceneController.IsTravelLevel || !adsData.RwWarehouseButtonEnabled)
            return;

        _view.Object.SetFirstSibling();
        pileCollection.OnStockZoneFull.Subscribe(_ => ShowIfPileIsFull(sendAnalytics: true)).AddTo(Disposables);
        // Emptying one pile doesn't hide the button while another one is still full.
        pileCollection.OnCollectFromStockComplete.Where(_ => !warehouseCollection.HasFullInCollectionZones)
            .Subscribe(_ => _view.IsButtonVisible = false)
            .AddTo(Disposables);
        // If the window closes and a pile is still full, the button returns without the offer
        // being reported as visible again.
        rewardedKeepsWindow.OnHide.Subscribe(_ => ShowIfPileIsFull(sendAnalytics: false)).AddTo(Disposables);
        rewardedKeepsWindow.OnShow.Subscribe(_ => _view.IsButtonVisible = false).AddTo(Disposables);
        _signalBus.Subscribe<SignalLevelStart>(() => ShowIfPileIsFull(sendAnalytics: false)).AddTo(Disposables);
        _signalBus.Subscribe<SignalBuildingLevelUp>(signal =>
        {
            if (signal.Building.Entity.HasWarehouse)
                ShowIfPileIsFull(sendAnalytics: false);
        }).AddTo(Disposables);

        On(_view.ButtonSelect, () => rewardedKeepsWindow.Open(_hasSendAnalytics));
    }

    private void ShowIfPileIsFull(bool sendAnalytics)
    {
        // A visible button is left alone, so a second pile that fills up neither reports the offer
        // again nor changes _hasSendAnalytics.
        if (_view.IsButtonVisible || rewardedKeepsWindow.IsShow() || !warehouseCollection.HasFullInCollectionZones)
            return;

        _hasSendAnalytics = sendAnalytics;
        if (sendAnalytics && !currencyController.HasTickets())
            new RewardOffer(AdPlacement.AdRewardedGetResFromKeeps, adController, _signalBus).ReportVisible();
        _view.IsButtonVisible = true;
    }
}
