using Engine.Modelling;

namespace Engine.Landscapes;

/// <summary>Small decoration that is scattered over the ground and has no effect on the game.</summary>
/// <param name="Pieces">Grow together as a group. Only those are left out that have no room.</param>
/// <param name="PerCell">Average number in a cell of the map.</param>
public sealed record GroundCover(IReadOnlyList<Shape> Pieces, Ground Ground, float PerCell)
{
    public GroundCover(Shape shape, Ground ground, float perCell) : this((Shape[])[shape], ground, perCell)
    {
    }

    /// <summary>Probability that it grows at a place, from 0 to 1: along edges, round trees, in the shade.</summary>
    public Func<Landscape, Vector2, float>? Where { get; init; }

    /// <summary>Range of its random rotation, in degrees.</summary>
    public float Turn { get; init; } = 360;

    /// <summary>
    /// Hangs over the edge of a path. Before the random rotation, its Z axis points to the
    /// path. It has the colour of the ground on which it grows.
    /// </summary>
    public bool IsFringe { get; init; }

    /// <summary>Largest random change of its size, as a fraction.</summary>
    public float Spread { get; init; } = 0.25f;

    /// <summary>
    /// Follows each slope and receives shadows as the ground does. For marks and slabs, but not for anything upright.
    /// </summary>
    public bool LiesFlat { get; init; }
}
