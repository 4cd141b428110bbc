using Engine.Drawing;
using Engine.Ui.Painting;

namespace Engine.Ui;

/// <summary>
/// Look of a panel or button: a rounded box with a border, a lip at the bottom, a vertical gradient and a shadow.
/// Elements that look alike share one instance.
/// </summary>
public sealed class RoundedBox() : Picture(width: 0, height: 0)
{
    public float Radius { get; init; } = 12;

    public Color Top { get; init; } = Color.White;

    public Color Bottom { get; init; } = Color.White;

    /// <summary>Sets both colours of the gradient.</summary>
    public Color Fill
    {
        init => Top = Bottom = value;
    }

    public float BorderWidth { get; init; }

    public Color BorderColor { get; init; } = Color.Black;

    /// <summary>
    /// Height of the darker lower edge, which makes a button look raised. A pressed button sinks into it.
    /// </summary>
    public float Lip { get; init; }

    public Color LipColor { get; init; } = Color.Black;

    /// <summary>Blur width of the shadow.</summary>
    public float Shadow { get; init; }

    /// <summary>Distance of the shadow below the box.</summary>
    public float ShadowOffset { get; init; }

    public Color ShadowColor { get; init; } = new(0.1f, 0.07f, 0.2f, 0.35f);

    /// <param name="press">How far the box is pressed into its lip, from 0 to 1.</param>
    /// <param name="part">Corners of a convex area that limits what is painted. Everything is painted if empty.</param>
    internal void Paint(Brush brush, Rect rect, Color tint, float press, scoped ReadOnlySpan<Vector2> part = default)
    {
        var pressedDepth = Lip * Math.Clamp(press, 0, 1);
        rect = rect with { Size = rect.Size - new Vector2(0, pressedDepth) };
        var body = rect.Inset(BorderWidth).Inset(new Margins(0, 0, 0, Lip - pressedDepth));
        var radius = MathF.Max(0, Radius - BorderWidth);
        var inside = Brush.InsideOf(body, radius);
        if (Shadow > 0 || ShadowOffset > 0)
        {
            // Only an opaque body hides the shadow below it.
            var coveredArea = Top.A * Bottom.A * tint.A > 0.999f ? inside : default;
            var shadowColor = ShadowColor.WithAlpha(ShadowColor.A * tint.A);
            var shadowRect = rect with { Min = rect.Min - new Vector2(0, ShadowOffset) };
            brush.PaintBox(shadowRect, Radius, shadowColor, shadowColor, Shadow, part: part, coveredArea: coveredArea);
        }

        // The area under the body is left out: it would show through where a list fades out.
        if (BorderWidth > 0)
        {
            brush.PaintBox(rect, Radius, BorderColor * tint, BorderColor * tint, borderWidth: BorderWidth + brush.Pixel,
                part: part, coveredArea: inside);
        }

        if (Lip > pressedDepth)
        {
            brush.PaintBox(rect.Inset(BorderWidth), radius, LipColor * tint, LipColor * tint, part: part,
                coveredArea: inside, bottomStrip: Lip - pressedDepth);
        }

        brush.PaintBox(body, radius, Top * tint, Bottom * tint, part: part);
    }
}
