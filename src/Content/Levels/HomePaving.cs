/*
 * Lays flat stones on the ground before the castle, as four meshes: a round place with a star, and
 * three areas of rows. Build calls Round once and Rows three times, each time with a share that
 * thins the stones out with distance. Both ask IsPaved about the middle of a stone, except for the
 * star, and pass its corners to Stone, which sets them on the ground and adds them to the shape.
 * Rows leaves out the circle that Round fills.
 */
using System.Numerics;
using Content.Models;
using Engine.Drawing;
using Engine.Landscapes;
using Engine.Modelling;

namespace Content.Levels;

/// <summary>Stones laid into the paths before the castle, where most feet go. They end raggedly in the sand of the way.</summary>
internal static class HomePaving
{
    private static readonly Finish Flat = new() { Darkening = 0, LighterShare = 1 };

    /// <summary>
    /// Picked by (int)(chance * 4.99f), so a chance from 0 to 1 gives an index from 0 to 4. Another
    /// number of colours needs another factor in Round and in Rows.
    /// </summary>
    private static readonly Color[] Stones = [Color.Hex("#F3E3C0"), Color.Hex("#EAD6AE"), Color.Hex("#E0CBA6"), Color.Hex("#F0DCC0"), Color.Hex("#D9C8B0")];

    /// <summary>The middle of the place before the gate.</summary>
    public static readonly Vector2 Place = new(0, -7.8f);

    public const float StairsFoot = -3.55f;

    private const float Radius = 4.7f;

    public static IEnumerable<Mesh> Build(Landscape land)
    {
        yield return Round(land).ToMesh("Castle place", Flat);
        // A share of 1 or more keeps all stones: here up to 5.95 from the middle of the place. It
        // reaches 0 at 10.95, where the last ones end.
        yield return Rows(land, new(-13, -13), new(13, -1), (point, _) => 1.25f - 0.2f * (Vector2.Distance(point, Place) - Radius)).ToMesh("Yard paving", Flat);
        yield return Rows(land, new(-4, -24), new(4, -12.5f), (point, _) => 0.4f - 0.06f * (-12 - point.Y)).ToMesh("Street paving", Flat);
        yield return Rows(land, new(-8, -37), new(10, -26), (point, _) => 1.3f - 0.2f * Vector2.Distance(point, new(1, -33.5f))).ToMesh("Harbour paving", Flat);
    }

    /// <summary>Paths, and the foot of the stairs.</summary>
    private static bool IsPaved(Landscape land, Vector2 point, float inside) => land.PathLine(point) > inside || (MathF.Abs(point.X) < 2.3f && point.Y is > -5.5f and < StairsFoot + 0.1f);

    /// <summary>Rings about an emblem: a star in our colours.</summary>
    private static Shape Round(Landscape land)
    {
        var shape = new Shape();
        Ring(0, 0.5f, 8, _ => Palette.Gold);
        for (var i = 0; i < 8; i++)
        {
            // The angle of the tip and those of the notches on either side, half a step away: 0,
            // 22.5 and -22.5 degrees for the first.
            var (a, b, c) = (i * MathF.Tau / 8, (i + 0.5f) * MathF.Tau / 8, (i - 0.5f) * MathF.Tau / 8);
            var length = i % 2 == 0 ? 1.62f : 1.12f;
            var color = i % 2 == 0 ? Color.Hex("#4E86D8") : Color.Hex("#F2C45A");
            Stone(land, shape, color.Shade(1.07f), 0.055f, At(a, length), At(b, 0.56f), At(a, 0.54f));
            Stone(land, shape, color.Shade(0.88f), 0.055f, At(a, length), At(a, 0.54f), At(c, 0.56f));
        }

        // An even count, so that the two colours still alternate where the ring closes.
        Ring(1.72f, 2.05f, 20, i => i % 2 == 0 ? Color.Hex("#7FA6DC") : Color.Hex("#F6E8C8"));
        (float From, float To, int Count)[] rings = [(2.1f, 2.72f, 20), (2.77f, 3.38f, 26), (3.43f, 4.03f, 31), (4.08f, Radius, 36)];
        // The counts grow with the radius to keep stones about 0.76 wide: 2.41 * Tau / 20 in the
        // first ring, 4.39 * Tau / 36 in the last.
        foreach (var (from, to, count) in rings)
            Ring(from, to, count, i => Stones[(int)(Chance.At(i, count, 0, 5) * 4.99f)].Shade(0.96f + 0.07f * Chance.At(count, i, 2, 5)));
        return shape;

        Vector2 At(float angle, float radius) => Place + radius * new Vector2(MathF.Sin(angle), MathF.Cos(angle));

        void Ring(float from, float to, int count, Func<int, Color> color)
        {
            // An angle, so it is divided by the middle radius to keep joints equally wide in all
            // rings. The lower limit of 0.4 matters only for the gold centre.
            var gap = 0.028f / MathF.Max(0.4f, (from + to) / 2);
            for (var i = 0; i < count; i++)
            {
                var (start, end) = (((i + (count % 2 * 0.5f)) / count * MathF.Tau) + gap, ((i + 1 + (count % 2 * 0.5f)) / count * MathF.Tau) - gap);
                if (!IsPaved(land, At((start + end) / 2, (from + to) / 2), 0.22f))
                    continue;
                // At radius 0 both inner corners would coincide, so the centre is made of
                // triangles.
                if (from == 0)
                    Stone(land, shape, color(i), 0.055f, At(start, 0.04f), At(start, to), At(end, to));
                else
                    Stone(land, shape, color(i), 0.05f, At(start, from), At(start, to), At(end, to), At(end, from));
            }
        }
    }

    /// <summary>Uneven rows, each shifted against the last.</summary>
    private static Shape Rows(Landscape land, Vector2 from, Vector2 to, Func<Vector2, Landscape, float> share)
    {
        const float width = 0.98f, depth = 0.66f;
        var shape = new Shape();
        // The cast rounds towards zero: -13 / 0.66 gives -19, and one less makes sure that the row
        // starts before the edge.
        for (var row = (int)(from.Y / depth) - 1; row * depth < to.Y; row++)
        {
            for (var column = (int)(from.X / width) - 1; column * width < to.X; column++)
            {
                var (sw, se, ne, nw) = (Corner(column, row), Corner(column + 1, row), Corner(column + 1, row, 1), Corner(column, row, 1));
                var middle = (sw + se + ne + nw) / 4;
                if (middle.X < from.X || middle.X > to.X || middle.Y < from.Y || middle.Y > to.Y || Vector2.Distance(middle, Place) < Radius + 0.42f
                    || !IsPaved(land, middle, 0.38f) || Vector2.Distance(middle, HomeHolm.Journey) < 2 || Chance.At(column, row, 1, 11) > share(middle, land))
                    continue;
                var color = Stones[(int)(Chance.At(column, row, 2, 11) * 4.99f)].Shade(0.94f + 0.1f * Chance.At(column, row, 3, 11));
                Stone(land, shape, color, 0.045f, Inside(sw), Inside(nw), Inside(ne), Inside(se));

                Vector2 Inside(Vector2 corner) => corner + Vector2.Normalize(middle - corner) * 0.055f;
            }
        }

        return shape;

        Vector2 Corner(int column, int row, int up = 0)
        {
            // Even rows move by half a stone, and each stone's side by up to 0.11 more. Neighbours
            // in a row get the same corners, as both ask with the same column.
            var shift = (row % 2 == 0 ? 0.5f : 0) + 0.22f * (Chance.At(column, row, 5, 11) - 0.5f);
            return new((column + shift) * width, (row + up + 0.16f * (Chance.At(0, row + up, 6, 11) - 0.5f)) * depth);
        }
    }

    private static void Stone(Landscape land, Shape shape, Color color, float lift, params ReadOnlySpan<Vector2> corners)
    {
        var stone = new Shape();
        foreach (var corner in corners)
            stone.Point(land.OnGround(corner) + new Vector3(0, lift, 0));
        stone.Triangle(0, 1, 2, 20);
        if (corners.Length > 3)
            stone.Triangle(0, 2, 3, 20);
        // Faces must look up, whichever way round the corners come. Only the first triangle is
        // tested, so four corners have to follow the outline.
        if (Vector3.Cross(stone.Points[1] - stone.Points[0], stone.Points[2] - stone.Points[0]).Y < 0)
        {
            stone.Faces.Clear();
            stone.Triangle(0, 2, 1, 20);
            if (corners.Length > 3)
                stone.Triangle(0, 3, 2, 20);
        }

        shape.Add(stone.Paint(color));
    }
}
