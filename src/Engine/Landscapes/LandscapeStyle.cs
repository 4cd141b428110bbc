using Engine.Drawing;

namespace Engine.Landscapes;

/// <summary>Light painted onto the ground: the glow of a fire, a ray between crowns, a dark hollow.</summary>
/// <param name="Color">
/// Multiplies the ground's colours at full strength; may be above 1. Without alpha, the ground is lit only while lamps are.
/// </param>
public readonly record struct GroundLight(Vector2 Place, float Radius, Color Color, float Strength = 1);

/// <summary>A bed for something that flows: a brook, lava.</summary>
public sealed record Trench(Vector2[] Line, float Width, float Depth)
{
    /// <summary>Units from the middle of the bed.</summary>
    public float Distance(Vector2 point) => Polyline.Distance(Line, point);
}

/// <summary>Colours and measures of a landscape.</summary>
public sealed record LandscapeStyle
{
    public required Color Grass { get; init; }

    public required Color DarkGrass { get; init; }

    /// <summary>
    /// Grass far from all paths, where nobody looks for anything. Without it, it is as bright as beside them.
    /// </summary>
    public Color? QuietGrass { get; init; }

    public required Color Path { get; init; }

    public required Color Sand { get; init; }

    public required Color Rock { get; init; }

    /// <summary>The ground far below the water.</summary>
    public required Color SeaBed { get; init; }

    public float SandWidth { get; init; } = 1.7f;

    /// <summary>What leaps over the edge of the grass.</summary>
    public float EdgeShade { get; init; } = 0.84f;

    public IReadOnlyList<GroundLight> Lights { get; init; } = [];

    public IReadOnlyList<Trench> Trenches { get; init; } = [];

    public IReadOnlyList<Ledge> Ledges { get; init; } = [];

    /// <summary>Paths besides those of the map.</summary>
    public IReadOnlyList<Way> Ways { get; init; } = [];

    /// <summary>Floors that people walk on.</summary>
    public IReadOnlyList<Deck> Decks { get; init; } = [];

    public Terrace? Terrace { get; init; }

    /// <summary>How much the edges of paths wander, as a share of a cell.</summary>
    public float PathSway { get; init; }

    /// <summary>Units that grass takes from paths on each side.</summary>
    public float PathLoss { get; init; }

    /// <summary>Places without covers that stand up: x, z and radius.</summary>
    public IReadOnlyList<Vector3> Free { get; init; } = [];

    public IReadOnlyList<Yard> Yards { get; init; } = [];

    public IReadOnlyList<GroundCover> Covers { get; init; } = [];

    public int Seed { get; init; } = 1;
}
