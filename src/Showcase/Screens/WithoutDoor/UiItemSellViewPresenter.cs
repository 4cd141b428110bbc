/*
 * Opens the selling window in the market's zone and trades whole stocks there. Each showing
 * rebuilds the rows from the market's offers through Fill, and Refresh then writes stock, worth
 * and button state into them. A click leads to Exchange, which only moves currency; the rows
 * follow through the currency change event while the window is shown.
 */
using Game.Buildings;
using Game.Goods;
using Game.Online;
using Game.Tables;
using Game.Trade;
using Game.Ui;
using Game.UiViews;
using R3;

namespace Showcase.Screens;

/// <summary>Sells the player's whole stock of one type of goods.</summary>
public sealed class UiItemSellViewPresenter(IBuildingsProvider buildingsProvider, ICurrencyController currencyController,
    IResourceExchangerAddedReactiveSystem zones) : UiZoneWindowPresenter<UiItemSellView>
{
    /// <summary>
    /// Looked up at each use. A market with an exchanger must exist by the time the window is
    /// shown.
    /// </summary>
    private OcResourceExchanger Market => buildingsProvider.GetMarketEntity()!.ResourceExchanger.Data;

    public override void Initialize()
    {
        base.Initialize();
        CloseWith(_view.ButtonClose, _view.ButtonCloseBack);
        OpenIn(zones);
        OnShow.Subscribe(_ => Fill()).AddTo(Disposables);
        OnHide.Subscribe(_ => _signalBus.Fire(new SignalShowInterstitial(AdPlacement.AdInterstitialUiMarketClose)))
            .AddTo(Disposables);
        currencyController.OnCurrencyChange.Where(_ => IsShow()).Subscribe(_ => Refresh()).AddTo(Disposables);
    }

    private void Fill()
    {
        _view.CollectionUiItemSellItems.Clear();
        foreach (var offer in Market.ResourceExchangeData)
        {
            var row = _view.CollectionUiItemSellItems.AddItem();
            // Refresh reads the offer back from the row, so it has to be set before the call
            // below.
            row.ResourceExchange = offer;
            // Tied to the row collection and not to the presenter, since rows are made anew at
            // each showing.
            row.ButtonExchange.Clicked.Subscribe(_ => Exchange(row))
                .AddTo(_view.CollectionUiItemSellItems.ItemsCompositeDisposable);
        }

        Refresh();
    }

    private void Refresh()
    {
        foreach (var row in _view.CollectionUiItemSellItems.GetItems())
        {
            var offer = row.ResourceExchange;
            row.SelectedSourceAmount = currencyController.GetAmount(offer.SourceCurrency);
            row.SourceCurrency.Set(offer.SourceCurrency.Icon, row.SelectedSourceAmount.ToFormatNumber());
            row.TargetCurrency.Set(offer.TargetCurrency.Icon, WorthOf(row).ToFormatNumber());
            // With no stock there is nothing to sell, so the button is disabled.
            row.ButtonExchange.Interactable = row.SelectedSourceAmount > 0;
        }
    }

    private void Exchange(UiItemSellItemView row)
    {
        // Taken before any currency moves. Spending can raise the change event, whose Refresh
        // would set the row's amount to 0 and with it the worth.
        var (offer, amount, worth) = (row.ResourceExchange, row.SelectedSourceAmount, WorthOf(row));
        currencyController.SpendCurrency(new CurrencyAmount(offer.SourceCurrency, amount));
        currencyController.AddCurrency(new CurrencyAmount(offer.TargetCurrency, worth));
    }

    /// <summary>
    /// The cast drops the fraction: 3 pieces at a rate of 1.5 are worth 4.5 and bring 4.
    /// </summary>
    private static long WorthOf(UiItemSellItemView row) => (long)(row.ResourceExchange.Rate * row.SelectedSourceAmount);
}
