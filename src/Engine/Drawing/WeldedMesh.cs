namespace Engine.Drawing;

/// <summary>The triangles of a mesh, where all corners at the same position share one point.</summary>
internal sealed class WeldedMesh
{
    public WeldedMesh(Mesh mesh, bool isForShadows)
    {
        IsForShadows = isForShadows;
        Corners = Array.ConvertAll(mesh.Indices, index => isForShadows
            ? new Vertex(mesh.Vertices[index].Position, Vector3.UnitY, rgba8: 0)
            : mesh.Vertices[index]);

        Points = new int[Corners.Length];
        var pointByPosition = new Dictionary<Vector3, int>(mesh.Vertices.Length);
        for (var i = 0; i < Corners.Length; i++)
        {
            if (pointByPosition.TryGetValue(Corners[i].Position, out Points[i]))
                continue;

            Points[i] = pointByPosition.Count;
            pointByPosition.Add(Corners[i].Position, Points[i]);
        }

        Positions = new Vector3[pointByPosition.Count];
        FacesOf = new List<int>[pointByPosition.Count];
        foreach (var (position, point) in pointByPosition)
        {
            Positions[point] = position;
            FacesOf[point] = new List<int>(8);
        }

        for (var corner = 0; corner < Corners.Length; corner++)
            FacesOf[Points[corner]].Add(corner / 3);
    }

    /// <summary>Whether the mesh is only used to cast shadows, so that colours and normals don't matter.</summary>
    public bool IsForShadows { get; }

    public int FaceCount => Corners.Length / 3;

    /// <summary>Three for each triangle.</summary>
    public Vertex[] Corners { get; }

    /// <summary>The point that each corner belongs to.</summary>
    public int[] Points { get; }

    public Vector3[] Positions { get; }

    /// <summary>The triangles around each point.</summary>
    public List<int>[] FacesOf { get; }

    public static int Next(int corner) => corner % 3 == 2 ? corner - 2 : corner + 1;

    public Vector3 PositionOf(int corner) => Positions[Points[corner]];

    /// <summary>Normal of a triangle. It points out of the body, and its length is twice the triangle's area.</summary>
    public Vector3 Cross(int face)
    {
        var first = PositionOf(face * 3);
        return Vector3.Cross(PositionOf(face * 3 + 1) - first, PositionOf(face * 3 + 2) - first);
    }

    public bool HasEdge(int from, int to)
    {
        // PERF: called hundreds of thousands of times. A lambda for a method of the list would allocate each time.
        foreach (var face in FacesOf[from])
        {
            if (CornerAt(face, to) >= 0)
                return true;
        }

        return false;
    }

    /// <returns>The triangle's corner at the point, or -1.</returns>
    public int CornerAt(int face, int point)
    {
        var corner = face * 3;
        if (Points[corner] == point)
            return corner;
        if (Points[corner + 1] == point)
            return corner + 1;

        return Points[corner + 2] == point ? corner + 2 : -1;
    }
}
