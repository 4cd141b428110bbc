using System.Runtime.CompilerServices;

namespace Engine.Drawing;

/// <summary>An axis-aligned box.</summary>
public readonly record struct Bounds(Vector3 Min, Vector3 Max)
{
    public Vector3 Center => (Min + Max) / 2;

    public Vector3 Size => Max - Min;

    /// <summary>Whether the line from a point along a vector crosses the box.</summary>
    public bool Intersects(Vector3 from, Vector3 direction)
    {
        // A line parallel to a side divides by zero. If that gives NaN, the comparisons are false and it counts as a hit.
        var one = (Min - from) / direction;
        var other = (Max - from) / direction;
        var near = Vector3.Min(one, other);
        var far = Vector3.Max(one, other);

        var start = MathF.Max(near.X, MathF.Max(near.Y, near.Z));
        var end = MathF.Min(far.X, MathF.Min(far.Y, far.Z));
        return !(start > end || end < 0 || start > 1);
    }

    public static Bounds Of(ReadOnlySpan<Vertex> vertices)
    {
        if (vertices.IsEmpty)
            return default;

        var min = vertices[0].Position;
        var max = vertices[0].Position;
        foreach (var vertex in vertices)
        {
            min = Vector3.Min(min, vertex.Position);
            max = Vector3.Max(max, vertex.Position);
        }

        return new Bounds(min, max);
    }
}

/// <summary>
/// Triangles with vertex colours. The cross product (b-a) x (c-a) of a triangle's corners points out of the body.
/// Meshes never change and are shared; they are batched by reference.
/// </summary>
public sealed class Mesh
{
    private Mesh? _hull;
    private LevelsOfDetail? _levels;
    private LevelsOfDetail? _shadowMeshes;

    public Mesh(string name, Vertex[] vertices, ushort[] indices)
    {
        Name = name;
        Vertices = vertices;
        Indices = indices;
        SolidIndices = indices.Length;
        Bounds = Bounds.Of(vertices);
    }

    public string Name { get; }

    public Vertex[] Vertices { get; }

    public ushort[] Indices { get; }

    public Bounds Bounds { get; }

    /// <summary>
    /// Number of indices that belong to solid parts. They come first; the rest are plants that people walk through.
    /// </summary>
    public int SolidIndices { get; init; }

    public int TriangleCount => Indices.Length / 3;

    /// <summary>Positions that were named when the mesh was modelled, such as that of a fire.</summary>
    public IReadOnlyList<(string Name, Vector3 Place)> Marks { get; init; } = [];

    /// <summary>For each triangle the number of the piece to which it belongs; empty if no piece can be removed.</summary>
    public byte[] Pieces { get; init; } = [];

    /// <summary>
    /// A simpler version with the same parts and colours, modelled by hand. The automatic levels of detail are made from it.
    /// </summary>
    public Mesh? SimpleVersion { get; init; }

    /// <summary>How far it visibly deviates from the mesh that it was simplified from, in units of the mesh.</summary>
    public float Error { get; init; }

    /// <summary>Whether this adjoins other meshes on all sides. Its border is never simplified, or gaps would open.</summary>
    public bool IsTile { get; init; }

    /// <summary>
    /// The same shape with a single normal at each position, so that it can be inflated for outlines without gaps at the edges.
    /// </summary>
    public Mesh Hull => _hull ??= MakeHull();

    /// <summary>
    /// The simplest level of detail with no larger error. Levels are made in the
    /// background, so it may take a while until there is one.
    /// </summary>
    public Mesh GetLevelOfDetail(float error)
    {
        _levels ??= new LevelsOfDetail(this, Bounds.Size.Length() * MeshSimplifier.MaxError, lookAhead: 1.5f, MakeLevels);
        return _levels.Within(error);
    }

    /// <summary>
    /// The simplest level of detail for casting shadows. Without colours to preserve, it has far fewer triangles.
    /// </summary>
    public Mesh GetShadowMesh(float error)
    {
        _shadowMeshes ??= new LevelsOfDetail(this, MeshSimplifier.MaxShadowError, lookAhead: 1, MakeShadowMesh);
        return _shadowMeshes.Within(error);
    }

    /// <summary>A copy in other colours.</summary>
    /// <param name="color">Gets the colour and the normal of a vertex.</param>
    public Mesh Painted(Func<Color, Vector3, Color> color)
    {
        var vertices = Array.ConvertAll(Vertices, Paint);
        return new Mesh(Name, vertices, Indices)
        {
            SolidIndices = SolidIndices,
            Marks = Marks,
            Pieces = Pieces,
            SimpleVersion = SimpleVersion?.Painted(color),
            Error = Error,
            IsTile = IsTile,
        };

        Vertex Paint(Vertex vertex) =>
            vertex with { Rgba8 = color(Color.FromRgba8(vertex.Rgba8), vertex.Normal).ToRgba8() };
    }

    /// <summary>
    /// Whether any triangle crosses the line from a point along a vector. Leaves count: they hide people as well as walls do.
    /// </summary>
    public bool Blocks(Vector3 from, Vector3 direction)
    {
        if (!Bounds.Intersects(from, direction))
            return false;

        for (var i = 0; i < Indices.Length; i += 3)
        {
            if (Raycast(i, from, direction) < 1)
                return true;
        }

        return false;
    }

    /// <returns>The fraction of the direction at which a ray hits the nearest triangle; 1 if it hits none.</returns>
    public float Raycast(Vector3 from, Vector3 direction)
    {
        var nearest = 1f;
        if (!Bounds.Intersects(from, direction))
            return nearest;

        for (var i = 0; i < Indices.Length; i += 3)
            nearest = MathF.Min(nearest, Raycast(i, from, direction));
        return nearest;
    }

    /// <param name="face">First index of the triangle.</param>
    /// <returns>The fraction of the direction at which a ray hits the triangle; 1 if it doesn't.</returns>
    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    private float Raycast(int face, Vector3 from, Vector3 direction)
    {
        // The Möller–Trumbore algorithm: u and v are the position in the triangle.
        var corner = Vertices[Indices[face]].Position;
        var first = Vertices[Indices[face + 1]].Position - corner;
        var second = Vertices[Indices[face + 2]].Position - corner;
        var directionCross = Vector3.Cross(direction, second);
        var offset = from - corner;

        var determinant = Vector3.Dot(first, directionCross);
        var u = Vector3.Dot(offset, directionCross) / determinant;
        if (u is < 0 or > 1)
            return 1;

        var offsetCross = Vector3.Cross(offset, first);
        var v = Vector3.Dot(direction, offsetCross) / determinant;
        var isInside = v >= 0 && u + v <= 1;
        if (!isInside)
            return 1;

        var fraction = Vector3.Dot(second, offsetCross) / determinant;
        return fraction is > 0 and < 1 ? fraction : 1;
    }

    private IEnumerable<Mesh> MakeLevels(float maxError) => SimpleVersion is null
        ? MeshSimplifier.MakeLevels(this, maxError)
        : MeshSimplifier.MakeLevels(SimpleVersion, maxError).Prepend(SimpleVersion);

    private IEnumerable<Mesh> MakeShadowMesh(float maxError) => MeshSimplifier.MakeShadowMesh(this, maxError);

    private Mesh MakeHull()
    {
        var normals = new Dictionary<Vector3, Vector3>();
        foreach (var vertex in Vertices)
            normals[vertex.Position] = normals.GetValueOrDefault(vertex.Position) + vertex.Normal;

        // Opposite normals add up to zero, so a little of the vertex's own one is added.
        var vertices = Array.ConvertAll(Vertices, vertex =>
            vertex with { Normal = Vector3.Normalize(normals[vertex.Position] + vertex.Normal * 1e-3f) });
        return new Mesh($"{Name} hull", vertices, Indices);
    }
}
