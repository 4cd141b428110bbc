namespace Engine.Drawing;

/// <summary>Solid things of a picture, by the way in which light falls on them.</summary>
public class LitMeshes
{
    public MeshBatches Solid { get; } = new();

    /// <summary>
    /// Solid too, but so small or so full of corners, as trees are, that each corner can look up its shadow.
    /// </summary>
    public MeshBatches Small { get; } = new();

    /// <summary>Solid too, but on the move: shadows that fall on it needn't be exact.</summary>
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
