using System.Numerics;
using Content.Models;
using Engine.Drawing;
using Engine.Navigation;
using Engine.Scenes;

namespace Content.Places;

/// <summary>
/// What stays of a tree or a house while the rest would hide the hero: one sees him, what he strikes, and where he can't pass.
/// </summary>
internal sealed class Stub : SceneComponent
{
    /// <summary>Units of the world: up to his belt.</summary>
    private const float Height = 0.7f;

    public bool IsTrunk { get; private init; }

    /// <param name="stump">That remains when the tree is felled.</param>
    /// <param name="size">Of the tree.</param>
    public static SceneObject Of(Mesh stump, float size) => new("Trunk")
    {
        Transform = { LocalScale = new Vector3(1, Height / (size * stump.Bounds.Max.Y), 1) },
        Components = { new MeshRenderer(stump) { Enabled = false }, new Stub { IsTrunk = true } },
    };

    /// <param name="house">Where nobody can walk.</param>
    public static SceneObject Of(NavigationObstacle house) => new("Foundation")
    {
        Transform =
        {
            LocalPosition = house.Center,
            LocalScale = new Vector3(house.Size.X / Groundwork.Wide, 1, house.Size.Y / Groundwork.Deep),
        },
        Components = { new MeshRenderer(Groundwork.Foundation) { Enabled = false }, new Stub() },
    };
}
