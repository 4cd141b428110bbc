namespace Content.Theme;

/// <summary>
/// The plates and buttons of the HUD. They are small, flat and of a single colour, so that they don't distract from the
/// world. Windows use <see cref="Panels"/> instead.
/// </summary>
public static class HudStyle
{
    /// <summary>Margin to the edges of the screen.</summary>
    public const float Edge = 20;

    /// <summary>Space between plates.</summary>
    public const float Gap = 8;

    /// <summary>Height of the row at the top of the screen.</summary>
    public const float RowHeight = 50;

    public const float TipHeight = 36;

    public static readonly RoundedBox Box = new()
    {
        Radius = 16,
        Top = Tone.DarkBlue.WithAlpha(0.78f),
        Bottom = Color.Lerp(Tone.DarkBlue, Tone.Ink, 0.3f).WithAlpha(0.86f),
    };

    /// <summary>Covers a plate while it is hovered.</summary>
    private static readonly RoundedBox HoverBox = new() { Radius = 16, Fill = Color.White.WithAlpha(0.2f) };

    public static Image Plate(params ReadOnlySpan<UiPart> parts) => new Image(Box) { CatchesPointer = false }.With(parts);

    /// <summary>A button of the HUD. It lights up while it is hovered.</summary>
    public static Button Button(float width, float height, params ReadOnlySpan<UiPart> parts) =>
        Button(Box, width, height, parts);

    public static Button Button(RoundedBox box, float width, float height, params ReadOnlySpan<UiPart> parts) =>
        Button(box).Sized(width, height).With(parts);

    public static Button Button(RoundedBox box)
    {
        var button = new Button();
        var highlight = new FadeGroup();
        return button.And(new Image(box)).With(
            new Image(HoverBox) { CatchesPointer = false }.Stretched().Free()
                .And(highlight, new ShowsWhileHovered(button, highlight)));
    }

    /// <summary>A text that is only visible while the button is hovered or has the focus.</summary>
    /// <param name="isForced">Returns whether the text is visible regardless of the pointer.</param>
    public static Image Tip(Selectable button, Func<bool>? isForced, params ReadOnlySpan<UiPart> words)
    {
        var fade = new FadeGroup();
        return Plate(words).And(Panels.Row(10, new Margins(14, 2)), fade, new ShowsWhileHovered(button, fade, isForced))
            .High(TipHeight).Fitting(Axes.Horizontal).Free();
    }

    /// <summary>White text without an outline, since the plates are dark enough.</summary>
    public static Text Words(string text, float size = 26) => new(text)
    {
        Size = size,
        MinSize = size * 0.7f,
    };

    /// <summary>An icon without an outline.</summary>
    public static Image Icon(VectorIcon icon, float size, Color? color = null) =>
        new Image(icon) { CatchesPointer = false, Color = color ?? Color.White }.Sized(size, size);
}
