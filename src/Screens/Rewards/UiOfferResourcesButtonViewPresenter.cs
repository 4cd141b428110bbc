/*
 * Shows a button for the current timed offer and opens the matching window. Changes in timedOffers
 * drive it: Show stores the offer and updates the button, and the time left moves the slider. A
 * click leads to OpenOffer. The chest popup answers goods offers itself, while boost offers are
 * answered by the callbacks passed here. A hidden window also counts as a refusal if it fits the
 * current offer.
 */
using Game.Buffs;
using Game.Goods;
using Game.Missions;
using Game.Online;
using Game.Rewards;
using Game.Saves;
using Game.Tables;
using Game.Ui;
using R3;

namespace Game.UiViews;

/// <summary>Shows temporary offers and opens their popup.</summary>
public sealed class UiOfferResourcesButtonViewPresenter(
    TimedOffers timedOffers,
    IUiChestRewardPresenter chestRewardPopup,
    HarvestBoostRwChestHandler harvestBoostChests,
    ICurrencyController currencyController,
    GameData gameData,
    IBuffDatabase buffDatabase,
    IFeatureUnlockController featureUnlockController) : UiPresenter<UiOfferResourcesButtonView>
{
    /// <summary>
    /// Null while there is no offer. The button is then hidden.
    /// </summary>
    private TimedOffer? _offer;

    public override void Initialize()
    {
        base.Initialize();
        _view.Button.Object.Active = false;
        _view.Object.SetFirstSibling();
        On(_view.Button, OpenOffer);
        timedOffers.OnChange.Subscribe(Show).AddTo(Disposables);
        timedOffers.OnTimeLeftChange.Subscribe(remainingFraction => _view.Slider.Fill = remainingFraction).AddTo(Disposables);

        // The hero can walk to a chest while the window of the offer is open. The chest then uses the same window, and the
        // offer gets no answer.
        _signalBus.Subscribe<SignalHideView>(closed =>
        {
            // Both the kind of offer and the window must match. Closing a chest window during a
            // boost offer answers nothing, and neither does any window while _offer is null.
            if ((_offer, closed.View) is (GoodsOffer, UiChestReward) or (BoostOffer, UiRwChestHarvestBoostView))
                timedOffers.Answer(isTaken: false);
        }).AddTo(Disposables);
    }

    private void Show(TimedOffer? offer)
    {
        _offer = offer;
        _view.Button.Object.Active = offer is not null;
        // Each change starts with a full bar, which OnTimeLeftChange then moves.
        _view.Slider.Fill = 1;
        switch (offer)
        {
            case GoodsOffer { Goods: var goods }:
                chestRewardPopup.AnnounceUiOffer(goods);
                _view.CurrencyView.Set(goods.Reward.Currency, goods.Reward.Amount);
                break;
            case BoostOffer:
                // The show and click events are sent only for players without tickets.
                if (!currencyController.HasTickets())
                    ReportBoost(EUiOfferAction.show);

                var icon = featureUnlockController.GetFeatureUnlock(EFeatureUnlockType.RwChestHarvestBoost)?.UnlockIcon;
                var boost = buffDatabase.Get(EBuffType.IncreaseObjectDamage)?.GetVariables<IncreaseObjectDamageVariable>();
                // A DamagePercent of 2 is shown as X3. If the buff or its variables are missing,
                // the sum is null and only the X remains.
                _view.CurrencyView.Set(gameData.GetIcon(icon), $"X{1 + boost?.DamagePercent}");
                break;
        }
    }

    private void OpenOffer()
    {
        if (_offer is null)
            return;

        timedOffers.Open();
        switch (_offer)
        {
            case GoodsOffer { Goods: var goods }:
                chestRewardPopup.OpenUiOffer(goods);
                break;
            case BoostOffer { Chest: var chest }:
                if (!currencyController.HasTickets())
                    ReportBoost(EUiOfferAction.click);

                // Unlike the goods popup, this window gets its answers to timedOffers from here:
                // true once the boost is claimed, false if it is closed.
                harvestBoostChests.OpenView(chest, onClaimed: _ =>
                {
                    ReportBoost(EUiOfferAction.claim);
                    ReportBoost(EUiOfferAction.income);
                    timedOffers.Answer(isTaken: true);
                }, onClose: _ => timedOffers.Answer(isTaken: false));
                break;
        }
    }

    /// <summary>
    /// The names of the enum members are sent as they are, so renaming one changes the reported
    /// value.
    /// </summary>
    private void ReportBoost(EUiOfferAction action) => _signalBus.Report("custom_ctr",
        ("count", timedOffers.Count), ("place", AdPlacement.AdRewardedUiHarvestBoost), ("action_type", action.ToString()));
}
