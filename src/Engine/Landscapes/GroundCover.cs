using Engine.Modelling;

namespace Engine.Landscapes;

/// <summary>Something small that is strewn over the ground for the eye alone.</summary>
/// <param name="Pieces">Grow together. Only those are left out that would stand where nothing shall.</param>
/// <param name="PerCell">How many grow in a cell of the map on average.</param>
public sealed record GroundCover(IReadOnlyList<Shape> Pieces, Ground Ground, float PerCell)
{
    public GroundCover(Shape shape, Ground ground, float perCell) : this((Shape[])[shape], ground, perCell)
    {
    }

    /// <summary>How likely it grows at a place, from 0 to 1: along edges, round trees, in the shade.</summary>
    public Func<Landscape, Vector2, float>? Where { get; init; }

    /// <summary>Degrees over which it is turned by chance.</summary>
    public float Turn { get; init; } = 360;

    /// <summary>
    /// Hangs over the edge of a path: its Z axis points there before it is turned by chance, and it has the colour of the
    /// ground that it grows on.
    /// </summary>
    public bool IsFringe { get; init; }

    /// <summary>Sizes differ by up to this.</summary>
    public float Spread { get; init; } = 0.25f;

    /// <summary>
    /// It follows each slope and takes shadows as the ground does: marks and slabs, but nothing that stands up.
    /// </summary>
    public bool LiesFlat { get; init; }
}
