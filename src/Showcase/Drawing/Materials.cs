using System.Numerics;
using Content.Models;
using Engine.Drawing;
using Engine.Scenes;

namespace Showcase.Drawing;

/// <summary>One tree in all materials that the game swaps: selected, frozen, planned, struck.</summary>
public sealed class Materials : Exhibit
{
    public override string Group => "Drawing";

    public override void Build(Scene scene)
    {
        Showroom.Furnish(scene, 9, 1.2f);
        Material[] materials =
        [
            Material.Plain, Surfaces.Selected, Surfaces.Collectable, Surfaces.Faded,
            Surfaces.Struck, Surfaces.Leafy,
        ];
        for (var i = 0; i < materials.Length; i++)
        {
            scene.Add(new SceneObject("Tree")
            {
                Transform = { LocalPosition = new Vector3((i % 3 - 1) * 3.4f, 0, 1.8f - i / 3 * 3.6f) },
                Components = { new MeshRenderer(i % 2 == 0 ? Trees.Oak[0] : Trees.Pine[0]) { Material = materials[i] } },
            });
        }
    }
}
