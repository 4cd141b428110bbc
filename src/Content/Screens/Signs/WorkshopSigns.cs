/*
 * Builds the sign that WorldSigns wraps in its Workshop template. Converter creates the view and
 * its nested ConverterOnView first, then makes the visible parts and stores each in a property of
 * one of the two, often in the same expression that places it in the layout. GoodsItem builds an
 * icon with its numbers, directly for the product and through InputTemplate for the required
 * goods. Texts for amounts and times start empty and bars start at zero, so nothing here depends
 * on the state of a workshop.
 */
using Content.Models;
using Content.Theme;
using Game.Workshops;

namespace Content.Screens;

/// <summary>
/// The sign above a workshop, in a single line: the stock or the required goods, the product, and buttons that speed up the
/// work.
/// </summary>
internal static class WorkshopSigns
{
    private const float FontSize = 58;
    /// <summary>
    /// WorldSigns.CreateTimer adds the same 24 to the cell height, so change both to keep the
    /// buttons of the two signs alike.
    /// </summary>
    private const float ButtonHeight = WorldBoards.CellHeight + 24;

    /// <summary>
    /// One template serves all workshop signs. Its factory calls GoodsItem on each run, so no two
    /// inputs share an icon or a text.
    /// </summary>
    private static readonly Template<UiCurrencyConverterItem> InputTemplate = new("Input", static () => GoodsItem().Object);

    public static UiCurrencyConverterView Converter()
    {
        var view = new UiCurrencyConverterView
        {
            ConverterOnView = new CurrencyConverterOnView(),
            UiCurrencyViewBaseOut = GoodsItem(),
        };
        var converterOnView = view.ConverterOnView;
        // The layout below places this collection, so it has to exist by then.
        converterOnView.CollectionCurrencyView = new() { CollectionTemplate = InputTemplate };
        var stock = new Box().Fitting().And(Line()).With(
            Labels.Icon(ModelIcons.Basket, WorldBoards.CellHeight),
            view.TextStateOnOutCount = Labels.Number("", FontSize));
        // The box holds both the basket and the number, so switching this one object shows or
        // hides them together.
        view.RootStock = stock.Object;

        // Kept in a variable because it is needed twice: as content of the button and as
        // RootIconRest, which lets it be switched without touching the bolt.
        var restIcon = Labels.Icon(UiIcons.Rest, 56, Tone.Reward.Light);
        view.ButtonSpeedup = Elements.AdButton(56, restIcon, Labels.Icon(UiIcons.Bolt, 60))
            .Sized(170, ButtonHeight).And(Motions.Pop());
        view.ButtonSpeedup.RootIconRest = restIcon.Object;

        // Both bars are stretched over the same track with the same inset of 3, so they overlap
        // exactly and differ only in colour and in the property that refers to them.
        var progress = WorldBoards.Track().With((converterOnView.ImageCurrencyOutProgress = Bar(Tone.Buy)).Stretched(3),
            (converterOnView.ImageCurrencyOutProgressMegaSpeed = Bar(Tone.Reward)).Stretched(3));
        return view.Sized(WorldBoards.Width, WorldBoards.CellHeight).At(Side.Bottom).With(
            new Row { Spacing = 10, Alignment = Side.Center }.Fitting().At(Side.Bottom).With(
                WorldBoards.Strip(
                    stock,
                    converterOnView.Fitting().And(Line()).With(converterOnView.CollectionCurrencyView.Fitting().And(Line())),
                    Labels.Icon(UiIcons.ArrowRight, 44, Tone.Buy.Light),
                    view.UiCurrencyViewBaseOut.With(view.RootIsFull = Labels.Icon(UiIcons.Check, 60, Tone.Buy.Light).Object),
                    progress),
                view.StateMegaSpeed = new Image(Tone.Reward.Plate) { CatchesPointer = false }.High(ButtonHeight)
                    .Fitting(Axes.Horizontal).And(Motions.Pop(), Panels.Row(4, new Margins(16, 0))).With(
                        Labels.Icon(UiIcons.Bolt, 60), view.TextTimerMegaSpeed = Labels.Number("", FontSize)).Object,
                view.ButtonSpeedup,
                // This button is as dark as the sign next to it. A bright button in the world would look like something
                // to buy.
                view.ButtonTickets = HudStyle.Button(WorldBoards.Box).High(ButtonHeight).Fitting(Axes.Horizontal)
                    .And(Panels.Row(10, new Margins(18, 0)), Motions.Press()).With(
                        Labels.Icon(ModelIcons.Of(Goods.Ticket), 70),
                        Labels.Bright("", 46).Localized(view, "ui_popupSpeedUp_caption"))));
    }

    private static Image Bar(Tone tone) => new(tone.Bar) { CatchesPointer = false, Fill = 0 };

    private static Row Line() => new() { Alignment = Side.Center };

    private static UiCurrencyConverterItem GoodsItem()
    {
        // The count starts hidden, so a new item shows only its icon and the recipe text.
        var view = new UiCurrencyConverterItem
        {
            Icon = new Image { CatchesPointer = false },
            TextCaptionRecipe = Labels.Number("", FontSize),
            TextCaptionCount = Labels.Number("", FontSize).Hidden(),
        };
        return view.Fitting().And(Line())
            .With(view.Icon.Sized(WorldBoards.CellHeight, WorldBoards.CellHeight), view.TextCaptionRecipe,
            view.TextCaptionCount);
    }
}
