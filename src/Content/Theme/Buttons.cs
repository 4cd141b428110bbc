namespace Content.Theme;

public static class Buttons
{
    /// <summary>What can't be done is no button, only a plate that says what it takes.</summary>
    private static readonly RoundedBox Locked = new()
    {
        Radius = 18,
        Fill = Color.Hex("#C6B592"),
        Rim = 2,
        RimColor = Color.Hex("#A9956D"),
    };

    /// <summary>Flat and bright: what is bought already can't be pressed.</summary>
    private static readonly RoundedBox Paid = new()
    {
        Radius = 18,
        Fill = Color.Lerp(Tone.Buy.Light, Tone.Cream, 0.72f),
        Rim = 3,
        RimColor = Tone.Buy.Color,
    };

    /// <summary>A button with whatever shall stand on it, side by side.</summary>
    public static Button Of(Tone tone, params ReadOnlySpan<UiPart> parts) => Of(tone, 32, parts);

    /// <summary>The same for a word that needs all of the room.</summary>
    public static Button Narrow(Tone tone, params ReadOnlySpan<UiPart> parts) => Of(tone, 14, parts);

    /// <param name="sides">Between the edges and what stands on the button.</param>
    private static Button Of(Tone tone, float sides, ReadOnlySpan<UiPart> parts)
    {
        var face = Panels.Line(10, new Margins(sides, 4)).Stretched().With(parts);
        var body = new Image(tone.Button);
        var receipt = tone == Tone.Buy ? Receipt() : null;
        var button = new Button
        {
            Body = body,
            Face = face.RectOf(),
            LockedBody = Locked,
            Pays = tone == Tone.Buy,
            Receipt = receipt?.Object,
        }.Sized(240, 88).And(body).With(face);
        if (receipt is not null)
            button.With(receipt);
        face.RectOf().AnchoredPosition = new(0, tone.Button.Lip / 2);
        return button;
    }

    private static Image Receipt() => new Image(Paid) { CatchesPointer = false }.Stretched().Hidden()
        .With(Labels.Sign(Signs.Check, 74, Tone.Buy.Dark).At(Side.Center));

    /// <summary>
    /// Hands over what costs nothing, or leads on: calm, as green is a price. The second half of a double click on one
    /// doesn't press it.
    /// </summary>
    public static Button Free(params ReadOnlySpan<UiPart> parts) => Of(Tone.Neutral, parts).AsPrice();

    public static Button WithText(Tone tone, string text, float size = 34) => Of(tone, Labels.Bright(text, size));

    /// <summary>A square one with a sign.</summary>
    public static Button WithSign(Tone tone, Sign sign, float size = 84) =>
        Of(tone, size * 0.2f, [Labels.Sign(sign, size * 0.5f)]).Sized(size, size);

    /// <summary>What most players will press. The keys press it too.</summary>
    public static Button AsAnswer(this Button button)
    {
        button.IsAnswer = true;
        return button;
    }

    /// <summary>Much follows from it, though it isn't green: it rests after a purchase, as those do that buy something.</summary>
    public static Button AsPrice(this Button button)
    {
        button.Pays = true;
        return button;
    }

    public static Button Close() => WithSign(Tone.Wood, Signs.Close, 68);

    /// <summary>Lies behind a window and catches every click beside it. Of all else only the world is seen, blurred.</summary>
    public static Button Background() => new Backdrop { Swells = false, GreysWhenLocked = false }
        .Stretched().And(new Alone { BlursWorld = true }, new Image { Color = Color.Clear });

    /// <summary>Who opens a window with a double click doesn't close it with the second half.</summary>
    private sealed class Backdrop : Button
    {
        private double _openedAt;

        public override bool IsUsable => base.IsUsable && Clock.UnscaledTime - _openedAt > Pointers.DoubleClick;

        protected override void OnEnabled() => _openedAt = Clock.UnscaledTime;
    }
}
