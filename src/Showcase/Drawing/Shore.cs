using System.Numerics;
using Content.Levels;
using Content.Models;
using Engine.Cameras;
using Engine.Drawing;
using Engine.Scenes;

namespace Showcase.Drawing;

/// <summary>A beach of the home holm: foam, depth, and trees that throw their shadows on the ground.</summary>
public sealed class Shore : Exhibit
{
    public override string Group => "Drawing";

    public override void Build(Scene scene)
    {
        var land = HomeHolm.Landscape;
        scene.Add(land.Build());
        scene.Add(new SceneObject("Sea") { Components = { new WaterSurface(land.Shore) } });
        var random = new Random(5);
        for (var i = 0; i < 260; i++)
        {
            var place = new Vector2(random.NextSingle() - 0.5f, random.NextSingle() - 0.5f) * 80;
            if (land.FootingAt(place.X, place.Y) < 1.6f)
                continue;
            var kinds = new[] { Trees.Oak, Trees.Pine, Trees.Blossom };
            scene.Add(new SceneObject("Tree")
            {
                Transform =
                {
                    LocalPosition = land.OnGround(place), LocalEulerAngles = new Vector3(0, random.Next(360), 0),
                },
                Components = { new MeshRenderer(kinds[i % 3][0]) { Material = new Material { Sway = 0.5f } } },
            });
        }

        scene.Add(new SceneObject("Camera")
        {
            Transform = { LocalPosition = new Vector3(-14, 19, -44), LocalEulerAngles = new Vector3(50, 0, 0) },
            Components = { new VirtualCamera() },
        });
    }
}
