/*
 * Shows the market with its sale or its purchase tab open, and the popup for choosing an amount.
 * Both market windows share one Fill, which always fills both tabs from the Goods table; isSale
 * only decides which tab is switched on and visible. Prices, locks and totals are sample values
 * that don't come from the game's tables, while icons and captions are looked up by the name of
 * the good.
 */
using Game.Tables;
using Game.Ui;
using Game.UiViews;

namespace Showcase.Screens;

public sealed class SellingWindow() : MarketWindow(isSale: true);

public sealed class BuyingWindow() : MarketWindow(isSale: false);

/// <summary>
/// The market with current goods, some that the game no longer gives out, and some that are still locked.
/// </summary>
public abstract class MarketWindow(bool isSale) : ScreenExhibit<UiExchangeView>
{
    /// <summary>
    /// IsUnused picks the list in the sale tab. Each name must also work as a currency id and as
    /// the end of a caption key.
    /// </summary>
    private static readonly (string Good, int Amount, int Price, bool IsUnused)[] Goods =
    [
        ("Apple", 140, 3, true), ("Plum", 61, 6, true), ("Wood", 320, 2, false), ("Stone", 75, 4, false),
        ("Plank", 18, 9, false), ("Fish", 42, 8, false), ("Cloth", 6, 30, false),
    ];

    protected override void Fill(UiExchangeView view)
    {
        foreach (var tab in view.ToggleGroup.GetAllInChildren<ToggleState>())
        {
            var isSaleTab = tab.View is SellExchangeTabView;
            // Comparing the two flags covers both windows: with isSale false, the sale tab gives
            // false and the other tab gives true.
            tab.Toggle.IsOn = isSaleTab == isSale;
            tab.View.Object.Active = isSaleTab == isSale;
        }

        var coins = GameData.GetCurrencyData(GameData.REGULAR_COINS)?.Icon;
        var sale = view.SellExchangeTabView;
        sale.ItemExchangeNothingRoot.Active = false;
        // Equals the value of the two unused goods, 140 × 3 + 61 × 6 = 420 + 366. It's fixed text,
        // so it must be changed together with Goods.
        sale.TotalSoldRevenueText.Value = "786";
        foreach (var (good, amount, price, isUnused) in Goods)
        {
            var items = isUnused ? sale.UnusedItemsCollection : sale.UsedItemsCollection;
            var item = items.AddItem();
            item.CurrencySrcBigImg.Picture = GameData.GetCurrencyData(good)?.Icon;
            item.CurrencySrcName.Value = Caption(good);
            item.CurrencySrcAmount.Value = $"{amount}";
            item.CurrencyDsrAmount.Value = $"{price}";
            item.CurrencyDsrSmallImg.Picture = coins;

            var offer = view.BuyExchangeTabView.ItemCollection.AddItem();
            offer.DesiredCurrencyIconImg.Picture = GameData.GetCurrencyData(good)?.Icon;
            offer.DesiredCurrencyName.Value = Caption(good);
            offer.SourceCurrencyIconImg.Picture = coins;
            // Buying costs four times the sale price, so wood sells for 2 and is offered for 8.
            offer.SourceCurrencyRateText.Value = $"{price * 4}";
            offer.LockedLevelText.Value = "4";
            // Every offer gets the level text, but only these two are locked. Plank is the one
            // that is unlocked and yet not available.
            offer.SetLocked(good is "Cloth" or "Fish");
            offer.SetAvailable(good != "Plank");
        }
    }

    private static string Caption(string good) => Samples.Text("currency_caption_" + good);
}

/// <summary>The window in which the player chooses an amount.</summary>
public sealed class ExchangeAmount : ScreenExhibit<UiExchangePopupView>
{
    protected override void Fill(UiExchangePopupView view)
    {
        view.CurrencySrcImg.Picture = GameData.GetCurrencyData("Wood")?.Icon;
        view.CurrencyDsrImg.Picture = GameData.GetCurrencyData(GameData.REGULAR_COINS)?.Icon;
        view.CurrencySrcName.Value = Samples.Text("currency_caption_Wood");
        view.CurrencyDsrName.Value = Samples.Text("currency_caption_RegularCoins");
        view.CurrencySrcAmount.Value = "160";
        // Follows the wood price of 2 in Goods: 160 × 2 = 320.
        view.CurrencyDsrAmount.Value = "320";
        view.CurrencySrcSlider.Fill = 0.5f;
        view.NotEnoughCurrencyText.Object.Active = false;
        view.BuyBtn.Object.Active = false;
    }
}
