namespace Engine.Drawing;

/// <summary>The opaque meshes of a view, grouped by the way in which they receive shadows.</summary>
public class OpaqueBatches
{
    public MeshBatches Solid { get; } = new();

    /// <summary>
    /// Objects so small, or with so many vertices (trees), that looking up the shadow at each vertex is enough.
    /// </summary>
    public MeshBatches Small { get; } = new();

    /// <summary>Moving objects. Shadows that fall on them needn't be exact.</summary>
    public MeshBatches Moving { get; } = new();

    public MeshBatches Ground { get; } = new();

    public MeshBatches Covers { get; } = new();

    public int TriangleCount => Solid.TriangleCount + Small.TriangleCount + Moving.TriangleCount + Ground.TriangleCount
        + Covers.TriangleCount;

    internal void ClearMeshes()
    {
        Solid.Clear();
        Small.Clear();
        Moving.Clear();
        Ground.Clear();
        Covers.Clear();
    }
}
