using static Engine.Modelling.Shapes;

namespace Engine.Modelling;

/// <summary>Shingle roofs, for <c>using static</c>. They stand on the top edge of their walls.</summary>
public static class Roofs
{
    /// <summary>A roof with four slopes for walls of this size, with overhanging eaves and rows of shingles.</summary>
    /// <param name="ridge">Size of the top: 0 for a ridge, 1 for a flat top as large as the walls.</param>
    public static Shape HipRoof(float width, float height, float depth, float overhang = 0.25f, int rows = 3,
        float ridge = 0)
    {
        var fullWidth = width + 2 * overhang;
        var fullDepth = depth + 2 * overhang;

        var minTopSize = MathF.Min(width, depth) * 0.1f;
        var topWidth = MathF.Max(minTopSize, width > depth ? (width - depth) + depth * ridge : width * ridge);
        var topDepth = MathF.Max(minTopSize, depth > width ? (depth - width) + width * ridge : depth * ridge);

        var rings = new List<(float, float, float)> { (width, depth, 0) };
        var step = height / rows;
        var lip = step * 0.22f;
        for (var row = 0; row < rows; row++)
        {
            // Steeper towards the top, as old roofs sag.
            var low = Sag(row / (float)rows);
            var high = Sag((row + 0.9f) / rows);
            rings.Add(RingAt(low, step * row - lip));
            rings.Add(RingAt(low, step * row + lip * 0.4f));
            rings.Add(RingAt(high, step * (row + 1) - lip));
        }

        rings.Add((topWidth * 0.8f, topDepth * 0.8f, height));
        return Loft(0.08f, [.. rings]);

        static float Sag(float t) => 1 - MathF.Pow(1 - t, 1.25f);

        (float, float, float) RingAt(float t, float y) =>
            (fullWidth + (topWidth - fullWidth) * t, fullDepth + (topDepth - fullDepth) * t, y);
    }

    /// <summary>A roof with two slopes and a ridge along Z for walls of this size, open below.</summary>
    public static Shape GableRoof(float width, float height, float depth, float overhang = 0.25f,
        float thickness = 0.16f, int rows = 3)
    {
        var slope = height / (width / 2);
        var right = new List<Vector2>();
        var half = width / 2 + overhang;
        for (var row = 0; row < rows; row++)
        {
            var outer = half * (1 - row / (float)rows);
            var inner = half * (1 - (row + 1) / (float)rows);
            var lift = thickness * 1.3f;

            // The step up to the next row leans slightly. The last row ends exactly at the ridge.
            var stepDepth = row == rows - 1 ? 0 : 0.02f;
            right.Add(new Vector2(outer, height - outer * slope + lift));
            right.Add(new Vector2(inner + stepDepth, height - inner * slope + thickness * 0.75f));
        }

        // The outline runs up the right slope, down the left one and back along the underside.
        var outline = new List<Vector2>(right);
        for (var i = right.Count - 2; i >= 0; i--)
            outline.Add(right[i] with { X = -right[i].X });
        outline.Add(new Vector2(-half, height - half * slope));
        outline.Add(new Vector2(0, height));
        outline.Add(new Vector2(half, height - half * slope));
        return Extrude(outline, depth + 2 * overhang).Smooth(35);
    }

    /// <summary>The triangular wall below a gable roof.</summary>
    public static Shape Gable(float width, float height, float depth) =>
        Extrude([new(-width / 2, 0), new(0, height), new(width / 2, 0)], depth).Smooth(35);
}
