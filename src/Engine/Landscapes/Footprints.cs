using Engine.Drawing;

namespace Engine.Landscapes;

/// <summary>Finds out where objects stand or lie, seen from above. Plants would stick out of them there.</summary>
internal sealed class Footprints
{
    private const float Step = 0.2f;

    /// <summary>No plant is higher than this, in world units.</summary>
    private const float MaxPlantHeight = 0.6f;

    /// <summary>
    /// Added to the count for surfaces that plants would touch. It then stays positive, whatever is above them.
    /// </summary>
    private const float LowSurface = 1000;

    private readonly Landscape _land;

    /// <summary>
    /// For each node the number of upper surfaces minus that of lower ones. Positive where an object covers the ground.
    /// </summary>
    private readonly GridField _bodies;

    public Footprints(Landscape land, IEnumerable<MeshRenderer> renderers)
    {
        var (min, max) = land.Extent;
        var size = (max - min) / Step;
        _land = land;

        // Slightly offset: a node exactly on the edge between two triangles of a straight model would count both.
        _bodies = new GridField(min + new Vector2(0.013f, 0.007f), Step, (int)size.X + 1, (int)size.Y + 1);
        foreach (var renderer in renderers)
            Add(renderer);
    }

    public bool IsCovered(Vector2 point)
    {
        var cell = (point - _bodies.Origin) / Step;
        var x = (int)MathF.Floor(cell.X);
        var z = (int)MathF.Floor(cell.Y);
        return MathF.Max(MathF.Max(_bodies[x, z], _bodies[x + 1, z]),
            MathF.Max(_bodies[x, z + 1], _bodies[x + 1, z + 1])) > 0;
    }

    private void Add(MeshRenderer renderer)
    {
        var mesh = renderer.Mesh;
        var world = renderer.Transform.WorldMatrix;
        var points = Array.ConvertAll(mesh.Vertices, vertex => Vector3.Transform(vertex.Position, world));
        var isSolid = false;

        // PERF: a single delegate for all triangles.
        Action<int, int, float, bool> count = Count;
        for (var i = 0; i < mesh.Indices.Length; i += 3)
        {
            isSolid = i < mesh.SolidIndices;
            _bodies.Project(points[mesh.Indices[i]], points[mesh.Indices[i + 1]], points[mesh.Indices[i + 2]], count);
        }

        void Count(int x, int z, float height, bool facesUp)
        {
            var node = _bodies.PointAt(x, z);
            var aboveGround = height - _land.HeightAt(node.X, node.Y);

            // Going up from the ground, an upper surface is the end of an object, and a lower one is the beginning of another.
            if (aboveGround is > -0.05f and < MaxPlantHeight)
                _bodies[x, z] += LowSurface;
            else if (aboveGround > 0 && isSolid)
                _bodies[x, z] += facesUp ? 1 : -1;
        }
    }
}
