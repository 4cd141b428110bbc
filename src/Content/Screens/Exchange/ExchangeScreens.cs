/*
 * Builds the views of the market: a window with a page for selling and one for buying, a popup for
 * choosing an amount, and a simpler list in which whole stocks are sold. Market creates both pages
 * first and then puts them into a window on the common shelf, while Amount and WholeStocks stand
 * alone with windows of their own. Each list gets a template that builds one entry and a root that
 * receives the entries. The cards of both pages share their face and their foot through small
 * helpers, so a change there affects selling and buying alike.
 */
using Content.Models;
using Content.Theme;
using Content.Units;
using Game.UiViews;

namespace Content.Screens;

/// <summary>The market: the pages for selling and buying, and the popup for the amount.</summary>
internal static class ExchangeScreens
{
    private const float CardWidth = 200;
    /// <summary>
    /// Leaves 44 of the shelf's height of 276 free. The positions in Card, SaleCard and AtFoot are
    /// tuned to this height, so they have to change with it.
    /// </summary>
    private const float CardHeight = 232;

    /// <summary>The shelf with the goods.</summary>
    private static readonly ShelfWindow Shelf = new(276);

    /// <summary>
    /// The pages must exist before the window, because each Page takes the finished view along with
    /// the icon of its tab.
    /// </summary>
    public static UiExchangeView Market()
    {
        var view = new UiExchangeView { FadeGroup = new FadeGroup() };
        view.SellExchangeTabView = SellPage();
        view.BuyExchangeTabView = BuyPage();
        var window = Shelf.Window(Labels.Bright("", 50).Localized(view, "ui_market_caption"), view.CloseBtn = Buttons.Close(),
            new Page(ModelIcons.Of(Goods.Coin), view.SellExchangeTabView),
            new Page(ModelIcons.Basket, view.BuyExchangeTabView));
        // The window's own object serves as the toggle group that the view uses for the two tabs.
        view.ToggleGroup = window.Object;

        // The background button comes first, so it lies behind everything else and only gets the
        // clicks that nothing in front of it catches.
        return view.Stretched().And(view.FadeGroup).With(
            view.CloseBackgroundBtn = Buttons.Background(),
            Shelf.BehindShelf(Merchant),
            Elements.Balance(),
            view.Body = window.RectOf());
    }

    /// <summary>The merchant behind his scales.</summary>
    private static Image Merchant => PersonScenes.BesideWindow(new SceneObject("Merchant")
    {
        Children = { Pictures.Put(Stalls.Scales[2], 0.1f, 0, -0.9f), Townsfolk.Merchants[0].Build().Put(0.05f, 0, 1.1f, 6) },
    }, 1.5f);

    /// <summary>The popup in which the player selects the amount with a slider.</summary>
    public static UiExchangePopupView Amount()
    {
        var view = new UiExchangePopupView
        {
            FadeGroup = new FadeGroup(),
            AvailableColor = Tone.Writing,
            UnavailableColor = Tone.Danger.Color,
        };
        // The warning and the two buttons share the strip at the bottom, 130 and 112 high, so only
        // one of the three can be readable at a time. Further up, the amounts end at 230 and the
        // slider starts at 262, which leaves a gap of 32.
        return view.Stretched().And(view.FadeGroup).With(
            view.CloseBackgroundBtn = Buttons.Background(),
            Elements.Balance(),
            view.Body = Windows.Small(Labels.Bright("", 50).Localized(view, "ui_market_caption"), view.CloseBtn = Buttons.Close(),
                BothAmounts(view).Along(Side.Top, 230),
                view.CurrencySrcSlider = Bars.Adjustable(Tone.Buy, 620).At(Side.Top, 0, -262),
                view.NotEnoughCurrencyText = Elements.Centred(
                    Labels.Plain("", 36, Tone.Danger.Color).Localized(view, "ui_market_notenough"), wraps: true)
                        .Along(Side.Bottom, 130),
                view.SellBtn = Buttons.Of(Tone.Buy, Labels.Bright("", 44).Localized(view, "ui_market_sell")).Sized(380, 112)
                    .At(Side.Bottom).AsDefault(),
                view.BuyBtn = Buttons.Of(Tone.Buy, Labels.Bright("", 44).Localized(view, "ui_market_buy")).Sized(380, 112)
                    .At(Side.Bottom).AsDefault()).RectOf());
    }

    /// <summary>The goods that the player gives, and those that he gets for them.</summary>
    private static Row BothAmounts(UiExchangePopupView view) => new Row { Spacing = 60, Alignment = Side.Center }.With(
        AmountOf(view.CurrencySrcImg = Elements.Icon(130), view.CurrencySrcAmount = Labels.Amount("", 42),
            view.CurrencySrcName = Labels.Plain("", 30)),
        Labels.Icon(UiIcons.ArrowRight, 90, Tone.Buy.Color),
        AmountOf(view.CurrencyDsrImg = Elements.Icon(130), view.CurrencyDsrAmount = Labels.Amount("", 42),
            view.CurrencyDsrName = Labels.Plain("", 30)));

    /// <summary>A smaller market, in which goods are only sold all at once.</summary>
    public static UiItemSellView WholeStocks()
    {
        var view = new UiItemSellView { FadeGroup = new FadeGroup() };
        // This column has two roles: it is the root that receives the entries, and the content
        // that the scroll view below moves. Both must refer to the same column, or the entries
        // would appear outside the scrolling area.
        var list = new Column { Spacing = 18, Stretches = true, Padding = new Margins(22, 8, 20, 24) };
        view.CollectionUiItemSellItems = new()
        {
            CollectionTemplate = new("Stock", static () => Stock().Object),
            CollectionRoot = list.InRect().Object,
        };
        return view.Stretched().And(view.FadeGroup, view.CollectionUiItemSellItems).With(
            view.ButtonCloseBack = Buttons.Background(),
            view.Body =
                Windows.Middle(Labels.Bright("", 50).Localized(view, "ui_market_caption"), view.ButtonClose = Buttons.Close(),
                Lists.Scrolling(new ScrollView().With(list)).Stretched()).RectOf());
    }

    /// <summary>
    /// One entry of WholeStocks: the goods and what they are exchanged for on the left, and two
    /// ways to exchange them on the right, plainly or through the button with the film icon.
    /// </summary>
    private static UiItemSellItemView Stock()
    {
        var view = new UiItemSellItemView();
        // Each button needs a cover of its own, since an element can only have one parent. Their
        // objects are stored in the view, so that each cover can be switched separately.
        var emptyBasket = EmptyBasket();
        var emptyRewardBasket = EmptyBasket();
        view.ButtonExchangeEmpty = emptyBasket.Object;
        view.ButtonExchangeRewardEmpty = emptyRewardBasket.Object;

        // The column's height of 178 is the sum of two boxes of 84 and the spacing of 10. In each
        // box the cover follows the button, so it is drawn in front of it.
        return view.High(206).With(
            new Image(Panels.CardBox) { CatchesPointer = false }.Stretched(),
            new Row { Spacing = 34, Padding = new Margins(24, 24, 10, 18), Alignment = Side.Left }.Stretched().With(
                view.SourceCurrency = Cells.Good(156),
                Labels.Icon(UiIcons.ArrowRight, 90, Tone.Buy.Color),
                view.TargetCurrency = Cells.Good(156)),
            new Column { Spacing = 10, Stretches = true }.Sized(330, 178).At(Side.Right, -28, 4).With(
                new Box().High(84).With(
                    (view.ButtonExchange = Buttons.Of(Tone.Buy, Labels.Bright("", 38).Localized(view, "ui_market_sell_all")))
                        .Stretched(),
                    emptyBasket),
                new Box().High(84).With(
                    (view.ButtonExchangeReward = Buttons.Of(Tone.Reward, Labels.Icon(UiIcons.Film, 52),
                        view.TargetCurrencyReward = Elements.Amount(40))).Stretched(),
                    emptyRewardBasket)));
    }

    /// <summary>Covers the button of goods that the player hasn't got.</summary>
    private static Image EmptyBasket() =>
        new Image(Panels.SlotBox) { CatchesPointer = false }.Stretched().With(Cells.Silhouette(96, ModelIcons.Basket));

    /// <summary>
    /// The cell takes 180 at the top and the name 44 at the bottom, which leaves 6 of the height of
    /// 230. That height matches the strip that Amount reserves, so both have to change together.
    /// With the arrow and the spacing, the whole row needs 250 + 60 + 90 + 60 + 250 = 710 in width.
    /// </summary>
    private static Box AmountOf(Image icon, Text amount, Text name) => new Box().Sized(250, 230).With(
        new Image(Panels.CellBox) { CatchesPointer = false }.Sized(180, 180).At(Side.Top).With(
            icon.At(Side.Center, 0, 14), amount.Sized(170, 52).At(Side.Bottom, 0, 10)),
        Elements.Centred(name).Along(Side.Bottom, 44));

    private static SellExchangeTabView SellPage()
    {
        var view = new SellExchangeTabView();
        // Each collection needs a root of its own, hence two rows. They are put into one scrolling
        // row below, the unused goods first, so that the player sees a single list.
        var unusedGoods = Cards();
        var usedGoods = Cards();
        view.UnusedItemsCollection = new()
        {
            CollectionTemplate = new("Leftover", static () => SaleCard(Panels.SpecialBox).Object),
            CollectionRoot = unusedGoods.Object,
        };
        view.UsedItemsCollection = new()
        {
            CollectionTemplate = new("Sale", static () => SaleCard(Panels.CardBox).Object),
            CollectionRoot = usedGoods.Object,
        };

        // The ribbon has the same colour as the cards of these goods.
        var leftovers = new Column { Spacing = 16, Alignment = Side.Center }.Stretched().With(
            Panels.Ribbon(Tone.Reward, Labels.Bright("", 40).Localized(view, "ui_market_unused")),
            view.SellAllUnusedBtn = Buttons.Of(Tone.Buy, Labels.Bright("", 42).Localized(view, "ui_market_sell_all"),
                Labels.Icon(ModelIcons.Of(Goods.Coin), 66), view.TotalSoldRevenueText = Labels.Number("", 46)).Sized(600, 116));
        // Only the ribbon and the button that sells everything belong to this root. Hiding it
        // leaves the cards on the shelf untouched.
        view.UnusedItemsRoot = leftovers.Object;
        // The message about an empty shelf lies in the same shelf content as the cards, and its
        // object is kept so that it can be shown when there is nothing to sell.
        return view.Stretched().And(view.UnusedItemsCollection, view.UsedItemsCollection).With(
            Shelf.Details(leftovers),
            Shelf.ShelfContent(ShelfWindow.ScrollingRow(ShelfWindow.EntryRow().With(unusedGoods, usedGoods)),
                view.ItemExchangeNothingRoot = Lists.EmptyShelf(ModelIcons.Basket,
                    Labels.Plain("", 40).Localized(view, "ui_market_nothing")).Object));
    }

    /// <summary>
    /// Unlike the page for selling, this one has a single collection and puts nothing into the
    /// details area above the shelf.
    /// </summary>
    private static BuyExchangeTabView BuyPage()
    {
        var view = new BuyExchangeTabView();
        var list = ShelfWindow.EntryRow();
        view.ItemCollection = new()
        {
            CollectionTemplate = new("Purchase", static () => PurchaseCard().Object),
            CollectionRoot = list.Object,
        };
        return view.Stretched().And(view.ItemCollection).With(Shelf.ShelfContent(ShelfWindow.ScrollingRow(list)));
    }

    /// <summary>
    /// Fitting makes the row as wide as its cards, so that SellPage can line up two of these rows
    /// without overlaps.
    /// </summary>
    private static Row Cards() => new Row { Spacing = ShelfWindow.Gap }.Fitting();

    /// <summary>
    /// The box is the only difference between cards of unused and used goods. The amount is added
    /// after the card's face, as its strip from 102 to 146 lies over the icon, which spans 40 to
    /// 152. The left margin of 80 moves it away from the icon's centre.
    /// </summary>
    private static SellCurrencyItemView SaleCard(RoundedBox box)
    {
        var view = new SellCurrencyItemView();
        return view.Sized(CardWidth, CardHeight).With(
            Card(box, view.CurrencySrcBigImg = Elements.Icon(112), view.CurrencySrcName = Labels.Plain("", 28)),
            (view.CurrencySrcAmount = Labels.Amount("", 34)).Along(Side.Top, 44, new Margins(80, 20, 102, 0)),
            view.SellBtn = PriceButton(
                view.CurrencyDsrSmallImg = Elements.Icon(50), view.CurrencyDsrAmount = Labels.Number("", 36)));
    }

    /// <summary>
    /// The price button and the required level take the same place at the foot, so only one of
    /// ActiveView and LockedView should be active. The button sits in a stretched box, which lets
    /// the view switch it without touching the button itself.
    /// </summary>
    private static BuyCurrencyItemView PurchaseCard()
    {
        var view = new BuyCurrencyItemView { AvailableColor = Color.White, UnavailableColor = Tone.Lacking };
        return view.Sized(CardWidth, CardHeight).With(
            Card(Panels.CardBox, view.DesiredCurrencyIconImg = Elements.Icon(112),
                view.DesiredCurrencyName = Labels.Plain("", 28)),
            view.ActiveView = new Box().Stretched().With(view.BuyBtn = PriceButton(view.SourceCurrencyIconImg = Elements.Icon(50),
                view.SourceCurrencyRateText = Labels.Number("", 36))).Object,
            view.LockedView = new Row { Spacing = 8, Alignment = Side.Center }.AtFoot().With(
                Labels.Plain("", 28, Tone.Faint).Localized(view, "ui_market_level"),
                view.LockedLevelText = Labels.Plain("", 28, Tone.Faint)).Object);
    }

    /// <summary>
    /// The name's strip spans 8 to 46 from the top and the icon starts at 40, so the name comes
    /// second to stay in front where they meet. Centred changes the given text and returns it, so
    /// the reference that the caller stored in its view stays valid.
    /// </summary>
    private static Image Card(RoundedBox box, Image icon, Text name) => new Image(box) { CatchesPointer = false }
        .Stretched().With(icon.At(Side.Top, 0, -40), Elements.Centred(name).Along(Side.Top, 38, new Margins(12, 12, 8, 0)));

    private static Button PriceButton(Image icon, Text amount) => Buttons.Of(Tone.Buy, icon, amount).AtFoot();

    /// <summary>
    /// Returns the part with its own type, so that callers can still assign it to a typed field
    /// such as BuyBtn. On a card of 200 by 232 the part is 200 - 12 - 12 = 176 wide and starts 232
    /// - 18 - 70 = 144 below the top.
    /// </summary>
    private static T AtFoot<T>(this T part) where T : SceneComponent =>
        part.Along(Side.Bottom, 70, new Margins(12, 12, 0, 18));
}
