namespace Content.Theme;

/// <summary>Progress bars, sliders and switches.</summary>
public static class Bars
{
    /// <summary>Background of a bar, visible where it isn't filled.</summary>
    public static readonly RoundedBox Track = new()
    {
        Radius = 22,
        Fill = Color.Hex("#2A3F73"),
        BorderWidth = 2,
        BorderColor = Color.Hex("#1B2D5C"),
    };

    private static readonly RoundedBox KnobBox = new()
    {
        Radius = 40,
        Top = Color.Hex("#FFFCF4"),
        Bottom = Color.Hex("#F0E2C4"),
        BorderWidth = 3,
        BorderColor = Tone.Wood.Dark,
        Lip = 4,
        LipColor = Tone.Wood.Light,
    };

    /// <summary>A progress bar. The parts are placed on top of it, such as a text "40/100".</summary>
    public static Slider Progress(Tone tone, float width, float height, params ReadOnlySpan<UiPart> parts)
    {
        var bar = new Image(tone.Bar) { CatchesPointer = false };
        return new Slider { Bar = bar }.Sized(width, height)
            .With(new Image(Track) { CatchesPointer = false }.Stretched(), bar.Stretched(5)).With(parts);
    }

    /// <summary>A thin progress bar for dark plates.</summary>
    public static Slider ThinProgress(Tone tone)
    {
        var bar = new Image(new RoundedBox { Radius = 4, Fill = tone.Color }) { CatchesPointer = false };
        return new Slider { Bar = bar }.With(
            new Image(new RoundedBox { Radius = 4, Fill = Color.White.WithAlpha(0.25f) }) { CatchesPointer = false }.Stretched(),
            bar.Stretched());
    }

    /// <summary>A slider that the player can drag.</summary>
    public static Slider Adjustable(Tone tone, float width)
    {
        var knob = new Image(KnobBox).Sized(56, 60);
        var slider = Progress(tone, width, 34, knob);
        slider.Handle = knob.Rect;
        return slider.And(new Image { Color = Color.Clear });
    }

    /// <summary>A ring that fills clockwise.</summary>
    public static Image Ring(Tone tone, float size) => Clockwise(
        new RoundedBox { Radius = size / 2, Fill = Color.White, BorderWidth = size * 0.16f },
        tone.Color, Tone.Ink.WithAlpha(0.6f), fill: 1).Sized(size, size);

    /// <summary>An image that fills clockwise.</summary>
    /// <param name="rest">Colour of the part that isn't filled.</param>
    public static Image Clockwise(RoundedBox box, Color color, Color rest, float fill = 0) => new(box)
    {
        Color = color,
        RestColor = rest,
        FillStyle = FillStyle.Clock,
        Fill = fill,
        CatchesPointer = false,
    };

    /// <summary>An on/off switch with a sliding knob.</summary>
    public static Toggle Switch(bool isOn = false)
    {
        var knob = new Image(KnobBox).Sized(58, 62);
        var toggle = new Toggle
        {
            IsOn = isOn,
            OnLook = Groove(Tone.Buy),
            OffLook = Groove(Tone.Locked),
            Knob = knob.Rect,
        };
        return toggle.Sized(124, 62).And(new Image { Color = Color.Clear })
            .WithLooks(new Box().Stretched(new Margins(2, 2, 0, 0)).With(knob));

        static Image Groove(Tone tone) => new Image(new RoundedBox
        {
            Radius = 30,
            Top = tone.Dark,
            Bottom = tone.Color,
            BorderWidth = 3,
            BorderColor = tone.OutlineColor,
        })
        {
            CatchesPointer = false,
        }.Stretched(new Margins(0, 0, 6, 4));
    }

    /// <summary>Adds the images for both states of a toggle as its children, and the parts in front of them.</summary>
    private static Toggle WithLooks(this Toggle toggle, params ReadOnlySpan<UiPart> parts)
    {
        if (toggle.OffLook is { } offLook)
            toggle.With(offLook);
        if (toggle.OnLook is { } onLook)
            toggle.With(onLook);
        return toggle.With(parts);
    }
}
