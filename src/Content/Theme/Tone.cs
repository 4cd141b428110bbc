namespace Content.Theme;

/// <summary>A colour with a certain meaning, and the shades and boxes that are derived from it.</summary>
public sealed class Tone
{
    /// <summary>Colour of the outlines of text and boxes in front of the world.</summary>
    public static readonly Color Ink = Color.Hex("#2B2440");

    /// <summary>Colour of plates in front of the world.</summary>
    public static readonly Color DarkBlue = Color.Hex("#20376F");

    /// <summary>Colour of text on panels.</summary>
    public static readonly Color Writing = Color.Hex("#5A4334");

    /// <summary>Colour of amounts of which the player hasn't enough, on a dark background.</summary>
    public static readonly Color Lacking = Color.Hex("#FFC46B");

    /// <summary>Colour of less important text on panels.</summary>
    public static readonly Color Faint = Color.Hex("#7F664F");

    public static readonly Color Cream = Color.Hex("#FBF2DD");

    public static readonly Tone Buy = new("#64A63F");
    public static readonly Tone Ticket = new("#7F5FBF");
    public static readonly Tone Reward = new("#F0B13C");
    public static readonly Tone Neutral = new("#3F72BC");

    /// <summary>Buttons that pay with a short break or a ticket. They attract less attention than others.</summary>
    public static readonly Tone Favour = new("#46639E");

    public static readonly Tone Danger = new("#CF5142");
    public static readonly Tone Locked = new("#A79C8D");

    /// <summary>Buttons that are always there, such as the one that quits the game.</summary>
    public static readonly Tone Wood = new("#A87A4E");

    /// <summary>
    /// The ranks of items, from common to precious. Only frames have these colours, never buttons. Blue and violet, and green
    /// and red, also differ in brightness, since colour-blind players can't tell them apart otherwise.
    /// </summary>
    public static readonly Tone[] Ranks =
    [
        new("#A9CC86", "#6A9C58"), new("#8FC1F0", "#5089CC"), new("#A478CC", "#563082"), new("#F2CC72", "#CF9238"),
        new("#DC6F62", "#96262E"),
    ];

    /// <param name="frame">Colour of the frame around cells. By default it is a darker shade of the colour.</param>
    private Tone(string color, string? frame = null)
    {
        Color = Engine.Drawing.Color.Hex(color);
        Light = Color.Lerp(Color, Color.White, 0.28f);
        Dark = Color.Lerp(Color.Shade(0.66f), Ink, 0.12f);
        OutlineColor = Color.Lerp(Dark, Ink, 0.45f);
        Button = new RoundedBox
        {
            Radius = 18,
            Top = Color.Lerp(Color, Color.White, 0.1f),
            Bottom = Color,
            BorderWidth = 2,
            BorderColor = OutlineColor,
            Lip = 6,
            LipColor = Dark,
            Shadow = 8,
            ShadowOffset = 4,
        };
        Plate = new RoundedBox { Radius = 12, Fill = Color, BorderWidth = 2, BorderColor = OutlineColor };
        Dot = new RoundedBox { Radius = 14, Fill = Color, BorderWidth = 2.5f, BorderColor = Engine.Drawing.Color.White };
        Cell = new RoundedBox
        {
            Radius = 18,
            Top = Color.Lerp(Color, Cream, 0.62f),
            Bottom = Color.Lerp(Color, Cream, 0.3f),
            BorderWidth = 5,
            BorderColor = frame is null ? Dark : Engine.Drawing.Color.Hex(frame),
            Shadow = 8,
            ShadowOffset = 4,
        };
        Bar = new RoundedBox { Radius = 40, Top = Light, Bottom = Color };
    }

    public Color Color { get; }

    public Color Light { get; }

    public Color Dark { get; }

    /// <summary>Colour of borders and outlines of everything in this colour.</summary>
    public Color OutlineColor { get; }

    public RoundedBox Button { get; }

    /// <summary>A flat box for badges, ribbons and marks, which can't be clicked.</summary>
    public RoundedBox Plate { get; }

    /// <summary>A small and round box for badges in the HUD.</summary>
    public RoundedBox Dot { get; }

    /// <summary>A square cell for an item of this rank.</summary>
    public RoundedBox Cell { get; }

    /// <summary>The filled part of a bar.</summary>
    public RoundedBox Bar { get; }
}
