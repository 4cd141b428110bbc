namespace Engine.Drawing;

/// <summary>
/// How a surface looks, apart from its vertex colours. Materials are shared and are replaced as a whole: there is one
/// for a selected house, one for a frozen enemy and one for a building that is still planned.
/// </summary>
public sealed record Material
{
    public static readonly Material Plain = new();

    /// <summary>Multiplies the vertex colours. With an alpha below 1 the mesh is transparent.</summary>
    public Color Tint { get; init; } = Color.White;

    /// <summary>Mixed over the result; its alpha is the strength.</summary>
    public Color Glow { get; init; } = Color.Clear;

    /// <summary>How far the wind bends the upper parts of the mesh, from 0 (stone) to 1 (grass).</summary>
    public float Sway { get; init; }

    /// <summary>Fraction of its colour that the surface shows without any light. Flames and signs have 1.</summary>
    public float Emission { get; init; }

    /// <summary>Colour of a line around the shape; no line if its alpha is 0.</summary>
    public Color Outline { get; init; } = Color.Clear;

    /// <param name="rim"><see cref="MeshRenderer.RimLight"/> of the object.</param>
    internal uint PackTraits(float rim, bool isCutOpen) => Color.Pack(Sway, Emission, rim, isCutOpen ? 1 : 0);
}
