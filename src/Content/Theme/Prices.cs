namespace Content.Theme;

/// <summary>
/// Buttons that pay for something, and what is shown instead while that isn't possible. Green buttons cost something,
/// blue ones don't.
/// </summary>
public static class Prices
{
    private const float Width = 260;
    public const float Height = 88;

    /// <summary>A button that pays with goods or money.</summary>
    public static Button PayButton(params ReadOnlySpan<UiPart> price) => Buttons.Of(Tone.Buy, price).Sized(Width, Height);

    /// <summary>
    /// A button that opens the options for shortening a waiting time. It appears where the price was that has just been
    /// paid.
    /// </summary>
    public static Button SpeedUpButton(Text word) =>
        Buttons.Free(Labels.Icon(UiIcons.Clock, 48), word).Sized(Width, Height);

    /// <summary>A plate with the remaining time until something is available again.</summary>
    public static Box Timer(Text time) => new Box().Sized(Width, 62).With(
        Panels.Shade().Stretched(),
        Labels.Icon(UiIcons.Clock, 50).At(Side.Left, Side.Center, 36, 0),
        time.Stretched(new Margins(66, 18, 0, 0)));

    /// <summary>A plate with a text that says when something is available again.</summary>
    public static Image TimerCaption(Text words) => Panels.Shade().And(Panels.Row(12, new Margins(22, 26, 8, 8))).Fitting()
        .With(Labels.Icon(UiIcons.Clock, 42), words);

    /// <summary>A check mark for something that is bought, learned or taken.</summary>
    public static Image CheckMark(float size = 76) => new Image(Tone.Buy.Plate) { CatchesPointer = false }.Sized(size, size)
        .With(Labels.Icon(UiIcons.Check, size * 0.62f));
}
