/*
 * Walks a squad across each isle, once per arm of the way and once over all arms in turn. The test
 * builds the isle, proves that a barrier closes the way, removes it and bakes the ground again,
 * then runs an Expedition frame by frame until it arrives or its time is up.
 */
using System.Numerics;
using Content.Isles;
using Engine.Loop;
using Engine.Navigation;
using Engine.Scenes;

namespace Content.Tests.Isles;

/// <summary>A hero and six soldiers walk from the ship to the gate of the keep.</summary>
public sealed class IsleWalkTests : IDisposable
{
    private readonly GameLoop _loop = new(new DateTime(2030, 1, 1, 0, 0, 0, DateTimeKind.Utc));

    /// <summary>Where the way forks: by each arm, and from one over to the other.</summary>
    public static IEnumerable<object[]> Ways => Content.Isles.Isles.All.SelectMany(static isle =>
        Enumerable.Range(0, isle.Arms.Length + 1).Select(arm => new object[] { isle.Name, arm }));

    private WalkableGround Ground => _loop.Module<WalkableGround>();

    public void Dispose() => _loop.Dispose();

    [Theory]
    [MemberData(nameof(Ways))]
    public void A_squad_walks_from_the_ship_to_the_keep(string name, int arm)
    {
        var isle = Content.Isles.Isles.All.First(isle => isle.Name == name);
        var land = isle.Land();
        var scene = _loop.Stage.Active;
        isle.Build(scene, null);
        // This first bake includes the barrier, which the check below relies on.
        Ground.Bake();
        var (ship, gate) = (land.OnGround(isle.Landing), land.OnGround(isle.Gate));
        if (isle.Barrier is { } barrier)
        {
            Assert.False(Ground.HasPath(ship, gate), "The way is open before anybody has fought for it");
            // Only roots of the barrier's model within 1.5 units of its place are removed,
            // measured without height. The same model elsewhere stays.
            foreach (var thing in scene.Roots.Where(thing => thing.Name.StartsWith(barrier.Model)
                && Vector2.Distance(new(thing.Transform.Position.X, thing.Transform.Position.Z), barrier.Place) < 1.5f).ToList())
                thing.Destroy();
            _loop.RunVirtual(0.1);
        }

        // Without this second bake, the paths would still be those of the closed way.
        Ground.Bake();
        Assert.True(Ground.HasPath(ship, gate, WalkableGround.AreaMask("WalkableFormation")), "Too narrow for a formation");
        var squad = new Expedition(scene, land, isle.Landing, [.. arm < isle.Arms.Length ? [isle.Arms[arm]] : isle.Arms, isle.Gate]);
        scene.Add(new SceneObject("Squad") { Components = { squad } });
        // Zero means that no leap was seen. Starting from the ship's position also catches a hero
        // who begins at a different height.
        var (end, before, leap) = (_loop.Clock.Time + 40, ship, Vector3.Zero);
        while (!squad.HasArrived && _loop.Clock.Time < end)
        {
            _loop.RunFrame(1 / 30.0);
            var place = squad.Hero.Transform.Position;
            if (MathF.Abs(place.Y - before.Y) > 0.2f)
                leap = place;
            before = place;
        }

        // Gives the soldiers time to close up after the hero has arrived.
        _loop.RunVirtual(3);
        Assert.True(squad.HasArrived, $"The hero is stuck at {squad.Hero.Transform.Position}");
        Assert.All(squad.People, soldier => Assert.True(Vector3.Distance(soldier.Transform.Position, gate) < 6, $"A soldier is stuck at {soldier.Transform.Position}"));
        Assert.True(leap == Vector3.Zero, $"The hero leaps at {leap}");
    }
}
