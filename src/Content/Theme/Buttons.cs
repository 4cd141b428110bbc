namespace Content.Theme;

public static class Buttons
{
    /// <summary>
    /// Body of a disabled button. It is flat, so that it looks like a plate that lists what is missing.
    /// </summary>
    private static readonly RoundedBox LockedBox = new()
    {
        Radius = 18,
        Fill = Color.Hex("#C6B592"),
        BorderWidth = 2,
        BorderColor = Color.Hex("#A9956D"),
    };

    /// <summary>
    /// Receipt that covers a button after a purchase. It is flat, so that nobody tries to press it again.
    /// </summary>
    private static readonly RoundedBox PaidBox = new()
    {
        Radius = 18,
        Fill = Color.Lerp(Tone.Buy.Light, Tone.Cream, 0.72f),
        BorderWidth = 3,
        BorderColor = Tone.Buy.Color,
    };

    /// <summary>A button with its content in a row.</summary>
    public static Button Of(Tone tone, params ReadOnlySpan<UiPart> parts) => Of(tone, 32, parts);

    /// <summary>A button with narrow side margins, for long words.</summary>
    public static Button Narrow(Tone tone, params ReadOnlySpan<UiPart> parts) => Of(tone, 14, parts);

    /// <param name="sideMargin">Margin to the left and right of the content.</param>
    private static Button Of(Tone tone, float sideMargin, ReadOnlySpan<UiPart> parts)
    {
        var face = Panels.Row(10, new Margins(sideMargin, 4)).Stretched().With(parts);
        var body = new Image(tone.Button);
        var receipt = tone == Tone.Buy ? Receipt() : null;
        var button = new Button
        {
            Body = body,
            Face = face.RectOf(),
            LockedBody = LockedBox,
            IsPayButton = tone == Tone.Buy,
            Receipt = receipt?.Object,
        }.Sized(240, 88).And(body).With(face);
        if (receipt is not null)
            button.With(receipt);
        face.RectOf().AnchoredPosition = new(0, tone.Button.Lip / 2);
        return button;
    }

    private static Image Receipt() => new Image(PaidBox) { CatchesPointer = false }.Stretched().Hidden()
        .With(Labels.Icon(UiIcons.Check, 74, Tone.Buy.Dark).At(Side.Center));

    /// <summary>
    /// A blue button for things that are free, and for continuing; green buttons cost something. Like those, it ignores
    /// the second click of a double click.
    /// </summary>
    public static Button Free(params ReadOnlySpan<UiPart> parts) => Of(Tone.Neutral, parts).AsPayButton();

    public static Button WithText(Tone tone, string text, float size = 34) => Of(tone, Labels.Bright(text, size));

    /// <summary>A square button with an icon.</summary>
    public static Button WithIcon(Tone tone, VectorIcon icon, float size = 84) =>
        Of(tone, size * 0.2f, [Labels.Icon(icon, size * 0.5f)]).Sized(size, size);

    /// <summary>
    /// Makes it the default button, which the keyboard and the gamepad press if nothing else has the focus.
    /// </summary>
    public static Button AsDefault(this Button button)
    {
        button.IsDefaultButton = true;
        return button;
    }

    /// <summary>
    /// Makes the button ignore clicks right after a purchase, as green buttons do. For other buttons with important
    /// effects.
    /// </summary>
    public static Button AsPayButton(this Button button)
    {
        button.IsPayButton = true;
        return button;
    }

    public static Button Close() => WithIcon(Tone.Wood, UiIcons.Close, 68);

    /// <summary>
    /// Covers the screen behind a window and catches all clicks outside the window. Other UI is hidden, and the world
    /// is blurred.
    /// </summary>
    public static Button Background() => new Backdrop { ScalesOnHover = false, GreysWhenLocked = false }
        .Stretched().And(new HidesUiBehind { BlursWorld = true }, new Image { Color = Color.Clear });

    /// <summary>
    /// Ignores clicks right after it has appeared. Otherwise a double click would open a window and close it again.
    /// </summary>
    private sealed class Backdrop : Button
    {
        private double _openedAt;

        public override bool IsUsable => base.IsUsable && Clock.UnscaledTime - _openedAt > Pointers.DoubleClickSeconds;

        protected override void OnEnabled() => _openedAt = Clock.UnscaledTime;
    }
}
