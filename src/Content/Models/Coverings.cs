/*
 * Builds roofs and awnings, and covers slopes with painted rows and raised tiles. RoundRoof makes
 * a smoothed arch and hands it to Shingled, which recolours the faces in place and asks
 * SingleShingles for tiles on each of them. One list of tile positions goes through all those
 * calls, so tiles keep their distance across the borders of faces too. ConeRoof and Awning paint
 * their own shapes and add no tiles.
 */
using static Engine.Modelling.Shapes;

namespace Content.Models;

/// <summary>Roofs, shingles and awnings.</summary>
internal static class Coverings
{
    /// <summary>Paints rows of shingles, each in the shadow of the next one, and adds a few in other tones.</summary>
    public static Shape Shingled(this Shape roof, Color color)
    {
        // Kept apart until the loop ends: tiles added to the roof at once would be visited as
        // faces themselves.
        var shingles = new Shape();
        var positions = new List<Vector3>();
        for (var i = 0; i < roof.Faces.Count; i++)
        {
            var face = roof.Faces[i];
            var a = roof.Points[face.A];
            var b = roof.Points[face.B];
            var c = roof.Points[face.C];
            var low = MathF.Min(a.Y, MathF.Min(b.Y, c.Y));
            var high = MathF.Max(a.Y, MathF.Max(b.Y, c.Y));
            // Each face runs through the full range by itself, light at its lowest corner and dark
            // at its highest, so a dark upper edge meets the light lower edge of the row above.
            roof.Faces[i] = face with { ColorA = Tone(a), ColorB = Tone(b), ColorC = Tone(c) };
            shingles.Add(SingleShingles(a, b, c, i, color, positions));

            // Flat faces and thin edges have a single tone.
            Color Tone(Vector3 point) => high - low < 0.05f
                ? color
                : Color.Lerp(color.Shade(1.12f), color.Shade(0.8f), (point.Y - low) / (high - low));
        }

        return roof.Add(shingles);
    }

    /// <summary>Single shingles on a slope, in line with its rows.</summary>
    /// <param name="positions">Positions of the other shingles. Overlapping ones would look broken.</param>
    private static Shape SingleShingles(Vector3 a, Vector3 b, Vector3 c, int seed, Color color, List<Vector3> positions)
    {
        const float half = 0.13f;
        var shingles = new Shape();
        var cross = Vector3.Cross(b - a, c - a);
        var area = cross.Length() / 2;
        var normal = Vector3.Normalize(cross);
        // Leaves out small faces, walls, undersides and nearly level faces. This also stops
        // triangles without area, whose normal is not a number, and normals so close to vertical
        // that the cross product below would have no clear direction.
        if (area < 0.4f || normal.Y is < 0.25f or > 0.97f)
            return shingles;

        // Level along the row, while the next vector points up the slope.
        var across = Vector3.Normalize(Vector3.Cross(Vector3.UnitY, normal));
        var up = Vector3.Cross(normal, across);
        // The number of attempts, not of tiles: an area of 2.5 gives three, and one that lands too
        // close to another tile is dropped without a replacement.
        for (var i = 0; i < (int)(area * 0.8f) + 1; i++)
        {
            var u = SeededRandom.At(seed, i, 1, 7);
            var v = SeededRandom.At(seed, i, 2, 7);

            // Points outside the triangle are mirrored into it.
            if (u + v > 1)
            {
                u = 1 - u;
                v = 1 - v;
            }

            // Not at the edges, where a shingle would hang in the air.
            u = 0.16f + 0.54f * u;
            // With u + v at most 1, each corner keeps a weight of at least 0.14.
            v = 0.16f + 0.54f * v;
            var middle = a + (b - a) * u + (c - a) * v + normal * 0.012f;
            // The limit is 0.39, just above the 0.37 diagonal of a tile, so neighbours on one
            // plane cannot touch however they lie.
            if (positions.Exists(other => Vector3.Distance(other, middle) < 3 * half))
                continue;

            positions.Add(middle);

            var tile = new Shape();
            // The two lower corners are lifted further off the roof than the upper ones, so the
            // tile tilts. The corners run anticlockwise seen from outside, like those of the face.
            tile.AddPoint(middle - (across + up) * half + normal * 0.025f);
            tile.AddPoint(middle + (across - up) * half + normal * 0.025f);
            tile.AddPoint(middle + (across + up) * half);
            tile.AddPoint(middle - (across - up) * half);
            tile.AddQuad(0, 1, 2, 3, crease: 20);
            shingles.Add(tile.Paint(color.Shade(i % 2 == 0 ? 0.9f : 1.14f)));
        }

        return shingles;
    }

    /// <summary>A barrel roof along Z, for walls of this size.</summary>
    public static Shape RoundRoof(float width, float height, float depth, Color color, float overhang = 0.25f)
    {
        const int steps = 6;
        // Out along the upper arc and back along the lower one, which makes a closed shell of 14
        // points, 0.18 thick at the top and 0.16 at the eaves.
        var outline = new List<Vector2>();
        for (var i = 0; i <= steps; i++)
            outline.Add(PointAt(i, width / 2 + overhang, height + 0.18f));
        for (var i = steps; i >= 0; i--)
            outline.Add(PointAt(i, width / 2 + overhang - 0.16f, height));
        // Tiles come last, as they need the final faces and must not be smoothed into the roof.
        return Extrude(outline, depth + 2 * overhang).Smooth(35).Shingled(color);

        static Vector2 PointAt(int step, float across, float up)
        {
            var (sin, cos) = MathF.SinCos(MathF.PI * step / steps);
            return new Vector2(cos * across, sin * up - 0.05f);
        }
    }

    public static Shape ConeRoof(float radius, float height, Color color, int rows = 2)
    {
        // Starts inside the rim and above it, so the underside of the eaves rises inwards.
        var outline = new List<(float, float)> { (radius * 0.6f, 0.05f) };
        for (var row = 0; row < rows; row++)
        {
            // The power bends the cone slightly inwards: with two rows, the second starts at 0.45
            // of the radius instead of half.
            var low = 1 - row / (float)rows;
            var high = 1 - (row + 0.92f) / rows;
            outline.Add((radius * MathF.Pow(low, 1.15f), height * row / rows - 0.06f));
            outline.Add((MathF.Max(0.03f, radius * MathF.Pow(high, 1.15f)), height * (row + 0.9f) / rows));
        }

        outline.Add((0, height));
        // The golden tip starts 0.08 below the top, which hides the joint.
        return new Shape
        {
            Lathe(9, [.. outline]).Smooth(40).Paint(color.Shade(0.82f), color.Shade(1.08f)),
            Lathe(4, (0.04f, 0), (0.13f, 0.14f), (0, 0.5f)).Up(height - 0.08f).Paint(Palette.Gold),
        };
    }

    /// <summary>A striped awning that slopes down to the front. Its upper edge is at the origin.</summary>
    public static Shape Awning(float width, float depth, Color color, float angle = 24, int strips = 6)
    {
        var strip = width / strips;
        var awning = new Shape();
        for (var i = 0; i < strips; i++)
        {
            var half = strip / 2;
            // The cloth is moved forward before it is turned, so its back edge stays at the
            // origin. The pointed flap is not turned: it hangs straight down from the front edge,
            // which for a depth of 1 and 24 degrees is 0.41 lower and 0.91 forward.
            awning.Add(new Shape
            {
                Box(strip, 0.07f, depth, 0).At(0, 0, depth / 2).Turn(angle, 0, 0),
                Extrude([new(-half, 0.05f), new(-half, -0.16f), new(0, -0.3f), new(half, -0.16f), new(half, 0.05f)],
                    0.05f)
                    .At(0, -depth * MathF.Sin(angle * MathF.PI / 180), depth * MathF.Cos(angle * MathF.PI / 180)),
            }.At((i - (strips - 1) / 2f) * strip, 0, 0).Paint(i % 2 == 0 ? color : Palette.Cloth));
        }

        return awning;
    }
}
