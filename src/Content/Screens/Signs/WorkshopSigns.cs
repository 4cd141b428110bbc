using Content.Theme;
using Engine.Drawing;
using Engine.Scenes;
using Engine.Ui;
using Engine.Ui.Layout;
using Game.UiViews;

namespace Content.Screens;

/// <summary>Over a workshop: what goes in, what comes out, and the ways to hurry it.</summary>
internal static class WorkshopSigns
{
    private static readonly Template<UiCurrencyConverterItem> InputTemplate = new("Input", () => Goods(150).Object);

    public static UiCurrencyConverterView Converter()
    {
        var view = new UiCurrencyConverterView { ConverterOnView = Work(), UiCurrencyViewBaseOut = Goods(170) };
        return view.Sized(860, 460).With(
            new Image(Panels.ShadeBox) { CatchesPointer = false }.Sized(720, 250).At(Side.Bottom),
            new Row { Spacing = 26, Alignment = Side.Center }.Sized(700, 240).At(Side.Bottom).With(
                view.ConverterOnView,
                view.UiCurrencyViewBaseOut),
            // What waits to be used, below its picture.
            view.TextStateOnOutCount = Labels.Number("", 70).Sized(170, 80).At(Side.BottomLeft, 184, 12),
            view.RootIsFull = new Image(Tone.Danger.Plate) { CatchesPointer = false }.Sized(100, 100)
                .At(Side.BottomRight, -40, 200).With(Labels.Sign(Signs.Notice, 68)).Object,
            view.StateMegaSpeed = new Image(Tone.Reward.Plate) { CatchesPointer = false }.Sized(330, 110).At(Side.Bottom, 0, 236)
                .And(Motions.Part()).With(
                    Labels.Sign(Signs.Bolt, 80).At(Side.Left, 16),
                    view.TextTimerMegaSpeed = Labels.Number("", 70).Stretched(new Margins(100, 16, 0, 0))).Object,
            view.ButtonSpeedup = Pieces.Watch(84, Labels.Sign(Signs.Bolt, 84)).Sized(280, 150).And(Motions.Part())
                .At(Side.Bottom, 0, 236),
            view.ButtonTickets = Pieces.UseTicket(84, Labels.Sign(Signs.Bolt, 84)).Sized(280, 150).At(Side.Bottom, 0, 236));
    }

    private static CurrencyConverterOnView Work()
    {
        var view = new CurrencyConverterOnView();
        view.CollectionCurrencyView = new() { CollectionTemplate = InputTemplate };
        return view.And(new Row { Spacing = 16, Alignment = Side.Center }).With(
            new Row { Spacing = 10, Alignment = Side.Center }.And(view.CollectionCurrencyView),
            new Box().Sized(110, 110).With(
                Labels.Sign(Signs.ArrowRight, 96, Color.Hex("#8FA6D6")),
                view.ImageCurrencyOutProgress = Labels.Sign(Signs.ArrowRight, 96, Tone.Buy.Light),
                view.ImageCurrencyOutProgressMegaSpeed = Labels.Sign(Signs.ArrowRight, 96, Tone.Reward.Color)));
    }

    private static UiCurrencyConverterItem Goods(float size)
    {
        var view = new UiCurrencyConverterItem();
        return view.Sized(size, 220).With(
            view.Icon = Pieces.Icon(size).At(Side.Top),
            view.TextCaptionRecipe = Labels.Number("", 56).Sized(90, 60).At(Side.TopRight, 10, 0),
            view.TextCaptionCount = Labels.Number("", 70).Sized(size + 20, 80).At(Side.Bottom));
    }
}
