/*
 * Checks that units can get where the game sends them on the islands, and that the castle,
 * campfires and ballista don't spoil the walkable ground. Most path tests start with Open, which
 * builds an island, removes its barriers and bakes the ground; Ground then answers whether a path
 * exists and how long it is. One test lets an Expedition walk frame by frame, while others only
 * compare positions. Whoever changes the scene after Open has to bake again before asking for
 * paths that depend on the change.
 */
using Content.Islands;
using Content.Models;
using Content.Models.Raiders;
using Game.Battle;
using Game.Units;
using Game.World;

namespace Content.Tests.Islands;

/// <summary>A hero and six soldiers walk from the ship to the castle gate.</summary>
public sealed class IslandWalkTests : IDisposable
{
    private readonly GameLoop _loop = new(new DateTime(2030, 1, 1, 0, 0, 0, DateTimeKind.Utc));

    public IslandWalkTests() => GameContent.AddTo(_loop.Module<Assets>());

    /// <summary>Where the path forks, each arm is tested, and then all arms one after the other.</summary>
    public static IEnumerable<object[]> Ways => Island.All().SelectMany(static island =>
        Enumerable.Range(0, island.Branches.Count + 1).Select(arm => new object[] { island.Scene, arm }));

    /// <summary>
    /// The cases carry the scene's name, and each test looks up its island again with First, which
    /// throws if no island has that name.
    /// </summary>
    public static IEnumerable<object[]> Names => Island.All().Select(static island => new object[] { island.Scene });

    private WalkableGround Ground => _loop.Module<WalkableGround>();

    public void Dispose() => _loop.Dispose();

    [Theory]
    [MemberData(nameof(Ways))]
    public void A_squad_walks_from_the_ship_to_the_keep(string name, int arm)
    {
        var island = Open(name);
        var land = island.Land;
        var scene = _loop.Stage.Active;

        // Only the walk is tested, so all units are removed.
        foreach (var thing in scene.Roots.Where(static root => root.GetInChildren<CharacterView>() is not null).ToList())
            thing.Destroy();
        var ship = land.OnGround(island.Landing);
        var gate = land.OnGround(island.Gate);
        // Checked before the walk, so that a passage that is too narrow is reported as such and
        // not as a stuck hero.
        Assert.True(Ground.HasPath(ship, gate, WalkableGround.AreaMask("WalkableFormation")),
            "Too narrow for a formation");

        // With two branches, arms 0 and 1 visit one branch each and arm 2 visits both in order.
        // Without branches, the only arm is 0 and leads straight to the gate.
        var squad = new Expedition(scene, land, island.Landing,
            [.. arm < island.Branches.Count ? [island.Branches[arm]] : island.Branches, island.Gate]);
        scene.Add(new SceneObject("Squad") { Components = { squad } });
        // A deadline on the loop's own clock ends the walk of a hero who is stuck, so the test
        // fails below instead of running on.
        var end = _loop.Clock.Time + 40;
        var before = ship;
        var leap = Vector3.Zero;
        while (!squad.HasArrived && _loop.Clock.Time < end)
        {
            _loop.RunFrame(1 / 30.0);
            var position = squad.Hero.Transform.Position;
            // A change in height of more than 0.2 within one frame is a jump, not a slope. A later
            // leap replaces an earlier one, so the message names the last.
            if (MathF.Abs(position.Y - before.Y) > 0.2f)
                leap = position;
            before = position;
        }

        // The loop ends as soon as the hero arrives. The soldiers get this extra time to catch up
        // before their distance to the gate is measured.
        _loop.RunVirtual(3);
        Assert.True(squad.HasArrived, $"The hero is stuck at {squad.Hero.Transform.Position}");
        Assert.All(squad.People, soldier =>
            Assert.True(Vector3.Distance(soldier.Transform.Position, gate) < 6,
            $"A soldier is stuck at {soldier.Transform.Position}"));
        Assert.True(leap == Vector3.Zero, $"The hero leaps at {leap}");
    }

    /// <summary>Units that are sent to an unreachable position would stand still for the rest of the battle.</summary>
    [Theory]
    [MemberData(nameof(Names))]
    public void All_units_can_reach_the_positions_that_they_are_sent_to(string name)
    {
        var island = Open(name);
        var land = island.Land;
        var gate = land.OnGround(island.Gate);
        var muster = land.OnGround(island.Muster);

        var recruitGrounds = _loop.Stage.FindAll<OcHireRecruits>().Select(static camp => camp.SquadFormationsBattleRoot!);
        var grounds = _loop.Stage.FindAll<OcProduce>().Select(static ground => ground.SquadFormationRoot!);
        var squads = island.SquadPositions.Fronts.Select(land.OnGround)
            .Concat(recruitGrounds.Concat(grounds).Select(static slot => slot.Transform.Position));
        // Each kind of recruit has a formation of its own at the camp, from which it must get to
        // the camp's battle formation.
        var recruits = from camp in _loop.Stage.FindAll<OcHireRecruits>()
                       from kind in camp.Object.Get<OcProductionAdvancedCharacter>()!.ProductionAdvanceCharacterData
                       select (kind.SquadFormation!.Transform.Position, camp.SquadFormationsBattleRoot!.Transform.Position);
        var healed = from infirmary in _loop.Stage.FindAll<OcSquadRepair>()
                     from raider in infirmary.Squad!.StartCharacters
                     select (infirmary.SpawnPoint!.Position, raider.Transform.Position);
        // Stationary enemies are left out, as only the others need a way to the muster point.
        var raiders = _loop.Stage.FindAll<CharacterView>().FindAll(static unit => unit is { IsEnemy: true, IsStationary: false });
        var castaways = _loop.Stage.FindAll<AutoStartBattleTriggerZone>()
            .SelectMany(static camp => camp.Object.GetAllInChildren<CharacterView>());

        // The queries above are lazy and run here, on the ground that Open has baked. Gathering
        // the failures first lets one run report them together. Squads need the area for
        // formations, single units only the ordinary one.
        string[] lost =
        [
            .. FindUnreachable("squad", "WalkableFormation", squads.Select(position => (position, gate))),
            .. FindUnreachable("raider", "Walkable", raiders.Select(raider => (raider.Transform.Position, muster))),
            .. FindUnreachable("recruit", "Walkable", recruits),
            .. FindUnreachable("castaway", "Walkable", castaways.Select(man => (man.Transform.Position, muster))),
            .. FindUnreachable("healed", "Walkable", healed),
        ];
        Assert.True(lost.Length == 0, string.Join("; ", lost));
    }

    /// <summary>The castle would hide the hero from the camera.</summary>
    [Theory]
    [MemberData(nameof(Names))]
    public void The_ground_behind_the_castle_cannot_be_reached(string name)
    {
        var island = Open(name);
        var gate = island.Land.OnGround(island.Gate);
        var keep = _loop.Stage.Find<CompleteLevelTriggerZone>()!.LevelView.Object.GetInChildren<MeshRenderer>()!;
        var min = keep.Mesh.Bounds.Min;
        var max = keep.Mesh.Bounds.Max;
        // Samples in the keep's own space, so the points turn with it: one column per unit of
        // width and 20 rows from 0.5 to 10 behind its lowest z. A width from -3.5 to 3.5 gives
        // columns -3 to 3, thus 140 points.
        var behind = from x in Enumerable.Range((int)min.X, (int)(max.X - min.X))
                     from z in Enumerable.Range(1, 20)
                     select keep.Transform.TransformPoint(new Vector3(x, 0, min.Z - 0.5f * z));
        // Walkable ground behind the castle is allowed as long as no path leads there from the
        // gate.
        Assert.DoesNotContain(behind, position => Ground.IsOnGround(position) && Ground.HasPath(gate, position));
    }

    [Fact]
    public void Nobody_can_walk_into_a_campfire()
    {
        Open("island_04");
        var fires = _loop.Stage.Active.Roots.Where(static thing => thing.Name == CampGear.Hearth.Name).ToList();
        // Assert.All accepts an empty list, so the exact count makes sure that fires are tested at
        // all. It must change with the number of campfires on this island.
        Assert.Equal(2, fires.Count);
        Assert.All(fires, fire => Assert.False(
            Ground.TryFindNearest(fire.Transform.Position, 0.5f, CharactersHelper.GetPathMaskWalkable, out _)));
    }

    [Theory]
    [MemberData(nameof(Names))]
    public void The_ballista_first_aims_at_something_that_it_can_damage(string name)
    {
        // Builds the island without Open, which would destroy the barriers, as these are building
        // targets too.
        var island = Island.All().First(island => island.Scene == name);
        var aim = island.Build(_loop.Stage.Active, new IslandsScheme()).FirstBallistaTarget;
        // Passes for a building that can be destroyed, or if an enemy stands less than 1 unit from
        // the target.
        Assert.True(aim.Get<OcBuildingTarget>() is { IsNonDestructible: false }
            || _loop.Stage.FindAll<CharacterView>().Exists(unit => unit.IsEnemy
                && Vector3.Distance(unit.Transform.Position, aim.Transform.Position) < 1));
    }

    [Theory]
    [MemberData(nameof(Names))]
    public void The_ballista_blocks_no_path(string name)
    {
        var island = Open(name);
        var land = island.Land;
        List<Vector2> goals = [.. island.Branches, island.Gate];
        // Has to be measured before the ballista is added, as these lengths are the standard for
        // the second measurement.
        var freeLengths = MeasurePaths();
        var size = Props.BallistaBase[Props.Ballista.Last].Bounds.Size;
        _loop.Stage.Active.Add(new SceneObject("Ballista")
        {
            Transform = { LocalPosition = land.OnGround(island.Ballista) },
            Components = { new NavigationObstacle { Size = 0.8f * new Vector2(size.X, size.Z) } },
        });
        Ground.Bake();
        // The obstacle may lengthen a path by at most 2 units. Both lists follow the order of
        // goals, so Zip compares the same goal before and after.
        Assert.All(MeasurePaths().Zip(freeLengths), static length => Assert.InRange(length.First, 0, length.Second + 2));

        List<float> MeasurePaths() => goals.ConvertAll(goal => Ground.PathLength(
            land.OnGround(island.Landing), land.OnGround(goal), WalkableGround.AreaMask("WalkableFormation")));
    }

    /// <summary>
    /// Yields a message for each pair without a path, and nothing for an empty list, so an island
    /// may lack a kind of unit.
    /// </summary>
    private IEnumerable<string> FindUnreachable(string who, string area, IEnumerable<(Vector3 From, Vector3 To)> ways) => ways
        .Where(way => !Ground.HasPath(way.From, way.To, WalkableGround.AreaMask(area)))
        .Select(way => $"{who} from {way.From} to {way.To}");

    /// <summary>Builds an island without the barriers that can be destroyed.</summary>
    private Island Open(string name)
    {
        var island = Island.All().First(island => island.Scene == name);
        var scene = _loop.Stage.Active;
        island.Build(scene, new IslandsScheme());
        // A barrier needs both the component on its root and the lower-case word in its name.
        // ToList completes the selection before anything is destroyed.
        foreach (var barrier in scene.Roots.Where(static root => root.Get<OcBuildingTarget>() is not null
            && root.Name.Contains("barrier")).ToList())
        {
            barrier.Destroy();
        }

        // The barriers must be gone before the bake, or the paths behind them would still count as
        // closed.
        _loop.RunVirtual(0.1);
        Ground.Bake();
        return island;
    }
}
