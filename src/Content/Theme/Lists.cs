namespace Content.Theme;

/// <summary>Scrolling lists in windows, and what belongs to them.</summary>
public static class Lists
{
    private static readonly Color LockedTextColor = Color.Hex("#8A7468");

    private static readonly RoundedBox WellBox = new()
    {
        Radius = 30,
        Top = Color.Hex("#E3C592"),
        Bottom = Color.Hex("#EFD7AC"),
        BorderWidth = 4,
        BorderColor = Color.Hex("#CDA56C"),
    };

    /// <summary>A recessed background.</summary>
    public static Image Well(params ReadOnlySpan<UiPart> parts) =>
        new Image(WellBox) { CatchesPointer = false }.With(parts);

    /// <summary>A scrolling list or grid on a recessed background.</summary>
    public static Image Scrolling(ScrollView view) =>
        Well(new Box().Stretched(new Margins(0, 12, 6, 6)).With(Fields.List(view)));

    /// <summary>
    /// Placeholder for an empty list: a faint picture, and a sentence that says where the entries come from.
    /// </summary>
    public static Column EmptyList(Picture picture, Text words)
    {
        words.Alignment = Side.Center;
        words.Wraps = true;
        return new Column { Spacing = 26, Alignment = Side.Center }.Stretched(60).With(
            new Image(picture)
            {
                CatchesPointer = false,
                Desaturation = 0.5f,
                Color = Color.White.WithAlpha(0.55f),
            }.Sized(240, 240),
            words.Wide(560));
    }

    /// <summary>Placeholder for an empty shelf. It is in full colours, to make the player curious.</summary>
    public static Row EmptyShelf(Picture picture, Text words) => new Row { Spacing = 34, Alignment = Side.Center }.Stretched()
        .With(Pictures.WithShadow(picture, 170), words);

    /// <summary>The heading of a section, between two horizontal lines.</summary>
    public static Row Heading(Text words, bool isLocked = false)
    {
        var row = new Row { Spacing = 18, Alignment = Side.Center }.High(56).With(Line());
        if (isLocked)
        {
            words.Color = LockedTextColor;
            row.With(Labels.Icon(UiIcons.Lock, 44, LockedTextColor));
        }

        return row.With(words, Line());

        static Box Line() => new Box().High(56).Growing().With(
            new Image(new RoundedBox { Radius = 3, Fill = Color.Hex("#C79F68") }) { CatchesPointer = false }
                .Stretched(new Margins(0, 0, 25, 25)));
    }
}
