using Engine.Drawing;
using Engine.Ui;

namespace Content.Theme;

/// <summary>A colour with one meaning, and everything that is drawn in it.</summary>
public sealed class Tone
{
    /// <summary>Dark lines around letters and boxes that stand on the picture.</summary>
    public static readonly Color Ink = Color.Hex("#2B2440");

    /// <summary>Plates that stand on the picture.</summary>
    public static readonly Color Plum = Color.Hex("#20376F");

    /// <summary>Letters on panels.</summary>
    public static readonly Color Writing = Color.Hex("#5A4334");

    /// <summary>Of a number for which the player hasn't enough, on dark ground.</summary>
    public static readonly Color Lacking = Color.Hex("#FFC46B");

    /// <summary>Letters on panels that matter less.</summary>
    public static readonly Color Faint = Color.Hex("#A08468");

    public static readonly Color Cream = Color.Hex("#FFF4DF");

    public static readonly Tone Buy = new("#5FC943");
    public static readonly Tone Ticket = new("#8C5BE8");
    public static readonly Tone Reward = new("#FFB627");
    public static readonly Tone Neutral = new("#3E9BEF");

    /// <summary>What a moment of rest or a ticket brings: never the first thing that is seen.</summary>
    public static readonly Tone Favour = new("#46639E");

    public static readonly Tone Danger = new("#E7574C");
    public static readonly Tone Locked = new("#A9A6B5");

    /// <summary>The ranks of things, from plain to precious. They colour frames, never buttons.</summary>
    public static readonly Tone[] Ranks =
    [
        new("#A5D977", "#4E9A4C"), new("#5AB0F5", "#2C6BC4"), new("#BF7BEE", "#7A3DB8"), new("#FFCB4A", "#E2861A"),
    ];

    /// <param name="foot">The lower end of cells and tiles, for a colour that changes from top to bottom.</param>
    private Tone(string color, string? foot = null)
    {
        Color = Engine.Drawing.Color.Hex(color);
        Light = Color.Lerp(Color, Color.White, 0.28f);
        Dark = Color.Lerp(Color.Shade(0.66f), Ink, 0.12f);
        Line = Color.Lerp(Dark, Ink, 0.45f);
        var low = foot is null ? Color.Shade(0.74f) : Engine.Drawing.Color.Hex(foot);
        Button = new RoundedBox
        {
            Radius = 24,
            Top = Light,
            Bottom = Color,
            Rim = 3,
            RimColor = Line,
            Lip = 9,
            LipColor = Dark,
            Gloss = 0.2f,
            Shadow = 10,
            ShadowDrop = 5,
        };
        Plate = new RoundedBox { Radius = 18, Top = Light, Bottom = Color, Rim = 3, RimColor = Line, Gloss = 0.16f };
        Dot = new RoundedBox { Radius = 14, Fill = Color, Rim = 2.5f, RimColor = Engine.Drawing.Color.White };
        Cell = new RoundedBox
        {
            Radius = 26,
            Top = Color.Lerp(Color, Color.White, 0.12f),
            Bottom = low,
            Rim = 3,
            RimColor = Line,
            Lip = 8,
            LipColor = Color.Lerp(low.Shade(0.72f), Ink, 0.2f),
            Gloss = 0.14f,
            Shadow = 8,
            ShadowDrop = 4,
        };
        Tile = new RoundedBox
        {
            Radius = 34,
            Top = Color.Lerp(Color, Color.White, 0.72f),
            Bottom = Color.Lerp(Color, Color.White, 0.12f),
            Rim = 4,
            RimColor = Line,
            Lip = 10,
            LipColor = Dark,
            Shadow = 12,
            ShadowDrop = 6,
        };
        Bar = new RoundedBox { Radius = 40, Top = Light, Bottom = Color, Gloss = 0.3f };
    }

    public Color Color { get; }

    public Color Light { get; }

    public Color Dark { get; }

    /// <summary>Round whatever has this colour.</summary>
    public Color Line { get; }

    public RoundedBox Button { get; }

    /// <summary>Flat, for badges, ribbons and marks that aren't pressed.</summary>
    public RoundedBox Plate { get; }

    /// <summary>Round and small, for badges at the rims of the picture.</summary>
    public RoundedBox Dot { get; }

    /// <summary>A square for a thing of this rank.</summary>
    public RoundedBox Cell { get; }

    /// <summary>A large card for something to take or to buy.</summary>
    public RoundedBox Tile { get; }

    /// <summary>The filled part of a bar.</summary>
    public RoundedBox Bar { get; }
}
