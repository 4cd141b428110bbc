/*
 * Fills the small island with units that each have a navigation agent and a behaviour graph. Build
 * places the ground and the buildings, bakes the walkable ground and only then adds units, since
 * their random points are looked up on it. AddUnit prepares a unit, and AddBehaviour puts it into
 * the scene, starts its graph and registers it for the labels. The formation skips AddUnit and
 * goes straight to AddBehaviour. The steps rely on the scene and overlay that Build stores.
 */
using Content.Models;
using Content.Units;

namespace Showcase.Navigation;

/// <summary>
/// Thirty units on a small island: people on a walk, a queue at a stall, soldiers in a moving formation, and sheep that
/// flee from a raider and come back. F3 shows the walkable ground, the paths and the state of each unit.
/// </summary>
public sealed class PopulatedIsland : Exhibit
{
    private static readonly Figure[] Townsfolk =
        [Figures.Seller, Figures.Shepherd, Figures.Angler, Figures.Woodcutter, Figures.Porter, Figures.Quarrier];

    /// <summary>
    /// The fixed seed gives the same sequence of numbers in each run. Strollers, customers and
    /// sheep share it, so an extra draw shifts the later ones.
    /// </summary>
    private readonly Random _random = new(5);
    /// <summary>
    /// Sits on the overlay object, so it is shown and hidden with it, yet runners can be added from
    /// the start.
    /// </summary>
    private readonly StateLabels _labels = new();
    private Scene _scene = null!;
    private SceneObject _overlay = null!;
    private SceneObject? _newHouse;

    public override string Group => "Navigation";

    public override float PictureAfter => 7;

    public override void Build(Scene scene)
    {
        _scene = scene;
        SmallIsland.Build(scene);
        scene.Add(SmallIsland.CreateBuilding(Houses.House, -7, 6, 160));
        scene.Add(SmallIsland.CreateBuilding(Houses.House, 11.5f, 5, 200));
        var stall = scene.Add(SmallIsland.CreateBuilding(Stalls.Stall, -4.5f, -3, 180));

        _overlay = scene.Add(new SceneObject("Overlay")
        {
            Active = false,
            Components = { new GroundOverlay(), _labels },
        });
        // On an object of its own, so that the key doesn't depend on the overlay being active,
        // which it isn't at first.
        scene.Add(new SceneObject("Keys") { Components = { new OverlayKey(_overlay) } });
        // After the buildings, so that their obstacles count, and before the units, whose starting
        // points need the result.
        scene.Stage.Loop.Module<WalkableGround>().Bake();

        for (var i = 0; i < 8; i++)
            AddUnit(Townsfolk[i % Townsfolk.Length].Build(), GetRandomPoint(), Folk.Stroller(GetRandomPoint));

        // The head of the line is 1.8 in front of the stall, and the direction points at the
        // stall, so the queue grows towards -Z. The third customer stands 2.5 behind the head.
        var line = new WaitingLine(stall.Transform.Position + new Vector3(0, 0, -1.8f), Vector3.UnitZ);
        for (var i = 0; i < 6; i++)
            AddUnit(Figures.Buyer.Build(), SmallIsland.At(i - 3, -5), Folk.Customer(line, GetRandomPoint));

        AddSoldiers(SmallIsland.At(-8, -7));

        var den = SmallIsland.At(15, 6);
        var raider = AddUnit(Figures.Brute.Build(), den, Folk.Raider(den, SmallIsland.At(11, -4)));
        for (var i = 0; i < 6; i++)
        {
            // Two rows of three, 2 apart: i = 4 gives x = 10 and z = -5.
            var home = SmallIsland.At(8 + i % 3 * 2, -3 - i / 3 * 2);
            AddUnit(Sheep.Build(), home, Folk.Sheep(home, raider.Transform, _random));
        }
    }

    public override IEnumerable<ExhibitStep> Steps() =>
    [
        new("Ground, ways and states", () => _overlay.Active = !_overlay.Active, 4),
        new("Build a house on the path", () => ShowNewHouse(isVisible: true), 6),
        new("Take it away", () => ShowNewHouse(isVisible: false), 4),
    ];

    private void AddSoldiers(Vector3 start)
    {
        // An object without a mesh that walks for the whole group. Its agent has a radius of 1.5
        // and its own area, so it keeps to ground with room for the soldiers, whose places reach
        // 1.35 to each side.
        var formation = new SceneObject("Formation")
        {
            Transform = { LocalPosition = start },
            Components =
            {
                new NavigationAgent
                {
                    Areas = WalkableGround.AreaMask("WalkableFormation"),
                    Radius = 1.5f,
                    AngularSpeed = 90,
                },
            },
        };
        Vector3[] waypoints =
            [SmallIsland.At(-8, -7), SmallIsland.At(-9, 2), SmallIsland.At(-1, 8), SmallIsland.At(7, 1), SmallIsland.At(6, -7)];
        AddBehaviour(formation, Folk.Patrol(waypoints, speed: 1.5f));
        for (var i = 0; i < 9; i++)
        {
            // The places form a square of three by three around the centre, 1.35 apart. The first
            // is at x = -1.35 and z = 1.35, the last at x = 1.35 and z = -1.35.
            var slot = formation.Add(new SceneObject("Place")
            {
                Transform = { LocalPosition = new Vector3(i % 3 - 1, 0, 1 - i / 3) * 1.35f },
            });
            var soldier = AddUnit(Figures.Militia.Build(), start + slot.Transform.LocalPosition,
                Folk.Soldier(slot.Transform));

            // The formation keeps the soldiers apart. Other units still avoid them.
            soldier.Get<NavigationAgent>()!.AvoidsOthers = false;
        }
    }

    private SceneObject AddUnit(SceneObject unit, Vector3 position, BehaviourGraph graph)
    {
        unit.Transform.LocalPosition = position;
        // Added before the graph starts, because the walking tasks act on this agent. Stride runs
        // beside whatever state is active and needs a StateAnimator on the unit.
        unit.Add(new NavigationAgent { Radius = 0.38f });
        AddBehaviour(unit, graph.Always(new Stride(maxSpeed: 4)));
        return unit;
    }

    private void AddBehaviour(SceneObject unit, BehaviourGraph graph)
    {
        _scene.Add(unit);
        var runner = unit.Add(new BehaviourRunner(graph));
        runner.Start();
        _labels.Add(runner);
    }

    private void ShowNewHouse(bool isVisible)
    {
        // Created on the first call and only switched on or off afterwards. The ground is updated
        // last, so that it sees the new state of the obstacle.
        _newHouse ??= _scene.Add(SmallIsland.CreateBuilding(Houses.House, -9, -2, 75));
        _newHouse.Active = isVisible;
        _scene.Stage.Loop.Module<WalkableGround>().RequestUpdate();
    }

    private Vector3 GetRandomPoint()
    {
        // Covers x from -15 to 15 and z from -11 to 11, which includes sea, so the point is then
        // replaced by the nearest walkable one.
        var point = SmallIsland.At(_random.NextSingle() * 30 - 15, _random.NextSingle() * 22 - 11);
        _scene.Stage.Loop.Module<WalkableGround>().TryFindNearest(point, 20, WalkableGround.AllAreas, out point);
        return point;
    }
}
