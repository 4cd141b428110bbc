using Engine.Drawing;
using Engine.Ui.Painting;

namespace Engine.Ui;

/// <summary>Soft light rays that slowly rotate behind a reward.</summary>
public sealed class Rays : Graphic
{
    private const float Softness = 0.14f;
    private const float DegreesPerSecond = 12;

    /// <summary>
    /// A wedge that continues beyond the square of the icon, where it has faded out already, so that it has no visible
    /// end.
    /// </summary>
    private static readonly VectorIcon Ray =
        new("Ray", p => Shapes2D.Polygon(p, 0, new(0, -1), new(-0.39f, 2), new(0.39f, 2)));

    public int Count { get; init; } = 10;

    internal override void Paint(Brush brush)
    {
        var glyph = brush.Glyphs.GetIcon(Ray);
        var degrees = (float)(Clock.UnscaledTime * DegreesPerSecond % 360);
        var halfSize = Rect.Width / 4;

        // Only the part of the square that contains the ray is painted, which saves most of the pixels.
        ReadOnlySpan<Vector2> corners =
        [
            halfSize * new Vector2(-0.16f, -0.1f),
            halfSize * new Vector2(-0.47f, 2.34f),
            halfSize * new Vector2(0.47f, 2.34f),
            halfSize * new Vector2(0.16f, -0.1f),
        ];
        for (var i = 0; i < Count; i++)
        {
            brush.MoveTo(Vector2.Zero, degrees + i * 360f / Count);
            brush.PaintGlyph(glyph, new Vector2(0, halfSize), halfSize, Color.WithAlpha(0), Color,
                softness: Softness, part: corners);
        }

        // A soft glow in the centre, where the rays alone would add up to a hard bright dot. Its softness must fit
        // into a byte.
        brush.MoveTo(Vector2.Zero);
        var glow = new Vector2(halfSize * 0.36f);
        brush.PaintBox(new Rect(-glow, glow * 2), glow.X, Color, Color, softness: MathF.Min(250, halfSize * 0.6f));
    }
}
