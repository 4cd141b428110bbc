using Engine.Drawing;
using Engine.Modelling;

namespace Engine.Landscapes;

/// <summary>Something small that is strewn over the ground for the eye alone.</summary>
/// <param name="PerCell">How many grow in a cell of the map on average.</param>
public sealed record GroundCover(Shape Shape, Ground Ground, float PerCell)
{
    /// <summary>How likely it grows at a place, from 0 to 1: along edges, round trees, in the shade.</summary>
    public Func<Landscape, System.Numerics.Vector2, float>? Where { get; init; }

    /// <summary>Shines by itself or stands up, so it keeps its own normals.</summary>
    public bool HasOwnLight { get; init; }

    /// <summary>Degrees over which it is turned by chance.</summary>
    public float Turn { get; init; } = 360;

    /// <summary>Sizes differ by up to this.</summary>
    public float Spread { get; init; } = 0.25f;
}

/// <summary>Light painted onto the ground: the glow of a fire, a ray between crowns, a dark hollow.</summary>
/// <param name="Color">Multiplies the ground's colours at full strength; may be above 1.</param>
public readonly record struct GroundLight(System.Numerics.Vector2 Place, float Radius, Color Color, float Strength = 1);

/// <summary>A bed for something that flows: a brook, lava.</summary>
public sealed record Trench(System.Numerics.Vector2[] Line, float Width, float Depth)
{
    /// <summary>Units from the middle of the bed.</summary>
    public float Distance(System.Numerics.Vector2 point)
    {
        var nearest = float.MaxValue;
        for (var i = 0; i + 1 < Line.Length; i++)
        {
            var way = Line[i + 1] - Line[i];
            var t = Math.Clamp(System.Numerics.Vector2.Dot(point - Line[i], way) / way.LengthSquared(), 0, 1);
            nearest = MathF.Min(nearest, System.Numerics.Vector2.Distance(point, Line[i] + way * t));
        }

        return nearest;
    }
}

/// <summary>A path drawn as a line through points: it winds rounder than letters can tell.</summary>
public sealed record Way(float Half, params System.Numerics.Vector2[] Corners)
{
    private readonly System.Numerics.Vector2[] _line = [.. Curve(Corners)];

    /// <summary>The rounded line.</summary>
    public IReadOnlyList<System.Numerics.Vector2> Line => _line;

    /// <summary>A line that keeps its distance from this one.</summary>
    public System.Numerics.Vector2[] Beside(float aside, Func<System.Numerics.Vector2, bool> isWanted)
    {
        var line = new List<System.Numerics.Vector2>();
        for (var i = 0; i < _line.Length; i++)
        {
            var way = System.Numerics.Vector2.Normalize(_line[Math.Min(i + 1, _line.Length - 1)] - _line[Math.Max(i - 1, 0)]);
            if (isWanted(_line[i]))
                line.Add(_line[i] + new System.Numerics.Vector2(way.Y, -way.X) * aside);
        }

        return [.. line];
    }

    /// <summary>Positive inside.</summary>
    public float Inside(System.Numerics.Vector2 point)
    {
        var nearest = float.MaxValue;
        for (var i = 0; i + 1 < _line.Length; i++)
        {
            var way = _line[i + 1] - _line[i];
            var t = Math.Clamp(System.Numerics.Vector2.Dot(point - _line[i], way) / way.LengthSquared(), 0, 1);
            nearest = MathF.Min(nearest, System.Numerics.Vector2.Distance(point, _line[i] + way * t));
        }

        return Half - nearest;
    }

    private static IEnumerable<System.Numerics.Vector2> Curve(System.Numerics.Vector2[] corners)
    {
        for (var i = 0; i + 1 < corners.Length; i++)
        {
            var (a, b, c, d) = (corners[Math.Max(i - 1, 0)], corners[i], corners[i + 1], corners[Math.Min(i + 2, corners.Length - 1)]);
            var steps = Math.Max(1, (int)(System.Numerics.Vector2.Distance(b, c) / 0.7f));
            for (var step = 0; step < steps; step++)
            {
                var t = step / (float)steps;
                yield return 0.5f * (2 * b + (c - a) * t + (2 * a - 5 * b + 4 * c - d) * t * t + (3 * b - a - 3 * c + d) * t * t * t);
            }
        }

        yield return corners[^1];
    }
}

/// <summary>Ground held up by a wall, which keeps its distance from the paths round it. One way leads up, from the south.</summary>
/// <param name="Gap">Units from the path to the wall.</param>
/// <param name="Ramp">Half the width of the way up.</param>
public sealed record Terrace(System.Numerics.Vector2 Middle, float Radius, float Gap, float Height, float Ramp);

/// <summary>Colours and measures of a landscape.</summary>
public sealed record LandscapeStyle
{
    public required Color Grass { get; init; }

    public required Color DarkGrass { get; init; }

    public required Color Path { get; init; }

    public required Color Sand { get; init; }

    public required Color Rock { get; init; }

    /// <summary>The ground far below the water.</summary>
    public required Color SeaBed { get; init; }

    public float SandWidth { get; init; } = 1.7f;

    public float CliffHeight { get; init; } = 2.6f;

    /// <summary>What leaps over the edge of the grass.</summary>
    public float EdgeShade { get; init; } = 0.84f;

    public IReadOnlyList<GroundLight> Lights { get; init; } = [];

    public IReadOnlyList<Trench> Trenches { get; init; } = [];

    /// <summary>Paths besides those of the map.</summary>
    public IReadOnlyList<Way> Ways { get; init; } = [];

    /// <summary>Floors that people walk on.</summary>
    public IReadOnlyList<Deck> Decks { get; init; } = [];

    public Terrace? Terrace { get; init; }

    /// <summary>How much the edges of paths wander, as a share of a cell.</summary>
    public float PathSway { get; init; }

    /// <summary>Units that grass takes from paths on each side.</summary>
    public float PathLoss { get; init; }

    /// <summary>Places without covers: x, z and radius.</summary>
    public IReadOnlyList<System.Numerics.Vector3> Free { get; init; } = [];

    public IReadOnlyList<GroundCover> Covers { get; init; } = [];

    public int Seed { get; init; } = 1;
}
