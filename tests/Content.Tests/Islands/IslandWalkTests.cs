using System.Numerics;
using Content.Islands;
using Engine.Loop;
using Engine.Navigation;
using Engine.Scenes;
using Engine.Storage;
using Game.Battle;
using Game.Units;

namespace Content.Tests.Islands;

/// <summary>A hero and six soldiers walk from the ship to the gate of the keep.</summary>
public sealed class IslandWalkTests : IDisposable
{
    private readonly GameLoop _loop = new(new DateTime(2030, 1, 1, 0, 0, 0, DateTimeKind.Utc));

    public IslandWalkTests() => GameContent.AddTo(_loop.Module<Assets>());

    /// <summary>Where the way forks: by each arm, and from one over to the other.</summary>
    public static IEnumerable<object[]> Ways => Island.All().SelectMany(static island =>
        Enumerable.Range(0, island.Arms.Count + 1).Select(arm => new object[] { island.Scene, arm }));

    private WalkableGround Ground => _loop.Module<WalkableGround>();

    public void Dispose() => _loop.Dispose();

    [Theory]
    [MemberData(nameof(Ways))]
    public void A_squad_walks_from_the_ship_to_the_keep(string name, int arm)
    {
        var island = Island.All().First(island => island.Scene == name);
        var land = island.Land;
        var scene = _loop.Stage.Active;
        island.Build(scene, new IslandsScheme());
        // The walk is all that counts here: nobody is on his guard, and what bars the way has fallen.
        foreach (var thing in scene.Roots.Where(static root => root.GetInChildren<CharacterView>() is not null
            || root.Get<OcBuildingTarget>() is not null && root.Name.Contains("barrier")).ToList())
            thing.Destroy();
        _loop.RunVirtual(0.1);
        Ground.Bake();
        var (ship, gate) = (land.OnGround(island.Landing), land.OnGround(island.Gate));
        Assert.True(Ground.HasPath(ship, gate, WalkableGround.AreaMask("WalkableFormation")),
            "Too narrow for a formation");

        var squad = new Expedition(scene, land, island.Landing,
            [.. arm < island.Arms.Count ? [island.Arms[arm]] : island.Arms, island.Gate]);
        scene.Add(new SceneObject("Squad") { Components = { squad } });
        var (end, before, leap) = (_loop.Clock.Time + 40, ship, Vector3.Zero);
        while (!squad.HasArrived && _loop.Clock.Time < end)
        {
            _loop.RunFrame(1 / 30.0);
            var place = squad.Hero.Transform.Position;
            if (MathF.Abs(place.Y - before.Y) > 0.2f)
                leap = place;
            before = place;
        }

        _loop.RunVirtual(3);
        Assert.True(squad.HasArrived, $"The hero is stuck at {squad.Hero.Transform.Position}");
        Assert.All(squad.People, soldier =>
            Assert.True(Vector3.Distance(soldier.Transform.Position, gate) < 6,
            $"A soldier is stuck at {soldier.Transform.Position}"));
        Assert.True(leap == Vector3.Zero, $"The hero leaps at {leap}");
    }
}
