/*
 * Builds three debug views: the console window, a small status display and a plate that marks the
 * place of a banner. The console has a strip of page buttons above a scrolling grid of entries,
 * and an input field at the bottom. Pages and entries are separate collections, but both get their
 * buttons from Entry, with a different tone and size.
 */
using Content.Theme;
using Game.Ui;
using Game.UiViews.Console;
using Kestal;

namespace Content.Screens;

/// <summary>The debug console. It isn't translated.</summary>
internal static class ConsoleScreen
{
    public static UiDebugConsoleView Console()
    {
        var view = new UiDebugConsoleView { FadeGroup = new FadeGroup() };
        // Two rows of 64 with a gap of 8 fill exactly the 136 that the strip gets below.
        var pages = new ContentFitterGridGroup { Spacing = new(12, 8), MinColumn = 6, MaxHeight = 64 };
        // The cell width starts at 0 and is left to FitGridLayoutCellSize, which is attached to
        // this grid below. The height of 76 matches the entry template.
        var entries = new GridLayout
        {
            Constraint = GridConstraint.FixedColumns,
            ConstraintCount = 3,
            CellSize = new(0, 76),
            Spacing = new(12, 12),
            Padding = new Margins(12, 12),
        };
        view.Pages = new()
        {
            CollectionTemplate = new("Page", () => Entry(Tone.Neutral, 242, 64).Object),
            CollectionRoot = pages.InRect().Object,
        };
        view.Entries = new()
        {
            CollectionTemplate = new("Entry", () => Entry(Tone.Ticket, 464, 76).Object),
            CollectionRoot = entries.InRect().Object,
        };

        // The list starts at 148, which is the page strip of 136 plus a gap of 12, and ends 92
        // above the bottom to leave room for the input field. Change these together.
        return view.Stretched().And(view.FadeGroup, view.Pages, view.Entries).With(
            Buttons.Background(),
            view.Body = Windows.Large(Labels.Bright("Console", 50), view.ButtonClose = Buttons.Close(),
                pages.Along(Side.Top, 136),
                Lists.Scrolling(new ScrollView().With(entries.And(new FitGridLayoutCellSize(entries))))
                    .Stretched(new Margins(0, 0, 148, 92)),
                (view.Input = Fields.Input("number or name", 700)).At(Side.Bottom)).RectOf());
    }

    /// <summary>
    /// The two roots are separate objects in a fitting row, so the view can show the saving icon
    /// and the advertisement state independently.
    /// </summary>
    public static UiDebugAdIndicationView Indication()
    {
        var view = new UiDebugAdIndicationView();
        return view.Stretched().With(new Row { Spacing = 12 }.InRect().Fitting().And(new EdgeLineItem(EdgeLine.Counters, 2)).With(
            view.RootAutoSave = Panels.Shade(view.ImageAutoSave = Labels.Icon(UiIcons.Disc, 40).At(Side.Center))
                .Sized(60, 60).Object,
            view.RootAds = Panels.Shade(new Row { Spacing = 12, Padding = new Margins(12, 4) }.Stretched().With(
                view.ImageActivityIndicator = Labels.Icon(UiIcons.Hand, 40),
                view.ImageInActivityIndicator = Labels.Icon(UiIcons.Clock, 40),
                view.TextInputInactivity = Labels.Number("", 28).Sized(50, 40),
                view.ImageAdIndicator = Labels.Icon(UiIcons.Notice, 40),
                view.TextAdEventName = Labels.Bright("", 24).Sized(340, 40))).Sized(560, 60).Object));
    }

    /// <summary>
    /// The view gets no references to its children, since the text is fixed.
    /// </summary>
    public static UiBannerDebug Banner() => new UiBannerDebug().At(Side.Bottom).Sized(728, 90)
        .With(Panels.Shade(Labels.Bright("Banner", 32).Stretched()).Stretched());

    /// <summary>
    /// The caption is created before the button because it becomes the button's child. It is marked
    /// as literal, since the console's texts aren't translated.
    /// </summary>
    private static UiDebugEntryView Entry(Tone tone, float width, float height)
    {
        var view = new UiDebugEntryView { Caption = Labels.Bright("", 28) };
        view.Caption.IsLiteral = true;
        return view.Sized(width, height).With(view.Button = Buttons.Of(tone).Stretched()
            .With(view.Caption.Stretched(new Margins(16, 4))));
    }
}
