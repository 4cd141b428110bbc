using Engine.Logging;
using Game.Goods;
using Game.Guide;
using Game.Rewards;
using Game.Tables;
using Game.Ui;
using Game.World;
using R3;

namespace Game.UiViews;

/// <inheritdoc cref="IUiPopupNotEnoughRwViewPresenter"/>
public sealed class UiPopupNotEnoughRwViewPresenter(GameData gameData, AdsData adsData, IAdController adController,
    ISceneController sceneController, ICurrencyController currencyController, IRewardProvider rewardProvider,
    IUiShopViewPresenter shop, UiFxViewPresenter fx)
    : UiWindowPresenter<UiPopupNotEnoughRwView>, IUiPopupNotEnoughRwViewPresenter
{
    private RewardChoice? _choice;
    private CurrencyAmount? _offer;
    private CurrencyAmount? _reward;
    private CurrencyAmount? _gemPrice;

    public override void Initialize()
    {
        base.Initialize();
        if (sceneController.IsTravelLevel)
            return;
        On(_view.ButtonClose, Close);
        _choice = new RewardChoice(new RewardOffer(AdPlacement.AdRewardedContextGetOffer, adController, _signalBus),
            currencyController, _view.ButtonRewardSmart, _view.ButtonTickets, isEarned =>
            {
                if (isEarned)
                    fx.FlyReward(_reward!, _view.UiCurrencyViewForRewards.Icon.Rect);
                Close();
            });
        On(_view.ButtonGems, PressGems);
    }

    public void Open(IReadOnlyList<CurrencyAmount> currencyAmounts, CurrencyAmount offerCurrencyAmount)
    {
        if (_choice is null)
            return;
        (_offer, _reward) = (offerCurrencyAmount, GetRewardCurrency(offerCurrencyAmount));
        if (_reward is null)
        {
            Log.Error($"[{nameof(UiPopupNotEnoughRwViewPresenter)}] ShowOfferCurrencyAmount offerCurrencyAmount = "
                + $"{offerCurrencyAmount}; GetRewardCurrency is NULL");
            return;
        }

        ShowPrice(currencyAmounts);
        _choice.Begin();
        _choice.ShowWays();
        _view.RootRewards.Active = _view.ButtonRewardSmart.Object.Active || _view.ButtonTickets.Object.Active;
        _view.UiCurrencyViewForRewards.SetCurrencyAmount(_reward, addPlus: true);
        _view.UiCurrencyViewForGems.SetCurrencyAmount(_offer, addPlus: true);
        _gemPrice = GetGemPrice(_offer.Amount, _reward.Amount);
        _view.ButtonGems.Interactable = true;
        _view.ButtonGems.Object.Active = _gemPrice is not null;
        _view.TextGemsCount.Value = (_gemPrice?.Amount ?? 0).ToFormatNumber();
        ShowWithAnimation();
    }

    public IReadOnlyList<CurrencyAmount?> GetRewardCurrencies(IReadOnlyList<CurrencyAmount> currencyAmounts) =>
        [.. currencyAmounts.Select(GetRewardCurrency)];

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

    /// <summary>It grows with the player, not with what he lacks.</summary>
    private CurrencyAmount? GetRewardCurrency(CurrencyAmount missing)
    {
        if (gameData.GetDataBase<CurrenciesData>().GetDataById(missing.Id) is not { } row)
            return null;
        return missing.Amount == 0 ? missing : new CurrencyAmount(missing.Currency,
            rewardProvider.GetSmartRewardAmountByPlayerLevel(row.SRValue, missing.Id, adsData.RwContextGetOfferMultiplier));
    }

    /// <summary>None for what isn't given out for an advertisement either.</summary>
    private CurrencyAmount? GetGemPrice(long missing, long reward) => missing > 0 && reward > 0
        ? new CurrencyAmount(gameData.GetCurrencyData(adsData.SkipTimeCurrency),
            (long)Math.Ceiling((double)missing / reward * adsData.RwContextGetOfferGemRatio))
        : null;

    private void PressGems()
    {
        if (!_view.ButtonGems.Interactable || _gemPrice is not { } price)
            return;
        _view.ButtonGems.Interactable = false;
        if (!currencyController.TryPay(price))
        {
            Close();
            shop.Open();
            shop.ScrollToGems();
            return;
        }

        fx.FlyReward(_offer!, _view.UiCurrencyViewForGems.Icon.Rect);
        Close();
    }
}
