using Game.Settings.Tables;
using Game.UiViews;

namespace Showcase.Screens;

/// <summary>All that is sold, with chests that are opened in each of their ways.</summary>
public sealed class ShopWindow : ScreenExhibit<UiShopView>
{
    private static readonly EChestWay[] Ways = [EChestWay.Free, EChestWay.Wait, EChestWay.Key, EChestWay.Price];

    protected override void Fill(UiShopView view)
    {
        OfferPopup.Fill(view.OfferShopIconCollection.AddItem(), GameData);
        var way = 0;
        foreach (var row in GameData.GetDataBase<IapData>().ConfigIAPTableData)
        {
            if (row.ShopItemProductId.Length > 0)
                Fill((row.ShopItemCurrency == "Gem" ? view.CollectionShopItemGems : view.CollectionShopItemTickets).AddItem(), row);
            if (row.ChestItemId.Length > 0)
                Fill(view.CollectionShopChest.AddItem(), row, Ways[way++ % Ways.Length]);
            if (row.GoldItemId.Length > 0)
                Fill(view.CollectionShopCoins.AddItem(), row);
        }
    }

    private void Fill(UiShopItemsView pack, ConfigIAPScheme row)
    {
        pack.Icon.Picture = GameData.GetIcon(row.ShopItemIcon);
        (pack.TextCount.Value, pack.TextPrice.Value) = ($"{row.ShopItemAmount}", Samples.Text("ui_store_price"));
    }

    private void Fill(UiShopItemsChestView chest, ConfigIAPScheme row, EChestWay way)
    {
        chest.Icon.Picture = GameData.GetIcon(row.ChestItemIcon);
        (chest.TextCaption.Value, chest.TextTimerCountdown.Value) = (Samples.Text(row.ChestItemTitle), "3:41:08");
        chest.ButtonBuyUiCurrencyView.Set(GameData.GetIcon(way == EChestWay.Key ? row.KeyType : "Gem"), way == EChestWay.Key ? "1/3" : "60");
        chest.SetWay(way);
    }

    private void Fill(UiShopItemCoinsView coins, ConfigIAPScheme row)
    {
        coins.Icon.Picture = GameData.GetIcon(row.GoldItemIcon);
        (coins.TextCaption.Value, coins.TextCount.Value) = (Samples.Text(row.GoldItemTitle), $"{row.GoldItemBaseValue * 20}");
        coins.UiCurrencyViewPrice.Set(GameData.GetIcon("Gem"), $"{row.GoldItemPriceAmount}");
    }
}
