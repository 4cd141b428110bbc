namespace Engine.Drawing;

/// <summary>A mesh in its place, as whoever shows it hands it to a picture.</summary>
/// <param name="place">Only its matrix is read.</param>
public readonly ref struct PlacedMesh(Mesh mesh, Material material, ref readonly MeshInstance place)
{
    /// <summary>PERF: by reference, since thousands are handed on in each picture.</summary>
    public readonly ref readonly MeshInstance Place = ref place;

    public Mesh Mesh { get; } = mesh;

    public Material Material { get; } = material;

    /// <summary>Multiplies the colour of the material.</summary>
    public required Color Tint { get; init; }

    /// <summary>Instead of that of the material, unless it is clear.</summary>
    public Color Glow { get; init; }

    public required Vector3 Center { get; init; }

    public required float Radius { get; init; }

    public bool CastsShadow { get; init; }

    /// <summary>A number for the thing in its place, or 0 while it moves.</summary>
    public int Standing { get; init; }

    /// <summary>How far it has moved since the last picture.</summary>
    public Vector3 Step { get; init; }

    public GroundPart Ground { get; init; }

    /// <summary>Remembers which triangles of a standing thing can be seen.</summary>
    public SeenFaces? Faces { get; init; }

    /// <summary>Remembers how long the thing has looked the same.</summary>
    public RestWatch? Watch { get; init; }

    /// <inheritdoc cref="MeshRenderer.Ghost"/>
    public Ghost? Ghost { get; init; }

    /// <inheritdoc cref="MeshRenderer.Rim"/>
    public float Rim { get; init; }

    /// <inheritdoc cref="MeshRenderer.IsCutOpen"/>
    public bool IsCutOpen { get; init; }
}
