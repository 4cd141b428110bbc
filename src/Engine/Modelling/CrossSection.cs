using Engine.Drawing;

namespace Engine.Modelling;

/// <summary>The lines along which a horizontal plane cuts a mesh.</summary>
internal static class CrossSection
{
    /// <summary>The solid triangles, with a single vertex at each position.</summary>
    public static int[] Weld(Mesh mesh) => Weld(mesh, mesh.SolidIndices);

    /// <param name="indices">Number of indices to use. Those of soft triangles come last.</param>
    public static int[] Weld(Mesh mesh, int indices)
    {
        var vertexByPosition = new Dictionary<Vector3, int>(mesh.Vertices.Length);
        var triangles = new int[indices];
        for (var i = 0; i < triangles.Length; i++)
        {
            var vertex = mesh.Indices[i];
            var position = mesh.Vertices[vertex].Position;
            triangles[i] = vertexByPosition.TryAdd(position, vertex) ? vertex : vertexByPosition[position];
        }

        return triangles;
    }

    /// <param name="triangles">From <see cref="Weld(Mesh)"/>.</param>
    /// <param name="heights">
    /// Height of each vertex. The cut is horizontal in terms of these, not necessarily in the mesh itself.
    /// </param>
    /// <returns>The points of each closed line, in no particular order.</returns>
    public static IEnumerable<IEnumerable<Vector3>> At(float cut, Mesh mesh, int[] triangles, float[] heights)
    {
        var lines = new DisjointSets(count: 0);
        var points = new List<Vector3>();
        var pointByEdge = new Dictionary<(int, int), int>();
        for (var i = 0; i < triangles.Length; i += 3)
        {
            var previousPoint = -1;
            for (var side = 0; side < 3; side++)
            {
                var from = triangles[i + side];
                var to = triangles[i + (side + 1) % 3];
                if ((heights[from] < cut) == (heights[to] < cut))
                    continue;

                var edge = from < to ? (from, to) : (to, from);
                if (!pointByEdge.TryGetValue(edge, out var point))
                {
                    point = lines.Add();
                    pointByEdge[edge] = point;
                    var fraction = (cut - heights[from]) / (heights[to] - heights[from]);
                    points.Add(Vector3.Lerp(mesh.Vertices[from].Position, mesh.Vertices[to].Position, fraction));
                }

                if (previousPoint >= 0)
                    lines.Join(previousPoint, point);
                previousPoint = point;
            }
        }

        return lines.GetGroups(Enumerable.Range(0, points.Count)).Select(line => line.Select(point => points[point]));
    }
}
