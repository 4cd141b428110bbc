/*
 * Runs one popup for three kinds of offers: chests in the level, timed offers and carts. Each
 * public opening method hands its own result callback to the private Open, which fills the view
 * and starts the shared reward buttons. An earned reward and a refusal both lead to End, which
 * reports the result and hides the popup. Depending on the callback, the result reaches the
 * subscribers of a subject or timedOffers.
 */
using Game.Goods;
using Game.Missions;
using Game.Online;
using Game.Rewards;
using Game.Tables;
using Game.Ui;
using R3;

namespace Game.UiViews;

/// <inheritdoc cref="IUiChestRewardPresenter"/>
public sealed class UiChestRewardPresenter(
    GameData gameData,
    IAdController adController,
    ICurrencyController currencyController,
    TimedOffers timedOffers,
    UiFxViewPresenter fx) : UiWindowPresenter<UiChestReward>, IUiChestRewardPresenter
{
    private readonly Subject<GameEntity> _onRwChestReward = new();
    private readonly Subject<GameEntity> _onRwCartReward = new();
    /// <summary>
    /// Fires only for chests opened by OpenRwChest. A refused cart or timed offer doesn't raise it.
    /// </summary>
    private readonly Subject<GameEntity> _onCloseWithOutReward = new();
    private RewardButtons _rewardButtons = null!;
    /// <summary>
    /// Not null only while an offer waits for its result.
    /// </summary>
    private Action<bool>? _onResult;

    public Observable<GameEntity> OnRwChestReward => _onRwChestReward;

    public Observable<GameEntity> OnRwCartReward => _onRwCartReward;

    public Observable<GameEntity> OnCloseWithOutReward => _onCloseWithOutReward;

    public override void Initialize()
    {
        base.Initialize();
        On(_view.ButtonClose, Close);
        On(_view.ButtonCloseBack, Close);

        // Only the initial offer. Open replaces it each time with one for the right placement.
        var offer = new RewardOffer(AdPlacement.AdRewardedChest, adController, _signalBus);
        _rewardButtons = new RewardButtons(offer, currencyController, _view.ButtonReward, _view.ButtonTickets,
            RewardOffer.IfEarned(() => End(isEarned: true)))
        {
            IsReusable = true,
        };
    }

    public void OpenRwChest(GameEntity entity)
    {
        // All chests are presented with the caption and the icon of the first row.
        var row = gameData.GetDataBase<RwChestsData>().RwChestsTableData[0];
        // The chest must already have its reward, since it is read here without a check.
        var offer = new UiOfferDataChest(entity.RwChest.Data.Reward!, row.Caption, gameData.GetIcon(row.Icon));
        Open(offer, AdPlacement.AdRewardedChest, ReportResult, isCounted: true);

        void ReportResult(bool isEarned)
        {
            var result = isEarned ? _onRwChestReward : _onCloseWithOutReward;
            result.OnNext(entity);
        }
    }

    public void AnnounceUiOffer(UiOfferDataChest offer)
    {
        // Only reports that the offer is visible, and opens nothing. The RewardOffer made for this
        // is discarded, and OpenUiOffer creates its own.
        if (!currencyController.HasTickets())
            CreateOffer(offer, AdPlacement.AdRewardedUiOfferGetCurrency, () => timedOffers.Count).ReportVisible();
    }

    public void OpenUiOffer(UiOfferDataChest offer)
    {
        // The count is passed as a function, so it is read when it is needed and not at this
        // moment.
        Open(offer, AdPlacement.AdRewardedUiOfferGetCurrency, GiveReward, isCounted: true, () => timedOffers.Count);

        void GiveReward(bool isEarned)
        {
            // A refusal is passed on too, so that timedOffers learns of either result.
            var reward = timedOffers.Answer(isEarned);
            fx.Fly(reward, _view.UiCurrencyView.Icon.Rect);
        }
    }

    public void OpenRwCartOffer(UiOfferDataChest offer, GameEntity entity)
    {
        // Not marked as counted, so Open passes no click report to the buttons.
        Open(offer, AdPlacement.AdRewardedCart, ReportResult);

        void ReportResult(bool isEarned)
        {
            if (isEarned)
                _onRwCartReward.OnNext(entity);
        }
    }

    public void Close()
    {
        // Without a waiting offer there is nothing to refuse. This also keeps a second press from
        // firing the interstitial signal again.
        if (_onResult is null)
            return;

        _signalBus.Fire(new SignalShowInterstitial(AdPlacement.AdInterstitialUiCurrencyOfferClose));
        End(isEarned: false);
    }

    private RewardOffer CreateOffer(UiOfferDataChest offer, string placement, Func<int>? count) =>
        new(placement, adController, _signalBus, offer.Reward.Id, count);

    /// <param name="isCounted">Whether the offer was already counted as shown, because it was visible in the level.</param>
    /// <param name="count">Returns how often the offer was shown, if the caller counts that itself.</param>
    private void Open(UiOfferDataChest offer, string placement, Action<bool> onResult, bool isCounted = false,
        Func<int>? count = null)
    {
        // If another offer is still waiting, its callback is replaced here and never called.
        _onResult = onResult;
        _view.Caption.Value = Translate(offer.Caption);
        _view.Icon.Picture = offer.IconChest;
        _view.UiCurrencyView.Set(offer.Reward.Currency, offer.Reward.Amount);

        // Must precede Begin, which would otherwise start with the previous offer and its
        // placement.
        _rewardButtons.Offer = CreateOffer(offer, placement, count);
        Action? report = isCounted ? () => _rewardButtons.Offer.ReportClicked() : null;
        _rewardButtons.Begin(report);
        _rewardButtons.ShowButtons();
        ShowWithAnimation();
    }

    /// <summary>Closes the popup and reports the result, only once for each offer.</summary>
    private void End(bool isEarned)
    {
        var onResult = _onResult;
        // Cleared before the call, so that a Close or End caused by the callback can't report a
        // second time.
        _onResult = null;
        _rewardButtons.End();
        // Reported before hiding, because UiOfferResourcesButtonViewPresenter answers a goods
        // offer with a refusal when it is told that this view was hidden.
        onResult?.Invoke(isEarned);
        HideWithAnimation();
    }
}
