using Content.Models;
using Content.Theme;
using Content.Units;
using Engine.Animation;
using Engine.Drawing;
using Engine.Scenes;
using Engine.Ui;
using Engine.Ui.Layout;
using Game.UiViews;

namespace Content.Screens;

/// <summary>The trader behind his counter, and beside him the shelves with all that he has.</summary>
internal static class ShopScreens
{
    /// <summary>Of a shelf with what stands on it. All of them are seen at once.</summary>
    private const float ShelfHeight = 212;

    private const float GoodWidth = 204, GoodSize = 168;

    /// <summary>From the foot of a shelf to where things stand.</summary>
    private const float Board = 38;

    /// <summary>How high goods stand in his stall.</summary>
    private const float Counter = 0.97f;

    private static readonly RoundedBox BoardBox = new()
    {
        Radius = 10,
        Top = Color.Hex("#D39A5C"),
        Bottom = Color.Hex("#B87B42"),
        Lip = 8,
        LipColor = Color.Hex("#8B5930"),
        Shadow = 14,
        ShadowDrop = 8,
        ShadowColor = Color.Hex("#7A4A20").WithAlpha(0.35f),
    };

    private static readonly RoundedBox TagBox = new()
    {
        Radius = 16,
        Fill = Tone.Cream,
        Rim = 3,
        RimColor = Color.Hex("#8B5930"),
    };

    public static UiShopView Shop()
    {
        var view = new UiShopView { FadeGroup = new FadeGroup { IsOnePicture = true } };
        var list = new Column { Spacing = 8, Stretches = true, Padding = new Margins(0, 0, 0, 20) };
        var offers = new Column { Spacing = 16, Stretches = true, Padding = new Margins(0, 0, 0, 10) };
        list.With(offers);
        view.OfferShopIconCollection = new()
        {
            CollectionTemplate = new("Offer", static () => OfferScreens.Tile().Object),
            CollectionRoot = offers.Object,
        };
        // Chests and gifts stand on one shelf.
        var chests = Shelf(list);
        view.CollectionShopChest = new() { CollectionTemplate = new("Chest", () => Chest().Object), CollectionRoot = chests };
        view.CollectionShopGifts = new() { CollectionTemplate = new("Gift", () => Chest().Object), CollectionRoot = chests };
        // One of them a day, so they stand side by side.
        list.With(Pieces.Centred(Labels.Plain("", 30, Tone.Faint)).Says(view, "ui_shop_gift_of_day").High(40));
        var gifts = Shelf(list);
        view.CollectionShopItemGems = new() { CollectionTemplate = new("Gems", () => Pack().Object), CollectionRoot = gifts };
        view.CollectionShopItemTickets = new() { CollectionTemplate = new("Tickets", () => Pack().Object), CollectionRoot = gifts };
        view.CollectionShopCoins = new() { CollectionTemplate = new("Coins", () => Coins().Object), CollectionRoot = Shelf(list) };
        return view.Stretched().And(view.FadeGroup, view.OfferShopIconCollection, view.CollectionShopChest, view.CollectionShopGifts,
            view.CollectionShopItemGems, view.CollectionShopItemTickets, view.CollectionShopCoins).With(
            view.ButtonCloseBack = Buttons.Background(),
            Trader(view),
            Pieces.Purse(),
            view.Body = Windows.Beside(Labels.Bright("", 50).Says(view, "feature_shop"), view.ButtonClose = Buttons.Close(), [],
                Fields.List(view.ScrollRect = new ScrollView().With(list))).RectOf());
    }

    /// <summary>He waves before his stall, the best of his goods on the counter.</summary>
    private static Image Trader(UiShopView view)
    {
        var trader = Figures.Trader.Build().Put(-0.78f, 0, 0.95f, 4);
        trader.Get<StateAnimator>()!.SetBool("waving", true);
        var counter = new SceneObject("Counter")
        {
            Transform = { LocalPosition = new(0.1f, 0, -0.5f) },
            Children =
            {
                Pictures.Put(Stalls.Stall[1]),
                Pictures.Chest(Props.GoldChestBox, Props.GoldChestLid, Goods.Gem, Goods.Coin, Goods.Gem, Goods.Coin, Goods.Gem)
                    .Put(0.86f, Counter, 0.58f, -12, 0.6f),
                Pictures.Put(Presents.Gift, 0.16f, Counter, 0.6f, 20, 0.66f),
                Pictures.Put(Goods.Gem, 0.46f, Counter, 0.85f, 20, 0.5f),
            },
        };
        var stall = new SceneObject("Trader's stall") { Children = { counter, trader } };
        return Stages.Before(stall, 1.5f).With(
            new Image(Panels.BubbleBox) { CatchesPointer = false }.Sized(310, 84).At(Side.TopLeft, 570, -300).With(
                Pieces.Centred(Labels.Plain("", 26), wraps: true).Says(view, "ui_trader_greeting").Stretched(new Margins(14, 6))));
    }

    private static SceneObject Shelf(Column list)
    {
        var goods = new Row { Spacing = 6, Alignment = Side.Bottom };
        list.With(new Box().High(ShelfHeight).With(
            new Image(BoardBox) { CatchesPointer = false }.Along(Side.Bottom, 32, new Margins(4, 4, 0, 14)),
            goods.Stretched()));
        return goods.Object;
    }

    private static UiShopItemsView Pack()
    {
        var view = new UiShopItemsView { Icon = Pieces.Icon(GoodSize) };
        return view.Sized(GoodWidth, ShelfHeight).With(view.ButtonBuy = Good(view.Icon, view.TextCount = Labels.Number("", 34),
            Tag(Tone.Buy.Plate, view.TextPrice = Labels.Bright("", 28))));
    }

    private static UiShopItemCoinsView Coins()
    {
        // A heap says by itself how much it is.
        var view = new UiShopItemCoinsView { Icon = Pieces.Icon(GoodSize), TextCaption = Labels.Plain("", 24) };
        return view.Sized(GoodWidth, ShelfHeight).With(view.Button = Good(view.Icon, view.TextCount = Labels.Number("", 34),
            Tag(TagBox, view.UiCurrencyViewPrice = Pieces.DarkAmount(26))));
    }

    private static UiShopItemsChestView Chest()
    {
        var view = new UiShopItemsChestView { Icon = Pieces.Icon(GoodSize), TextCaption = Labels.Plain("", 24) };
        return view.Sized(GoodWidth, ShelfHeight).With(view.Light = Pieces.CardLight(), view.ButtonCommon = Good(view.Icon,
            view.Content = Pieces.Amount(28),
            view.ButtonBuy = Tag(TagBox, view.ButtonBuyUiCurrencyView = Pieces.DarkAmount(26)).Object,
            view.ButtonBuyFree = Tag(Tone.Buy.Plate, Labels.Bright("", 28).Says(view, "ui_shop_free")).Object,
            view.ButtonTickets = Tag(Tone.Ticket.Plate, Labels.Sign(Signs.Ticket, 40), Labels.Number("1", 28)).Object,
            view.ButtonReward = Tag(Tone.Reward.Plate, Labels.Sign(Signs.Rest, 36)).Object,
            view.TimerRoot = Tag(TagBox, Labels.Sign(Signs.Clock, 30, Tone.Faint),
                view.TextTimerCountdown = Labels.Plain("", 26, Tone.Faint)).Object));
    }

    /// <summary>The thing itself is the button.</summary>
    /// <param name="amount">Over its foot.</param>
    /// <param name="tags">Before the board, one at a time.</param>
    private static Button Good(Image picture, UiPart amount, params ReadOnlySpan<UiPart> tags)
    {
        picture.Drop = 5;
        return new Button { GreysWhenLocked = false }.Stretched().And(new Image { Color = Color.Clear }).With(
            picture.At(Side.Bottom, 0, Board),
            new Row { Alignment = Side.Center }.Along(Side.Bottom, 44, new Margins(0, 0, 0, Board + 8)).With(amount),
            new Box().Along(Side.Bottom, 50).With(tags));
    }

    private static Row Tag(RoundedBox box, params ReadOnlySpan<UiPart> parts) =>
        Panels.Line(8, new Margins(18, 18, 0, 0)).Fitting(Axes.Horizontal).High(48).And(new Image(box) { CatchesPointer = false })
            .With(parts).At(Side.Center);
}
