namespace Content.Theme;

/// <summary>
/// What stands at the rims of the picture while somebody plays: small, flat and of one colour, so that the world is seen
/// first. Windows are made of <see cref="Panels"/>.
/// </summary>
public static class Glass
{
    /// <summary>From the rim of the picture, and between plates.</summary>
    public const float Edge = 20, Gap = 8;

    /// <summary>Height of the line at the top.</summary>
    public const float Line = 50;

    public const float TipHeight = 36;

    public static readonly RoundedBox Box = new()
    {
        Radius = 16,
        Top = Tone.Plum.WithAlpha(0.78f),
        Bottom = Color.Lerp(Tone.Plum, Tone.Ink, 0.3f).WithAlpha(0.86f),
    };

    /// <summary>For pictures without words, which need less of a ground.</summary>
    public static readonly RoundedBox ThinBox = new() { Radius = 16, Fill = Tone.Plum.WithAlpha(0.6f) };

    /// <summary>Lies over a plate under the pointer.</summary>
    private static readonly RoundedBox Light = new() { Radius = 16, Fill = Color.White.WithAlpha(0.2f) };

    public static Image Plate(params ReadOnlySpan<UiPart> parts) => new Image(Box) { CatchesPointer = false }.With(parts);

    /// <summary>A button that is a part of the picture's rim. It lights up under the pointer.</summary>
    public static Button Button(float width, float height, params ReadOnlySpan<UiPart> parts) =>
        Button(Box, width, height, parts);

    public static Button Button(RoundedBox box, float width, float height, params ReadOnlySpan<UiPart> parts) =>
        Button(box).Sized(width, height).With(parts);

    public static Button Button(RoundedBox box)
    {
        var button = new Button();
        var light = new FadeGroup();
        return button.And(new Image(box)).With(
            new Image(Light) { CatchesPointer = false }.Stretched().Free().And(light, new UnderPointer(button, light)));
    }

    /// <summary>Words that are only there while the pointer is on a button.</summary>
    /// <param name="matters">Says that they are seen anyway.</param>
    public static Image Tip(Selectable button, Func<bool>? matters, params ReadOnlySpan<UiPart> words)
    {
        var fade = new FadeGroup();
        return Plate(words).And(Panels.Line(10, new Margins(14, 2)), fade, new UnderPointer(button, fade, matters)).High(TipHeight)
            .Fitting(Axes.Horizontal).Free();
    }

    /// <summary>White without a line around it: the plate is dark enough.</summary>
    public static Text Words(string text, float size = 26) => new(text)
    {
        Size = size,
        LeastSize = size * 0.7f,
    };

    /// <summary>The same for signs.</summary>
    public static Image Sign(Sign sign, float size, Color? color = null) =>
        new Image(sign) { CatchesPointer = false, Color = color ?? Color.White }.Sized(size, size);
}
