using System.Numerics;
using Engine.Drawing;

namespace Engine.Landscapes;

/// <summary>Where things stand or lie, seen from above: plants would come out through them there.</summary>
internal sealed class Footprints
{
    private const float Step = 0.2f;

    /// <summary>The highest blades end below this.</summary>
    private const float Tallest = 0.6f;

    /// <summary>What lies so low counts, whatever is above it.</summary>
    private const float Low = 1000;

    private readonly Landscape _land;

    /// <summary>So many bodies stand on each node.</summary>
    private readonly GridField _bodies;

    public Footprints(Landscape land, IEnumerable<MeshRenderer> things)
    {
        var (min, max) = land.Extent;
        var size = (max - min) / Step;
        _land = land;
        // A little aside: on the edge between two triangles of a straight model, a node would count both.
        _bodies = new GridField(min + new Vector2(0.013f, 0.007f), Step, (int)size.X + 1, (int)size.Y + 1);
        foreach (var thing in things)
            Add(thing);
    }

    public bool Cover(Vector2 point)
    {
        var at = (point - _bodies.Origin) / Step;
        var (x, z) = ((int)MathF.Floor(at.X), (int)MathF.Floor(at.Y));
        return MathF.Max(MathF.Max(_bodies[x, z], _bodies[x + 1, z]),
            MathF.Max(_bodies[x, z + 1], _bodies[x + 1, z + 1])) > 0;
    }

    private void Add(MeshRenderer thing)
    {
        var (mesh, world) = (thing.Mesh, thing.Transform.WorldMatrix);
        var points = Array.ConvertAll(mesh.Vertices, vertex => Vector3.Transform(vertex.Position, world));
        for (var i = 0; i < mesh.Indices.Length; i += 3)
            Add(points[mesh.Indices[i]], points[mesh.Indices[i + 1]], points[mesh.Indices[i + 2]], i < mesh.SolidIndices);
    }

    private void Add(Vector3 a, Vector3 b, Vector3 c, bool isSolid)
    {
        var (ab, ac) = (b - a, c - a);
        var area = ab.X * ac.Z - ac.X * ab.Z;
        if (area == 0)
            return;
        var origin = new Vector3(_bodies.Origin.X, 0, _bodies.Origin.Y);
        var min = (Vector3.Min(a, Vector3.Min(b, c)) - origin) / Step;
        var max = (Vector3.Max(a, Vector3.Max(b, c)) - origin) / Step;
        for (var z = Math.Max(0, (int)MathF.Ceiling(min.Z)); z <= max.Z && z < _bodies.Depth; z++)
        {
            for (var x = Math.Max(0, (int)MathF.Ceiling(min.X)); x <= max.X && x < _bodies.Width; x++)
            {
                var node = _bodies.PointAt(x, z);
                var to = node - new Vector2(a.X, a.Z);
                var (u, v) = ((to.X * ac.Z - ac.X * to.Y) / area, (ab.X * to.Y - to.X * ab.Z) / area);
                if (u < 0 || v < 0 || u + v > 1)
                    continue;
                var above = a.Y + u * ab.Y + v * ac.Y - _land.HeightAt(node.X, node.Y);
                if (above is > -0.05f and < Tallest)
                    _bodies[x, z] += Low;
                // Through its top one leaves a body, through its bottom one enters another.
                else if (above > 0 && isSolid)
                    _bodies[x, z] += area < 0 ? 1 : -1;
            }
        }
    }
}
