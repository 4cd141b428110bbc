/*
 * Times baking, updating, outlining and walking on one named isle. The base constructor builds the
 * isle into the active scene and bakes its ground, in that order, because the bake needs the
 * finished objects. Derived constructors run afterwards and can rely on both. Each benchmark has a
 * loop of its own, so toggled walls and added people do not leak into the next one.
 */
using System.Numerics;
using Content.Isles;
using Engine.Drawing;
using Engine.Loop;
using Engine.Navigation;
using Engine.Scenes;

namespace Benchmarks;

/// <summary>Stormhold: the enemy island on which most things stand.</summary>
public abstract class IsleBenchmark : Benchmark
{
    protected IsleBenchmark()
    {
        Isle.Build(Loop.Stage.Active, null);
        Ground.Bake();
    }

    /// <summary>
    /// Picked by its exact name. First throws when no isle carries it.
    /// </summary>
    protected static IsleEntry Isle { get; } = Isles.All.First(static isle => isle.Name == "Stormhold");

    protected GameLoop Loop { get; } = new(new DateTime(2030, 1, 1));

    protected WalkableGround Ground => Loop.Module<WalkableGround>();

    public override void Dispose()
    {
        Loop.Dispose();
        base.Dispose();
    }
}

public sealed class IsleBake : IsleBenchmark
{
    public override string Name => "Isle: its ground baked from nothing";

    public override string Wanted => "under 50 ms";

    public override int WarmUps => 10;

    public override int Rounds => 30;

    public override void Round() => Ground.Bake();
}

public sealed class IsleChange : IsleBenchmark
{
    public override string Name => "Isle: its ground updated after a wall has fallen";

    public override string Wanted => "under 3 ms";

    public override void BeforeRound()
    {
        // Half a virtual second passes untimed, so that the previous update can settle before the
        // wall changes again.
        Loop.RunVirtual(0.5);
        var wall = Loop.Stage.FindObject("Stake wall 1")!.Get<NavigationObstacle>()!;
        // Odd rounds see the wall change one way and even rounds the other, so the median covers
        // removal as well as return.
        wall.Enabled = !wall.Enabled;
        Ground.RequestUpdate();
    }

    public override void Round() => Loop.RunFrame(1 / 30.0);
}

public sealed class IsleOutlines : IsleBenchmark
{
    private readonly List<MeshRenderer> _things;
    private int _found;

    /// <summary>
    /// Each obstacle must have a MeshRenderer, since a missing one is not filtered out here.
    /// Distinct prevents a renderer shared by several obstacles from being outlined twice in a
    /// round.
    /// </summary>
    public IsleOutlines() => _things = [.. Loop.Stage.FindAll<NavigationObstacle>().Select(static thing => thing.Get<MeshRenderer>()!).Distinct()];

    public override string Name => "Isle: obstacles found from all of its models";

    public override string Wanted => "under 100 ms";

    public override int WarmUps => 5;

    public override int Rounds => 20;

    public override void Round()
    {
        foreach (var thing in _things)
            _found += Outline.Of(thing.Mesh, thing.Transform, Isle.Land().FloorAt).Count();
    }
}

public sealed class InhabitedIsle : IsleBenchmark
{
    private readonly List<NavigationAgent> _people = [];

    public InhabitedIsle()
    {
        for (var i = 0; i < 40; i++)
        {
            var agent = new NavigationAgent { Speed = 4 };
            _people.Add(agent);
            // Interpolation by i / 40 spreads the starting points from the landing almost to the
            // gate, so nobody begins on top of another.
            Loop.Stage.Add(new SceneObject("unit")
            {
                Transform = { LocalPosition = Isle.Land().OnGround(Vector2.Lerp(Isle.Landing, Isle.Gate, i / 40f)) },
                Components = { agent },
            });
        }
    }

    public override string Name => "Isle: a frame of 40 people who walk up and down";

    public override string Wanted => "under 1 ms, no allocation";

    public override int WarmUps => 600;

    public override int Rounds => 600;

    public override void Round()
    {
        for (var i = 0; i < _people.Count; i++)
        {
            // 450 frames of 1/30 s are 15 seconds, after which the quotient grows by one and
            // everyone turns round. The added index splits the people by parity: in frame 0 person
            // 0 walks to the gate, person 1 to the landing.
            var end = (Loop.Clock.Frame / 450 + i) % 2 == 0 ? Isle.Gate : Isle.Landing;
            _people[i].SetDestination(new Vector3(end.X, 0, end.Y));
        }

        Loop.RunFrame(1 / 30.0);
    }
}
