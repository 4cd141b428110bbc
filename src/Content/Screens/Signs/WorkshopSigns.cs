using Content.Theme;
using Game.Workshops;

namespace Content.Screens;

/// <summary>
/// For who brings something to a workshop, in one short line: how much waits there or else what goes in, what comes out, and
/// the ways to hurry it.
/// </summary>
internal static class WorkshopSigns
{
    private const float Letters = 58, ButtonHeight = Tags.CellHeight + 24;

    private static readonly Template<UiCurrencyConverterItem> InputTemplate = new("Input", static () => Goods().Object);

    public static UiCurrencyConverterView Converter()
    {
        var view = new UiCurrencyConverterView { ConverterOnView = new CurrencyConverterOnView(), UiCurrencyViewBaseOut = Goods() };
        var work = view.ConverterOnView;
        work.CollectionCurrencyView = new() { CollectionTemplate = InputTemplate };
        var stock = new Box().Fitting().And(Line()).With(
            Labels.Icon(Portraits.Basket, Tags.CellHeight),
            view.TextStateOnOutCount = Labels.Number("", Letters));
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
                        Labels.Sign(Signs.Bolt, 60), view.TextTimerMegaSpeed = Labels.Number("", Letters)).Object,
                view.ButtonSpeedup,
                // As quiet as the sign beside it: in the world a bright button looks like something to buy.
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
            TextCaptionRecipe = Labels.Number("", Letters),
            TextCaptionCount = Labels.Number("", Letters).Hidden(),
        };
        return view.Fitting().And(Line()).With(view.Icon.Sized(Tags.CellHeight, Tags.CellHeight), view.TextCaptionRecipe,
            view.TextCaptionCount);
    }
}
