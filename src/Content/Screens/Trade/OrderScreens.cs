/*
 * Builds the orders window: a row of customers, the goods that the selected order needs, its
 * reward, and the buttons to deliver or replace it. Orders creates the view with its three
 * collections, then Order lays them out and fills in the buttons. Customer and Good are the
 * factories behind two of the collection templates, while rewards use the general cell from Cells.
 * Alternative states are built side by side and handed to the view as scene objects, so that it
 * can switch between them.
 */
using Content.Models;
using Content.Theme;
using Game.UiViews;

namespace Content.Screens;

/// <summary>The window with the customers' orders, at the bottom of the screen. The customers stand above it.</summary>
internal static class OrderScreens
{
    /// <summary>
    /// Much of the layout follows from this size. At 150, the row of portraits is 168 high and the
    /// sections start at 186, which leaves a gap of 18. A larger value takes height from the
    /// sections, because the window stays 560 high.
    /// </summary>
    private const float PortraitSize = 150;

    /// <summary>
    /// One box shared by the tiles of all required goods. The colours that depend on the stock are
    /// set per view in Good, not here.
    /// </summary>
    private static readonly RoundedBox GoodBox = new()
    {
        Radius = 18,
        Fill = Color.White,
        BorderWidth = 3,
        BorderColor = Color.White.Shade(0.7f),
    };

    public static UiTradeOffersView Orders()
    {
        // The collections have to be set before Order runs, because it attaches them to its rows.
        // The same goes for CloseBtn, which is passed to the window further down.
        var view = new UiTradeOffersView
        {
            PortraitCollectionView = new() { CollectionTemplate = new("Customer", static () => Customer().Object) },
            RequiredCollectionView = new() { CollectionTemplate = new("Good", static () => Good().Object) },
            RewardCollectionView = new() { CollectionTemplate = new("Reward", static () => Cells.Good().Object) },
            CloseBtn = Buttons.Close(),
        };
        var orders = Order(view);
        var emptyHint = Lists.EmptyList(ModelIcons.Of(Goods.Coin), Labels.Plain("", 34).Localized(view, "ui_orders_none"))
            .Hidden();
        // Both states are children of the same window. The hint starts hidden, so the regular
        // state is what shows until the view switches them.
        view.RootStateRegular = orders.Object;
        view.RootStateNoOrders = emptyHint.Object;

        return view.Stretched().With(
            view.CloseBackgroundBtn = Buttons.Background(),
            Windows.Of(1560, 560, Labels.Bright("", 50).Localized(view, "ui_orders_caption"), view.CloseBtn, orders, emptyHint)
                .At(Side.Bottom, 0, 34));
    }

    /// <summary>
    /// The horizontal positions are separate numbers that have to fit together. The wanted goods
    /// end at 640 and the reward spans 710 to 1040, which leaves 70 for the arrow. The arrow is
    /// placed from the middle of the bottom edge, so it doesn't follow when a section is resized.
    /// </summary>
    private static Box Order(UiTradeOffersView view) => new Box().Stretched().With(
        new Row { Spacing = 26, Alignment = Side.Center }.Along(Side.Top, PortraitSize + 18).And(view.PortraitCollectionView),
        Section(Labels.Plain("", 32).Localized(view, "ui_orders_wanted"),
            new Row { Spacing = 16, Alignment = Side.Center }.And(view.RequiredCollectionView))
                .Along(Side.Left, 640, BelowPortraits),
        Labels.Icon(UiIcons.ArrowRight, 74, Tone.Buy.Color).At(Side.Bottom, Side.Center, -63, 104),
        Section(Labels.Plain("", 32).Localized(view, "ui_orders_reward"),
            new Row { Spacing = 16, Alignment = Side.Center }.And(view.RewardCollectionView))
                .Along(Side.Left, 330, BelowPortraits with { Left = 710 }),
        OrderButtons(view).Along(Side.Right, 380, BelowPortraits));

    /// <summary>The button that delivers the goods, and two that replace the order.</summary>
    private static Column OrderButtons(UiTradeOffersView view) => new Column { Spacing = 16, Alignment = Side.Center }.With(
        view.ClaimRewardBtn = Buttons.Of(Tone.Buy, Labels.Bright("", 44).Localized(view, "ui_orders_deliver"))
            .Sized(380, 112).And(Motions.Press()).AsDefault(),
        view.RemoveOrderByAdsBtn =
            Elements.AdButton(42, Labels.Bright("", 30).Localized(view, "ui_orders_other")).Sized(380, 78),
        view.RemoveOrderByTicketsBtn =
            Elements.TicketButton(42, Labels.Bright("", 30).Localized(view, "ui_orders_other")).Sized(380, 78));

    /// <summary>Margins that leave space for the customers' portraits.</summary>
    private static Margins BelowPortraits => new(0, 0, PortraitSize + 36, 0);

    /// <summary>
    /// The heading is a strip of 48 that starts 12 below the top, and the items keep a top margin
    /// of 58 for it. Change these numbers together.
    /// </summary>
    private static Image Section(Text words, Row items) => Lists.Well(
        Elements.Centred(words).Along(Side.Top, 48, new Margins(16, 16, 12, 0)),
        items.Stretched(new Margins(16, 16, 58, 14)));

    private static UiTradeOfferPortraitItemView Customer()
    {
        // A locked button keeps its colours, so the portrait isn't greyed when it can't be
        // selected.
        var view = new UiTradeOfferPortraitItemView { SelectBtn = new Button { GreysWhenLocked = false } };
        // At 255 units, the light reaches 52.5 beyond the tile on each side. It is added to the
        // tile first, so it lies behind the portrait.
        var light = RewardEffects.Light(PortraitSize * 1.7f).At(Side.Center);
        // Fills the same square as the special box and comes after it, so it covers that box while
        // it is active.
        var missingBackground = new Image(Panels.TileBox) { CatchesPointer = false }.Stretched();
        var checkMark = Prices.CheckMark(56).At(Side.BottomRight, 8, -6);
        var customer = new Box().Stretched().With(
            new Image(Panels.SpecialBox) { CatchesPointer = false }.Stretched(), missingBackground,
            view.Portrait = Elements.Icon(PortraitSize * 0.86f).At(Side.Center, 0, 6),
            checkMark);

        // Takes the place of the customer in the same square: an empty cell with a ring of 99
        // units for the timer around a clock.
        var waitingSlot = new Box().Stretched().With(
            Cells.Empty(size: PortraitSize).Stretched(),
            view.ImagePortraitTimer = Bars.Ring(Tone.Neutral, PortraitSize * 0.66f).At(Side.Center),
            Labels.Icon(UiIcons.Clock, 44, Tone.Faint).At(Side.Center));

        view.SelectedGo = light.Object;
        view.RootStateActive = customer.Object;
        view.RootStateTimer = waitingSlot.Object;
        view.BackgroundRequiredResources = missingBackground.Object;
        view.CheckMarkHasResources = checkMark.Object;
        // The clear image is invisible but gives the button an area over the whole tile that
        // receives the pointer; the plates inside let it pass.
        return view.Sized(PortraitSize, PortraitSize).And(view.SelectBtn, new Image { Color = Color.Clear })
            .With(light, customer, waitingSlot);
    }

    /// <summary>
    /// Three of these tiles with gaps of 16 take 572 of the 608 units inside the section's margins.
    /// A fourth would need 768.
    /// </summary>
    private static UiTradeOfferRequiredItemView Good()
    {
        // The colours come in pairs, one for the plate and one for the amount, for goods in stock
        // and goods still required. They are only stored here; the plate itself starts with the
        // look of GoodBox.
        var view = new UiTradeOfferRequiredItemView
        {
            HasResourceColor = Color.Hex("#DDF5CF"),
            RequiredResourceColor = Color.Hex("#FFE3DC"),
            HasResourceTextColor = Tone.Buy.Dark,
            RequiredResourceTextColor = Tone.Danger.Dark,
        };
        var checkMark = Prices.CheckMark(46).At(Side.TopRight, 8, 8);
        view.HasResourcesGo = checkMark.Object;
        return view.Sized(180, 168).With(
            (view.BackgroundImage = new Image(GoodBox) { CatchesPointer = false }).Stretched(),
            view.ResourceImage = Elements.Icon(104).At(Side.Top, 0, -10),
            view.ResourceAmountText = Elements.Centred(Labels.Plain("", 34)).Along(Side.Bottom, 48, new Margins(8, 8, 0, 8)),
            checkMark);
    }
}
