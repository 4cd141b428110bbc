/*
 * Checks that the shop still sells its gem packs when one product is unavailable. The test adds
 * such a pack to the table, has ShopPacks fill the sample of the shop view, and clicks a button; a
 * fake purchase controller notes the product that is ordered.
 */
using Game.Shop;
using Game.Tables;
using Game.Ui;
using Game.UiViews;

namespace Content.Tests.Screens;

public sealed class ShopPacksTests
{
    [Fact]
    public void A_pack_that_is_paid_later_does_not_block_the_others()
    {
        using var loop = new GameLoop(new DateTime(2030, 1, 1, 0, 0, 0, DateTimeKind.Utc));
        var assets = loop.Module<Assets>();
        GameContent.AddTo(assets);
        var gameData = assets.Get<GameData>(GameData.AssetPath);
        var rows = gameData.GetDataBase<IapData>().ConfigIAPTableData;
        // The copy differs from an existing gem pack only in its product. It must be in the table
        // before ShopPacks reads it.
        rows.Add(rows.Find(static row => row.ShopItemCurrency == "Gem")! with { ShopItemProductId = "paid later" });

        var bought = new List<string>();
        // Only the added product is unavailable. A purchase just records its id and never reports
        // back.
        var purchases = Fake.For<IPurchaseController>(
            (nameof(IPurchaseController.GetProductById),
                (string id) => new StoreProduct(id, "") { IsAvailable = id != "paid later" }),
            (nameof(IPurchaseController.GetLocalizedPriceString), "1 EUR"),
            (nameof(IPurchaseController.Purchase),
                (string id, Action<PurchaseStatus> _, Action<PurchaseFailureStatus> _) => bought.Add(id)));

        var shop = assets.GetAll<Template>("Screens").Select(static screen => screen.Sample.Get<UiShopView>())
            .OfType<UiShopView>().Single();
        new ShopPacks(shop, purchases, Fake.For<IModalWindowController>(), gameData, Fake.For<ILocalizationProvider>())
            .ShowItemsCurrency();

        shop.CollectionShopItemGems.GetItems()[0].ButtonBuy.Click();
        Assert.Equal(["holmward.gems.large"], bought);
    }
}
