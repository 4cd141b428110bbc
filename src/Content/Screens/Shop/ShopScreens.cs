using Content.Theme;
using Content.Units;
using Engine.Drawing;
using Engine.Scenes;
using Engine.Ui;
using Engine.Ui.Layout;
using Game.UiViews;

namespace Content.Screens;

/// <summary>The stall where chests, gems, tickets and coins are sold.</summary>
internal static class ShopScreens
{
    /// <summary>Two rows of tiles are seen as a whole.</summary>
    private const float TileHeight = 300, Gap = 6;

    private const float TileWidth = 350;

    public static UiShopView Shop()
    {
        var view = new UiShopView { FadeGroup = new FadeGroup { IsOnePicture = true } };
        var list = new Column { Spacing = Gap, Stretches = true, Padding = new Margins(6, 6, 16, 20) };
        var offers = new Column { Spacing = 16, Stretches = true, Padding = new Margins(0, 0, 0, 10) };
        list.With(offers);
        view.OfferShopIconCollection = new()
        {
            CollectionTemplate = new("Offer", static () => OfferScreens.Tile().Object),
            CollectionRoot = offers.Object,
        };
        // Chests and gifts stand in one row.
        var chests = Section(view, list, "ui_shop_chests");
        view.CollectionShopChest = new() { CollectionTemplate = new("Chest", () => Chest().Object), CollectionRoot = chests };
        view.CollectionShopGifts = new() { CollectionTemplate = new("Gift", () => Chest().Object), CollectionRoot = chests };
        // One of them a day, so they stand side by side.
        var gifts = Section(view, list, "ui_shop_gift_of_day");
        view.CollectionShopItemGems = new() { CollectionTemplate = new("Gems", () => Pack().Object), CollectionRoot = gifts };
        view.CollectionShopItemTickets = new() { CollectionTemplate = new("Tickets", () => Pack().Object), CollectionRoot = gifts };
        view.CollectionShopCoins = new()
        {
            CollectionTemplate = new("Coins", () => Coins().Object),
            CollectionRoot = Section(view, list, "ui_shop_coins"),
        };
        return view.Stretched().And(view.FadeGroup, view.OfferShopIconCollection, view.CollectionShopChest, view.CollectionShopGifts,
            view.CollectionShopItemGems, view.CollectionShopItemTickets, view.CollectionShopCoins).With(
            view.ButtonCloseBack = Buttons.Background(),
            Pieces.Purse(),
            Trader(view),
            view.Body = Windows.Stall(Labels.Bright("", 50).Says(view, "feature_shop"), view.ButtonClose = Buttons.Close(),
                new Box().Stretched(new Margins(-4, -4, 30, -22)).With(
                    Fields.List(view.ScrollRect = new ScrollView().With(list)))).RectOf());
    }

    /// <summary>He looks over his awning and greets the player.</summary>
    private static Box Trader(UiShopView view) => new Box().Sized(600, 300).At(Side.Center, Side.BottomLeft, -790, 330).With(
        Labels.Icon(new ModelPicture(Icons.Person(Figures.Trader)(), 512, 512), 280).At(Side.BottomLeft, -30, -58),
        new Image(Panels.BubbleBox) { CatchesPointer = false }.Sized(300, 84).At(Side.BottomLeft, 176, 84).With(
            Pieces.Centred(Labels.Plain("", 24), wraps: true).Says(view, "ui_trader_greeting").Stretched(new Margins(14, 6))));

    private static SceneObject Section(UiShopView view, Column list, string key)
    {
        var row = new Row { Spacing = 20, Alignment = Side.Center }.High(TileHeight);
        list.With(Lists.Heading(Labels.Plain("", 36).Says(view, key)), row);
        return row.Object;
    }

    private static UiShopItemsView Pack()
    {
        var view = new UiShopItemsView { Icon = Pieces.Icon(178) };
        return view.Sized(TileWidth, TileHeight).With(view.ButtonBuy = Tile(view.Icon, view.TextCount = Labels.Plain("", 42),
            Plate(Tone.Buy, view.TextPrice = Labels.Bright("", 38))));
    }

    private static UiShopItemCoinsView Coins()
    {
        var view = new UiShopItemCoinsView { Icon = Pieces.Icon(170), TextCaption = Labels.Plain("", 32) };
        return view.Sized(TileWidth, TileHeight).With(view.Button = Tile(view.Icon, view.TextCaption,
            Plate(Tone.Buy, view.UiCurrencyViewPrice = Pieces.Amount(40)),
            (view.TextCount = Labels.Number("", 46)).Along(Side.Bottom, 56, new Margins(0, 0, 0, 106))));
    }

    private static UiShopItemsChestView Chest()
    {
        var view = new UiShopItemsChestView { Icon = Pieces.Icon(178), TextCaption = Labels.Plain("", 34) };
        return view.Sized(TileWidth, TileHeight).With(view.Light = Pieces.CardLight(), view.ButtonCommon = Tile(view.Icon, view.TextCaption,
            new Box().Stretched().With(
                view.ButtonBuy = Plate(Tone.Buy, view.ButtonBuyUiCurrencyView = Pieces.Amount(40)).Object,
                view.ButtonBuyFree = Plate(Tone.Buy, Labels.Bright("", 40).Says(view, "ui_shop_free")).Object,
                view.ButtonTickets = Plate(Tone.Ticket, Labels.Sign(Signs.Ticket, 66), Labels.Number("1", 44)).Object,
                view.ButtonReward = Plate(Tone.Reward, Labels.Sign(Signs.Rest, 54)).Object,
                view.TimerRoot = Prices.Wait(view.TextTimerCountdown = Labels.Number("", 34))
                    .Stretched(new Margins(0, 0, 13, 13)).Object),
            (view.Content = Pieces.Amount(40)).At(Side.Bottom, 0, 108)));
    }

    /// <summary>The whole tile is the button; its price only looks like one.</summary>
    private static Button Tile(Image picture, Text name, UiPart price, params ReadOnlySpan<UiPart> more)
    {
        var body = new Image(Panels.TileBox);
        var face = new Box().Stretched().With(
            picture.At(Side.Center, 0, 22),
            Pieces.Centred(name).Along(Side.Top, 50, new Margins(12, 12, 12, 0)),
            new Box().Along(Side.Bottom, Prices.Height, new Margins(20, 20, 0, 20)).With(price)).With(more);
        return new Button { Body = body, Face = face.RectOf() }.Stretched().And(body).With(face);
    }

    private static Image Plate(Tone tone, params ReadOnlySpan<UiPart> parts) =>
        new Image(tone.Button) { CatchesPointer = false }.Stretched()
            .With(new Row { Spacing = 12, Alignment = Side.Center }.Stretched(new Margins(0, 0, 0, 8)).With(parts));
}
