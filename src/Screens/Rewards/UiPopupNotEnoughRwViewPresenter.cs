/*
 * Shows what is missing for a price and offers some of it for an advertisement or a ticket, or the
 * missing amount for gems. Open stores the price, draws the offer and starts a Refresh in each
 * frame. Refresh redraws when the missing amount changes and closes the popup when nothing is
 * missing. _missingAmount holds the amount on display, and GiveReward and PressGems act on that
 * same amount.
 */
using Game.App;
using Game.Goods;
using Game.Guide;
using Game.Online;
using Game.Rewards;
using Game.Tables;
using Game.Ui;
using R3;

namespace Game.UiViews;

/// <inheritdoc cref="IUiPopupNotEnoughRwViewPresenter"/>
public sealed class UiPopupNotEnoughRwViewPresenter(
    MissingGoodsOffer missingGoodsOffer,
    AdsData adsData,
    IAdController adController,
    ISceneController sceneController,
    ICurrencyController currencyController,
    IUiShopViewPresenter shopWindow,
    UiFxViewPresenter fx)
    : UiWindowPresenter<UiPopupNotEnoughRwView>, IUiPopupNotEnoughRwViewPresenter
{
    /// <summary>
    /// Stays null in a travel level, where Initialize stops early. Open then does nothing.
    /// </summary>
    private RewardButtons? _rewardButtons;
    /// <summary>
    /// The whole price, listed by ShowPrice. Only one part of it, _neededAmount, is on offer.
    /// </summary>
    private IReadOnlyList<CurrencyAmount> _prices = [];

    /// <summary>The part of the price that the popup helps to pay.</summary>
    private CurrencyAmount _neededAmount = null!;

    /// <summary>What the player still lacks of <see cref="_neededAmount"/>.</summary>
    private CurrencyAmount _missingAmount = null!;

    private TimedCall? _refreshTimer;

    public override void Initialize()
    {
        base.Initialize();
        if (sceneController.IsTravelLevel)
            return;

        On(_view.ButtonClose, Close);
        var rewardOffer = new RewardOffer(AdPlacement.AdRewardedContextGetOffer, adController, _signalBus);
        // GiveReward receives both results, so the popup also closes if no reward was earned.
        _rewardButtons = new RewardButtons(rewardOffer, currencyController, _view.ButtonRewardSmart, _view.ButtonTickets,
            GiveReward);
        On(_view.ButtonGems, PressGems);
    }

    public void Open(IReadOnlyList<CurrencyAmount> currencyAmounts, CurrencyAmount offerCurrencyAmount)
    {
        if (_rewardButtons is null)
            return;

        // Checked before any state changes. ShowOffer later uses the reward for the missing amount
        // without a null check.
        if (missingGoodsOffer.GetReward(offerCurrencyAmount) is null)
        {
            Log.Error("ShowOfferCurrencyAmount offerCurrencyAmount = "
                + $"{offerCurrencyAmount}; GetRewardCurrency is NULL");
            return;
        }

        _prices = currencyAmounts;
        _neededAmount = offerCurrencyAmount;

        _rewardButtons.Begin();
        _rewardButtons.ShowButtons();
        // Read after ShowButtons, which decides which of the two buttons are visible. With
        // neither, the whole reward area is hidden.
        _view.RootRewards.Active = _view.ButtonRewardSmart.Object.Active || _view.ButtonTickets.Object.Active;
        // PressGems disabled the button if it was used in an earlier showing.
        _view.ButtonGems.Interactable = true;

        // Must run before the first Refresh, which compares with the _missingAmount set here.
        ShowOffer(GetMissing());
        ShowWithAnimation();

        // Opening the popup again while it is shown would otherwise leave two timers running.
        _refreshTimer?.Kill();
        _refreshTimer = _view.Loop.Timers.EveryFrame(Refresh).EndWith(_view);
    }

    /// <summary>
    /// Returns one entry for each amount in the same order, with null where nothing can be offered.
    /// It doesn't touch the popup, so it also works while _rewardButtons is null.
    /// </summary>
    public IReadOnlyList<CurrencyAmount?> GetRewardCurrencies(IReadOnlyList<CurrencyAmount> currencyAmounts) =>
        [.. currencyAmounts.Select(missingGoodsOffer.GetReward)];

    private void GiveReward(bool isEarned)
    {
        if (isEarned)
            fx.Fly(missingGoodsOffer.Give(_missingAmount), _view.UiCurrencyViewForRewards.Icon.Rect);
        Close();
    }

    private void Close()
    {
        // Stopped first, so that Refresh can't call Close again while the popup is being hidden.
        _refreshTimer?.Kill();
        _rewardButtons?.End();
        HideWithAnimation();
    }

    /// <summary>Updates the missing amount, since goods can arrive while the popup is open.</summary>
    private void Refresh()
    {
        // If 100 are needed and the player has 70, 30 are missing. With 90 the offer is redrawn
        // for 10, and with 100 or more the popup closes.
        var missingAmount = GetMissing();
        if (missingAmount.Amount == 0)
            Close();
        else if (missingAmount.Amount != _missingAmount.Amount)
            ShowOffer(missingAmount);
    }

    /// <summary>
    /// The lower limit of 0 matters to Refresh, which tests for exactly 0. An owned amount of 130
    /// for a need of 100 would otherwise give -30, and the popup would stay open.
    /// </summary>
    private CurrencyAmount GetMissing() =>
        new(_neededAmount.Currency, Math.Max(0, _neededAmount.Amount - currencyController.GetAmount(_neededAmount.Id)));

    private void ShowOffer(CurrencyAmount missingAmount)
    {
        // Set before ShowPrice, which uses it to decide whether a currency is skipped.
        _missingAmount = missingAmount;
        ShowPrice();
        _view.UiCurrencyViewForRewards.SetCurrencyAmount(missingGoodsOffer.GetReward(missingAmount)!, addPlus: true);
        _view.UiCurrencyViewForGems.SetCurrencyAmount(missingAmount, addPlus: true);
        var price = missingGoodsOffer.GetGemPrice(missingAmount);
        // Without a gem price the button is hidden, and the 0 written below isn't seen.
        _view.ButtonGems.Object.Active = price is not null;
        _view.TextGemsCount.Value = (price?.Amount ?? 0).ToFormatNumber();
    }

    private void ShowPrice()
    {
        _view.CollectionUiItemNotEnoughPrice.Clear();
        foreach (var price in _prices)
        {
            // This currency is only offered if nothing else is missing. Otherwise, it isn't listed either.
            if (price.Id == adsData.RwContextGetOfferCurrencySkip && _missingAmount.Id != price.Id)
                continue;

            var item = _view.CollectionUiItemNotEnoughPrice.AddItem();
            // Compares with the full amount of this part of the price. The text shows that full
            // amount too, not what is missing.
            var hasEnough = currencyController.HasCurrency(price);
            item.Icon.Picture = price.Currency?.Icon;
            item.TextAmount.Value = price.Amount.ToFormatNumber();
            item.RootIconCheck.Active = hasEnough;
            item.TextAmount.Object.Active = !hasEnough;
        }
    }

    private void PressGems()
    {
        if (!_view.ButtonGems.Interactable)
            return;

        // Allows one purchase for each showing, since a second click would buy again.
        _view.ButtonGems.Interactable = false;
        var boughtGoods = missingGoodsOffer.Buy(_missingAmount);
        fx.Fly(boughtGoods, _view.UiCurrencyViewForGems.Icon.Rect);
        Close();
        // Null means that nothing was bought. The player is then led to the gems in the shop,
        // after this popup has been closed.
        if (boughtGoods is not null)
            return;

        shopWindow.Open();
        shopWindow.ScrollToGems();
    }
}
