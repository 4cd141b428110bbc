using System.Numerics;
using Content.Levels;
using Content.Models;
using Engine.Cameras;
using Engine.Drawing;
using Engine.Modelling;
using Engine.Navigation;
using Engine.Scenes;
using Game.Dto;
using Game.Models.Character;
using Game.Models.Levels;
using Game.Utils;

namespace Content.Scenes;

/// <summary>The home base.</summary>
internal static class HomeLevel
{
    /// <summary>One piece a frame, so that the loading screen keeps moving.</summary>
    public static IEnumerable<Action> Prepare() => [() => _ = HomeHolm.Landscape, () => _ = HomeHolm.Horizon];

    public static void Build(Scene scene)
    {
        var land = HomeHolm.Landscape;
        var ground = scene.Add(land.Build());
        foreach (var (letter, model) in new[]
                 {
                     (MapLegend.Oak, Trees.Oak), (MapLegend.Pine, Trees.Pine), (MapLegend.Blossom, Trees.Blossom),
                     (MapLegend.Rock, Nature.Rock),
                 })
        {
            foreach (var place in land.Map.Places(letter))
                Put(scene, model[0], land.OnGround(place), Chance.At((int)place.X, (int)place.Y, 0, 1) * 360);
        }

        foreach (var (model, place, turn) in HomeHolm.Horizon)
            Put(scene, model, new Vector3(place.X, 0, place.Y), turn);
        Put(scene, Castle.Keep[1], land.OnGround(HomeHolm.Plots["Castle"]), 180);

        var look = Rotations.Euler(50, 0, 0);
        var camera = new VirtualCamera { FieldOfView = 35, Offset = Vector3.Transform(Vector3.UnitZ, look) * -22 };
        scene.Add(new SceneObject("Camera")
        {
            Transform =
            {
                LocalRotation = look,
                LocalPosition = land.OnGround(new Vector2(0, -10)) - Vector3.Transform(Vector3.UnitZ, look) * 26,
            },
            Components = { camera },
        });
        var hero = new CharacterView();
        scene.Add(new SceneObject("Hero")
        {
            Tag = CharactersHelper.MainPlayerTag,
            Transform = { LocalPosition = land.OnGround(new Vector2(0, -10)) },
            Components = { hero },
        });
        var description = new SceneLoadedDto
        {
            NavMeshSurfaces = { ground.Get<NavigationSurface>()! },
            Characters = { hero },
            VirtualCameras = { camera },
        };
        scene.Add(new SceneObject("Level") { Components = { new LevelSceneConfig { SceneLoadedData = description } } });
    }

    private static void Put(Scene scene, Mesh mesh, Vector3 place, float turn) => scene.Add(new SceneObject(mesh.Name)
    {
        Transform = { LocalPosition = place, LocalEulerAngles = new Vector3(0, turn, 0) },
        Components = { new MeshRenderer(mesh) },
    });
}
