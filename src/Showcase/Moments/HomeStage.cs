using Content.Buildings;
using Content.Levels;
using Content.Models;
using Content.Units;
using Game.Tables;

namespace Showcase.Moments;

/// <summary>The home level as seen by the game's camera, with one free plot for the exhibit.</summary>
internal sealed class HomeStage
{
    private readonly Scene _scene;

    /// <param name="clear">Centre of an area without trees, rocks and decorations.</param>
    public HomeStage(Scene scene, string free, int level = 2, Vector2? clear = null)
    {
        _scene = scene;
        scene.Add(HomeIsland.Landscape.Build());
        foreach (var (id, place) in HomeIsland.Plots)
        {
            if (id != free)
                Put(HomeLooks.All[id][id == BuildingData.CastleId ? 6 : level], place, 180);
        }

        bool IsFree(Vector2 place) => clear is null || Vector2.Distance(place, clear.Value) > 5;
        foreach (var (model, place, turn) in HomeFurniture.OnLand)
        {
            if (IsFree(place))
                Put(model, place, turn);
        }

        var count = 0;
        var wild = new[]
        {
            (MapLegend.Oak, Trees.Oak), (MapLegend.Pine, Trees.Pine), (MapLegend.Blossom, Trees.Blossom),
            (MapLegend.Rock, Nature.Rock),
        };
        foreach (var (letter, model) in wild)
        {
            foreach (var place in HomeIsland.Landscape.Map.Places(letter))
            {
                if (IsFree(place))
                    Put(model[0], place, count * 67, 0.85f + 0.35f * Chance.At(count++, 0, 0, 1));
            }
        }
    }

    public VirtualCamera Camera { get; private set; } = null!;

    public static Vector3 Ground(float x, float z) => HomeIsland.Landscape.OnGround(new Vector2(x, z));

    public SceneObject Put(Mesh mesh, Vector2 place, float turn, float size = 1) => _scene.Add(new SceneObject(mesh.Name)
    {
        Transform =
        {
            LocalPosition = HomeIsland.Landscape.OnGround(place),
            LocalEulerAngles = new Vector3(0, turn, 0),
            LocalScale = new Vector3(size),
        },
        Components = { new MeshRenderer(mesh) },
    });

    public SceneObject Person(Figure figure, float x, float z, Vector3 looksAt, Mesh? tool = null)
    {
        var body = figure.Build();
        body.Transform.LocalPosition = Ground(x, z);
        if (tool is not null)
            Figure.PartOf(body, Figure.Hand).Add(new MeshRenderer(tool));
        _scene.Add(body);
        body.Transform.Forward = (looksAt - body.Transform.Position) with { Y = 0 };
        return body;
    }

    public void Look(float x, float z, float distance = 25, float pitch = 50)
    {
        var look = Rotations.Euler(pitch, 0, 0);
        Camera = new VirtualCamera { FieldOfView = 35 };
        _scene.Add(new SceneObject("Camera")
        {
            Transform =
            {
                LocalRotation = look,
                LocalPosition = Ground(x, z) + Vector3.UnitY - Vector3.Transform(Vector3.UnitZ, look) * distance,
            },
            Components = { Camera },
        });
    }
}
