/*
 * Shows one row per offer of the building's exchanger, and a click on a row sells all that the
 * player has of its goods. Open creates the rows, then Refresh gives each its amount and gain, and
 * does so again on currency changes while the window is shown. A sale uses the amount stored in
 * the row by the last Refresh. Hiding the window fires the signal for an interstitial.
 */
using Game.Goods;
using Game.Online;
using Game.Tables;
using Game.Trade;
using R3;

namespace Game.UiViews;

/// <summary>Sells the player's whole stock of one type of goods, at the rates of the market where the hero stands.</summary>
public sealed class UiItemSellViewPresenter(IExchangeService exchangeService, ICurrencyController currencyController,
    IResourceExchangerAddedReactiveSystem marketZone) : UiZoneWindowPresenter<UiItemSellView>
{
    public Observable<CurrencyExchangeData> OnExchange => exchangeService.OnExchange;

    public override void Initialize()
    {
        base.Initialize();
        CloseWith(_view.ButtonClose, _view.ButtonCloseBack);
        OpenIn(marketZone);
        OnHide.Subscribe(_ => _signalBus.Fire(new SignalShowInterstitial(AdPlacement.AdInterstitialUiMarketClose)))
            .AddTo(Disposables);
        currencyController.OnCurrencyChange.Where(_ => IsShow()).Subscribe(_ => Refresh()).AddTo(Disposables);
    }

    public override void Open(GameEntity building)
    {
        base.Open(building);
        _view.CollectionUiItemSellItems.Clear();
        foreach (var offer in building.ResourceExchanger.Data.ResourceExchangeData)
        {
            var row = _view.CollectionUiItemSellItems.AddItem();
            row.ResourceExchange = offer;
            row.ButtonExchange.Clicked.Subscribe(_ => Exchange(row, hasReward: false))
                .AddTo(_view.CollectionUiItemSellItems.ItemsCompositeDisposable);
        }

        // The new rows hold an amount of 0 until this call, so a click would have nothing to sell
        // without it.
        Refresh();
    }

    /// <param name="hasReward">Whether the player gets twice the price.</param>
    public void Exchange(UiItemSellItemView row, bool hasReward)
    {
        var goods = new CurrencyAmount(row.ResourceExchange.SourceCurrency, row.SelectedSourceAmount);
        var gain = GetGain(row);
        // The reward is the same gain paid once more, and only after a successful sale: a gain of
        // 50 becomes 100.
        var isSold = exchangeService.Exchange(goods, gain);
        if (isSold && hasReward)
            currencyController.AddCurrency(gain);
    }

    /// <summary>
    /// The cast cuts off the fraction, so 7 units at a rate of 0.5 bring 3. The displayed gain and
    /// the paid one both come from here and therefore agree.
    /// </summary>
    private static CurrencyAmount GetGain(UiItemSellItemView row) =>
        new(row.ResourceExchange.TargetCurrency, (long)(row.ResourceExchange.Rate * row.SelectedSourceAmount));

    private void Refresh()
    {
        foreach (var row in _view.CollectionUiItemSellItems.GetItems())
        {
            var sourceCurrency = row.ResourceExchange.SourceCurrency;
            // Kept in the row because Exchange reads it from there instead of asking for the stock
            // again.
            row.SelectedSourceAmount = currencyController.GetAmount(sourceCurrency);
            row.SourceCurrency.Set(sourceCurrency, row.SelectedSourceAmount);

            var gain = GetGain(row);
            row.TargetCurrency.SetCurrencyAmount(gain);
            row.TargetCurrencyReward.SetCurrencyAmount(gain.Multiplied(2));

            var isEmpty = row.SelectedSourceAmount <= 0;
            row.ButtonExchangeReward.Interactable = !isEmpty;
            row.ButtonExchange.Interactable = !isEmpty;
            row.ButtonExchangeRewardEmpty.Active = isEmpty;
            row.ButtonExchangeEmpty.Active = isEmpty;
        }
    }
}
