using Engine.Drawing;
using Engine.Ui;

namespace Content.Theme;

/// <summary>A colour with one meaning, and everything that is drawn in it.</summary>
public sealed class Tone
{
    /// <summary>Dark lines around letters and boxes that stand on the picture.</summary>
    public static readonly Color Ink = Color.Hex("#2B2440");

    /// <summary>Letters on panels.</summary>
    public static readonly Color Writing = Color.Hex("#5A4334");

    /// <summary>Letters on panels that matter less.</summary>
    public static readonly Color Faint = Color.Hex("#A08468");

    public static readonly Color Cream = Color.Hex("#FFF4DF");
    public static readonly Color CreamRim = Color.Hex("#D9B98A");
    public static readonly Color CreamShade = Color.Hex("#F1DDB8");

    public static readonly Tone Buy = new("#5FC943");
    public static readonly Tone Ticket = new("#8C5BE8");
    public static readonly Tone Reward = new("#FFB627");
    public static readonly Tone Neutral = new("#3E9BEF");
    public static readonly Tone Danger = new("#E7574C");
    public static readonly Tone Locked = new("#A9A6B5");

    private Tone(string color)
    {
        Color = Color.Hex(color);
        Light = Color.Lerp(Color, Color.White, 0.28f);
        Dark = Color.Lerp(Color.Shade(0.66f), Ink, 0.12f);
        Button = new RoundedBox
        {
            Radius = 24,
            Top = Light,
            Bottom = Color,
            Rim = 4,
            RimColor = Ink,
            Lip = 9,
            LipColor = Dark,
            Gloss = 0.2f,
            Shadow = 10,
            ShadowDrop = 5,
        };
        Plate = new RoundedBox { Radius = 18, Top = Light, Bottom = Color, Rim = 3, RimColor = Ink, Gloss = 0.16f };
        Bar = new RoundedBox { Radius = 40, Top = Light, Bottom = Color, Gloss = 0.3f };
    }

    public Color Color { get; }

    public Color Light { get; }

    public Color Dark { get; }

    public RoundedBox Button { get; }

    /// <summary>Flat, for badges, ribbons and marks that aren't pressed.</summary>
    public RoundedBox Plate { get; }

    /// <summary>The filled part of a bar.</summary>
    public RoundedBox Bar { get; }
}
