using Content.Theme;
using Engine.Scenes;
using Engine.Ui;
using Engine.Ui.Layout;
using Game.Workshops;

namespace Content.Screens;

/// <summary>Beside a workshop: what goes in and how much of it waits there, what comes out, and the ways to hurry it.</summary>
internal static class WorkshopSigns
{
    private static readonly Template<UiCurrencyConverterItem> InputTemplate = new("Input", static () => Goods().Object);

    public static UiCurrencyConverterView Converter()
    {
        var view = new UiCurrencyConverterView { ConverterOnView = new CurrencyConverterOnView(), UiCurrencyViewBaseOut = Goods() };
        var work = view.ConverterOnView;
        work.CollectionCurrencyView = new() { CollectionTemplate = InputTemplate };
        var progress = Tags.Progress(work.ImageCurrencyOutProgress = new Image(Tone.Buy.Bar))
            .With((work.ImageCurrencyOutProgressMegaSpeed = new Image(Tone.Reward.Bar) { CatchesPointer = false })
                .Stretched(new Margins(11, 11, 5, 9)));
        return view.Sized(Tags.Width, 460).With(
            Tags.Board(
                work.Fitting().And(new Column()).With(work.CollectionCurrencyView.Fitting().And(new Column()), progress),
                view.UiCurrencyViewBaseOut.With(
                    view.RootIsFull = Labels.Sign(Signs.Check, 70, Tone.Buy.Light).At(Side.Right, -6, 0).Object),
                new Box().Lay(Labels.Icon(Portraits.Of(Models.Tools.Basket, new(90, 0, 0)), 1),
                    view.TextStateOnOutCount = Labels.Number("", 74))).At(Side.Bottom),
            view.StateMegaSpeed = new Image(Tone.Reward.Plate) { CatchesPointer = false }.Sized(Tags.Width, 110).At(Side.Top)
                .And(Motions.Part()).With(
                    Labels.Sign(Signs.Bolt, 80).At(Side.Left, 16),
                    view.TextTimerMegaSpeed = Labels.Number("", 70).Stretched(new Margins(100, 16, 0, 0))).Object,
            view.ButtonSpeedup = Pieces.Watch(84, Labels.Sign(Signs.Bolt, 84)).Sized(Tags.Width, 120).And(Motions.Part())
                .At(Side.Top),
            view.ButtonTickets = Pieces.UseTicket(84, Labels.Sign(Signs.Bolt, 84)).Sized(Tags.Width, 120).At(Side.Top));
    }

    private static UiCurrencyConverterItem Goods()
    {
        var view = new UiCurrencyConverterItem
        {
            Icon = new Image { CatchesPointer = false },
            TextCaptionRecipe = Labels.Number("", 74),
            TextCaptionCount = Labels.Number("", 50).Sized(90, 60).At(Side.Right, -4, 0),
        };
        return view.Lay(view.Icon, view.TextCaptionRecipe).With(view.TextCaptionCount);
    }
}
