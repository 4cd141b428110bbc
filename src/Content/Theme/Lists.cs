namespace Content.Theme;

/// <summary>Long lists within windows.</summary>
public static class Lists
{
    private static readonly Color LockedWords = Color.Hex("#8A7468");

    private static readonly RoundedBox WellBox = new()
    {
        Radius = 30,
        Top = Color.Hex("#E3C592"),
        Bottom = Color.Hex("#EFD7AC"),
        Rim = 4,
        RimColor = Color.Hex("#CDA56C"),
    };

    /// <summary>A sunken ground.</summary>
    public static Image Well(params ReadOnlySpan<UiPart> parts) =>
        new Image(WellBox) { CatchesPointer = false }.With(parts);

    /// <summary>A list or a grid that scrolls on a sunken ground.</summary>
    public static Image Scrolling(ScrollView view) =>
        Well(new Box().Stretched(new Margins(0, 12, 6, 6)).With(Fields.List(view)));

    /// <summary>For a list without entries: where the things come from, as a faint picture and one sentence.</summary>
    public static Column Nothing(Picture picture, Text words)
    {
        (words.Alignment, words.Wraps) = (Side.Center, true);
        return new Column { Spacing = 26, Alignment = Side.Center }.Stretched(60).With(
            new Image(picture)
            {
                CatchesPointer = false,
                Greyness = 0.5f,
                Color = Color.White.WithAlpha(0.55f),
            }.Sized(240, 240),
            words.Wide(560));
    }

    /// <summary>The same on a shelf, in full colours: it is worth a journey.</summary>
    public static Row Promise(Picture picture, Text words) => new Row { Spacing = 34, Alignment = Side.Center }.Stretched()
        .With(Pictures.Thing(picture, 170), words);

    /// <summary>The heading of a section: words between two lines.</summary>
    public static Row Heading(Text words, bool isLocked = false)
    {
        var row = new Row { Spacing = 18, Alignment = Side.Center }.High(56).With(Line());
        if (isLocked)
        {
            words.Color = LockedWords;
            row.With(Labels.Sign(Signs.Lock, 44, LockedWords));
        }

        return row.With(words, Line());

        static Box Line() => new Box().High(56).Growing().With(
            new Image(new RoundedBox { Radius = 3, Fill = Color.Hex("#C79F68") }) { CatchesPointer = false }
                .Stretched(new Margins(0, 0, 25, 25)));
    }
}
