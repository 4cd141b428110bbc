using Game.Goods;
using Game.Tables;

namespace Game.Trade;

/// <summary>Shows the goods of a shop on its shelves, and lists them over it while the hero is near.</summary>
public sealed class ShopDisplay(ICurrencyController currencyController, ShelfLayout layout)
{
    /// <param name="rows">The goods that the shop takes at its level.</param>
    public void Show(ICurrencyGroupDataProvider shop, IReadOnlyList<CurrencyGroupLevelData> rows)
    {
        for (var group = 0; group < shop.StockFormations.Count; group++)
            LayOut(shop, rows, group);
        foreach (var row in rows)
            ShowAmount(shop, shop.Stock[row.Currency.Id]);
        ShowList(shop);
    }

    /// <summary>Called when the amount of one kind of goods has changed.</summary>
    public void Refresh(ICurrencyGroupDataProvider shop, IReadOnlyList<CurrencyGroupLevelData> rows, CurrencyWallet good)
    {
        if (rows.FirstOrDefault(row => row.Currency.Id == good.CurrencyId) is { } changed)
            LayOut(shop, rows, changed.CurrencyGroup);
        ShowAmount(shop, good);
        ShowList(shop);
    }

    /// <param name="wanted">Goods of the player that the shop will take after its next upgrade.</param>
    public static void ShowWantedNext(ICurrencyGroupDataProvider shop, IEnumerable<CurrencyData> wanted)
    {
        if (shop.UiBuildingMarketCapacityView is not { } view)
            return;

        view.CollectionNeedUpgradeCurrencyView.Clear();
        foreach (var currency in wanted)
            view.CollectionNeedUpgradeCurrencyView.AddItem().Icon.Picture = currency.Icon;
        ShowList(shop);
    }

    public static void ShowList(ICurrencyGroupDataProvider shop)
    {
        shop.ZindleAnimatorIconStand?.Object.Active = shop.Stock.Sum == 0;
        if (shop.UiBuildingMarketCapacityView is not { } view)
            return;

        var count = 0;
        foreach (var (id, row) in view.Currencies)
            row.Object.Active = shop.Stock[id].AccumulatedProgressAmount > 0 && ++count <= shop.MaxResourcesShow;
        view.CollectionCurrencyView.Object.Active = count > 0;
        view.CollectionNeedUpgradeCurrencyView.Object.Active = view.CollectionNeedUpgradeCurrencyView.Count() > 0;
        view.ShowAnimated(shop is { EntityTriggerUiActive: true, ShouldShowUiBuildingMarketCapacityView: true }
            && count + view.CollectionNeedUpgradeCurrencyView.Count() > 0);
    }

    private void ShowAmount(ICurrencyGroupDataProvider shop, CurrencyWallet good)
    {
        if (shop.UiBuildingMarketCapacityView is not { } view)
            return;

        if (!view.Currencies.TryGetValue(good.CurrencyId, out var row))
        {
            view.Currencies.Add(good.CurrencyId, row = view.CollectionCurrencyView.AddItem());
            row.Icon.Picture = currencyController.GetCurrencyDataById(good.CurrencyId)?.Icon;
        }

        row.TextMaximum?.Value = $"{good.MaxProgress}";
        row.UpdateAmount(good.AccumulatedProgressAmount);
    }

    private void LayOut(ICurrencyGroupDataProvider shop, IReadOnlyList<CurrencyGroupLevelData> rows, int group)
    {
        if (group >= 0 && group < shop.StockFormations.Count)
        {
            layout.Show(shop.StockFormations[group], [.. rows.Where(row => row.CurrencyGroup == group)
                .Select(row => (row.Currency, shop.Stock[row.Currency.Id].AccumulatedProgressAmount))]);
        }
    }
}
