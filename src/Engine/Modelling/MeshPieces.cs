using Engine.Drawing;

namespace Engine.Modelling;

/// <param name="Mesh">Its origin is at the foot of the piece.</param>
/// <param name="Foot">Position of that origin in the whole mesh.</param>
public sealed record MeshPiece(int Group, Mesh Mesh, Vector3 Foot)
{
    /// <summary>The same piece with another origin, given in the whole mesh: a pennant unfurls from its pole.</summary>
    public MeshPiece From(Vector3 foot)
    {
        var vertices = Array.ConvertAll(Mesh.Vertices,
            vertex => vertex with { Position = vertex.Position + Foot - foot });
        return new MeshPiece(Group, new Mesh(Mesh.Name, vertices, Mesh.Indices) { Pieces = Mesh.Pieces }, foot);
    }
}

/// <summary>
/// Splits a finished mesh into parts that can move separately. They keep their colours and normals, so that
/// replacing the whole by its parts, or the other way round, can't be seen. Soft faces count as solid in the parts, so these
/// aren't suited for <see cref="Navigation.ModelObstacles"/>.
/// </summary>
public static class MeshPieces
{
    /// <param name="number">Set with <see cref="Shape.Piece"/>.</param>
    /// <returns>The mesh without the piece, in its old place, and the piece itself; null if there is none.</returns>
    public static (Mesh Others, MeshPiece? Piece) Take(Mesh mesh, byte number)
    {
        if (!mesh.Pieces.Contains(number))
            return (mesh, null);

        var others = Cut(mesh, triangle => mesh.Pieces[triangle] != number, group: 0);
        var piece = Cut(mesh, triangle => mesh.Pieces[triangle] == number, number);
        return (others.From(Vector3.Zero).Mesh, piece);
    }

    /// <param name="group">
    /// Called with the bounds of each connected body. Bodies with the same result form one piece; those below 0 are left out.
    /// </param>
    public static IReadOnlyList<MeshPiece> Split(Mesh mesh, Func<Bounds, int> group) =>
        Split(mesh, bodies => [.. bodies.Select(group)]);

    /// <param name="groups">Called with the bounds of all connected bodies. Returns a group for each.</param>
    public static IReadOnlyList<MeshPiece> Split(Mesh mesh, Func<IReadOnlyList<Bounds>, int[]> groups)
    {
        var bodyOfVertex = FindBodies(mesh);
        var bounds = BoundsOf(mesh, bodyOfVertex);
        var groupOfEachBody = groups([.. bounds.Values]);
        var groupByBody = bounds.Keys.Zip(groupOfEachBody).ToDictionary(static pair => pair.First, static pair => pair.Second);

        var groupsToKeep = groupOfEachBody.Where(static group => group >= 0).Distinct().Order();
        return [.. groupsToKeep.Select(group => Cut(mesh, triangle => GroupOf(triangle) == group, group))];

        int GroupOf(int triangle) => groupByBody[bodyOfVertex[mesh.Indices[3 * triangle]]];
    }

    /// <summary>Joins several meshes, which must already be in their places, into one.</summary>
    public static Mesh Join(string name, params ReadOnlySpan<Mesh> parts)
    {
        var vertices = new List<Vertex>();
        var solidIndices = new List<ushort>();
        var softIndices = new List<ushort>();
        foreach (var part in parts)
        {
            for (var i = 0; i < part.Indices.Length; i++)
            {
                var indices = i < part.SolidIndices ? solidIndices : softIndices;
                indices.Add((ushort)(vertices.Count + part.Indices[i]));
            }

            vertices.AddRange(part.Vertices);
        }

        return new Mesh(name, [.. vertices], [.. solidIndices, .. softIndices]) { SolidIndices = solidIndices.Count };
    }

    /// <param name="bodyOfVertex">From <see cref="FindBodies"/>.</param>
    public static IReadOnlyDictionary<int, Bounds> BoundsOf(Mesh mesh, int[] bodyOfVertex)
    {
        var bounds = new Dictionary<int, Bounds>();
        for (var i = 0; i < mesh.Vertices.Length; i++)
        {
            var position = mesh.Vertices[i].Position;
            var body = bodyOfVertex[i];
            bounds[body] = bounds.TryGetValue(body, out var previous)
                ? new Bounds(Vector3.Min(previous.Min, position), Vector3.Max(previous.Max, position))
                : new Bounds(position, position);
        }

        return bounds;
    }

    private static MeshPiece Cut(Mesh mesh, Func<int, bool> belongs, int group)
    {
        var vertices = new List<Vertex>();
        var indices = new List<ushort>();
        var newIndexByOld = new Dictionary<int, ushort>();
        var pieces = new List<byte>();
        for (var triangle = 0; triangle < mesh.TriangleCount; triangle++)
        {
            if (!belongs(triangle))
                continue;

            if (mesh.Pieces.Length > 0)
                pieces.Add(mesh.Pieces[triangle]);
            foreach (var index in mesh.Indices.AsSpan(3 * triangle, 3))
            {
                if (!newIndexByOld.TryGetValue(index, out var newIndex))
                {
                    newIndex = (ushort)vertices.Count;
                    newIndexByOld[index] = newIndex;
                    vertices.Add(mesh.Vertices[index]);
                }

                indices.Add(newIndex);
            }
        }

        var bounds = Bounds.Of(vertices.ToArray());
        var foot = bounds.Center with { Y = bounds.Min.Y };
        var piece = new Mesh($"{mesh.Name}, piece {group}",
            [.. vertices.Select(vertex => vertex with { Position = vertex.Position - foot })], [.. indices])
        {
            Pieces = [.. pieces],
        };
        return new MeshPiece(group, piece, foot);
    }

    /// <summary>Returns for each vertex the number of the connected body that it belongs to.</summary>
    public static int[] FindBodies(Mesh mesh)
    {
        var triangles = CrossSection.Weld(mesh, mesh.Indices.Length);
        var bodies = DisjointSets.OfBodies(triangles, mesh.Vertices.Length);
        var bodyOfVertex = new int[mesh.Vertices.Length];
        for (var i = 0; i < triangles.Length; i++)
            bodyOfVertex[mesh.Indices[i]] = bodies.FindRoot(triangles[i]);
        return bodyOfVertex;
    }
}
