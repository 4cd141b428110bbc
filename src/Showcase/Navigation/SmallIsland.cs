/*
 * Turns a letter map into an island with walkable ground, sea, trees and a camera, and helps
 * others to place things on it. The same landscape serves the mesh, the navigation surface, the
 * shore and the heights from At, so they agree with each other. Trees and buildings bring their
 * own obstacles, which is why Build and CreateBuilding should come before the walkable ground is
 * baked.
 */
using Content.Levels;
using Content.Models;

namespace Showcase.Navigation;

/// <summary>A small island with huts, trees and a pond.</summary>
internal static class SmallIsland
{
    /// <summary>
    /// One character per cell, in 15 rows of 20. The letters are used twice: the legend turns them
    /// into ground, and AddTrees looks up the tree letters again to place the models.
    /// </summary>
    private const string Map = """
        ~~~~~~~~~~~~~~~~~~~~
        ~~~~~,,,,,~~~~~~~~~~
        ~~~,,;P,,,,,,,,~~~~~
        ~~,;P,,,,,,,,O,,,~~~
        ~~,,,,,,==,,,,,,,,~~
        ~,,,,,,,==,,,,,,;,,~
        ~,O,,====~~===,,P,,~
        ~,,,,=,,,~~~,=,,,,,~
        ~~,,,=,,,,~~,=,,,,~~
        ~~,,,=,,,,,,,=,,B,~~
        ~~,B,==,,,,,==,,,~~~
        ~~~,,,========,,O~~~
        ~~~~,,,,,=,,,,,,~~~~
        ~~~~~~,,,=,,~~~~~~~~
        ~~~~~~~~~~~~~~~~~~~~
        """;

    /// <summary>
    /// Parsed on first use and then kept, so At works even before Build.
    /// </summary>
    private static Landscape Ground => field ??= new Landscape(TextMap.Parse(Map, MapLegend.GroundByLetter), Scenery.Green);

    public static void Build(Scene scene)
    {
        var ground = scene.Add(Ground.Build());
        ground.Add(new NavigationSurface(Ground));
        scene.Add(new SceneObject("Sea") { Components = { new WaterSurface(Ground.Shore) } });
        AddTrees(scene, MapLegend.Oak, Trees.Oak);
        AddTrees(scene, MapLegend.Pine, Trees.Pine);
        AddTrees(scene, MapLegend.Blossom, Trees.Blossom);
        AddCamera(scene);
    }

    public static SceneObject CreateBuilding(StagedModel model, float x, float z, float turn)
    {
        // The first stage of the model sets both the look and the obstacle. The obstacle takes 85
        // % of the footprint, so a mesh of 4 by 3 blocks 3.4 by 2.55 and units can pass close to
        // the walls.
        var mesh = model[model.First];
        return new SceneObject(model.Name)
        {
            Transform = { LocalPosition = At(x, z), LocalEulerAngles = new Vector3(0, turn, 0) },
            Components =
            {
                new MeshRenderer(mesh),
                new NavigationObstacle { Size = new Vector2(mesh.Bounds.Size.X, mesh.Bounds.Size.Z) * 0.85f },
            },
        };
    }

    /// <summary>Returns a point on the ground.</summary>
    public static Vector3 At(float x, float z) => Ground.OnGround(new Vector2(x, z));

    private static void AddTrees(Scene scene, char letter, StagedModel tree)
    {
        foreach (var position in Ground.Map.Places(letter))
        {
            // The turn follows from x, which varies the trees without random numbers: one at x = 3
            // is turned by 150 degrees in each run.
            scene.Add(new SceneObject(tree.Name)
            {
                Transform =
                {
                    LocalPosition = Ground.OnGround(position),
                    LocalEulerAngles = new Vector3(0, position.X * 50, 0),
                },
                Components = { new MeshRenderer(tree[tree.First]), new NavigationObstacle { Radius = 0.5f } },
            });
        }
    }

    private static void AddCamera(Scene scene)
    {
        var angle = Rotations.Euler(52, 0, 0);
        // Placed 40 units back along its view direction, so it looks at the point (0, 0, -1).
        scene.Add(new SceneObject("Camera")
        {
            Transform =
            {
                LocalRotation = angle,
                LocalPosition = new Vector3(0, 0, -1) - Vector3.Transform(Vector3.UnitZ, angle) * 40,
            },
            Components = { new VirtualCamera() },
        });
    }
}
