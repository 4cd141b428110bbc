/*
 * Answers how far a point stands inside or outside a shore, by joining signed distances to
 * footprints. The adding methods return the same instance, so that calls can be chained. Solids
 * also widen the extent, while holes leave it as it is.
 */
namespace Engine.Tests.Navigation;

/// <summary>Level ground made of boxes and discs, with holes cut out of it.</summary>
internal sealed class GroundShapes(float height = 0) : IGround
{
    private readonly List<Footprint> _solid = [];
    private readonly List<Footprint> _holes = [];
    /// <summary>
    /// Starts inside out, so that the first solid sets both corners. Without a solid, the minimum
    /// stays above the maximum.
    /// </summary>
    private Vector2 _min = new(float.MaxValue);
    private Vector2 _max = new(float.MinValue);

    public (Vector2 Min, Vector2 Max) Extent => (_min, _max);

    /// <param name="turn">Clockwise rotation seen from above, in degrees.</param>
    public GroundShapes Box(float x, float z, float width, float depth, float turn = 0) =>
        AddSolid(Footprint.Box(new Vector2(x, z), new Vector2(width, depth), turn));

    public GroundShapes Disc(float x, float z, float radius) => AddSolid(Footprint.Disc(new Vector2(x, z), radius));

    public GroundShapes DiscHole(float x, float z, float radius)
    {
        _holes.Add(Footprint.Disc(new Vector2(x, z), radius));
        return this;
    }

    public float FootingAt(float x, float z)
    {
        var point = new Vector2(x, z);
        var footing = float.MinValue;
        foreach (var shape in _solid)
            footing = Math.Max(footing, -shape.DistanceTo(point));
        // Holes come after all solids, so a hole cuts even a solid that was added later.
        foreach (var hole in _holes)
            footing = Math.Min(footing, hole.DistanceTo(point));
        return footing;
    }

    public float HeightAt(float x, float z) => height;

    private GroundShapes AddSolid(Footprint shape)
    {
        _solid.Add(shape);
        _min = Vector2.Min(_min, shape.Min);
        _max = Vector2.Max(_max, shape.Max);
        return this;
    }
}
