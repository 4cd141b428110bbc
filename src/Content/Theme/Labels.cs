namespace Content.Theme;

/// <summary>The text styles of the game. Long texts shrink a little instead of being cut off.</summary>
public static class Labels
{
    /// <summary>Colour of outlines. It is semi-transparent, since letters with a solid outline look cut out.</summary>
    private static readonly Color SoftOutline = Tone.Ink.WithAlpha(0.6f);

    /// <summary>White text with a dark outline, readable in front of the world and on coloured buttons.</summary>
    public static Text Bright(string text, float size = 32) => new(text)
    {
        Size = size,
        MinSize = size * 0.6f,
        Outline = MathF.Max(1.5f, size * 0.04f),
        OutlineColor = SoftOutline,
        ShadowOffset = MathF.Max(1, size * 0.03f),
    };

    /// <summary>An amount or a time.</summary>
    public static Text Number(string text, float size = 34) => Bright(text, size);

    /// <summary>An amount on a light background, partly in front of an icon.</summary>
    public static Text Amount(string text, float size = 34) => new(text)
    {
        Size = size,
        MinSize = size * 0.6f,
        Color = Tone.Writing,
        Outline = MathF.Max(2, size * 0.1f),
        OutlineColor = Tone.Cream,
    };

    /// <summary>Dark text for light panels.</summary>
    public static Text Plain(string text, float size = 28, Color? color = null) => new(text)
    {
        Size = size,
        MinSize = size * 0.6f,
        Color = color ?? Tone.Writing,
        Alignment = Side.Left,
    };

    public static Image Icon(VectorIcon icon, float size, Color? color = null) => new Image(icon)
    {
        Color = color ?? Color.White,
        Outline = color is null ? MathF.Max(2, size * 0.05f) : 0,
        OutlineColor = SoftOutline,
        CatchesPointer = false,
    }.Sized(size, size);

    public static Image Icon(Picture picture, float size) =>
        new Image(picture) { CatchesPointer = false }.Sized(size, size);
}
