/*
 * Shows store offers in several forms, a button for buying goods and a row of offer icons. The
 * three popups share the static OfferPopup.Fill, which sets up a plain starter offer with three
 * products and hides the optional parts. The other two popups call it first and then overwrite
 * what differs, so a change to the shared method affects all three.
 */
using Game.Rewards;
using Game.UiViews;

namespace Showcase.Screens;

public sealed class OfferPopup : ScreenExhibit<UiOfferPopupContainerView>
{
    protected override void Fill(UiOfferPopupContainerView view) => Fill(view.Offer, GameData);

    internal static void Fill(UiOfferView offer, Game.Tables.GameData gameData)
    {
        // Rows left by an earlier call or already in the view are removed, so exactly the three
        // below remain.
        offer.ProductCollection.Clear();
        offer.TextTitle.Value = Samples.Text("offer_starter");
        offer.TextPriceReal.Value = Samples.Text("ui_store_price");
        offer.RootDiscountMark.Active = false;
        offer.RootTimer.Active = false;
        offer.Icon.Picture = gameData.GetIcon("OfferTreasure");
        offer.RootLargeItem.Active = false;
        offer.RootDiscountPrice.Active = false;
        // Not every offer view has a description, so a missing one is skipped here. The variants
        // below do require it.
        offer.TextDescription?.Value = Samples.Text("offer_starter_description");

        Add(new(ERewardsType.Currency, "Gem", gameData.GetIcon("Gem"), 60), "currency_caption_Gem");
        // Items take their picture from GetIconItems and carry a rarity, while the two currencies
        // use GetIcon and have none.
        Add(new(ERewardsType.Item, "Sword_Rare", gameData.GetIconItems("Sword_Rare"), 1, "Rare"), "item_sword");
        Add(new(ERewardsType.Currency, "Tickets", gameData.GetIcon("Tickets"), 5), "currency_caption_Tickets");

        void Add(RewardElementExtendData reward, string name)
        {
            var row = offer.ProductCollection.AddItem();
            row.Slot.SetRewardDayFrame(reward, gameData);
            row.NameText?.Value = Samples.Text(name);
        }
    }
}

/// <summary>An offer with a large picture of its first item, and with a price from the store.</summary>
public sealed class LargeOfferPopup : ScreenExhibit<UiOfferPopupContainerView>
{
    protected override void Fill(UiOfferPopupContainerView view)
    {
        var offer = view.Offer;
        // Has to run before the lines below, because it would reset their texts and hide the large
        // item and the discount again.
        OfferPopup.Fill(offer, GameData);
        offer.Icon.Picture = GameData.GetIcon("OfferKnight");
        offer.TextTitle.Value = Samples.Text("offer_knight");
        offer.TextDescription!.Value = "";
        offer.TextLargeItem.Value = Samples.Text("skin_knight");
        offer.TextDiscount.Value = "50%";
        offer.TextPriceReal.Value = "4.99 €";
        offer.TextPriceFull.Value = "7.49 EUR";
        // The shared method has switched these three parts off, so each must be switched on for
        // its text to be seen.
        offer.RootLargeItem.Active = true;
        offer.RootDiscountPrice.Active = true;
        offer.RootDiscountMark.Active = true;
    }
}

/// <summary>The offer to remove all advertisements, if the game has any.</summary>
public sealed class NoAdsPopup : ScreenExhibit<UiOfferPopupContainerView>
{
    protected override void Fill(UiOfferPopupContainerView view)
    {
        var offer = view.Offer;
        OfferPopup.Fill(offer, GameData);
        // Index 1 is the sword, as the shared method adds gems, sword and tickets in this order.
        // Changing that order would remove another product.
        offer.ProductCollection.ReturnItem(offer.ProductCollection.GetItems()[1]);
        offer.Icon.Picture = GameData.GetIcon("OfferLamp");
        offer.TextTitle.Value = Samples.Text("offer_noads");
        offer.TextDescription!.Value = Samples.Text("offer_noads_description");
        offer.TextPriceReal.Value = "1.99 EUR";
    }
}

public sealed class GoodsButton : ScreenExhibit<UiOfferResourcesButtonView>
{
    protected override void Fill(UiOfferResourcesButtonView view)
    {
        view.CurrencyView.Set(GameData.GetCurrencyData("Wood"), 45);
        // The fill is set on its own and isn't calculated from the amount of 45.
        view.Slider.Fill = 0.6f;
    }
}

public sealed class OfferIcons : ScreenExhibit<UiOfferIconsView>
{
    protected override void Fill(UiOfferIconsView view)
    {
        foreach (var (picture, time) in (ReadOnlySpan<(string, string)>)[("Gift", "23:12:40"), ("ChestGold", "")])
        {
            var icon = view.Collection.AddItem();
            icon.Icon.Picture = GameData.GetIcon(picture);
            icon.TextDiscountCountdown.Value = time;
            icon.TextTitle.Value = Samples.Text("offer_starter");
            // The sale mark and the timer depend on the same test, so they appear together: the
            // gift with "23:12:40" has both.
            icon.RootSaleMark.Active = time.Length > 0;
            icon.RootTimer.Active = time.Length > 0;
        }
    }
}
