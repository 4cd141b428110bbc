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
public sealed class UiPopupNotEnoughRwViewPresenter(MissingGoodsOffer missingGoods, AdsData adsData, IAdController adController,
    ISceneController sceneController, ICurrencyController currencyController, IUiShopViewPresenter shop,
    UiFxViewPresenter fx)
    : UiWindowPresenter<UiPopupNotEnoughRwView>, IUiPopupNotEnoughRwViewPresenter
{
    private RewardButtons? _choice;
    private CurrencyAmount? _offer;

    public override void Initialize()
    {
        base.Initialize();
        if (sceneController.IsTravelLevel)
            return;
        On(_view.ButtonClose, Close);
        _choice = new RewardButtons(new RewardOffer(AdPlacement.AdRewardedContextGetOffer, adController, _signalBus),
            currencyController, _view.ButtonRewardSmart, _view.ButtonTickets, isEarned =>
            {
                if (isEarned)
                    fx.Fly(missingGoods.Give(_offer!), _view.UiCurrencyViewForRewards.Icon.Rect);
                Close();
            });
        On(_view.ButtonGems, PressGems);
    }

    public void Open(IReadOnlyList<CurrencyAmount> currencyAmounts, CurrencyAmount offerCurrencyAmount)
    {
        if (_choice is null)
            return;
        _offer = offerCurrencyAmount;
        if (missingGoods.GetReward(_offer) is not { } reward)
        {
            Log.Error("ShowOfferCurrencyAmount offerCurrencyAmount = "
                + $"{offerCurrencyAmount}; GetRewardCurrency is NULL");
            return;
        }

        ShowPrice(currencyAmounts);
        _choice.Begin();
        _choice.ShowButtons();
        _view.RootRewards.Active = _view.ButtonRewardSmart.Object.Active || _view.ButtonTickets.Object.Active;
        _view.UiCurrencyViewForRewards.SetCurrencyAmount(reward, addPlus: true);
        _view.UiCurrencyViewForGems.SetCurrencyAmount(_offer, addPlus: true);
        var price = missingGoods.GetGemPrice(_offer);
        _view.ButtonGems.Interactable = true;
        _view.ButtonGems.Object.Active = price is not null;
        _view.TextGemsCount.Value = (price?.Amount ?? 0).ToFormatNumber();
        ShowWithAnimation();
    }

    public IReadOnlyList<CurrencyAmount?> GetRewardCurrencies(IReadOnlyList<CurrencyAmount> currencyAmounts) =>
        [.. currencyAmounts.Select(missingGoods.GetReward)];

    private void Close()
    {
        _choice?.End();
        HideWithAnimation();
    }

    private void ShowPrice(IReadOnlyList<CurrencyAmount> currencyAmounts)
    {
        _view.CollectionUiItemNotEnoughPrice.Clear();
        foreach (var price in currencyAmounts)
        {
            if (price.Id == adsData.RwContextGetOfferCurrencySkip && _offer!.Id != price.Id)
                continue;
            var item = _view.CollectionUiItemNotEnoughPrice.AddItem();
            var isThere = currencyController.HasCurrency(price);
            item.Icon.Picture = price.Currency?.Icon;
            item.TextAmount.Value = price.Amount.ToFormatNumber();
            (item.RootIconCheck.Active, item.TextAmount.Object.Active) = (isThere, !isThere);
        }
    }

    private void PressGems()
    {
        if (!_view.ButtonGems.Interactable)
            return;
        _view.ButtonGems.Interactable = false;
        var goods = missingGoods.Buy(_offer!);
        fx.Fly(goods, _view.UiCurrencyViewForGems.Icon.Rect);
        Close();
        if (goods is not null)
            return;
        shop.Open();
        shop.ScrollToGems();
    }
}
