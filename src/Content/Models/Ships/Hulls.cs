namespace Content.Models.Ships;

/// <summary>Builds the hulls of ships from planks.</summary>
public static class Hulls
{
    /// <summary>
    /// The planks of a ship along X, each of which overlaps the one below. A plank without a colour is missing, and the
    /// inside is visible through the gap.
    /// </summary>
    public static Shape Planked((float X, float Width, float Keel, float Top)[] ribs, int rows, Func<int, int, int,
        Color?> plank, bool isHollow)
    {
        var hull = new Shape();
        foreach (var side in (int[])[1, -1])
        {
            for (var rib = 0; rib + 1 < ribs.Length; rib++)
            {
                for (var row = 0; row < rows; row++)
                {
                    if (plank(rib, row, side) is not { } color)
                        continue;
                    var (low, high) = (row / (float)rows, (row + 1) / (float)rows);
                    var piece = new Shape();
                    piece.Point(At(ribs[rib], low, 0.07f, side));
                    piece.Point(At(ribs[rib + 1], low, 0.07f, side));
                    piece.Point(At(ribs[rib + 1], high, 0, side));
                    piece.Point(At(ribs[rib], high, 0, side));
                    if (side > 0)
                        piece.Quad(0, 1, 2, 3, 25);
                    else
                        piece.Quad(3, 2, 1, 0, 25);
                    piece.Paint(color);
                    if (isHollow)
                    {
                        // The inside is smooth.
                        var inner = new Shape();
                        foreach (var (end, t) in (ReadOnlySpan<(int, float)>)[(rib, low), (rib + 1, low),
                            (rib + 1, high), (rib, high)])
                            inner.Point(At(ribs[end], t, -0.09f, side));
                        if (side > 0)
                            inner.Quad(3, 2, 1, 0, 25);
                        else
                            inner.Quad(0, 1, 2, 3, 25);
                        piece.Add(inner.Paint(color.Shade(0.74f)));
                    }

                    hull.Add(piece);
                }
            }
        }

        return hull;
    }

    /// <summary>
    /// A point on the side of a ship. The parameter t is 0 at the keel, 1 at the rail, and more above it.
    /// </summary>
    public static Vector3 At((float X, float Width, float Keel, float Top) rib, float t, float outward, int side)
    {
        var curve = MathF.Sin(MathF.Min(t, 1.4f) * 1.75f) * 0.99f;
        return new(rib.X, rib.Keel + (rib.Top - rib.Keel) * t, side * (rib.Width * (0.16f + 0.84f * curve) + outward));
    }
}
