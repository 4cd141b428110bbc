namespace Content.Theme;

/// <summary>Texts as they look everywhere. All shrink a little rather than being cut.</summary>
public static class Labels
{
    /// <summary>Soft, so that letters look written rather than cut out.</summary>
    private static readonly Color Edge = Tone.Ink.WithAlpha(0.6f);

    /// <summary>White with a dark outline, to be read on the picture and on coloured buttons.</summary>
    public static Text Bright(string text, float size = 32) => new(text)
    {
        Size = size,
        LeastSize = size * 0.6f,
        Outline = MathF.Max(1.5f, size * 0.04f),
        OutlineColor = Edge,
        Drop = MathF.Max(1, size * 0.03f),
    };

    /// <summary>An amount or a time.</summary>
    public static Text Number(string text, float size = 34) => Bright(text, size);

    /// <summary>An amount on paper, in part over the picture of the thing.</summary>
    public static Text Amount(string text, float size = 34) => new(text)
    {
        Size = size,
        LeastSize = size * 0.6f,
        Color = Tone.Writing,
        Outline = MathF.Max(2, size * 0.1f),
        OutlineColor = Tone.Cream,
    };

    /// <summary>Dark, on panels.</summary>
    public static Text Plain(string text, float size = 28, Color? color = null) => new(text)
    {
        Size = size,
        LeastSize = size * 0.6f,
        Color = color ?? Tone.Writing,
        Alignment = Side.Left,
    };

    public static Image Sign(Sign sign, float size, Color? color = null) => new Image(sign)
    {
        Color = color ?? Color.White,
        Outline = color is null ? MathF.Max(2, size * 0.05f) : 0,
        OutlineColor = Edge,
        CatchesPointer = false,
    }.Sized(size, size);

    public static Image Icon(Picture picture, float size) =>
        new Image(picture) { CatchesPointer = false }.Sized(size, size);
}
