using System.Numerics;
using Engine.Drawing;

namespace Engine.Modelling;

/// <summary>Takes the upper part off a mesh, as one lifts the roof off a doll's house.</summary>
public static class MeshCut
{
    /// <returns>What lies below that height. It is open at the top.</returns>
    public static Mesh Below(Mesh mesh, float height)
    {
        var (vertices, known) = (new List<Vertex>(), new Dictionary<Vertex, ushort>());
        var (indices, left) = (new List<ushort>(), new List<Vertex>());
        for (var i = 0; i < mesh.Indices.Length; i += 3)
        {
            left.Clear();
            for (var side = 0; side < 3; side++)
            {
                var (from, to) = (mesh.Vertices[mesh.Indices[i + side]], mesh.Vertices[mesh.Indices[i + (side + 1) % 3]]);
                if (from.Position.Y <= height)
                    left.Add(from);
                if (from.Position.Y <= height != to.Position.Y <= height)
                    left.Add(Between(from, to, (height - from.Position.Y) / (to.Position.Y - from.Position.Y)));
            }

            for (var corner = 2; corner < left.Count; corner++)
                indices.AddRange(Index(left[0]), Index(left[corner - 1]), Index(left[corner]));
        }

        return new Mesh(mesh.Name, [.. vertices], [.. indices]);

        ushort Index(Vertex vertex)
        {
            if (known.TryAdd(vertex, (ushort)vertices.Count))
                vertices.Add(vertex);
            return known[vertex];
        }
    }

    /// <returns>Round each body that the cut goes through, as X and -Z: against the clock for whoever looks down.</returns>
    public static IEnumerable<Vector2[]> OutlinesAt(float height, Mesh mesh) =>
        CrossSection.At(height, mesh, CrossSection.Weld(mesh), Array.ConvertAll(mesh.Vertices, static vertex => vertex.Position.Y))
            .Select(static line => Outlines.Hull(line.Select(static point => new Vector2(point.X, -point.Z))));

    private static Vertex Between(Vertex from, Vertex to, float share) => new(
        Vector3.Lerp(from.Position, to.Position, share), Vector3.Normalize(Vector3.Lerp(from.Normal, to.Normal, share)),
        Color.Lerp(Color.FromRgba8(from.Rgba8), Color.FromRgba8(to.Rgba8), share).ToRgba8());
}
