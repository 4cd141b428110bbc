using System.Numerics;
using Content.Buildings;
using Content.Levels;
using Content.Models;
using Content.Units;
using Engine.Animation;
using Engine.Cameras;
using Engine.Drawing;
using Engine.Modelling;
using Engine.Scenes;

namespace Showcase.Levels;

/// <summary>The home holm with everything built and people on its paths, as the play camera sees it.</summary>
public sealed class HolmView : Exhibit
{
    private readonly List<(MeshRenderer Shown, StagedModel Model)> _built = [];

    private SceneObject _camera = null!;
    private int _level;

    public override string Group => "Levels";

    public override void Build(Scene scene)
    {
        var land = HomeHolm.Landscape;
        scene.Add(land.Build());
        _built.Clear();
        _level = 3;
        foreach (var (id, place) in HomeHolm.Plots)
            _built.Add((Put(scene, HomeLooks.All[id][_level], place, 180), HomeLooks.All[id]));
        var count = 0;
        foreach (var (letter, model) in new[] { (MapLegend.Oak, Trees.Oak), (MapLegend.Pine, Trees.Pine),
            (MapLegend.Blossom, Trees.Blossom), (MapLegend.Rock, Nature.Rock) })
        {
            foreach (var place in land.Map.Places(letter))
                Put(scene, model[0], place, count * 67, 0.85f + 0.35f * Chance.At(count++, 0, 0, 1));
        }

        Float(scene, Props.LandingStage, -36, 180);
        Float(scene, Props.Boat, -42.5f, 100).Transform.LocalPosition += new Vector3(4.5f, 0, 0);
        foreach (var (model, place, turn) in HomeHolm.Horizon)
            Float(scene, model, place.Y, turn).Transform.LocalPosition += new Vector3(place.X, 0, 0);
        AddPeople(scene);
        _camera = scene.Add(new SceneObject("Camera") { Components = { new VirtualCamera { FieldOfView = 35 } } });
        Look(0, -12, 26);
    }

    public override IEnumerable<ExhibitStep> Steps() =>
    [
        new("Grow", Grow, 0.2f),
        new("Castle", () => Look(0, 2, 30), 0.2f),
        new("Fields", () => Look(-20, 5, 26), 0.2f),
        new("Harbour", () => Look(0, -32, 28), 0.2f),
        new("From above", () => Look(0, 0, 120), 0.2f),
        new("Out to sea", () => Look(0, 24, 60, 14), 0.2f),
        new("Yard", () => Look(0, -12, 26), 0.2f),
    ];

    private static void AddPeople(Scene scene)
    {
        Figure[] people =
        [
            Figures.Warden, Figures.Buyer, Figures.Woodcutter, Figures.Porter, Figures.Militia, Figures.Archer,
                Figures.Buyer,
            Figures.MarketBuyer,
        ];
        for (var i = 0; i < people.Length; i++)
        {
            var place = i == 0 ? new Vector2(0, -12) : new Vector2(i % 2 * 5 - 2.5f + i * 0.3f, -7.5f - i * 1.6f);
            var body = people[i].Build();
            body.Transform.LocalPosition = HomeHolm.Landscape.OnGround(place);
            body.Transform.LocalEulerAngles = new Vector3(0, 200 + i * 50, 0);
            scene.Add(body).Get<StateAnimator>()!.SetFloat(FigureAnimator.Speed, i % 3 == 0 ? 0 : 0.5f);
        }
    }

    /// <summary>Places what stands in the water or swims on it before the landing.</summary>
    private static SceneObject Float(Scene scene, Mesh mesh, float z,
        float turn) => scene.Add(new SceneObject(mesh.Name)
        {
            Transform = { LocalPosition = new Vector3(0, 0, z), LocalEulerAngles = new Vector3(0, turn, 0) },
            Components = { new MeshRenderer(mesh) },
        });

    private static MeshRenderer Put(Scene scene, Mesh mesh, Vector2 place, float turn, float size = 1)
    {
        var renderer = new MeshRenderer(mesh);
        scene.Add(new SceneObject(mesh.Name)
        {
            Transform =
            {
                LocalPosition = HomeHolm.Landscape.OnGround(place),
                LocalEulerAngles = new Vector3(0, turn, 0),
                LocalScale = new Vector3(size),
            },
            Components = { renderer },
        });
        return renderer;
    }

    private void Grow()
    {
        _level = _level % Castle.Keep.Last + 1;
        foreach (var (shown, model) in _built)
            shown.Mesh = model[_level];
    }

    private void Look(float x, float z, float distance, float pitch = 50)
    {
        _camera.Transform.LocalRotation = Rotations.Euler(pitch, 0, 0);
        _camera.Transform.LocalPosition = HomeHolm.Landscape.OnGround(new Vector2(x,
            z)) - _camera.Transform.Forward * distance;
    }
}
