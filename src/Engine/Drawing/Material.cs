namespace Engine.Drawing;

/// <summary>
/// How a surface looks beyond the colours of its vertices. Materials are shared and swapped as a whole: a selected
/// house, a frozen enemy and a building that is still a plan each have one.
/// </summary>
public sealed record Material
{
    public static readonly Material Plain = new();

    /// <summary>Multiplies the colours of the vertices. With an alpha below 1 the mesh can be looked through.</summary>
    public Color Tint { get; init; } = Color.White;

    /// <summary>Mixed over the result; its alpha is the strength.</summary>
    public Color Glow { get; init; } = Color.Clear;

    /// <summary>How far the wind bends what stands high above the foot of the mesh: 0 is stone, 1 is grass.</summary>
    public float Sway { get; init; }

    /// <summary>1 needs no light from outside: flames, signs.</summary>
    public float OwnLight { get; init; }

    /// <summary>A line around the shape; none while its alpha is 0.</summary>
    public Color Outline { get; init; } = Color.Clear;

    /// <param name="rim">Of the thing that is made of it, as the next.</param>
    internal uint PackTraits(float rim, bool isCutOpen) => Color.Pack(Sway, OwnLight, rim, isCutOpen ? 1 : 0);
}
