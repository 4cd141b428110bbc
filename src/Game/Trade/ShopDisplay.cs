/*
 * Draws a shop's stock in two places: on the shelves through ShelfLayout, and in a capacity view
 * with one entry per currency. Show draws everything, while Refresh updates one kind of goods and
 * its shelf. Both end in ShowList, which decides from the stock what is visible. The class keeps
 * no shop state; the entries live in the view's Currencies.
 */
using Game.Goods;
using Game.Tables;

namespace Game.Trade;

/// <summary>Shows the goods of a shop on its shelves, and lists them over it while the hero is near.</summary>
public sealed class ShopDisplay(ICurrencyController currencyController, ShelfLayout shelfLayout)
{
    /// <param name="rows">The goods that the shop takes at its level.</param>
    public void Show(ICurrencyGroupDataProvider shop, IReadOnlyList<CurrencyGroupLevelData> rows)
    {
        // Goes over the shelves rather than the rows, so a shelf without goods at this level is
        // drawn too, with an empty list.
        for (var group = 0; group < shop.StockFormations.Count; group++)
            ShowShelf(shop, rows, group);

        // Must come before ShowList, which only goes over entries that already exist.
        foreach (var row in rows)
            ShowAmount(shop, shop.Stock[row.Currency.Id]);

        ShowList(shop);
    }

    /// <summary>Called when the amount of one kind of goods has changed.</summary>
    public void Refresh(ICurrencyGroupDataProvider shop, IReadOnlyList<CurrencyGroupLevelData> rows, CurrencyWallet good)
    {
        // Goods outside the current rows have no shelf to redraw, but their amount is still
        // updated below.
        if (rows.FirstOrDefault(row => row.Currency.Id == good.CurrencyId) is { } changedRow)
            ShowShelf(shop, rows, changedRow.CurrencyGroup);
        ShowAmount(shop, good);
        ShowList(shop);
    }

    /// <param name="nextGoods">Goods of the player that the shop will take after its next upgrade.</param>
    public static void ShowWantedNext(ICurrencyGroupDataProvider shop, IEnumerable<CurrencyData> nextGoods)
    {
        if (shop.UiBuildingMarketCapacityView is not { } view)
            return;

        view.CollectionNeedUpgradeCurrencyView.Clear();
        foreach (var currency in nextGoods)
            view.CollectionNeedUpgradeCurrencyView.AddItem().Icon.Picture = currency.Icon;
        // The count of wanted goods affects whether the view is shown, so visibility is worked out
        // again.
        ShowList(shop);
    }

    public static void ShowList(ICurrencyGroupDataProvider shop)
    {
        shop.ZindleAnimatorIconStand?.Object.Active = shop.Stock.Sum == 0;
        if (shop.UiBuildingMarketCapacityView is not { } view)
            return;

        var goodsCount = 0;
        foreach (var (id, entry) in view.Currencies)
        {
            var isInStock = shop.Stock[id].AccumulatedProgressAmount > 0;
            if (isInStock)
                goodsCount++;
            // Only goods in stock use up places: with MaxResourcesShow 3 and five kinds in stock,
            // the first three entries are shown, and goodsCount still ends at 5.
            entry.Object.Active = isInStock && goodsCount <= shop.MaxResourcesShow;
        }

        var nextGoodsCount = view.CollectionNeedUpgradeCurrencyView.Count();
        view.CollectionCurrencyView.Object.Active = goodsCount > 0;
        view.CollectionNeedUpgradeCurrencyView.Object.Active = nextGoodsCount > 0;

        var isHeroNear = shop is { EntityTriggerUiActive: true, ShouldShowUiBuildingMarketCapacityView: true };
        // Wanted goods alone are enough to show the view, even when the stock is empty.
        view.ShowAnimated(isHeroNear && goodsCount + nextGoodsCount > 0);
    }

    private void ShowAmount(ICurrencyGroupDataProvider shop, CurrencyWallet good)
    {
        if (shop.UiBuildingMarketCapacityView is not { } view)
            return;

        // The entry is created at the first amount and reused afterwards, so repeated updates add
        // no duplicates.
        if (!view.Currencies.TryGetValue(good.CurrencyId, out var entry))
        {
            entry = view.CollectionCurrencyView.AddItem();
            view.Currencies.Add(good.CurrencyId, entry);
            entry.Icon.Picture = currencyController.GetCurrencyDataById(good.CurrencyId)?.Icon;
        }

        entry.TextMaximum?.Value = $"{good.MaxProgress}";
        entry.UpdateAmount(good.AccumulatedProgressAmount);
    }

    private void ShowShelf(ICurrencyGroupDataProvider shop, IReadOnlyList<CurrencyGroupLevelData> rows, int group)
    {
        // A row may name a group that has no shelf; it is skipped here instead of failing at the
        // index.
        if (group < 0 || group >= shop.StockFormations.Count)
            return;

        var goods = rows.Where(row => row.CurrencyGroup == group)
            .Select(row => (row.Currency, shop.Stock[row.Currency.Id].AccumulatedProgressAmount));
        shelfLayout.Show(shop.StockFormations[group], [.. goods]);
    }
}
