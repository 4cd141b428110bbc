using Engine.Modelling;

namespace Engine.Landscapes;

/// <summary>Small decoration that is scattered over the ground and has no effect on the game.</summary>
/// <param name="Pieces">Shapes that grow together as a group. Those without enough space are left out.</param>
/// <param name="PerCell">Average number of groups in a cell of the map.</param>
public sealed record GroundCover(IReadOnlyList<Shape> Pieces, Ground Ground, float PerCell)
{
    public GroundCover(Shape shape, Ground ground, float perCell) : this((Shape[])[shape], ground, perCell)
    {
    }

    /// <summary>Probability that a group grows at a position, from 0 to 1: along edges, round trees, in the shade.</summary>
    public Func<Landscape, Vector2, float>? Probability { get; init; }

    /// <summary>Range of the random rotation, in degrees.</summary>
    public float TurnRange { get; init; } = 360;

    /// <summary>
    /// Whether the plants hang over the edge of a path. Before the random rotation, their Z axis points to the path. They have
    /// the colour of the ground on which they grow.
    /// </summary>
    public bool IsFringe { get; init; }

    /// <summary>Largest random change of the size, as a fraction.</summary>
    public float SizeVariation { get; init; } = 0.25f;

    /// <summary>
    /// Whether the decoration follows each slope and receives shadows as the ground does. For marks and slabs, but not for
    /// anything upright.
    /// </summary>
    public bool LiesFlat { get; init; }
}
