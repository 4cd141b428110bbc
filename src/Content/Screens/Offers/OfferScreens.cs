using Content.Models;
using Content.Theme;
using Engine.Drawing;
using Engine.Ui;
using Engine.Ui.Layout;
using Game.Models.Indicators;
using Game.UiViews;

namespace Content.Screens;

/// <summary>Bundles that are for sale for a while: window, button at the edge, and place in the shop.</summary>
internal static class OfferScreens
{
    private static Picture Treasure => field ??= Pictures.Group(760, 700, 24, 16, Pictures.Chest(Props.ChestBox,
        Props.ChestLid, Goods.Gem, Goods.Coin, Goods.Gem, Goods.Coin, Goods.Gem, Goods.Coin, Goods.Gem, Goods.Coin, Goods.Gem, Goods.Coin,
        Goods.Gem, Goods.Coin, Goods.Coin, Goods.Gem));

    public static UiOfferPopupContainerView Popup()
    {
        var view = new UiOfferPopupContainerView { FadeGroup = new FadeGroup { IsOnePicture = true } };
        var offer = view.Offer = new UiOfferView();
        var products = new Column { Spacing = 16, Stretches = true };
        offer.ProductCollection = new()
        {
            CollectionTemplate = new("Product", static () => Row().Object),
            CollectionRoot = products.InRect().Object,
        };
        var close = view.ButtonClose = Buttons.Close();
        return view.Stretched().And(view.FadeGroup, new FocusScope { Cancel = close }).With(
            view.ButtonCloseBack = Buttons.Background(0.66f),
            view.Body = offer.Sized(1280, 760).At(Side.Center, 0, -10)
                .And(offer.ProductCollection, new Image(Panels.FeastBox)).With(
                new Box().Stretched(new Margins(6, 6, 6, 16)).And(new Mask { Radius = 32 })
                    .With(Shines.Light(1250).At(Side.Left, Side.Center, 340, 20)),
                Pictures.Thing(Treasure, 600).At(Side.Left, Side.Center, 330, 60),
                Timer(offer, 320).At(Side.BottomLeft, Side.Bottom, 330, 36),
                products.Along(Side.Right, 560, new Margins(0, 56, 86, 0)),
                (offer.TextDescription = Pieces.Centred(Labels.Bright("", 28), wraps: true)).Sized(560, 76)
                    .At(Side.BottomRight, -56, 178),
                (offer.ButtonBuy = Buttons.Of(Tone.Buy, offer.TextPriceReal = Labels.Bright("", 60))).Sized(560, 130)
                    .At(Side.BottomRight, -56, 36),
                Panels.Ribbon(Tone.Reward, 860, offer.TextTitle = Labels.Bright("", 52)).At(Side.Top, Side.Center, 0, -4),
                close.At(Side.TopRight, Side.Center, -12, -12)).RectOf());
    }

    /// <summary>Below the goods, which can be five.</summary>
    public static UiOfferIconsView Icons()
    {
        var view = new UiOfferIconsView();
        var icons = new Column { Spacing = 44, Alignment = Side.Top };
        view.Collection = new()
        {
            CollectionTemplate = new("Offer", static () => Icon().Object),
            CollectionRoot = icons.InRect().Object,
        };
        return view.Stretched().And(view.Collection).With(new SafeArea().With(
            icons.Sized(110, 470).At(Side.BottomRight, -34, 40)));
    }

    /// <summary>Goods for an advertisement, for a minute.</summary>
    public static UiOfferResourcesButtonView GoodsButton()
    {
        var view = new UiOfferResourcesButtonView { CurrencyView = new UiCurrencyView() };
        view.CurrencyView.Stretched().With(
            view.CurrencyView.Icon = Pieces.Icon(104).At(Side.Center, 0, 22),
            view.CurrencyView.TextAmount = Labels.Number("", 34).Sized(110, 42).At(Side.Bottom, 0, 12));
        return view.Stretched().With(new SafeArea().With(
            (view.Button = Buttons.Of(Tone.Reward)).Sized(110, 110).At(Side.Left, 34, -230).And(Motions.Part(), new HudArea()).With(
                view.CurrencyView,
                Labels.Sign(Signs.Play, 44).At(Side.TopRight, Side.Center, -8, -8),
                view.Slider = Bars.Progress(Tone.Reward, 110, 26).At(Side.Bottom, Side.Top, 0, -6))));
    }

    /// <summary>In the shop.</summary>
    public static UiOfferView Tile()
    {
        var view = new UiOfferView();
        var products = new Row { Spacing = 16, Alignment = Side.Left };
        view.TextTitle = Labels.Bright("", 42);
        view.TextTitle.Alignment = Side.Left;
        view.ProductCollection = new()
        {
            CollectionTemplate = new("Product", static () => Thing(118).Object),
            CollectionRoot = products.InRect().Object,
        };
        return view.High(244).And(view.ProductCollection, new Image(Panels.FeastBox)).With(
            new Box().Stretched(new Margins(6, 6, 6, 16)).And(new Mask { Radius = 32 })
                .With(Shines.Light(900).At(Side.Left, Side.Center, 170, 0)),
            Pictures.Thing(Treasure, 216).At(Side.Left, Side.Center, 150, 8),
            view.TextTitle.Along(Side.Top, 60, new Margins(304, 400, 16, 0)),
            products.Along(Side.Bottom, 130, new Margins(300, 400, 0, 30)),
            Timer(view, 270).At(Side.TopRight, -44, -24),
            (view.ButtonBuy = Buttons.Of(Tone.Buy, view.TextPriceReal = Labels.Bright("", 42))).Sized(320, 104)
                .At(Side.BottomRight, -28, 34));
    }

    private static Box Timer(UiOfferView view, float width)
    {
        var timer = Prices.Wait(view.TextTimer = Labels.Number("", 34)).Sized(width, 62);
        view.RootTimer = timer.Object;
        return timer;
    }

    private static UiButtonOfferView Icon()
    {
        var view = new UiButtonOfferView
        {
            ZindleAnimator = Motions.Door(),
            Icon = new Image { CatchesPointer = false, Drop = 5 },
        };
        var timer = Panels.Shade().Sized(132, 38).At(Side.Bottom, Side.Top, 0, 6)
            .With((view.TextDiscountCountdown = Labels.Number("", 24)).Stretched(new Margins(6, 0)));
        view.RootTimer = timer.Object;
        return view.Sized(110, 110).And(view.ZindleAnimator, new HudArea()).With(
            view.Button = Buttons.Of(Tone.Reward).Stretched().With(view.Icon.Sized(116, 116).At(Side.Center, 0, 18)),
            timer);
    }

    private static UiProductItemView Row()
    {
        var view = new UiProductItemView { NameText = Labels.Bright("", 38) };
        view.NameText.Alignment = Side.Left;
        return view.High(126).With(
            Panels.Shade().Stretched(),
            view.Slot = DailyScreens.Slot(118).Build().At(Side.Left, 6, 0),
            view.NameText.Stretched(new Margins(146, 20, 4, 4)));
    }

    private static UiProductItemView Thing(float size)
    {
        var view = new UiProductItemView();
        return view.Sized(size, size).With(view.Slot = DailyScreens.Slot(size).Build().At(Side.Center));
    }
}
