/*
 * Lists the goods that the player owns and the resource table can convert, split by the market's
 * level into used and unused ones. Showing the view rebuilds both lists and then starts listening
 * to currency changes, and hiding it stops that. In between, only the item of the changed currency
 * is touched, followed by a new total for the unused goods. The market has to be set before the
 * view is shown, as the split reads its level.
 */
using Game.Goods;
using Game.Tables;
using Game.Trade;
using Game.Ui;
using R3;

namespace Game.UiViews;

/// <summary>Controls the page of the market where the player sells.</summary>
public interface ISellExchangeTabViewHandler
{
    void Initialize(SellExchangeTabView view);

    /// <param name="entity">The market. What it trades depends on its level.</param>
    void SetEntity(GameEntity entity);
}

/// <inheritdoc/>
public sealed class SellExchangeTabViewHandler(ICurrencyController currencyController, IExchangeService exchangeService,
    GameData gameData, UiExchangePopupPresenter exchangePopup) : ISellExchangeTabViewHandler
{
    /// <summary>Fraction of the player's stock that is sold at once: all of it.</summary>
    private const float SoldFraction = 1;

    /// <summary>
    /// Assigning a new subscription disposes the one before, so showing the view again never leaves
    /// two of them running.
    /// </summary>
    private readonly SerialDisposable _currencySubscription = new();
    private SellExchangeTabView _view = null!;
    private GameEntity _market = null!;

    private ResDisposeData Table => gameData.GetDataBase<ResDisposeData>();

    public void Initialize(SellExchangeTabView view)
    {
        _view = view;
        view.OnShow.Subscribe(_ =>
        {
            Refresh();
            _currencySubscription.Disposable = currencyController.OnCurrencyChange.Subscribe(Update);
        }).EndWith(view);
        view.OnHide.Subscribe(_ => _currencySubscription.Disposable = null).EndWith(view);
        view.SellAllUnusedBtn.Clicked.Subscribe(_ => SellUnused()).EndWith(view);
    }

    public void SetEntity(GameEntity entity) => _market = entity;

    private void Refresh()
    {
        _view.UnusedItemsCollection.Clear();
        _view.UsedItemsCollection.Clear();
        foreach (var id in currencyController.Currencies.Keys)
            AddCurrencyToSellItem(id);
        UpdateRevenue();
    }

    private void AddCurrencyToSellItem(string id)
    {
        var amount = currencyController.GetAmount(id);
        // The table decides what can be sold: a currency without a row stays off the page however
        // much of it the player has.
        if (amount <= 0 || Table.GetConvertByCurrencyId(id) is not { } row)
            return;

        // At exactly this level, the goods are still listed as used.
        var isUnused = row.UnusedFromLevel < _market.Building.Level;
        // With UnusedFromLevel 4, a market of level 4 lists the goods as used, and one of level 5
        // as unused.
        var list = isUnused ? _view.UnusedItemsCollection : _view.UsedItemsCollection;
        var item = list.AddItem();

        var info = exchangeService.GetInfo(EExchangeType.Sell, id);
        var goods = gameData.GetCurrencyData(id)!;
        item.CurrencyId = id;
        item.CurrencySrcName.Value = currencyController.GetCaptionLocalize(goods);
        item.CurrencySrcAmount.Value = amount.ToFormatNumber();
        item.CurrencySrcBigImg.Picture = goods.Icon;

        item.CurrencyDsrAmount.Value = $"{info.DesiredCurrencyRate}";
        item.CurrencyDsrSmallImg.Picture = gameData.GetCurrencyData(info.DesiredCurrency)?.Icon;
        item.SellBtn.Clicked.Subscribe(_ => exchangePopup.Open(EExchangeType.Sell, id)).EndWith(item.Object);
    }

    /// <summary>
    /// An amount above zero is rewritten in place, and an item that has dropped to zero leaves its
    /// list. Goods in neither list go through the same checks as in a full rebuild, so those that
    /// can't be sold stay out.
    /// </summary>
    private void Update(string id)
    {
        var isListed = false;
        foreach (var list in new[] { _view.UnusedItemsCollection, _view.UsedItemsCollection })
        {
            if (list.GetItems().FirstOrDefault(item => item.CurrencyId == id) is not { } item)
                continue;

            isListed = true;
            var amount = currencyController.GetAmount(id);
            if (amount > 0)
                item.CurrencySrcAmount.Value = amount.ToFormatNumber();
            else
                list.ReturnItem(item);
        }

        // The player may have received these goods just now.
        if (!isListed)
            AddCurrencyToSellItem(id);
        UpdateRevenue();
    }

    private void UpdateRevenue()
    {
        var revenue = 0L;
        foreach (var item in _view.UnusedItemsCollection.GetItems())
        {
            // Evaluate only works out the gain here, and nothing is sold without Invoke. The test
            // below subtracts instead of adding, so it can't overflow itself: with 10 left up to
            // long.MaxValue, a gain of 25 sets the total to long.MaxValue.
            var gain = exchangeService.Evaluate(EExchangeType.Sell, item.CurrencyId, SoldFraction).DesiredCurrencyAmount;

            // The sum of very large amounts would overflow.
            revenue = gain > long.MaxValue - revenue ? long.MaxValue : revenue + gain;
        }

        // This depends on the revenue and not on the number of items, whereas the notice about
        // having nothing to sell counts the items of both lists.
        var canSell = revenue > 0;
        _view.SellAllUnusedBtn.Object.Active = canSell;
        _view.UnusedItemsRoot.Active = canSell;
        _view.TotalSoldRevenueText.Value = revenue.ToFormatNumber();
        _view.ItemExchangeNothingRoot.Active =
            _view.UnusedItemsCollection.Count() == 0 && _view.UsedItemsCollection.Count() == 0;
    }

    /// <summary>
    /// Each operation is evaluated just before it is invoked, so it uses the stock of that moment.
    /// The lists and the total are not updated here but by Update, when the currency change
    /// arrives.
    /// </summary>
    private void SellUnused()
    {
        // Copies the list, since each sale removes an item from it.
        foreach (var item in _view.UnusedItemsCollection.GetItems().ToArray())
            exchangeService.Evaluate(EExchangeType.Sell, item.CurrencyId, SoldFraction).Invoke();
    }
}
