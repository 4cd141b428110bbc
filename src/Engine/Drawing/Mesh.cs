using System.Runtime.CompilerServices;

namespace Engine.Drawing;

/// <summary>An axis-aligned box.</summary>
public readonly record struct Bounds(Vector3 Min, Vector3 Max)
{
    public Vector3 Center => (Min + Max) / 2;

    public Vector3 Size => Max - Min;

    /// <summary>Whether a way leads through it.</summary>
    public bool Meets(Vector3 from, Vector3 way)
    {
        // Ways along a side divide by nothing: what comes of it counts as met.
        var (one, other) = ((Min - from) / way, (Max - from) / way);
        var (near, far) = (Vector3.Min(one, other), Vector3.Max(one, other));
        var (start, end) = (MathF.Max(near.X, MathF.Max(near.Y, near.Z)), MathF.Min(far.X, MathF.Min(far.Y, far.Z)));
        return !(start > end || end < 0 || start > 1);
    }

    public static Bounds Of(ReadOnlySpan<Vertex> vertices)
    {
        if (vertices.IsEmpty)
            return default;
        var (min, max) = (vertices[0].Position, vertices[0].Position);
        foreach (var vertex in vertices)
            (min, max) = (Vector3.Min(min, vertex.Position), Vector3.Max(max, vertex.Position));
        return new Bounds(min, max);
    }
}

/// <summary>
/// Triangles with colours in their vertices. The cross product (b-a) x (c-a) of a triangle's corners points out of
/// the body. Meshes never change and are shared: whatever draws them batches by identity.
/// </summary>
public sealed class Mesh
{
    private Mesh? _hull;
    private MeshLevels? _levels;
    private MeshLevels? _outlines;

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
    /// So many indices come first that belong to solid bodies. The rest is soft growth, through which one walks.
    /// </summary>
    public int SolidIndices { get; init; }

    public int TriangleCount => Indices.Length / 3;

    /// <summary>The places that its modeller named.</summary>
    public IReadOnlyList<(string Name, Vector3 Place)> Marks { get; init; } = [];

    /// <summary>The number of the piece to which each triangle belongs; empty where nothing can be taken out.</summary>
    public byte[] Pieces { get; init; } = [];

    /// <summary>The same parts and colours with fewer triangles, made by hand. All lighter ones are made from it.</summary>
    public Mesh? Lighter { get; init; }

    /// <summary>How far it lies from the mesh that it was made from, as the eye sees it.</summary>
    public float Error { get; init; }

    /// <summary>Others join it all round: its rim stays as it is, or gaps would open.</summary>
    public bool IsTile { get; init; }

    /// <summary>
    /// The same body with one normal at each point, so that it can be blown up without gaps at its edges.
    /// </summary>
    public Mesh Hull => _hull ??= MakeHull();

    /// <summary>The lightest mesh of the same body that looks no farther off. It may take a while to be there.</summary>
    public Mesh Within(float error) => (_levels ??= new MeshLevels(this,
        Bounds.Size.Length() * MeshSimplifier.LargestError, ahead: 1.5f, reach => Lighter is null
            ? MeshSimplifier.MakeLevels(this, reach)
            : MeshSimplifier.MakeLevels(Lighter, reach).Prepend(Lighter))).Within(error);

    /// <summary>The same for its shadow: without colours, it gets light much sooner.</summary>
    public Mesh OutlineWithin(float error) => (_outlines ??= new MeshLevels(this, MeshSimplifier.LargestErrorOfShadow,
        ahead: 1, reach => MeshSimplifier.MakeOutline(this, reach))).Within(error);

    /// <summary>The same body in other colours.</summary>
    /// <param name="color">Gets what a corner has, and where it looks.</param>
    public Mesh Painted(Func<Color, Vector3, Color> color) => new(Name, Array.ConvertAll(Vertices,
        vertex => vertex with { Rgba8 = color(Color.FromRgba8(vertex.Rgba8), vertex.Normal).ToRgba8() }), Indices)
    {
        SolidIndices = SolidIndices,
        Marks = Marks,
        Pieces = Pieces,
        Lighter = Lighter?.Painted(color),
        Error = Error,
        IsTile = IsTile,
    };

    /// <summary>Whether anything of it lies on the way; leaves hide people as well as walls do.</summary>
    public bool Blocks(Vector3 from, Vector3 way)
    {
        if (!Bounds.Meets(from, way))
            return false;
        for (var i = 0; i < Indices.Length; i += 3)
        {
            if (Meet(i, from, way) < 1)
                return true;
        }

        return false;
    }

    /// <returns>The share of the way after which it meets the nearest face; 1 if nothing lies on it.</returns>
    public float Meet(Vector3 from, Vector3 way)
    {
        var nearest = 1f;
        if (!Bounds.Meets(from, way))
            return nearest;
        for (var i = 0; i < Indices.Length; i += 3)
            nearest = MathF.Min(nearest, Meet(i, from, way));
        return nearest;
    }

    /// <returns>The same for one face.</returns>
    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    private float Meet(int face, Vector3 from, Vector3 way)
    {
        var corner = Vertices[Indices[face]].Position;
        var first = Vertices[Indices[face + 1]].Position - corner;
        var second = Vertices[Indices[face + 2]].Position - corner;
        var (across, apart) = (Vector3.Cross(way, second), from - corner);
        var volume = Vector3.Dot(first, across);
        var along = Vector3.Dot(apart, across) / volume;
        if (along is < 0 or > 1)
            return 1;
        var turned = Vector3.Cross(apart, first);
        var aside = Vector3.Dot(way, turned) / volume;
        return aside >= 0 && along + aside <= 1 && Vector3.Dot(second, turned) / volume is > 0 and < 1 and var share ? share : 1;
    }

    private Mesh MakeHull()
    {
        var normals = new Dictionary<Vector3, Vector3>();
        foreach (var vertex in Vertices)
            normals[vertex.Position] = normals.GetValueOrDefault(vertex.Position) + vertex.Normal;
        return new Mesh($"{Name} hull", Array.ConvertAll(Vertices, vertex =>
            vertex with { Normal = Vector3.Normalize(normals[vertex.Position] + vertex.Normal * 1e-3f) }), Indices);
    }
}
