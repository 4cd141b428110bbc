using Engine.Drawing;
using Engine.Ui;

namespace Content.Theme;

/// <summary>Texts as they look everywhere. All shrink a little rather than being cut.</summary>
public static class Labels
{
    /// <summary>Letters from this size on look cast: they run into gold towards their feet.</summary>
    private const float Heading = 50;

    /// <summary>White with a dark outline, to be read on the picture and on coloured buttons.</summary>
    public static Text Bright(string text, float size = 32) => new(text)
    {
        Size = size,
        Foot = size >= Heading ? Color.Hex("#FFE39A") : null,
        LeastSize = size * 0.6f,
        Outline = MathF.Max(2, size * 0.05f),
        OutlineColor = Tone.Ink,
        Drop = MathF.Max(1.5f, size * 0.05f),
    };

    /// <summary>An amount or a time.</summary>
    public static Text Number(string text, float size = 34)
    {
        var label = Bright(text, size);
        label.Foot = null;
        return label;
    }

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
        Outline = color is null ? MathF.Max(2.5f, size * 0.07f) : 0,
        OutlineColor = Tone.Ink,
        CatchesPointer = false,
    }.Sized(size, size);

    public static Image Icon(Picture picture, float size) =>
        new Image(picture) { CatchesPointer = false }.Sized(size, size);
}
