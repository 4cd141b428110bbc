namespace Engine.Drawing;

/// <summary>A mesh in the world, with all that a frame needs to know to draw it.</summary>
/// <param name="place">Instance of which only the matrix is used.</param>
public readonly ref struct PlacedMesh(Mesh mesh, Material material, ref readonly MeshInstance place)
{
    /// <summary>PERF: by reference, since thousands are passed on in each frame.</summary>
    public readonly ref readonly MeshInstance Instance = ref place;

    public Mesh Mesh { get; } = mesh;

    public Material Material { get; } = material;

    /// <summary>Multiplies the tint of the material.</summary>
    public required Color Tint { get; init; }

    /// <summary>Replaces the glow of the material, unless its alpha is 0.</summary>
    public Color Glow { get; init; }

    public required Vector3 Center { get; init; }

    public required float Radius { get; init; }

    public bool CastsShadow { get; init; }

    /// <summary>Hash of the object and its position, or 0 while it moves.</summary>
    public int StaticHash { get; init; }

    /// <summary>Movement since the last frame.</summary>
    public Vector3 Step { get; init; }

    public GroundPart Ground { get; init; }

    /// <summary>Caches which triangles of a static object are visible.</summary>
    public VisibleTriangles? VisibleTriangles { get; init; }

    /// <summary>Tracks how long the object has looked the same.</summary>
    public ChangeDetector? ChangeDetector { get; init; }

    /// <inheritdoc cref="MeshRenderer.Silhouette"/>
    public float Silhouette { get; init; }

    /// <inheritdoc cref="MeshRenderer.RimLight"/>
    public float RimLight { get; init; }

    /// <inheritdoc cref="MeshRenderer.IsCutOpen"/>
    public bool IsCutOpen { get; init; }
}
