/*
 * Fills the buy page with one item per row of the resource table and keeps the prices coloured by
 * what the player can pay. The market has to be set before the view is shown, because showing it
 * rebuilds the list from that market's level. Hiding the exchange popup rebuilds the list too,
 * while a currency change only recolours the prices. A click on an unlocked item opens the popup,
 * where the trade itself takes place.
 */
using Game.Goods;
using Game.Rewards;
using Game.Tables;
using Game.Trade;
using Game.Ui;
using R3;

namespace Game.UiViews;

/// <summary>Controls the page of the market where the player buys.</summary>
public interface IBuyExchangeTabViewHandler
{
    void Initialize(BuyExchangeTabView view);

    /// <param name="entity">The market. What it trades depends on its level.</param>
    void SetEntity(GameEntity entity);
}

/// <inheritdoc/>
public sealed class BuyExchangeTabViewHandler(ICurrencyController currencyController, IRewardProvider rewardProvider,
    GameData gameData, UiExchangePopupPresenter exchangePopup) : IBuyExchangeTabViewHandler
{
    private BuyExchangeTabView _view = null!;
    private GameEntity _market = null!;

    public void Initialize(BuyExchangeTabView view)
    {
        _view = view;
        view.OnShow.Subscribe(_ => Refresh()).EndWith(view);
        // A hidden page is skipped here and below, since it is rebuilt when it is shown.
        exchangePopup.OnHide.Where(_ => view.Object.IsActiveInHierarchy).Subscribe(_ => Refresh()).EndWith(view);
        currencyController.OnCurrencyChange.Where(_ => view.Object.IsActiveInHierarchy).Subscribe(_ =>
        {
            foreach (var item in view.ItemCollection.GetItems())
                ShowAvailable(item);
        }).EndWith(view);
    }

    public void SetEntity(GameEntity entity) => _market = entity;

    private void Refresh()
    {
        _view.ItemCollection.Clear();
        var level = _market.Building.Level;
        foreach (var row in gameData.GetDataBase<ResDisposeData>().ResDisposeTableData)
            Fill(_view.ItemCollection.AddItem(), row, level);
    }

    private void Fill(BuyCurrencyItemView item, ResDisposeScheme row, int level)
    {
        var goods = gameData.GetCurrencyData(row.ResourceDisposeCur)!;
        item.DesiredCurrencyIconImg.Picture = goods.Icon;
        item.DesiredCurrencyName.Value = currencyController.GetCaptionLocalize(goods);

        // The level is inclusive: with BuyFromLevel 3, a market of level 3 sells the goods and one
        // of level 2 shows them locked.
        var isLocked = level < row.BuyFromLevel;
        item.SetLocked(isLocked);
        // Locked goods leave with null, which makes ShowAvailable skip them on later currency
        // changes.
        item.Price = null;
        item.LockedLevelText.Value = $"{row.BuyFromLevel}";
        if (isLocked)
            return;

        var price = rewardProvider.GetBuyPrice(row);
        item.Price = new CurrencyAmount(gameData.GetCurrencyData(row.CurrencyExchange), price);
        item.SourceCurrencyIconImg.Picture = item.Price.Currency?.Icon;
        item.SourceCurrencyRateText.Value = price.ToFormatNumber();
        ShowAvailable(item);
        item.BuyBtn.Clicked.Subscribe(_ => exchangePopup.Open(EExchangeType.Buy, goods.Id)).EndWith(item.Object);
    }

    private void ShowAvailable(BuyCurrencyItemView item)
    {
        if (item.Price is { } price)
            item.SetAvailable(currencyController.HasCurrency(price));
    }
}
