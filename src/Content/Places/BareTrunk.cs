using System.Numerics;
using Engine.Drawing;
using Engine.Scenes;

namespace Content.Places;

/// <summary>
/// What stays of a tree while its crown would hide the hero: one sees him, and what he strikes.
/// </summary>
internal sealed class BareTrunk : SceneComponent
{
    /// <summary>Units of the world: up to his belt.</summary>
    private const float Height = 0.7f;

    /// <param name="stump">That remains when the tree is felled.</param>
    /// <param name="size">Of the tree.</param>
    public static SceneObject Of(Mesh stump, float size) => new("Trunk")
    {
        Transform = { LocalScale = new Vector3(1, Height / (size * stump.Bounds.Max.Y), 1) },
        Components = { new MeshRenderer(stump) { Enabled = false }, new BareTrunk() },
    };
}
