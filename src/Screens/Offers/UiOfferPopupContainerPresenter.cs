using Game.Buildings;
using Game.Entities;
using Game.Online;
using Game.Shop;
using Game.Ui;
using R3;

namespace Game.UiViews;

/// <summary>
/// Opens the window of an offer. New offers open automatically, and can be opened again with a button at the edge of the
/// screen.
/// </summary>
public sealed class UiOfferPopupContainerPresenter(OfferContext offers, OfferSales sales, IAdController adController,
    ICameraHighlightController camera) : UiWindowPresenter<UiOfferPopupContainerView>
{
    private const float RetrySeconds = 1;

    private readonly SerialDisposable _endSubscription = new();
    private readonly SerialDisposable _interstitialBlock = new();
    private TimedCall? _delay;

    private bool IsPlayerBusy => camera.HasMoveProcess || camera.BuildingsQueueCount > 0
        || _view.Loop.Stage.Find<FocusScope>() is not null || _view.Loop.Stage.Find<UiAccentHandView>() is not null;

    private OfferEntity? Entity => _view.Offer.Entity;

    private bool IsForced => Entity is { IsNew: true };

    public override void Initialize()
    {
        base.Initialize();
        On(_view.ButtonClose, CloseByPlayer);
        On(_view.ButtonCloseBack, CloseByPlayer);
        On(_view.Offer.ButtonBuy, () => sales.BuyOffer(_view.Offer, IsForced
            ? AnalyticEvents.Offers.EPurchaseSource.force_popup : AnalyticEvents.Offers.EPurchaseSource.button_popup, CloseOffer));
        offers.GetStaticEntity().SubscribeAnyOpen(OnAnyOpen, invokeOnSubscribe: false).AddTo(Disposables);
        offers.GetStaticEntity().SubscribeAnyOpenRemoved(_ => Close(), invokeOnSubscribe: false).AddTo(Disposables);
        _endSubscription.AddTo(Disposables);
        Every(1, () => sales.Update(_view.Offer));
    }

    private void OnAnyOpen(OfferEntity entity)
    {
        _view.Offer.Unlink();
        _view.Offer.Link(entity);
        // Offers that were bought or have expired disappear without a message.
        _endSubscription.Disposable = entity.OnDestroyEntityAsObservable().Subscribe(_ => Close());
        if (entity.IsNew)
            Wait(Math.Max(0, entity.Settings.Value.Info.ShowDelayS));
        else
            ShowOffer();
    }

    private void Wait(float seconds) => _delay = After(seconds, ShowOffer);

    private void ShowOffer()
    {
        if (Entity is not { } entity)
            return;
        // New offers don't interrupt the player.
        if (entity.IsNew && IsPlayerBusy)
        {
            Wait(RetrySeconds);
            return;
        }

        var offer = entity.Settings.Value;
        _interstitialBlock.Disposable = adController.BlockShowInterstitial(shouldBlockCriticalEvent: true);
        ShowWithAnimation();
        sales.Fill(_view.Offer, offer, offer.Info.PopupIcon);
        AnalyticEvents.Offers.Show(Source(), offer.Id, offer.ProductId);
    }

    private void CloseByPlayer()
    {
        if (Entity?.Settings.Value is { } offer)
            AnalyticEvents.Offers.Close(Source(), offer.Id, offer.ProductId);
        CloseOffer();
    }

    private void CloseOffer()
    {
        if (Entity is { } entity)
            entity.IsOpen = false;
        else
            Close();
    }

    private void Close()
    {
        _delay?.Kill();
        _endSubscription.Disposable = _interstitialBlock.Disposable = null;
        // Players who decline the offer to remove advertisements get one.
        if (Entity?.Settings.Value.Id == adController.AdsData.NoadOfferID)
            _signalBus.Fire(new SignalShowInterstitial(AdPlacement.AdInterstitialNoadClosed));
        _view.Offer.Unlink();
        if (IsShow())
            HideWithAnimation();
    }

    private AnalyticEvents.Offers.EOpenSource Source() =>
        IsForced ? AnalyticEvents.Offers.EOpenSource.force : AnalyticEvents.Offers.EOpenSource.button;
}
