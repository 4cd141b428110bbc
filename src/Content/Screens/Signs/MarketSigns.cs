using Content.Theme;
using Engine.Scenes;
using Engine.Ui;
using Engine.Ui.Layout;
using Game.UiViews;

namespace Content.Screens;

/// <summary>Over the scales: what they take, and what they pay for it.</summary>
internal static class MarketSigns
{
    private static readonly Template<UiCurrencySellItem> Line = new("Line", () =>
    {
        var view = new UiCurrencySellItem();
        return view.Fitting().And(new Row { Spacing = 14, Alignment = Side.Center }).With(
            view.UiCurrencyViewFrom = Pieces.Amount(58),
            Labels.Sign(Signs.ArrowRight, 60, Tone.Buy.Light),
            view.UiCurrencyViewTo = Pieces.Amount(58)).Object;
    });

    private static readonly Template<UiCurrencyView> Goods = new("Goods", () => Pieces.Amount(58).Object);

    public static UiResourcesDisposeView Prices()
    {
        var view = new UiResourcesDisposeView
        {
            FadeGroup = new FadeGroup(),
            CollectionUiCurrencySellItem = new() { CollectionTemplate = Line },
            IconsFullUiList = [Portraits.Of(Models.Goods.Wood), Portraits.Of(Models.Goods.Pear), Portraits.Of(Models.Goods.Plank)],
        };
        var lines = new Image(Panels.ShadeBox) { CatchesPointer = false }.Fitting()
            .And(new Column { Spacing = 6, Alignment = Side.Center, Padding = new Margins(30, 20) },
                view.CollectionUiCurrencySellItem);
        view.RootInventory = lines.Object;
        var empty = new Image(Tone.Danger.Plate) { CatchesPointer = false }.Sized(84, 84)
            .At(Side.TopRight, Side.Center, -6, -6).Free().With(Labels.Sign(Signs.Notice, 56));
        view.RootIsEmpty = empty.Object;
        view.Sized(860, 480).And(view.FadeGroup).With(
            // One of the two is shown, and the mark is at its corner.
            new Box().Fitting().At(Side.Bottom).And(new Column { Alignment = Side.Center }).With(lines, Market(view), empty));
        view.Body = lines.Rect;
        return view;
    }

    /// <summary>Once there are too many prices for a sign.</summary>
    private static Image Market(UiResourcesDisposeView view)
    {
        view.CollectionCurrencyViewIsInventory = new() { CollectionTemplate = Goods };
        var market = new Image(Panels.ShadeBox) { CatchesPointer = false }.Fitting()
            .And(new Row { Spacing = 30, Alignment = Side.Center, Padding = new Margins(34, 24) }).With(
                new Box().Fitting().And(new Row { Spacing = 14, Alignment = Side.Center },
                    view.CollectionCurrencyViewIsInventory),
                Labels.Sign(Signs.ArrowRight, 84, Tone.Buy.Light),
                new Box().Sized(110, 110).With(
                    view.ImageCurrencyExchange = Pieces.Icon(110).At(Side.Center),
                    view.TextCurrencyExchangeCount = Labels.Number("", 58).Sized(160, 70).At(Side.BottomRight, 20, 0)));
        view.RootFullUIFromLevel = market.Object;
        return market;
    }
}
