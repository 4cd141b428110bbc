/*
 * Builds the market's sign in two forms: a list with a line for each price, and a compact row of
 * icons for all goods. Prices assembles the view with the list and a warning, then calls
 * GoodsSummary for the row. Both forms get their entries from static templates, whose factories
 * create a new part on each call.
 */
using Content.Models;
using Content.Theme;
using Game.Goods;
using Game.Trade;

namespace Content.Screens;

/// <summary>The sign above the market's scales, with the prices of the goods that it accepts.</summary>
internal static class MarketSigns
{
    /// <summary>
    /// The width leaves out 40 units for the list's padding of 20 on either side, so change both
    /// together.
    /// </summary>
    private static readonly Template<UiCurrencySellItem> PriceTemplate = new("Line", () =>
    {
        var view = new UiCurrencySellItem();
        return view.Sized(WorldBoards.Width - 40, 62).With(
            (view.UiCurrencyViewFrom = Elements.Amount(44)).At(Side.Left, 4, 0),
            Labels.Icon(UiIcons.ArrowRight, 46, Tone.Buy.Light).At(Side.Left, 124, 0),
            (view.UiCurrencyViewTo = Elements.Amount(44)).At(Side.Left, 176, 0)).Object;
    });

    private static readonly Template<UiCurrencyView> GoodsTemplate = new("Goods", () => Elements.Amount(64).Object);

    public static UiResourcesDisposeView Prices()
    {
        var view = new UiResourcesDisposeView
        {
            FadeGroup = new FadeGroup(),
            CollectionUiCurrencySellItem = new() { CollectionTemplate = PriceTemplate },
            IconsFullUiList =
            [
                ModelIcons.Of(Goods.Wood),
                ModelIcons.Of(Goods.Pear),
                ModelIcons.Of(Goods.Plank),
            ],
        };
        var priceList = new Image(WorldBoards.GoodsBox) { CatchesPointer = false }.Wide(WorldBoards.Width).Fitting(Axes.Vertical)
            .And(new Column { Padding = new Margins(20, 16), Alignment = Side.Right }).With(
                new Box().Fitting().And(new Column(), view.CollectionUiCurrencySellItem));
        view.RootInventory = priceList.Object;
        // Free keeps the warning out of the column's layout. Otherwise, it would take up space
        // below the list and push it upwards.
        var emptyWarning = new Image(Tone.Danger.Plate) { CatchesPointer = false }.Sized(84, 84)
            .At(Side.TopRight, Side.Center, 24, -6).Free().With(Labels.Icon(UiIcons.Notice, 56));
        view.RootIsEmpty = emptyWarning.Object;
        view.Sized(860, 480).And(view.FadeGroup).With(
            // The warning is at the corner of the board.
            new Box().Fitting().At(Side.Bottom).And(new Column { Alignment = Side.Center }).With(priceList, emptyWarning));
        // Only the list counts as the body, without the warning that sticks out at its corner.
        view.Body = priceList.Rect;
        // The view holds just a reference to the summary, which has no parent yet. The caller has
        // to place it in its own zone.
        view.RootFullUIFromLevel = GoodsSummary(view).Object;
        return view;
    }

    /// <summary>
    /// Icons of all goods, which replace the list when there are too many prices for a sign. They belong to another zone, so
    /// they aren't a part of the view.
    /// </summary>
    private static Image GoodsSummary(UiResourcesDisposeView view)
    {
        // Assigned before the tree is built, because And attaches it to the inner box, whose row
        // lines up the icons.
        view.CollectionCurrencyViewIsInventory = new() { CollectionTemplate = GoodsTemplate };
        return new Image(WorldBoards.GoodsBox) { CatchesPointer = false }.Fitting().At(Side.Bottom)
            .And(new Row { Spacing = 12, Alignment = Side.Center, Padding = new Margins(24, 14) }).With(
                new Box().Fitting().And(new Row { Spacing = 6, Alignment = Side.Center },
                    view.CollectionCurrencyViewIsInventory),
                Labels.Icon(UiIcons.ArrowRight, 56, Tone.Buy.Light),
                new Box().Sized(90, 90).With(
                    view.ImageCurrencyExchange = Elements.Icon(90).At(Side.Center),
                    view.TextCurrencyExchangeCount = Labels.Number("", 48).Sized(130, 60).At(Side.BottomRight, 16, 0)));
    }
}
