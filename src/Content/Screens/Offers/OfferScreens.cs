/*
 * Builds the element trees for limited-time offers and stores the elements that change later, such
 * as texts, buttons and root objects, in the fields of their views. Popup and Tile both fill a
 * UiOfferView, and share the helpers BuyButton, LargeItem, Discount, FullPrice and Timer. These
 * helpers have two results: they set fields of the view that is passed in, and return the element
 * for the caller to place. Icons and GoodsButton build the buttons at the edge of the screen
 * instead. Products and icons are not created here but come from templates, whose factories are
 * ProductRow, ProductSlot and Icon.
 */
using Content.Theme;
using Content.Units;
using Game.Goods;
using Game.Rewards;
using Game.UiViews;
using Game.World;

namespace Content.Screens;

/// <summary>
/// Offers for a limited time: their window, their button at the edge of the screen, and their entry in the shop.
/// </summary>
internal static class OfferScreens
{
    /// <summary>
    /// The UiOfferView is itself the body of the popup. It is 1640 wide and its sheet takes the
    /// right 760, so 880 units at the left stay free for the picture.
    /// </summary>
    public static UiOfferPopupContainerView Popup()
    {
        var view = new UiOfferPopupContainerView { FadeGroup = new FadeGroup() };
        var offer = new UiOfferView();
        view.Offer = offer;
        var products = new Column { Spacing = 16, Stretches = true };
        // The template makes the rows and the column receives them, so Sheet has to place this
        // same column. The collection is also a component, which is added to the offer below.
        offer.ProductCollection = new()
        {
            CollectionTemplate = new("Product", static () => ProductRow().Object),
            CollectionRoot = products.InRect().Object,
        };

        // One instance is used three times: as the view's close button, as the Cancel of the focus
        // scope and as the cross on the sheet.
        var closeButton = Buttons.Close();
        view.ButtonClose = closeButton;
        // LargePicture and Sheet fill the same offer. The first sets the icon, the large item, the
        // timer and the discount mark, the second the description, both prices, the buy button and
        // the title. An offer with just one of them would be incomplete.
        return view.Stretched().And(view.FadeGroup, new FocusScope { Cancel = closeButton }).With(
            view.ButtonCloseBack = Buttons.Background(),
            LargePicture(offer),
            view.Body = offer.Sized(1640, 760).At(Side.Center, 0, -10).And(offer.ProductCollection)
                .With(Sheet(offer, products, closeButton).Along(Side.Right, 760)).RectOf());
    }

    /// <summary>The icon of an offer on a hill at the left, with the time left and the discount.</summary>
    private static Image LargePicture(UiOfferView offer) =>
        PersonScenes.BesideWindow(new SceneObject("Hill")).And(new HidesHero()).With(
        (offer.Icon = new Image { CatchesPointer = false }).Sized(620, 620).At(Side.Bottom, 40, 180),
        LargeItem(offer, 40).Sized(440, 66).At(Side.Bottom, 40, 120),
        Timer(offer, 320).At(Side.Bottom, 40, 46),
        Discount(offer, 200).At(Side.Bottom, Side.Center, -140, 790));

    /// <summary>
    /// The products end 270 units above the lower edge. This clears the description, which reaches
    /// up to 178 + 76 = 254, and the buy button, which reaches up to 40 + 122 = 162.
    /// </summary>
    private static Image Sheet(UiOfferView offer, Column products, Button closeButton) => new Image(Panels.SheetBox).With(
        products.Stretched(new Margins(50, 50, 86, 270)),
        (offer.TextDescription = Elements.Centred(Labels.Plain("", 28), wraps: true)).Sized(660, 76).At(Side.Bottom, 0, 178),
        FullPrice(offer, 40).At(Side.Bottom, 0, 170),
        BuyButton(offer, 56).Sized(560, 122).At(Side.Bottom, 0, 40),
        Panels.Ribbon(Tone.Reward, 660, offer.TextTitle = Labels.Bright("", 46)).At(Side.Top, Side.Center, 0, -4),
        closeButton.At(Side.TopRight, Side.Center, -12, -12));

    public static UiOfferIconsView Icons()
    {
        var view = new UiOfferIconsView();
        var icons = new Row { Spacing = HudStyle.Gap, Alignment = Side.Right };
        view.Collection = new()
        {
            CollectionTemplate = new("Offer", static () => Icon().Object),
            CollectionRoot = icons.InRect().Object,
        };

        // A plain box without a picture. Its rectangle gives the view a place in the middle of the
        // screen, so it has to stay in the tree although it shows nothing.
        var start = new Box().Sized(110, 110).At(Side.Center);
        view.NewOfferStartTransform = start.RectOf();
        // The row shares EdgeLine.WindowButtons with the button from GoodsButton, which passes 6
        // where this passes 5. Check both numbers when changing one.
        return view.Stretched().And(view.Collection).With(start,
            Elements.Edges().With(icons.Fitting().And(new EdgeLineItem(EdgeLine.WindowButtons, 5))));
    }

    /// <summary>A temporary offer of goods. A bar shows the time left, so that it's clear why the button disappears.</summary>
    public static UiOfferResourcesButtonView GoodsButton()
    {
        // The currency view has to exist before the next line, which sets its icon. Its parts end
        // up in two places: the icon inside the button, the view itself with its amount in the
        // button's tip.
        var view = new UiOfferResourcesButtonView { CurrencyView = new UiCurrencyView() };
        view.Button = HudButtonRow.Button(view.CurrencyView.Icon = new Image());
        return view.Stretched().With(Elements.Edges().With(
            view.Button.And(new EdgeLineItem(EdgeLine.WindowButtons, 6), Motions.Pop(), new HudArea()).With(
                (view.Slider = Bars.ThinProgress(Tone.Reward)).Along(Side.Bottom, 6, new Margins(8, 8, 0, 5)),
                HudButtonRow.Tip(view.Button, isForced: null,
                    view.CurrencyView.Fitting().And(Panels.Row(0, default)).With(
                        view.CurrencyView.TextAmount = HudStyle.Words("", 23))))));
    }

    /// <summary>An offer in the shop.</summary>
    public static UiOfferView Tile()
    {
        // Sets the same fields of UiOfferView as the popup, except TextDescription, for which a
        // tile has no element.
        var view = new UiOfferView();
        var products = new Row { Spacing = 16, Alignment = Side.Left };
        view.TextTitle = Labels.Plain("", 36);
        view.TextTitle.Alignment = Side.Left;
        view.ProductCollection = new()
        {
            CollectionTemplate = new("Product", static () => ProductSlot(104).Object),
            CollectionRoot = products.InRect().Object,
        };

        // The margins of the products follow from their neighbours. The icon is 180 wide around x
        // = 110, so it ends at 200, and the products start at 216. The buy button reaches 22 + 250
        // = 272 units inwards from the right, and the products stop at 280.
        return view.High(228).And(view.ProductCollection, new Image(Panels.CardBox)).With(
            (view.Icon = LargeIcon()).Sized(180, 180).At(Side.Left, Side.Center, 110, 8),
            LargeItem(view, 26).Sized(200, 40).At(Side.BottomLeft, Side.Bottom, 110, 20),
            Discount(view, 80).At(Side.TopLeft, Side.Center, 44, -44),
            view.TextTitle.Along(Side.Top, 56, new Margins(220, 200, 14, 0)),
            products.Along(Side.Bottom, 110, new Margins(216, 280, 0, 32)),
            Timer(view, 190).At(Side.TopRight, -16, -14),
            BuyButton(view, 38).Sized(250, 92).At(Side.BottomRight, -22, 32),
            FullPrice(view, 24).At(Side.BottomRight, -60, 122));
    }

    private static Image LargeIcon() => new() { CatchesPointer = false, ShadowOffset = 12 };

    /// <summary>Shows the price, or a clock while it waits for the internet.</summary>
    private static Button BuyButton(UiOfferView view, float size)
    {
        // Both labels are children of the button from the start, and the clock begins hidden.
        // ButtonSmart gets their objects, so the price takes the role of RootIconAd here.
        var price = Labels.Bright("", size);
        var clock = Labels.Icon(UiIcons.Clock, size).Hidden();
        view.TextPriceReal = price;
        view.ButtonBuy = Buttons.Of(Tone.Buy, price, clock);
        view.ButtonSmart = new ButtonSmart { Button = view.ButtonBuy, RootIconAd = price.Object, RootLoaderAd = clock.Object };
        // ButtonSmart has to be added to the button as a component too. Assigning it to the view
        // alone would leave it without an object.
        return view.ButtonBuy.And(view.ButtonSmart);
    }

    private static Image LargeItem(UiOfferView view, float size)
    {
        // The root is the shaded plate and not the text, so that hiding it doesn't leave an empty
        // plate behind.
        var plate = Panels.Shade((view.TextLargeItem = Elements.Centred(Labels.Bright("", size))).Stretched(new Margins(16, 0)));
        view.RootLargeItem = plate.Object;
        return plate;
    }

    private static Image Discount(UiOfferView view, float size)
    {
        // The text grows with the badge: 64 for the popup's size of 200, and 25.6 for the tile's
        // size of 80.
        var badge = Badges.Discount(view.TextDiscount = Labels.Bright("", size * 0.32f), size);
        view.RootDiscountMark = badge.Object;
        return badge;
    }

    /// <summary>The price without the discount, crossed out.</summary>
    private static Box FullPrice(UiOfferView view, float size)
    {
        // The box is 1.4 times the text size high, and margins of 0.6 at the top and bottom leave
        // 0.2 for the line. With a size of 40 that is 56 - 24 - 24 = 8 units. Change the factors
        // together, or the line gets too thick or vanishes.
        var line = new Image { CatchesPointer = false, Color = Tone.Danger.Color }
            .Stretched(new Margins(0, 0, size * 0.6f, size * 0.6f));
        line.Transform.LocalEulerAngles = new Vector3(0, 0, 6);
        var price = new Box().Sized(size * 6, size * 1.4f)
            .With((view.TextPriceFull = Elements.Centred(Labels.Plain("", size, Tone.Faint))).Stretched(), line);
        // The box contains the text and the line, so both appear and disappear together.
        view.RootDiscountPrice = price.Object;
        return price;
    }

    private static Box Timer(UiOfferView view, float width)
    {
        var timer = Prices.Timer(view.TextTimer = Labels.Number("", 34)).Sized(width, 62);
        view.RootTimer = timer.Object;
        return timer;
    }

    private static UiButtonOfferView Icon()
    {
        var view = new UiButtonOfferView
        {
            ZindleAnimator = Motions.WindowButton(),
            Icon = new Image { CatchesPointer = false, ShadowOffset = 5 },
        };
        // The light is a part of the button, but its object is kept separately, so that the sale
        // mark can be switched without touching the icon.
        var saleLight = HudButtonRow.LightBackground();
        view.RootSaleMark = saleLight.Object;
        view.Button = HudButtonRow.Button(view.Icon, saleLight).And(view.ZindleAnimator);

        var timer = HudStyle.Plate(view.TextDiscountCountdown = HudStyle.Words("", 17)).Along(Side.Bottom, 22);
        view.TextDiscountCountdown.Stretched();
        view.RootTimer = timer.Object;
        // The timer is nested in the marks. Hiding RootMarks therefore hides the countdown too,
        // while RootTimer switches just the countdown.
        var marks = new Box().Stretched().With(timer);
        view.RootMarks = marks.Object;
        return view.Sized(HudButtonRow.Size, HudButtonRow.Size).And(new HudArea()).With(view.Button.Stretched(), marks,
            HudButtonRow.Tip(view.Button, isForced: null, view.TextTitle = HudStyle.Words("")));
    }

    private static UiProductItemView ProductRow()
    {
        var view = new UiProductItemView { NameText = Labels.Plain("", 38) };
        // The slot covers 6 to 124 from the left, so the name starts at 146. With 118 of 126 units
        // in height, 4 remain above and below the slot.
        return view.High(126).With(
            new Image(Panels.CardBox) { CatchesPointer = false }.Stretched(),
            view.Slot = DailyScreens.Slot(118).Build().At(Side.Left, 6, 0),
            view.NameText.Stretched(new Margins(146, 20, 4, 4)));
    }

    private static UiProductItemView ProductSlot(float size)
    {
        // Unlike ProductRow, this sets no NameText, as the slot fills the whole square.
        var view = new UiProductItemView();
        return view.Sized(size, size).With(view.Slot = DailyScreens.Slot(size).Build().At(Side.Center));
    }
}
