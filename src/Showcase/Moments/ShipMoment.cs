/*
 * Sets up the departure on the home level and hands it over to ShipCastsOff.Play. The ship is
 * placed before the people, because they turn towards it when they are added. Play comes last, as
 * it needs the ship, the squad and the friends.
 */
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
        AddToSea(Props.LandingStage, pier.X, pier.Y, 180);
        var ship = AddToSea(Fleet.Moored, HarbourShip.Berth.X, HarbourShip.Berth.Y, HarbourShip.Turn).Get<MeshRenderer>()!;

        Figure[] figures = [Figures.Warden, Figures.Militia, Figures.Militia, Figures.Archer];
        var squad = new List<SceneObject>();
        for (var i = 0; i < figures.Length; i++)
        {
            var person = stage.AddPerson(figures[i], pier.X, pier.Y, ship.Transform.Position);
            // Replaces the ground position from AddPerson with one at a fixed height of 0.62, in
            // two staggered files. The last figure, with i = 3, stands at pier.X + 0.5 and pier.Y
            // - 4.7.
            person.Transform.LocalPosition = new Vector3(pier.X + i % 2 * 0.7f - 0.2f, 0.62f, pier.Y - 2.6f - i * 0.7f);
            squad.Add(person);
        }

        SceneObject[] friends =
        [
            stage.AddPerson(Figures.Buyer, pier.X - 2, pier.Y + 1.6f, ship.Transform.Position),
            stage.AddPerson(Figures.Fisher, pier.X + 1.6f, pier.Y + 1.9f, ship.Transform.Position),
        ];

        stage.AddCamera(pier.X + 1.6f, pier.Y - 5, 20);
        ShipCastsOff.Play(ship, squad, new Vector3(pier.X + 4, 0, pier.Y - 20), friends);

        // Uses height 0 and not the ground, unlike HomeStage.Put.
        SceneObject AddToSea(Mesh mesh, float x, float z, float turn) => scene.Add(new SceneObject(mesh.Name)
        {
            Transform = { LocalPosition = new Vector3(x, 0, z), LocalEulerAngles = new Vector3(0, turn, 0) },
            Components = { new MeshRenderer(mesh) },
        });
    }
}
