using Engine.Drawing;
using Engine.Modelling;

namespace Engine.Landscapes;

/// <summary>Something small that is strewn over the ground for the eye alone.</summary>
/// <param name="PerCell">How many grow in a cell of the map on average.</param>
public sealed record GroundCover(Shape Shape, Ground Ground, float PerCell);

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

    public IReadOnlyList<GroundCover> Covers { get; init; } = [];

    public int Seed { get; init; } = 1;
}
