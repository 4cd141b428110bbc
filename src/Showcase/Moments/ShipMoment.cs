using Content.Levels;
using Content.Models;
using Content.Models.Ships;
using Content.Moments;
using Content.Units;

namespace Showcase.Moments;

/// <summary>The hero and his soldiers leave for the islands.</summary>
public sealed class ShipMoment : Exhibit
{
    public override string Group => "Moments";

    public override float PictureAfter => 1;

    public override void Build(Scene scene)
    {
        var stage = new HomeStage(scene, "");
        var pier = HomeIsland.Pier;
        Sea(Props.LandingStage, pier.X, pier.Y, 180);
        var boat = Sea(Fleet.Moored, HarbourShip.Berth.X, HarbourShip.Berth.Y, HarbourShip.Turn).Get<MeshRenderer>()!;
        var squad = new[] { Figures.Warden, Figures.Militia, Figures.Militia, Figures.Archer }.Select((figure, i) =>
        {
            var one = stage.Person(figure, pier.X, pier.Y, boat.Transform.Position);
            one.Transform.LocalPosition = new Vector3(pier.X + i % 2 * 0.7f - 0.2f, 0.62f, pier.Y - 2.6f - i * 0.7f);
            return one;
        }).ToList();
        SceneObject[] friends =
        [
            stage.Person(Figures.Buyer, pier.X - 2, pier.Y + 1.6f, boat.Transform.Position),
            stage.Person(Figures.Fisher, pier.X + 1.6f, pier.Y + 1.9f, boat.Transform.Position),
        ];
        stage.Look(pier.X + 1.6f, pier.Y - 5, 20);
        ShipCastsOff.Play(boat, squad, new Vector3(pier.X + 4, 0, pier.Y - 20), friends);

        SceneObject Sea(Mesh mesh, float x, float z, float turn) => scene.Add(new SceneObject(mesh.Name)
        {
            Transform = { LocalPosition = new Vector3(x, 0, z), LocalEulerAngles = new Vector3(0, turn, 0) },
            Components = { new MeshRenderer(mesh) },
        });
    }
}
