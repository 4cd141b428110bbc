using Content.Theme;
using Game.Ui;
using Game.UiViews;

namespace Content.Screens;

/// <summary>Small windows in front of all others.</summary>
internal static class Messages
{
    public static UiNotificationOk Note()
    {
        var view = new UiNotificationOk { FadeGroup = new FadeGroup() };
        return view.Stretched().And(view.FadeGroup).With(
            view.ButtonCloseBg = Buttons.Background(),
            view.Body = Sheet(view.TextDescription = Elements.Centred(Labels.Plain("", 42), wraps: true),
                view.ButtonOk = Buttons.Free(Labels.Icon(UiIcons.Check, 64)).AsDefault().Sized(230, 104)).RectOf());
    }

    public static UiNotificationOkCancel Question()
    {
        var view = new UiNotificationOkCancel { FadeGroup = new FadeGroup() };
        return view.Stretched().And(view.FadeGroup).With(
            Buttons.Background(),
            view.Body = Sheet(view.TextDescription = Elements.Centred(Labels.Plain("", 42), wraps: true),
                view.ButtonCancel = Buttons.Of(Tone.Wood, Labels.Icon(UiIcons.Close, 60)).Sized(230, 104),
                view.ButtonOk = Buttons.Free(Labels.Icon(UiIcons.Check, 64)).Sized(230, 104)).RectOf());
    }

    /// <summary>
    /// The message that the game can't be saved. It stays visible meanwhile, without covering anything important.
    /// </summary>
    public static UiSaveErrorView NotSaved()
    {
        var view = new UiSaveErrorView { TextError = Labels.Plain("", 30, Color.White) };

        // The text contains the path of a file, which can be long.
        view.TextError.Wraps = true;

        // The message is below the mission, the hints and the countdown to defeat.
        var plate = new Image(Panels.ShadeBox) { CatchesPointer = false }.Sized(980, 76)
            .And(new EdgeLineItem(EdgeLine.Tasks, 3));
        return view.Stretched().And(new SafeArea()).With(plate.With(
            Labels.Icon(UiIcons.Close, 44, Tone.Danger.Color).At(Side.Left, 34, 0),
            view.TextError.Stretched(new Margins(100, 30, 8, 8)))).Hidden();
    }

    /// <summary>A window that is as high as its text.</summary>
    /// <param name="leave">The button that Escape presses.</param>
    private static Image Sheet(Text words, Button leave, params ReadOnlySpan<UiPart> others) =>
        new Image(Panels.SheetBox).Wide(900).Fitting(Axes.Vertical).At(Side.Center).And(new FocusScope { Cancel = leave },
            new Column { Spacing = 40, Stretches = true, Alignment = Side.Center, Padding = new Margins(60, 60, 60, 52) }).With(
            words,
            new Row { Spacing = 40, Alignment = Side.Center }.High(104).With(leave).With(others));
}
