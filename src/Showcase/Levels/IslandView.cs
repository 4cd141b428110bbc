using Content.Islands;
using Content.Levels;
using Content.Models;
using Content.Units;
using Game.Units;
using Showcase.Moments;
using Showcase.Screens;

namespace Showcase.Levels;

/// <summary>An island of the raiders as the play camera sees it when the hero and his men have just landed.</summary>
public sealed class IslandView(Island island) : Exhibit
{
    private Scene _scene = null!;
    private SceneObject _camera = null!;
    private Cast _cast = null!;

    public override string Group => "Islands";

    /// <summary>Like that of its scene: "Island07".</summary>
    public override string Name => $"Island{island.Scene[^2..]}";

    public override float PictureAfter => 2;

    private Vector2 Beach => new(island.Muster.X, island.Landing.Y + 7);

    public override void Build(Scene scene)
    {
        _scene = scene;
        island.Build(scene, Samples.Islands.TableData.Find(row => row.IslandScene == island.Scene)!).Horizon();
        _cast = new Cast(scene, island.Land);
        Disembark();
        _camera = scene.Add(new SceneObject("Camera") { Components = { new VirtualCamera() } });
        Follow(Beach);
    }

    public override IEnumerable<ExhibitStep> Steps() =>
    [
        new("Pier", () => Follow(island.Landing)),
        new("Landing", () => Follow(Beach)),
        new("Ballista", PlaceBallista),
        new("Wall", () => Follow(island.Muster + new Vector2(0, 4))),
        new("Camp", () => Follow(Vector2.Zero)),
        new("Keep", () => Follow(island.Gate - new Vector2(0, 3))),
        new("Overview", () => LookAt(new Vector2(0, 0.2f), 67, 53)),
        new("Ranks", LineUp),
        new("Ruins", Raze),
        new("Ways", ShowWays),
        .. IslandFlights.Of(island).Select((flight, number) => new ExhibitStep($"Rest {number}", () => Fly(flight), 5)),
    ];

    /// <summary>The hero and the first who follow him.</summary>
    private void Disembark()
    {
        var (x, z) = (Beach.X, Beach.Y - 1.2f);
        _cast.Hero(x, z);
        _cast.Person(Figures.Militia, x - 1.5f, z - 1.1f, 8);
        _cast.Person(Figures.Militia, x + 1.6f, z - 1.3f, -10);
        _cast.Person(Figures.Archer, x - 0.9f, z - 2.9f, 4);
        _cast.Person(Figures.Guard, x + 1, z - 3.2f);
    }

    /// <summary>As for a player who has built one at home.</summary>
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
        Follow(island.Ballista);
    }

    /// <summary>Where those stand who come when he calls.</summary>
    private void LineUp()
    {
        const float Gap = 1.15f;
        var turned = Matrix3x2.CreateRotation(-island.Ranks.Turn * MathF.PI / 180);
        foreach (var (figure, front) in new[] { Figures.Militia, Figures.Archer, Figures.Guard }.Zip(island.Ranks.Fronts))
        {
            for (var i = 0; i < 5; i++)
            {
                var place = front + Vector2.Transform(new Vector2(1 - i % 3, -(i / 3)) * Gap, turned);
                _cast.Person(figure, place.X, place.Y, island.Ranks.Turn);
            }
        }
    }

    /// <summary>What stays of all that can fall.</summary>
    private void Raze()
    {
        foreach (var building in _scene.Roots.ToList())
        {
            if (building.Get<OcBuildingTarget>()?.NonDestroyedTemplate?.Build() is not { } ruin)
                continue;
            ruin.Transform.LocalPosition = building.Transform.LocalPosition;
            building.Active = false;
            _scene.Add(ruin);
        }
    }

    private void Fly(Flight flight)
    {
        var camera = _camera.Get<VirtualCamera>()!;
        Change.Value(0f, 1f, 5, share => flight.Show(camera, share)).Eased(Ease.Linear).For(camera).EndWith(camera);
    }

    /// <summary>As in play, with the hero there.</summary>
    private void Follow(Vector2 hero)
    {
        var lens = PlayLens.InBattle;
        _camera.Get<VirtualCamera>()!.FieldOfView = lens.FieldOfView;
        _camera.Transform.LocalRotation = lens.Look;
        _camera.Transform.LocalPosition = island.Land.OnGround(hero) + lens.Offset(lens.Usual);
    }

    /// <summary>From high above.</summary>
    private void LookAt(Vector2 place, float distance, float pitch)
    {
        _camera.Get<VirtualCamera>()!.FieldOfView = 35;
        var look = Rotations.Euler(pitch, 0, 0);
        _camera.Transform.LocalRotation = look;
        _camera.Transform.LocalPosition = island.Land.OnGround(place)
            + Vector3.UnitY - Vector3.Transform(Vector3.UnitZ, look) * distance;
    }

    /// <summary>White is where people can walk, yellow where a squad can.</summary>
    private void ShowWays()
    {
        _scene.Stage.Loop.Module<WalkableGround>().Bake();
        _scene.Add(new SceneObject("Overlay") { Components = { new GroundOverlay() } });
        LookAt(new Vector2(0, 0.2f), 72, 75);
    }
}
