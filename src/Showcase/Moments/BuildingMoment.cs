using System.Numerics;
using Content.Buildings;
using Content.Levels;
using Content.Moments;
using Content.Theme;
using Content.Units;
using Engine.Animation;
using Engine.Drawing;
using Engine.Scenes;

namespace Showcase.Moments;

/// <summary>A house is finished.</summary>
public sealed class BuildingMoment : Exhibit
{
    private readonly MeshRenderer _house = new(HomeLooks.All[Environment.GetEnvironmentVariable("BUILDING") ?? "BuildingHouse1"][2]);
    private SceneObject _look = null!;
    private SceneObject _sign = null!;
    private List<SceneObject> _people = null!;

    public override string Group => "Moments";

    public override float PictureAfter => 0.3f;

    public override void Build(Scene scene)
    {
        var stage = new HomeStage(scene, "BuildingHouse1");
        var place = HomeHolm.Plots["BuildingHouse1"];
        var house = HomeStage.Ground(place.X, place.Y);
        _look = scene.Add(new SceneObject("Look")
        {
            Transform = { LocalPosition = house, LocalEulerAngles = new Vector3(0, 180, 0) },
            Children = { new SceneObject("Model") { Components = { _house, new ClipPlayer() } } },
        });
        _people =
        [
            stage.Person(Figures.Warden, place.X + 1.2f, place.Y - 4.4f, house),
            stage.Person(Figures.Woodcutter, place.X - 3.6f, place.Y - 3.4f, house),
            stage.Person(Figures.Buyer, place.X + 4.2f, place.Y - 2.6f, house),
        ];
        _sign = scene.Add(GainSign.Make(Signs.People, "+1 customer"));
        _sign.Transform.LocalPosition = house + new Vector3(0, _house.Mesh.Bounds.Max.Y + 0.9f, 0);
        stage.Look(place.X, place.Y - 2.4f, 21);
        Play();
    }

    public override IEnumerable<ExhibitStep> Steps() => [new("Build", Play, 3)];

    private void Play() => BuildingFinished.Play(_look, _house, _sign, _people);
}
