using Engine.Drawing;

namespace Engine.Landscapes;

/// <summary>Light painted onto the ground: the glow of a fire, a ray of sun between treetops, a dark hollow.</summary>
/// <param name="Color">
/// Multiplies the ground's colours at full strength; may be above 1. If its alpha
/// is 0, the ground is only lit while lamps are on.
/// </param>
public readonly record struct GroundLight(Vector2 Position, float Radius, Color Color, float Strength = 1);

/// <summary>A bed for something that flows: a brook, lava.</summary>
public sealed record Trench(Vector2[] Line, float HalfWidth, float Depth)
{
    /// <summary>Distance from the centre line, in world units.</summary>
    public float Distance(Vector2 point) => Polyline.Distance(Line, point);
}

public sealed record LandscapeStyle
{
    public required Color Grass { get; init; }

    public required Color DarkGrass { get; init; }

    /// <summary>
    /// Colour of grass far from all paths, where there is nothing to find. If null, it is the same as next to them.
    /// </summary>
    public Color? QuietGrass { get; init; }

    public required Color Path { get; init; }

    public required Color Sand { get; init; }

    public required Color Rock { get; init; }

    /// <summary>Colour of the ground far below the water.</summary>
    public required Color SeaBed { get; init; }

    public float SandWidth { get; init; } = 1.7f;

    /// <summary>Factor for the brightness of grass at its edges.</summary>
    public float EdgeShade { get; init; } = 0.84f;

    public IReadOnlyList<GroundLight> Lights { get; init; } = [];

    public IReadOnlyList<Trench> Trenches { get; init; } = [];

    public IReadOnlyList<HillRoad> HillRoads { get; init; } = [];

    /// <summary>Paths in addition to those on the map.</summary>
    public IReadOnlyList<CurvedPath> CurvedPaths { get; init; } = [];

    /// <summary>Floors that people walk on.</summary>
    public IReadOnlyList<Deck> Decks { get; init; } = [];

    public Terrace? Terrace { get; init; }

    /// <summary>How far the edges of paths deviate at random, as a fraction of a cell.</summary>
    public float PathWobble { get; init; }

    /// <summary>How much narrower wide paths are on each side than on the map, in world units.</summary>
    public float PathNarrowing { get; init; }

    /// <summary>Places without upright cover: x, z and radius.</summary>
    public IReadOnlyList<Vector3> FreeAreas { get; init; } = [];

    public IReadOnlyList<Yard> Yards { get; init; } = [];

    public IReadOnlyList<GroundCover> Covers { get; init; } = [];

    public int Seed { get; init; } = 1;
}
