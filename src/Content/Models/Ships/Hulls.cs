namespace Content.Models.Ships;

/// <summary>A cross section of a hull.</summary>
/// <param name="X">Position along the ship.</param>
/// <param name="Keel">Height of the lowest point.</param>
/// <param name="Top">Height of the rail.</param>
public readonly record struct Rib(float X, float HalfWidth, float Keel, float Top);

/// <summary>Builds the hulls of ships from planks.</summary>
public static class Hulls
{
    /// <summary>
    /// The planks of a ship along X, each of which overlaps the one below. A plank without a colour is missing, and the
    /// inside is visible through the gap.
    /// </summary>
    /// <param name="rows">Number of planks from the keel to the rail.</param>
    /// <param name="getColor">Returns the colour of a plank by its rib, its row and its side (-1 or 1).</param>
    public static Shape Planked(Rib[] ribs, int rows, Func<int, int, int, Color?> getColor)
    {
        var hull = new Shape();
        foreach (var side in (int[])[1, -1])
        {
            for (var rib = 0; rib + 1 < ribs.Length; rib++)
            {
                for (var row = 0; row < rows; row++)
                {
                    if (getColor(rib, row, side) is not { } color)
                        continue;

                    var low = row / (float)rows;
                    var high = (row + 1) / (float)rows;
                    var plank = new Shape
                    {
                        Face(rib, (low, 0.07f), (high, 0)),
                        // The lower edge, or people would see through the seam. It ends behind the plank below without
                        // touching it, as planks come loose one by one when a building is damaged.
                        Face(rib, (low, -0.02f), (low, 0.07f)),
                    };
                    if (row + 1 == rows || getColor(rib, row + 1, side) is null)
                        plank.Add(Face(rib, (high, 0), (high, -0.1f)));

                    // The inside is smooth.
                    plank.Paint(color).Add(Face(rib, (high, -0.09f), (low, -0.09f)).Paint(color.Shade(0.74f)));
                    hull.Add(plank.Scale(1, 1, side));
                }
            }
        }

        return hull;

        // A strip of a plank, from this rib to the next one.
        Shape Face(int rib, (float T, float Outward) from, (float T, float Outward) to)
        {
            var face = new Shape();
            face.AddPoint(PointAt(ribs[rib], from.T, from.Outward, 1));
            face.AddPoint(PointAt(ribs[rib + 1], from.T, from.Outward, 1));
            face.AddPoint(PointAt(ribs[rib + 1], to.T, to.Outward, 1));
            face.AddPoint(PointAt(ribs[rib], to.T, to.Outward, 1));
            face.AddQuad(0, 1, 2, 3, crease: 25);
            return face;
        }
    }

    /// <summary>
    /// A point on the side of a ship. The parameter t is 0 at the keel, 1 at the rail, and more above it.
    /// </summary>
    public static Vector3 PointAt(Rib rib, float t, float outward, int side)
    {
        var curve = MathF.Sin(MathF.Min(t, 1.4f) * 1.75f) * 0.99f;
        return new(rib.X, rib.Keel + (rib.Top - rib.Keel) * t, side * (rib.HalfWidth * (0.16f + 0.84f * curve) + outward));
    }
}
