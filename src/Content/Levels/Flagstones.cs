using System.Numerics;
using Engine.Drawing;
using Engine.Landscapes;
using Engine.Modelling;

namespace Content.Levels;

/// <summary>Flat stones laid onto uneven ground, two triangles each.</summary>
/// <param name="isPaved">Whether a stone with its middle here is laid.</param>
internal sealed class Flagstones(Landscape land, Func<Vector2, bool> isPaved)
{
    private const float Width = 0.98f;
    private const float Depth = 0.66f;
    private const float Gap = 0.055f;
    private const int Seed = 11;

    private static readonly Finish Flat = new() { Darkening = 0, LighterShare = 1 };

    private static readonly Color[] Tones =
    [
        Color.Hex("#F3E3C0"), Color.Hex("#EAD6AE"), Color.Hex("#E0CBA6"), Color.Hex("#F0DCC0"), Color.Hex("#D9C8B0"),
    ];

    private readonly Shape _shape = new();

    public Mesh ToMesh(string name) => _shape.ToMesh(name, Flat);

    public static Color Tone(int row, int column) => Tones[(int)(Chance.At(row, column, 0, 5) * (Tones.Length - 0.01f))]
        .Shade(0.95f + 0.08f * Chance.At(column, row, 2, 5));

    /// <param name="color">Gets the number of the stone.</param>
    public void Ring(Vector2 middle, float from, float to, int count, Func<int, Color> color)
    {
        var shift = count % 2 * 0.5f;
        var gap = 0.028f / MathF.Max(0.4f, (from + to) / 2);
        for (var i = 0; i < count; i++)
        {
            var (start, end) = ((i + shift) / count * MathF.Tau + gap, (i + 1 + shift) / count * MathF.Tau - gap);
            if (!isPaved(At(middle, (start + end) / 2, (from + to) / 2)))
                continue;
            // The innermost stones are slices of a disc.
            if (from == 0)
                Lay(color(i), At(middle, start, 0.04f), At(middle, start, to), At(middle, end, to));
            else
                Lay(color(i), At(middle, start, from), At(middle, start, to), At(middle, end, to),
                    At(middle, end, from));
        }
    }

    /// <summary>Uneven rows, each shifted against the last.</summary>
    /// <param name="share">How many of the stones are there at a place, from 0 to 1.</param>
    public void Rows(Vector2 from, Vector2 to, Func<Vector2, float> share)
    {
        for (var row = (int)MathF.Floor(from.Y / Depth); row * Depth < to.Y; row++)
        {
            for (var column = (int)MathF.Floor(from.X / Width); column * Width < to.X; column++)
            {
                var corners = Corners(column, row);
                var middle = (corners[0] + corners[1] + corners[2] + corners[3]) / 4;
                if (!isPaved(middle) || Chance.At(column, row, 1, Seed) > share(middle))
                    continue;
                for (var i = 0; i < corners.Length; i++)
                    corners[i] += Vector2.Normalize(middle - corners[i]) * Gap;
                Lay(Tone(row, column), corners);
            }
        }
    }

    public void Lay(Color color, params ReadOnlySpan<Vector2> corners)
    {
        var stone = new Shape();
        foreach (var corner in corners)
            stone.Point(land.OnGround(corner) + new Vector3(0, 0.05f, 0));
        stone.Triangle(0, 1, 2, 20);
        if (corners.Length > 3)
            stone.Triangle(0, 2, 3, 20);
        _shape.Add(stone.Paint(color));
    }

    /// <param name="angle">From north, to the east.</param>
    public static Vector2 At(Vector2 middle, float angle, float radius) =>
        middle + radius * new Vector2(MathF.Sin(angle), MathF.Cos(angle));

    private static Vector2[] Corners(int column, int row)
    {
        var (left, right, low, high) = (Across(column), Across(column + 1), Joint(row), Joint(row + 1));
        return [new(left, low), new(left, high), new(right, high), new(right, low)];

        float Across(int column) =>
            (column + (row % 2 == 0 ? 0.5f : 0) + 0.22f * (Chance.At(column, row, 5, Seed) - 0.5f)) * Width;

        static float Joint(int row) => (row + 0.16f * (Chance.At(0, row, 6, Seed) - 0.5f)) * Depth;
    }
}
