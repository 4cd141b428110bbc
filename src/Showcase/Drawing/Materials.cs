/*
 * Places one tree per material in a row, so that the materials can be compared side by side.
 */
using Content.Models;

namespace Showcase.Drawing;

/// <summary>Trees in all materials between which the game switches.</summary>
public sealed class Materials : Exhibit
{
    public override string Group => "Drawing";

    public override void Build(Scene scene)
    {
        Showroom.Furnish(scene, 9, 1.2f);
        Material[] materials = [Material.Plain, Surfaces.Leafy, Surfaces.Collectable, Surfaces.Glowing];
        for (var i = 0; i < materials.Length; i++)
        {
            // Subtracting 1.5 centres four trees, at -4.5, -1.5, 1.5 and 4.5; another number of
            // materials needs another offset. Oak and pine alternate.
            scene.Add(new SceneObject("Tree")
            {
                Transform = { LocalPosition = new Vector3((i - 1.5f) * 3, 0, 0) },
                Components = { new MeshRenderer(i % 2 == 0 ? Trees.Oak[0] : Trees.Pine[0]) { Material = materials[i] } },
            });
        }
    }
}
