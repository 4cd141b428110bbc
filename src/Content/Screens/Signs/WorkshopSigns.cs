using Content.Theme;
using Game.Workshops;

namespace Content.Screens;

/// <summary>
/// The sign above a workshop, in a single line: the stock or the required goods, the product, and buttons that speed up the
/// work.
/// </summary>
internal static class WorkshopSigns
{
    private const float FontSize = 58, ButtonHeight = Tags.CellHeight + 24;

    private static readonly Template<UiCurrencyConverterItem> InputTemplate = new("Input", static () => Goods().Object);

    public static UiCurrencyConverterView Converter()
    {
        var view = new UiCurrencyConverterView { ConverterOnView = new CurrencyConverterOnView(), UiCurrencyViewBaseOut = Goods() };
        var work = view.ConverterOnView;
        work.CollectionCurrencyView = new() { CollectionTemplate = InputTemplate };
        var stock = new Box().Fitting().And(Line()).With(
            Labels.Icon(Portraits.Basket, Tags.CellHeight),
            view.TextStateOnOutCount = Labels.Number("", FontSize));
        view.RootStock = stock.Object;
        var rest = Labels.Sign(Signs.Rest, 56, Tone.Reward.Light);
        view.ButtonSpeedup = Pieces.Watch(56, rest, Labels.Sign(Signs.Bolt, 60)).Sized(170, ButtonHeight).And(Motions.Part());
        view.ButtonSpeedup.RootIconRest = rest.Object;
        var progress = Tags.Track().With((work.ImageCurrencyOutProgress = Bar(Tone.Buy)).Stretched(3),
            (work.ImageCurrencyOutProgressMegaSpeed = Bar(Tone.Reward)).Stretched(3));
        return view.Sized(Tags.Width, Tags.CellHeight).At(Side.Bottom).With(
            new Row { Spacing = 10, Alignment = Side.Center }.Fitting().At(Side.Bottom).With(
                Tags.Strip(
                    stock,
                    work.Fitting().And(Line()).With(work.CollectionCurrencyView.Fitting().And(Line())),
                    Labels.Sign(Signs.ArrowRight, 44, Tone.Buy.Light),
                    view.UiCurrencyViewBaseOut.With(view.RootIsFull = Labels.Sign(Signs.Check, 60, Tone.Buy.Light).Object),
                    progress),
                view.StateMegaSpeed = new Image(Tone.Reward.Plate) { CatchesPointer = false }.High(ButtonHeight)
                    .Fitting(Axes.Horizontal).And(Motions.Part(), Panels.Line(4, new Margins(16, 0))).With(
                        Labels.Sign(Signs.Bolt, 60), view.TextTimerMegaSpeed = Labels.Number("", FontSize)).Object,
                view.ButtonSpeedup,
                // As dark as the sign next to it. A bright button in the world would look like something to buy.
                view.ButtonTickets = Glass.Button(Tags.Box).High(ButtonHeight).Fitting(Axes.Horizontal)
                    .And(Panels.Line(10, new Margins(18, 0)), Motions.Press()).With(
                        Labels.Icon(Portraits.Of(Models.Goods.Ticket), 70),
                        Labels.Bright("", 46).Says(view, "ui_popupSpeedUp_caption"))));
    }

    private static Image Bar(Tone tone) => new(tone.Bar) { CatchesPointer = false, Fill = 0 };

    private static Row Line() => new() { Alignment = Side.Center };

    private static UiCurrencyConverterItem Goods()
    {
        var view = new UiCurrencyConverterItem
        {
            Icon = new Image { CatchesPointer = false },
            TextCaptionRecipe = Labels.Number("", FontSize),
            TextCaptionCount = Labels.Number("", FontSize).Hidden(),
        };
        return view.Fitting().And(Line()).With(view.Icon.Sized(Tags.CellHeight, Tags.CellHeight), view.TextCaptionRecipe,
            view.TextCaptionCount);
    }
}
