using Engine.Drawing;
using Engine.Ui.Painting;

namespace Engine.Ui;

/// <summary>
/// A box for panels and buttons: a rim, a darker lip at the bottom, a body that changes its colour from top to bottom,
/// and a shadow. Shared by all that look alike.
/// </summary>
public sealed class RoundedBox() : Picture(0, 0)
{
    public float Radius { get; init; } = 12;

    public Color Top { get; init; } = Color.White;

    public Color Bottom { get; init; } = Color.White;

    /// <summary>Sets one colour for the whole body.</summary>
    public Color Fill
    {
        init => Top = Bottom = value;
    }

    public float Rim { get; init; }

    public Color RimColor { get; init; } = Color.Black;

    /// <summary>Height of the lower edge; a pressed button sinks into it.</summary>
    public float Lip { get; init; }

    public Color LipColor { get; init; } = Color.Black;

    /// <summary>Width of the soft edge of the shadow.</summary>
    public float Shadow { get; init; }

    /// <summary>How far the shadow lies below the box.</summary>
    public float ShadowDrop { get; init; }

    public Color ShadowColor { get; init; } = new(0.1f, 0.07f, 0.2f, 0.35f);

    /// <param name="part">Corners of the convex part that is shown; all of it if empty.</param>
    internal void Paint(Brush brush, Rect rect, Color tint, float press, scoped ReadOnlySpan<Vector2> part = default)
    {
        var sunk = Lip * Math.Clamp(press, 0, 1);
        rect = rect with { Size = rect.Size - new Vector2(0, sunk) };
        var body = rect.Inset(Rim).Inset(new Margins(0, 0, 0, Lip - sunk));
        var radius = MathF.Max(0, Radius - Rim);
        var inside = Brush.InsideOf(body, radius);
        var covered = Top.A * Bottom.A * tint.A > 0.999f ? inside : default;
        if (Shadow > 0 || ShadowDrop > 0)
        {
            var shade = ShadowColor.WithAlpha(ShadowColor.A * tint.A);
            brush.Box(rect with { Min = rect.Min - new Vector2(0, ShadowDrop) }, Radius, shade, shade, Shadow,
                part: part, covered: covered);
        }

        // Nothing lies under the body but its smooth edge: it would show through where a list fades out.
        if (Rim > 0)
            brush.Box(rect, Radius, RimColor * tint, RimColor * tint, ring: Rim + brush.Pixel, part: part,
                covered: inside);
        if (Lip > sunk)
            brush.Box(rect.Inset(Rim), radius, LipColor * tint, LipColor * tint, part: part, covered: inside,
                foot: Lip - sunk);
        brush.Box(body, radius, Top * tint, Bottom * tint, part: part);
    }
}
