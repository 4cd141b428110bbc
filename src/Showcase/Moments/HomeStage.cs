/*
 * Builds the home level in the constructor, then lets an exhibit place people, meshes and a camera
 * in it. Buildings come from the plots, furniture and plants from their own tables, and a clearing
 * keeps the last two out of an area. Callers give positions on land as x and z, and the landscape
 * of HomeIsland supplies the height, so things stand on the same ground that is drawn. Camera is
 * null until AddCamera has run.
 */
using Content.Buildings;
using Content.Levels;
using Content.Models;
using Content.Units;
using Game.Tables;

namespace Showcase.Moments;

/// <summary>The home level as seen by the game's camera, with one free plot for the exhibit.</summary>
internal sealed class HomeStage
{
    private const int CastleLevel = 6;
    private const float ClearingRadius = 5;

    private readonly Scene _scene;

    /// <param name="freePlot">Id of the building that is left out. Empty for none.</param>
    /// <param name="clearing">Centre of an area without trees, rocks and decorations.</param>
    public HomeStage(Scene scene, string freePlot, int level = 2, Vector2? clearing = null)
    {
        // Must be set before the loops below, because Put adds to this field and not to the
        // parameter.
        _scene = scene;
        scene.Add(HomeIsland.Landscape.Build());
        foreach (var (id, position) in HomeIsland.Plots)
        {
            if (id == freePlot)
                continue;

            // The castle ignores the requested level. With the default, other buildings use entry
            // 2 of their looks and the castle uses entry 6.
            var buildingLevel = id == BuildingData.CastleId ? CastleLevel : level;
            Put(HomeLooks.All[id][buildingLevel], position, 180);
        }

        foreach (var (model, position, turn) in HomeFurniture.OnLand)
        {
            if (!IsInClearing(position))
                Put(model, position, turn);
        }

        AddTreesAndRocks(IsInClearing);

        // Without a clearing the pattern doesn't match, so nothing is left out. The rim counts as
        // inside: a tree exactly 5 units from the centre is dropped.
        bool IsInClearing(Vector2 position) => clearing is { } centre && Vector2.Distance(position, centre) <= ClearingRadius;
    }

    public VirtualCamera Camera { get; private set; } = null!;

    public static Vector3 OnGround(float x, float z) => HomeIsland.Landscape.OnGround(new Vector2(x, z));

    public SceneObject Put(Mesh mesh, Vector2 position, float turn, float size = 1) => _scene.Add(new SceneObject(mesh.Name)
    {
        Transform =
        {
            LocalPosition = HomeIsland.Landscape.OnGround(position),
            LocalEulerAngles = new Vector3(0, turn, 0),
            LocalScale = new Vector3(size),
        },
        Components = { new MeshRenderer(mesh) },
    });

    public SceneObject AddPerson(Figure figure, float x, float z, Vector3 looksAt, Mesh? tool = null)
    {
        var body = figure.Build();
        body.Transform.LocalPosition = OnGround(x, z);
        // The tool becomes part of the hand, so it moves along with it.
        if (tool is not null)
            Figure.PartOf(body, Figure.Hand).Add(new MeshRenderer(tool));
        _scene.Add(body);
        // Needs the position set above. The height difference is removed, so that a person who
        // looks at something higher or lower turns but doesn't tilt.
        body.Transform.Forward = (looksAt - body.Transform.Position) with { Y = 0 };
        return body;
    }

    public void AddCamera(float x, float z, float distance = 25, float pitch = 50)
    {
        var rotation = Rotations.Euler(pitch, 0, 0);
        Camera = new VirtualCamera { FieldOfView = 35 };
        // The camera backs away from a point one unit above the ground, against its own view
        // direction. That point stays in the middle of the picture whatever the distance and
        // pitch.
        _scene.Add(new SceneObject("Camera")
        {
            Transform =
            {
                LocalRotation = rotation,
                LocalPosition = OnGround(x, z) + Vector3.UnitY - Vector3.Transform(Vector3.UnitZ, rotation) * distance,
            },
            Components = { Camera },
        });
    }

    private void AddTreesAndRocks(Predicate<Vector2> isInClearing)
    {
        var models = new[]
        {
            (MapLegend.Oak, Trees.Oak), (MapLegend.Pine, Trees.Pine), (MapLegend.Blossom, Trees.Blossom),
            (MapLegend.Rock, Nature.Rock),
        };
        // Runs on across all four kinds and grows only for models that are placed. Size and turn
        // derive from it, so the third model is turned by 134 degrees in each run, and a different
        // clearing changes the look of those that follow.
        var count = 0;
        foreach (var (letter, model) in models)
        {
            foreach (var position in HomeIsland.Landscape.Map.Places(letter))
            {
                if (isInClearing(position))
                    continue;

                var size = 0.85f + 0.35f * SeededRandom.At(count, 0, 0, 1);
                Put(model[0], position, turn: count * 67, size);
                count++;
            }
        }
    }
}
