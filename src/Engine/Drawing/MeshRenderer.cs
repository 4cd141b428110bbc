using Engine.Scenes;

namespace Engine.Drawing;

/// <summary>Shows a mesh where the object is.</summary>
public sealed class MeshRenderer(Mesh mesh) : SceneComponent
{
    public Mesh Mesh { get; set; } = mesh;

    /// <summary>Multiplies the colours of the vertices.</summary>
    public Color Tint { get; set; } = Color.White;

    /// <summary>Light added on top, for flashes; its alpha is the strength.</summary>
    public Color Glow { get; set; } = Color.Clear;

    public bool CastsShadow { get; set; } = true;
}
