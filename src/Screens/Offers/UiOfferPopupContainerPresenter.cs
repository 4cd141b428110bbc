/*
 * Lets the window follow the open state of the offer entities. When an entity opens, OnAnyOpen
 * links it to the view and shows it, at once or, if it is new, through the presentation queue. The
 * player's close buttons don't hide the window directly: CloseOffer resets IsOpen, and the
 * subscription to that removal runs Close. Close also runs when the entity is destroyed, and it
 * releases whatever the window held.
 */
using Game.Entities;
using Game.Online;
using Game.Shop;
using Game.Ui;
using Game.World;
using R3;

namespace Game.UiViews;

/// <summary>
/// Opens the window of an offer. New offers open automatically, and can be opened again with a button at the edge of the
/// screen.
/// </summary>
public sealed class UiOfferPopupContainerPresenter(OfferContext offerContext, OfferSales offerSales, IAdController adController,
    PresentationQueue presentationQueue) : UiWindowPresenter<UiOfferPopupContainerView>
{
    private readonly SerialDisposable _endSubscription = new();
    private readonly SerialDisposable _interstitialBlock = new();

    /// <summary>A new offer that waits for its turn.</summary>
    private readonly SerialDisposable _newOffer = new();

    /// <summary>
    /// Null as soon as the offer has ended or was unlinked, so callers have to check it each time.
    /// </summary>
    private OfferEntity? Entity => _view.Offer.Entity;

    private bool IsForced => Entity is { IsNew: true };

    public override void Initialize()
    {
        base.Initialize();
        On(_view.ButtonClose, CloseByPlayer);
        On(_view.ButtonCloseBack, CloseByPlayer);
        On(_view.Offer.ButtonBuy, BuyOffer);

        offerContext.GetStaticEntity().SubscribeAnyOpen(OnAnyOpen, invokeOnSubscribe: false).AddTo(Disposables);
        offerContext.GetStaticEntity().SubscribeAnyOpenRemoved(_ => Close(), invokeOnSubscribe: false).AddTo(Disposables);
        _endSubscription.AddTo(Disposables);
        Every(1, () => offerSales.Update(_view.Offer));
    }

    private void BuyOffer()
    {
        var source = IsForced
            ? AnalyticEvents.Offers.EPurchaseSource.force_popup
            : AnalyticEvents.Offers.EPurchaseSource.button_popup;
        offerSales.BuyOffer(_view.Offer, source, CloseOffer);
    }

    private void OnAnyOpen(OfferEntity entity)
    {
        _view.Offer.Unlink();
        _view.Offer.Link(entity);

        // Offers that were bought or have expired disappear without a message.
        _endSubscription.Disposable = entity.OnDestroyEntityAsObservable().Subscribe(_ => Close());
        // Withdraws an offer that is still waiting. Otherwise its turn would come later and show
        // the newly linked offer a second time.
        _newOffer.Disposable = null;
        if (entity.IsNew)
            _newOffer.Disposable = presentationQueue.Add(Presentation.Offer, ShowOffer, entity.Settings.Value.Info.ShowDelayS);
        else
            ShowOffer();
    }

    private void ShowOffer()
    {
        // The offer may have ended while it waited in the queue.
        if (Entity is not { } entity)
            return;

        var offer = entity.Settings.Value;
        _interstitialBlock.Disposable = adController.BlockShowInterstitial(shouldBlockCriticalEvent: true);
        ShowWithAnimation();
        offerSales.Fill(_view.Offer, offer, offer.Info.PopupIcon);
        AnalyticEvents.Offers.Show(GetOpenSource(), offer.Id, offer.ProductId);
    }

    private void CloseByPlayer()
    {
        // Reported before closing, because Close unlinks the offer and its ids would be lost.
        if (Entity?.Settings.Value is { } offer)
            AnalyticEvents.Offers.Close(GetOpenSource(), offer.Id, offer.ProductId);
        CloseOffer();
    }

    private void CloseOffer()
    {
        // An offer that has already ended can't signal its closing any more, so the window is
        // closed directly.
        if (Entity is { } entity)
            entity.IsOpen = false;
        else
            Close();
    }

    private void Close()
    {
        // The block on interstitials must be lifted before the signal below asks for one.
        _interstitialBlock.Disposable = null;
        _endSubscription.Disposable = null;
        _newOffer.Disposable = null;

        // Players who decline the offer to remove advertisements see one.
        if (Entity?.Settings.Value.Id == adController.AdsData.NoadOfferID)
            _signalBus.Fire(new SignalShowInterstitial(AdPlacement.AdInterstitialNoadClosed));
        // Comes after the comparison above, which still needs the linked offer.
        _view.Offer.Unlink();
        // A new offer can be closed while it is waiting for its turn, before the window was ever
        // shown.
        if (IsShow())
            HideWithAnimation();
    }

    private AnalyticEvents.Offers.EOpenSource GetOpenSource() =>
        IsForced ? AnalyticEvents.Offers.EOpenSource.force : AnalyticEvents.Offers.EOpenSource.button;
}
