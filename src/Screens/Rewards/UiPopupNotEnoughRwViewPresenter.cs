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
    MissingGoodsOffer missingGoods,
    AdsData adsData,
    IAdController adController,
    ISceneController sceneController,
    ICurrencyController currencyController,
    IUiShopViewPresenter shop,
    UiFxViewPresenter fx)
    : UiWindowPresenter<UiPopupNotEnoughRwView>, IUiPopupNotEnoughRwViewPresenter
{
    private RewardButtons? _choice;
    private IReadOnlyList<CurrencyAmount> _prices = [];
    private CurrencyAmount _price = null!;
    private CurrencyAmount _offer = null!;
    private TimedCall? _refresh;

    public override void Initialize()
    {
        base.Initialize();
        if (sceneController.IsTravelLevel)
            return;

        On(_view.ButtonClose, Close);
        var rewardOffer = new RewardOffer(AdPlacement.AdRewardedContextGetOffer, adController, _signalBus);
        _choice = new RewardButtons(rewardOffer, currencyController, _view.ButtonRewardSmart, _view.ButtonTickets, GiveReward);
        On(_view.ButtonGems, PressGems);
    }

    public void Open(IReadOnlyList<CurrencyAmount> currencyAmounts, CurrencyAmount offerCurrencyAmount)
    {
        if (_choice is null)
            return;

        if (missingGoods.GetReward(offerCurrencyAmount) is null)
        {
            Log.Error("ShowOfferCurrencyAmount offerCurrencyAmount = "
                + $"{offerCurrencyAmount}; GetRewardCurrency is NULL");
            return;
        }

        _prices = currencyAmounts;
        _price = offerCurrencyAmount;

        _choice.Begin();
        _choice.ShowButtons();
        _view.RootRewards.Active = _view.ButtonRewardSmart.Object.Active || _view.ButtonTickets.Object.Active;
        _view.ButtonGems.Interactable = true;

        ShowOffer(GetMissing());
        ShowWithAnimation();

        _refresh?.Kill();
        _refresh = _view.Loop.Timers.EveryFrame(Refresh).EndWith(_view);
    }

    public IReadOnlyList<CurrencyAmount?> GetRewardCurrencies(IReadOnlyList<CurrencyAmount> currencyAmounts) =>
        [.. currencyAmounts.Select(missingGoods.GetReward)];

    private void GiveReward(bool isEarned)
    {
        if (isEarned)
            fx.Fly(missingGoods.Give(_offer), _view.UiCurrencyViewForRewards.Icon.Rect);
        Close();
    }

    private void Close()
    {
        _refresh?.Kill();
        _choice?.End();
        HideWithAnimation();
    }

    /// <summary>Updates the missing amount, since goods can arrive while the popup is open.</summary>
    private void Refresh()
    {
        var missing = GetMissing();
        if (missing.Amount == 0)
            Close();
        else if (missing.Amount != _offer.Amount)
            ShowOffer(missing);
    }

    private CurrencyAmount GetMissing() =>
        new(_price.Currency, Math.Max(0, _price.Amount - currencyController.GetAmount(_price.Id)));

    private void ShowOffer(CurrencyAmount offer)
    {
        _offer = offer;
        ShowPrice();
        _view.UiCurrencyViewForRewards.SetCurrencyAmount(missingGoods.GetReward(offer)!, addPlus: true);
        _view.UiCurrencyViewForGems.SetCurrencyAmount(offer, addPlus: true);
        var price = missingGoods.GetGemPrice(offer);
        _view.ButtonGems.Object.Active = price is not null;
        _view.TextGemsCount.Value = (price?.Amount ?? 0).ToFormatNumber();
    }

    private void ShowPrice()
    {
        _view.CollectionUiItemNotEnoughPrice.Clear();
        foreach (var price in _prices)
        {
            if (price.Id == adsData.RwContextGetOfferCurrencySkip && _offer.Id != price.Id)
                continue;

            var item = _view.CollectionUiItemNotEnoughPrice.AddItem();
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

        _view.ButtonGems.Interactable = false;
        var boughtGoods = missingGoods.Buy(_offer);
        fx.Fly(boughtGoods, _view.UiCurrencyViewForGems.Icon.Rect);
        Close();
        if (boughtGoods is not null)
            return;

        shop.Open();
        shop.ScrollToGems();
    }
}
