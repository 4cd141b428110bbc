/*
 * Sets up one ResourceSale for each connected building and keeps the zones and the price view in
 * step with the building's level. Connect makes the subscriptions and then applies the current
 * level through CheckShow, which chooses between direct delivery and the market window. Entering
 * the UI zone builds the view, changes of currency refresh only its empty notice, and leaving
 * hides it.
 */
using Game.Buildings;
using Game.Goods;
using Game.Rewards;
using Game.Tables;
using Game.Ui;
using R3;

namespace Game.Trade;

/// <summary>Connects the scales, where the hero sells goods, and shows their prices.</summary>
public sealed class ResourcesDisposeAddedReactiveSystem(
    GameContext gameContext,
    GameData gameData,
    GameLoop loop,
    ICurrencyController currencyController,
    CounterFlights counterFlights,
    HeroDelivery heroDelivery,
    IRewardProvider rewardProvider)
    : ABuildingRoleSystem(gameContext, GameMatcher.ResourcesDispose)
{
    protected override void Connect(GameEntity entity)
    {
        var scales = entity.ResourcesDispose.Data;
        var building = entity.Building;
        var sale = new ResourceSale(building, gameData, loop, currencyController, counterFlights, rewardProvider);
        // The same sale serves every level, because it reads the building's level each time its
        // goods are requested.
        building.OnLevelChange.Subscribe(_ => CheckShow(entity, sale)).EndWith(building);
        if (scales.DropTriggerZone is { } dropZone)
            heroDelivery.Connect(dropZone, sale);

        if (scales is { ActivateUiTriggerZone: { } uiZone, UiResourcesDisposeView: { } view })
        {
            uiZone.OnActivate.Subscribe(_ => Open(view, sale)).EndWith(uiZone);
            uiZone.OnDeactivate.Subscribe(_ => Close(view)).EndWith(uiZone);
            // Changes are ignored while the zone is inactive, as Open works out the notice again
            // on the next entry.
            currencyController.OnCurrencyChange.Where(_ => uiZone.IsActive)
                .Subscribe(_ => ShowIsEmpty(view, sale)).EndWith(uiZone);
        }

        // The subscription above reacts to level changes, so the level that the building has now
        // is applied here.
        CheckShow(entity, sale);
    }

    private void CheckShow(GameEntity entity, ResourceSale sale)
    {
        var scales = entity.ResourcesDispose.Data;
        var level = entity.Building.Level;
        // With FullUIFromLevel 5, levels 1 to 4 use the drop zone and the price list, and level 5
        // switches to the window. At level 0 both zones are off.
        var hasMarketWindow = level >= gameData.GetDataBase<ResDisposeData>().FullUIFromLevel;
        scales.DropTriggerZone?.Object.Active = level > 0 && !hasMarketWindow;
        if (scales.ActivateUiTriggerZone is not { } uiZone)
            return;

        uiZone.Object.Active = level > 0;
        if (scales.UiResourcesDisposeView is not { } view)
            return;

        view.RootFullUIFromLevel.Active = hasMarketWindow;
        view.RootInventory.Active = !hasMarketWindow;
        // If the zone is in use during the level change, the view is built again, since both the
        // layout and the goods may differ.
        if (uiZone.IsActive)
            Open(view, sale);
    }

    private bool HasResourcesForExchange(ResourceSale sale) =>
        sale.Goods.Any(row => currencyController.GetAmount(row.ResourceDisposeCur) > 0);

    private void Open(UiResourcesDisposeView view, ResourceSale sale)
    {
        view.ShowAnimation();
        // The items and their lookup by currency id are cleared together, so that no id leads to
        // an item that was removed.
        view.CollectionUiCurrencySellItem.Clear();
        view.Currencies.Clear();
        // The layout is read from the root that CheckShow switched, so CheckShow must have run
        // before the view opens.
        if (view.RootFullUIFromLevel.Active)
            ShowFullUi(view, sale);
        else
            ShowShortUi(view, sale);

        ShowIsEmpty(view, sale);
    }

    private void ShowShortUi(UiResourcesDisposeView view, ResourceSale sale)
    {
        foreach (var row in sale.Goods)
        {
            var entry = view.CollectionUiCurrencySellItem.AddItem();
            view.Currencies[row.ResourceDisposeCur] = entry;
            // Each row reads as a rate: one unit of the goods on the left, the price of that unit
            // on the right.
            entry.UiCurrencyViewFrom.Set(gameData.GetCurrencyData(row.ResourceDisposeCur)?.Icon, "1");
            entry.UiCurrencyViewTo.Set(gameData.GetCurrencyData(row.CurrencyExchange)?.Icon,
                rewardProvider.GetSellPrice(row).ToFormatNumber());
        }
    }

    private void ShowIsEmpty(UiResourcesDisposeView view, ResourceSale sale) =>
        view.RootIsEmpty.Active = !HasResourcesForExchange(sale);

    /// <summary>Shows only icons, as the prices are in the market window.</summary>
    private void ShowFullUi(UiResourcesDisposeView view, ResourceSale sale)
    {
        view.TextCurrencyExchangeCount.Object.Active = false;
        // Only one money icon is shown, taken from the first row, even if other rows are traded
        // for another currency.
        var moneyId = sale.Goods is [var firstRow, ..] ? firstRow.CurrencyExchange : "";
        view.ImageCurrencyExchange.Picture = gameData.GetCurrencyData(moneyId)?.Icon;
        view.CollectionCurrencyViewIsInventory.Clear();
        foreach (var icon in view.IconsFullUiList)
        {
            var item = view.CollectionCurrencyViewIsInventory.AddItem();
            item.Icon.Picture = icon;
            item.TextAmount.Object.Active = false;
        }
    }

    private static void Close(UiResourcesDisposeView view)
    {
        if (view.IsShow())
            view.HideAnimation();
    }
}
