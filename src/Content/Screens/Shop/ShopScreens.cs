/*
 * Builds the shop as a tree of UI parts and stores those parts in the fields of UiShopView and the
 * item views. Shop creates the page and one TraderStall, which the picture, the greeting and the
 * chests share. Chest, Pack and Coins are the factories behind the templates of the collections,
 * and Balance adds a window for coins and offers that starts hidden. Tag and Plate make the labels
 * for prices and names. Many fields are assigned inside the building expressions, so a part must
 * be assigned before a later argument reads it.
 */
using Content.Theme;
using Game.Rewards;
using Game.Ui;
using Game.UiViews;
using UiExtensions;

namespace Content.Screens;

/// <summary>The trader's stall. The goods on the counter show their prices while they are hovered.</summary>
internal static class ShopScreens
{
    private const float HeapWidth = 280;
    /// <summary>
    /// The row in Balance has this height too, so a card fills it exactly.
    /// </summary>
    private const float HeapHeight = 340;

    /// <summary>
    /// Must stay above TagBox: static fields are initialized in textual order, so TagBox would
    /// otherwise get the default colour for its border.
    /// </summary>
    private static readonly Color StringColor = Color.Hex("#8B5930");

    private static readonly RoundedBox TagBox = new()
    {
        Radius = 9,
        Top = Tone.Cream,
        Bottom = Color.Hex("#EFD9AE"),
        BorderWidth = 2,
        BorderColor = StringColor,
    };

    public static UiShopView Shop()
    {
        // The close button is created here because the FocusScope below reads it before the button
        // itself is placed in the tree.
        var view = new UiShopView { FadeGroup = new FadeGroup(), ButtonClose = Buttons.Close() };
        // The chests turn the lids of the objects in this stall's Wares, and Picture shows those
        // same objects. With a second stall, the lids would move outside the visible picture.
        var stall = new TraderStall();
        // A plain box without a layout, since StandsOnCounter gives each chest its size and
        // position by its id. A row would compete with it for the positions.
        var counter = new Box().Stretched();
        // This one is a row, because the packs have no places of their own. Its vertical offset is
        // 440 - 44 = 396, a little below the top of the counter.
        var gifts = new Row { Spacing = 32, Alignment = Side.Bottom }.Fitting(Axes.Horizontal).High(150)
            .At(Side.Bottom, TraderStall.GiftsPosition.X, TraderStall.GiftsPosition.Y);
        // The collections need the two roots above, and they must be assigned before they are
        // passed to And below.
        view.CollectionShopChest = Chests("Chest");
        view.CollectionShopGifts = Chests("Gift");
        view.CollectionShopItemGems = Packs("Gems");
        view.CollectionShopItemTickets = Packs("Tickets");

        // Later children are in front of earlier ones. The window from Balance comes last, so it
        // covers the stall and the balance display when it is shown.
        return view.Stretched().And(view.FadeGroup, view.CollectionShopChest, view.CollectionShopGifts,
            view.CollectionShopItemGems, view.CollectionShopItemTickets).With(
            view.ButtonCloseBack = Buttons.Background(),
            view.Body = new Box().Stretched().And(new FocusScope { Cancel = view.ButtonClose }).With(
                stall.Picture(),
                // A click on the trader makes him greet the player. Otherwise, it would close the window.
                new Image { Color = Color.Clear }.Sized(330, 420).At(Side.Bottom, 0, 480)
                    .And(new UiEvents { OnClick = stall.Greet }),
                // An invisible image catches clicks that just miss a chest. They would close the window otherwise.
                new Image { Color = Color.Clear }.Sized(1560, 800).At(Side.Bottom),
                gifts,
                // The counter is in front of the gifts. The present in the trader's hands reaches down to them.
                counter,
                PurseOnCounter(view),
                Panels.BubbleBeside(view.TextTrader = TraderText())
                    .At(Side.Bottom, Side.Left, TraderStall.WordsPosition.X, TraderStall.WordsPosition.Y),
                view.ButtonClose.At(Side.TopRight, -40, -120)).RectOf(),
            Elements.Balance(),
            Balance(view));

        // Chests and gifts have the same root, and the gift in the trader's hands is a chest view
        // as well. The factory captures the stall, so that each view can find its 3D object.
        UiCollection<UiShopItemsChestView> Chests(string name) =>
            new() { CollectionTemplate = new(name, () => Chest(stall).Object), CollectionRoot = counter.Object };

        UiCollection<UiShopItemsView> Packs(string name) =>
            new() { CollectionTemplate = new(name, static () => Pack().Object), CollectionRoot = gifts.Object };
    }

    private static Text TraderText()
    {
        // The words start empty and wrap at 330 units, so a long sentence grows in height rather
        // than across the stall.
        var words = Elements.Centred(Labels.Plain("", 28), wraps: true);
        words.MaxWidth = 330;
        return words;
    }

    /// <summary>
    /// Also sets view.ButtonBalance. The button has only a transparent image to catch the pointer,
    /// and its tag has no forcing condition, so the caption depends on hovering alone.
    /// </summary>
    private static Button PurseOnCounter(UiShopView view)
    {
        var button = new Button { ScalesOnHover = false };
        view.ButtonBalance = button;
        return button.Sized(190, 210).At(Side.Bottom, TraderStall.PursePosition.X, TraderStall.PursePosition.Y)
            .And(new Image { Color = Color.Clear })
                .With(Tag(button, isForced: null, Labels.Plain("", 26).Localized(view, "ui_shop_coins")));
    }

    /// <summary>Coins that are sold for gems, and offers for a limited time.</summary>
    private static UiShopBalanceView Balance(UiShopView view)
    {
        // Besides the page, this method fills the collections, the scroll view and the Balance
        // field of the shop's own view, so Shop has to call it once for each view.
        var page = new UiShopBalanceView();
        view.Balance = page;
        var list = new Column { Spacing = 20, Stretches = true, Padding = new Margins(0, 0, 10, 20) };
        var offers = new Column { Spacing = 16, Stretches = true };
        // The coins have a fixed height because they share a scrolling column with the offers,
        // which are listed below them.
        var coins = new Row { Alignment = Side.Center }.High(HeapHeight);
        view.OfferShopIconCollection = new()
        {
            CollectionTemplate = new("Offer", static () => OfferScreens.Tile().Object),
            CollectionRoot = offers.InRect().Object,
        };
        view.CollectionShopCoins = new()
        {
            CollectionTemplate = new("Coins", static () => Coins().Object),
            CollectionRoot = coins.Object,
        };

        // And attaches the two collections to this page rather than to the shop, so they have to
        // be assigned above.
        return page.Stretched().Hidden().And(view.OfferShopIconCollection, view.CollectionShopCoins).With(
            (page.ButtonCloseBack = new Button { ScalesOnHover = false }).Stretched()
                .And(new Image { Color = Tone.DarkBlue.WithAlpha(0.45f) }),
            Windows.Of(1020, 780, Labels.Bright("", 42).Localized(view, "ui_shop_coins"), page.ButtonClose = Buttons.Close(),
                Fields.List(view.ScrollRect = new ScrollView().With(list.With(coins, offers))))
                    .At(Side.Center, 0, -38).AsHighAsList(520));
    }

    private static UiShopItemCoinsView Coins()
    {
        // The caption isn't displayed, since the icon shows how much it is.
        var view = new UiShopItemCoinsView { Icon = Elements.Icon(220), TextCaption = Labels.Plain("", 24) };
        view.Icon.ShadowOffset = 5;
        var price = Elements.DarkAmount(30);
        view.UiCurrencyViewPrice = price;
        // The count keeps a margin of 76 at the bottom to clear the price plate, which starts at
        // 10 and is 42 high, so it ends at 52.
        return view.Sized(HeapWidth, HeapHeight).With(
            view.Button = new Button { GreysWhenLocked = false }.AsPayButton().Stretched()
                .And(new Image { Color = Color.Clear }, Motions.Purchase()).With(
                view.Icon.At(Side.Top),
                (view.TextCount = Labels.Amount("", 38)).Along(Side.Bottom, 50, new Margins(0, 0, 0, 76)),
                Plate(price).At(Side.Bottom, 0, 10)));
    }

    private static UiShopItemsView Pack()
    {
        var view = new UiShopItemsView
        {
            Icon = Elements.Icon(136),
            ButtonBuy = new Button(),
            TextPrice = Labels.Plain("", 26),
        };
        view.Icon.ShadowOffset = 5;
        var countdown = Labels.Number("", 26);
        // The same countdown text goes to ButtonSmart and into the tag below, so the remaining
        // time appears beside the price. The tag's condition reads ButtonSmart, but only while the
        // button is interactable.
        view.ButtonSmart = new ButtonSmart { Button = view.ButtonBuy, TextCountdown = countdown };
        // The count is a child of the tag, so it fades with it. Free takes it out of the row's
        // layout, and its offset moves it up towards the icon.
        return view.Sized(136, 150).With(
            view.ButtonBuy.Stretched().And(new Image { Color = Color.Clear }, Motions.Purchase(), view.ButtonSmart).With(
                view.Icon.At(Side.Bottom),
                // The tag is always visible while the pack can't be bought.
                Tag(view.ButtonBuy, () => !view.ButtonBuy.Interactable || view.ButtonSmart.HasActiveUpdateCountdown,
                    view.TextPrice, countdown,
                    (view.TextCount = Labels.Number("", 36)).Free().At(Side.Top, 0, 50))));
    }

    /// <summary>
    /// The view gets no size here: StandsOnCounter sets it once the id of the chest is found among
    /// the wares.
    /// </summary>
    private static UiShopItemsChestView Chest(TraderStall stall)
    {
        var view = new UiShopItemsChestView
        {
            // The icon isn't displayed, since the chest is a 3D model on the counter.
            Icon = new Image(),
            ButtonCommon = new Button { GreysWhenLocked = false, ScalesOnHover = false },
            TextCaption = Labels.Plain("", 26),
            Content = Elements.DarkAmount(26),
            ButtonBuyUiCurrencyView = Elements.PriceAndOwned(26),
            TextTimerCountdown = Labels.Plain("", 26, Tone.Faint),
        };
        var free = Labels.Plain("", 26, Tone.Buy.Dark).Localized(view, "ui_shop_free");
        var ticket = Labels.Icon(UiIcons.Ticket, 36, Tone.Writing);
        var film = Labels.Icon(UiIcons.Film, 32, Tone.Writing);

        // These fields are named after buttons, but the free, ticket and film ones hold a plain
        // word or icon inside the tag. Clicks on the chest belong to ButtonCommon, which covers
        // the whole view.
        view.ButtonBuy = view.ButtonBuyUiCurrencyView.Object;
        view.ButtonBuyFree = free.InRect().Object;
        view.ButtonTickets = ticket.Object;
        view.ButtonReward = film.Object;
        view.TimerRoot = view.TextTimerCountdown.InRect().Object;

        // Shared with StandsOnCounter, which fades the light with the lid: half the open angle
        // gives an alpha of 0.5. For a gift it stays at 0.
        var light = new FadeGroup();
        return view.And(new StandsOnCounter(view, stall, light)).With(
            RewardEffects.Light(400).And(light).At(Side.Center, 0, 70),
            view.Highlight = Elements.Backlight(),
            view.ButtonCommon.Stretched().And(new Image { Color = Color.Clear }).With(
                Tag(view.ButtonCommon, () => view.HasPrice, view.Content, view.ButtonBuyUiCurrencyView, free, ticket, film,
                    view.TextTimerCountdown),
                // The caption is below the prices, since it would cover the one of the next chest.
                Tag(view.ButtonCommon, isForced: null, view.TextCaption).At(Side.Bottom, 0, -120)));
    }

    /// <summary>A price tag at the counter, visible while its object is hovered or has the focus.</summary>
    /// <param name="isForced">Returns whether the tag is visible regardless of that.</param>
    private static Row Tag(Button button, Func<bool>? isForced, params ReadOnlySpan<UiPart> parts)
    {
        var fade = new FadeGroup();
        // The thread is outside the row's layout and sits on top of the plate. In Chest, the tags
        // are at -62 and -120, thus 58 apart. Less the plate's height of 42, that leaves 16, just
        // the length of the thread.
        var thread = new Image { Color = StringColor, CatchesPointer = false }.Sized(3, 16)
            .At(Side.Top, Side.Bottom, 0, 0).Free();
        // Without a condition, the comparison with true yields false, so hovering alone decides.
        // The position is a default that a caller can replace with another At, as Chest does for
        // the caption.
        return Plate(parts).With(thread).And(fade, new ShowsWhileHovered(button, fade,
            () => isForced?.Invoke() == true || button.IsHovered)).At(Side.Bottom, 0, -62);
    }

    private static Row Plate(params ReadOnlySpan<UiPart> parts) =>
        Panels.Row(8, new Margins(14, 14, 0, 0)).Fitting(Axes.Horizontal).High(42)
            .And(new Image(TagBox)).With(parts);
}
