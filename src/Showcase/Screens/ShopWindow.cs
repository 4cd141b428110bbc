/*
 * Fills the shop from the game's purchase table. Show does the main work: it empties the
 * collections and builds them again from the number of offers and the ways to pay for chests. The
 * first filling and the steps "Empty" and "Full" differ only in these two inputs. The private
 * overloads of Fill each write a single entry.
 */
using Game.Shop;
using Game.Tables;
using Game.UiViews;

namespace Showcase.Screens;

/// <summary>
/// The shop with everything that it sells, and with all ways to open a chest. If it is empty, there are no offers, the
/// player has to wait for chests, and today's gift has been taken.
/// </summary>
public sealed class ShopWindow : ScreenExhibit<UiShopView>
{
    public override IEnumerable<ExhibitStep> Steps() =>
    [
        .. base.Steps(),
        new ExhibitStep("Empty", () => Show(0, EChestPayment.Wait)),
        new ExhibitStep("Full",
            () => Show(4, EChestPayment.Ticket, EChestPayment.Advertisement, EChestPayment.Key, EChestPayment.Price)),
        new ExhibitStep("Purse", () => View.Balance.Object.Active = true),
        new ExhibitStep("Prices", () =>
        {
            // Changes only the packs that are there now; the next call of Show replaces them and
            // their price texts.
            foreach (var pack in View.CollectionShopItemGems.GetItems().Concat(View.CollectionShopItemTickets.GetItems()))
                pack.TextPrice.Value = "1.99 EUR";
        }),
    ];

    protected override void Fill(UiShopView view) =>
        Show(1, EChestPayment.Free, EChestPayment.Free, EChestPayment.Price);

    /// <summary>
    /// Needs at least one payment, because the chests choose theirs by the remainder of a division
    /// by the array's length.
    /// </summary>
    private void Show(int offerCount, params EChestPayment[] payments)
    {
        View.TextTrader.Value = Samples.Text("ui_shop_gift_of_day");
        // Clearing before adding lets the steps run in any order, and repeatedly, without doubling
        // entries.
        View.OfferShopIconCollection.Clear();
        // Without offers, the root of their section is hidden as well.
        View.OfferShopIconCollection.CollectionRoot.Active = offerCount > 0;
        for (var i = 0; i < offerCount; i++)
            OfferPopup.Fill(View.OfferShopIconCollection.AddItem(), GameData);

        View.CollectionShopItemGems.Clear();
        View.CollectionShopItemTickets.Clear();
        View.CollectionShopChest.Clear();
        View.CollectionShopGifts.Clear();
        View.CollectionShopCoins.Clear();

        var chestCount = 0;
        // One row can describe a pack, a chest and a coin entry side by side. An empty id means
        // that the row has no such entry, so the three tests are independent of each other.
        foreach (var row in GameData.GetDataBase<IapData>().ConfigIAPTableData)
        {
            if (row.ShopItemProductId.Length > 0)
            {
                // Any currency other than gems puts the pack among the tickets.
                var packs = row.ShopItemCurrency == "Gem" ? View.CollectionShopItemGems : View.CollectionShopItemTickets;
                // The number of offers also decides about the packs: with none, they show the text
                // for tomorrow and can't be bought.
                Fill(packs.AddItem(), row, hasPrice: offerCount > 0);
            }

            if (row.ChestItemId.Length > 0)
            {
                var chests = row.ChestItemType == "gift" ? View.CollectionShopGifts : View.CollectionShopChest;
                // Chests and gifts share one counter and take the payments in turn, in table
                // order. With Free, Free and Price, the fourth gets Free again, since 3 % 3 is 0.
                Fill(chests.AddItem(), row, payments[chestCount % payments.Length]);
                chestCount++;
            }

            if (row.GoldItemId.Length > 0)
                Fill(View.CollectionShopCoins.AddItem(), row);
        }
    }

    private void Fill(UiShopItemsView pack, ConfigIAPScheme row, bool hasPrice)
    {
        pack.Icon.Picture = GameData.GetIcon(row.ShopItemIcon);
        pack.TextCount.Value = $"{row.ShopItemAmount}";
        pack.TextPrice.Value = Samples.Text(hasPrice ? "ui_store_price" : "ui_store_tomorrow");
        pack.ButtonBuy.Interactable = hasPrice;
    }

    private void Fill(UiShopItemsChestView chest, ConfigIAPScheme row, EChestPayment payment)
    {
        chest.Id = row.ChestItemId;
        chest.Icon.Picture = GameData.GetIcon(row.ChestItemIcon);
        chest.TextCaption.Value = Samples.Text(row.ChestItemTitle);
        chest.TextTimerCountdown.Value = "3:59:20";
        chest.Content.Object.Active = row.ChestItemType == "gift";
        // Plain chests get this content too, but it stays hidden because of the line before.
        chest.Content.Set(GameData.GetIcon(GameData.REGULAR_COINS), "1.2K");

        // A key payment asks for one key of the row's type, with three owned. The other payments,
        // even Free and Wait, get the same 60 gems, and SetPayment is told afterwards which one
        // applies.
        if (payment == EChestPayment.Key)
            chest.ButtonBuyUiCurrencyView.SetPrice(new CurrencyAmount(GameData.GetCurrencyData(row.KeyType), 1), owned: 3);
        else
            chest.ButtonBuyUiCurrencyView.SetPrice(new CurrencyAmount(GameData.GetCurrencyData("Gem"), 60));
        chest.SetPayment(payment);
    }

    private void Fill(UiShopItemCoinsView coins, ConfigIAPScheme row)
    {
        coins.Icon.Picture = GameData.GetIcon(row.GoldItemIcon);
        coins.TextCaption.Value = Samples.Text(row.GoldItemTitle);
        // A base value of 50 is shown as 1000.
        coins.TextCount.Value = $"{row.GoldItemBaseValue * 20}";
        coins.UiCurrencyViewPrice.Set(GameData.GetIcon("Gem"), $"{row.GoldItemPriceAmount}");
    }
}
