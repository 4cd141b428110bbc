/*
 * Builds one island with a landing party and offers steps to inspect it. Build creates the island,
 * then the cast and the camera, and keeps them in fields for the steps. LookAtHero gives the
 * game's battle view of a spot, LookAt a view from high up, and Fly plays a camera flight. Other
 * steps add to the scene or replace parts of it, and their changes stay for the steps that follow.
 */
using Content.Islands;
using Content.Levels;
using Content.Models;
using Content.Units;
using Game.Units;
using Showcase.Moments;
using Showcase.Screens;

namespace Showcase.Levels;

/// <summary>An island as seen by the game's camera when the hero and his soldiers have just landed.</summary>
public sealed class IslandView(Island island) : Exhibit
{
    /// <summary>
    /// These three fields are set by Build, so the steps can't run before it.
    /// </summary>
    private Scene _scene = null!;
    private SceneObject _camera = null!;
    private Cast _cast = null!;

    public override string Group => "Islands";

    /// <summary>The number is that of the scene, as in "Island07".</summary>
    public override string Name => $"Island{island.Scene[^2..]}";

    public override float PictureAfter => 2;

    /// <summary>
    /// A ground position, whose Y is the world's Z: 7 units inland from the landing, in line with
    /// the muster point.
    /// </summary>
    private Vector2 Beach => new(island.Muster.X, island.Landing.Y + 7);

    public override void Build(Scene scene)
    {
        _scene = scene;
        island.Build(scene, Samples.Islands.TableData.Find(row => row.IslandScene == island.Scene)!).AddHorizon();
        _cast = new Cast(scene, island.Land);
        // Uses the cast, which must exist by now.
        AddLandingParty();
        _camera = scene.Add(new SceneObject("Camera") { Components = { new VirtualCamera() } });
        LookAtHero(Beach);
    }

    public override IEnumerable<ExhibitStep> Steps() =>
    [
        new("Pier", () => LookAtHero(island.Landing)),
        new("Landing", () => LookAtHero(Beach)),
        new("Ballista", PlaceBallista),
        new("Wall", () => LookAtHero(island.Muster + new Vector2(0, 4))),
        new("Camp", () => LookAtHero(Vector2.Zero)),
        new("Keep", () => LookAtHero(island.Gate - new Vector2(0, 3))),
        new("Overview", () => LookAt(new Vector2(0, 0.2f), 67, 53)),
        new("Ranks", AddRanks),
        new("Ruins", DestroyBuildings),
        new("Ways", ShowWalkableGround),
        .. IslandFlights.Of(island).Select((flight, number) => new ExhibitStep($"Rest {number}", () => Fly(flight), 5)),
    ];

    private void AddLandingParty()
    {
        // The hero stands 1.2 units behind the point that the camera treats as his, and the four
        // soldiers 1.1 to 3.2 units behind him.
        var x = Beach.X;
        var z = Beach.Y - 1.2f;
        _cast.AddHero(x, z);
        _cast.AddPerson(Figures.Militia, x - 1.5f, z - 1.1f, 8);
        _cast.AddPerson(Figures.Militia, x + 1.6f, z - 1.3f, -10);
        _cast.AddPerson(Figures.Archer, x - 0.9f, z - 2.9f, 4);
        _cast.AddPerson(Figures.Guard, x + 1, z - 3.2f);
    }

    /// <summary>Adds the ballista, which players have here if they have built one at home.</summary>
    private void PlaceBallista()
    {
        _scene.Add(new SceneObject("Ballista")
        {
            Transform =
            {
                LocalPosition = island.Land.OnGround(island.Ballista),
                LocalEulerAngles = new Vector3(0, -16, 0),
            },
            Components = { new MeshRenderer(Props.Ballista[2]) },
        });
        LookAtHero(island.Ballista);
    }

    /// <summary>Places soldiers where they line up when the hero calls them.</summary>
    private void AddRanks()
    {
        const float Spacing = 1.15f;
        // The angle is negated because a positive rotation in the plane turns from X to Y, while a
        // positive turn of a character goes from Z to X.
        var rotation = Matrix3x2.CreateRotation(-island.SquadPositions.Turn * MathF.PI / 180);
        Figure[] figures = [Figures.Militia, Figures.Archer, Figures.Guard];
        // Zip stops at the shorter list, so a figure without a front position isn't placed.
        foreach (var (figure, front) in figures.Zip(island.SquadPositions.Fronts))
        {
            for (var i = 0; i < 5; i++)
            {
                var column = i % 3;
                var row = i / 3;
                // Before rotation, the first three soldiers stand side by side at 1.15, 0 and
                // -1.15, and the other two one row behind, at 1.15 and 0.
                var position = front + Vector2.Transform(new Vector2(1 - column, -row) * Spacing, rotation);
                _cast.AddPerson(figure, position.X, position.Y, island.SquadPositions.Turn);
            }
        }
    }

    /// <summary>Replaces all buildings that can be destroyed by their ruins.</summary>
    private void DestroyBuildings()
    {
        // Works on a copy, because adding ruins changes the roots during the loop.
        foreach (var building in _scene.Roots.ToList())
        {
            // Skips objects that aren't building targets, and targets without a template for a
            // ruin.
            if (building.Get<OcBuildingTarget>()?.NonDestroyedTemplate?.Build() is not { } ruin)
                continue;

            ruin.Transform.LocalPosition = building.Transform.LocalPosition;
            // The building is switched off rather than removed, so it stays in the scene beside
            // its ruin.
            building.Active = false;
            _scene.Add(ruin);
        }
    }

    private void Fly(CameraFlight flight)
    {
        var camera = _camera.Get<VirtualCamera>()!;
        // Runs the time evenly from 0 to 1 over 5 seconds, the length that Steps states for a
        // flight.
        Change.Value(0f, 1f, 5, time => flight.ApplyTo(camera, time)).Eased(Ease.Linear).For(camera).EndWith(camera);
    }

    /// <summary>Shows what the player sees when the hero is at this position.</summary>
    private void LookAtHero(Vector2 hero)
    {
        var cameraSettings = FollowCameraSettings.InBattle;
        // LookAt sets another field of view, so it must be restored here for the battle view to be
        // right after "Overview" or "Ways".
        _camera.Get<VirtualCamera>()!.FieldOfView = cameraSettings.FieldOfView;
        _camera.Transform.LocalRotation = cameraSettings.Look;
        _camera.Transform.LocalPosition = island.Land.OnGround(hero) + cameraSettings.Offset(cameraSettings.DefaultDistance);
    }

    /// <summary>Shows an area from high above.</summary>
    private void LookAt(Vector2 position, float distance, float pitch)
    {
        _camera.Get<VirtualCamera>()!.FieldOfView = 35;
        var look = Rotations.Euler(pitch, 0, 0);
        _camera.Transform.LocalRotation = look;
        // Aims 1 unit above the ground. For "Overview", a distance of 67 at a pitch of 53 puts the
        // camera about 54.5 above the ground and 40 behind the target.
        _camera.Transform.LocalPosition = island.Land.OnGround(position)
            + Vector3.UnitY - Vector3.Transform(Vector3.UnitZ, look) * distance;
    }

    /// <summary>Shows where characters can walk (white) and where a squad can walk (yellow).</summary>
    private void ShowWalkableGround()
    {
        // Baking comes first, so that the overlay joins a scene whose walkable ground has been
        // computed.
        _scene.Stage.Loop.Module<WalkableGround>().Bake();
        _scene.Add(new SceneObject("Overlay") { Components = { new GroundOverlay() } });
        LookAt(new Vector2(0, 0.2f), 72, 75);
    }
}
