/*
 * Times ground and outline work on an island built from the game's own content. The base
 * constructor registers the content, builds the island into the active scene and then bakes, so
 * derived constructors can search a complete scene and place people on it. The island description
 * is static and shared, while each benchmark owns its loop and disposes it. As the runner times
 * only Round, changes to the scene are made in BeforeRound.
 */
using Content;
using Content.Islands;
using Game.World;

namespace Benchmarks;

/// <summary>Uses Stormhold, the enemy island with the most objects.</summary>
public abstract class IslandBenchmark : Benchmark
{
    protected IslandBenchmark()
    {
        GameContent.AddTo(Loop.Module<Assets>());
        Island.Build(Loop.Stage.Active, new IslandsScheme());
        Ground.Bake();
    }

    /// <summary>
    /// First throws if no island uses this scene name, so renaming the scene stops these benchmarks
    /// instead of measuring another island.
    /// </summary>
    protected static Island Island { get; } = Island.All().First(static island => island.Scene == "island_09");

    protected GameLoop Loop { get; } = new(new DateTime(2030, 1, 1));

    protected WalkableGround Ground => Loop.Module<WalkableGround>();

    public override void Dispose()
    {
        Loop.Dispose();
        base.Dispose();
    }
}

public sealed class IslandBake : IslandBenchmark
{
    public override string Name => "Island: its ground baked from nothing";

    public override string ExpectedResult => "under 50 ms";

    public override int WarmUps => 10;

    public override int Rounds => 30;

    public override void Round() => Ground.Bake();
}

public sealed class IslandChange : IslandBenchmark
{
    public override string Name => "Island: its ground updated after a wall has fallen";

    public override string ExpectedResult => "under 3 ms";

    public override void BeforeRound()
    {
        Loop.RunVirtual(0.5);
        // The wall is looked up by name, and the scene must contain it with a NavigationObstacle.
        // Toggling makes the rounds alternate between an opened and a closed passage, so both
        // directions of the update are timed.
        var wall = Loop.Stage.FindObject("Stake wall 1")!.Get<NavigationObstacle>()!;
        wall.Enabled = !wall.Enabled;
        Ground.RequestUpdate();
    }

    public override void Round() => Loop.RunFrame(1 / 30.0);
}

public sealed class IslandOutlines : IslandBenchmark
{
    private readonly List<MeshRenderer> _obstacles;
    private int _outlines;

    public IslandOutlines()
    {
        // OfType drops obstacles without a renderer, and Distinct keeps a renderer once even if
        // its object carries several obstacles.
        _obstacles = Loop.Stage.FindAll<NavigationObstacle>()
            .Select(static obstacle => obstacle.Get<MeshRenderer>()).OfType<MeshRenderer>().Distinct().ToList();
    }

    public override string Name => "Island: obstacles found from all of its models";

    public override string ExpectedResult => "under 100 ms";

    public override int WarmUps => 5;

    public override int Rounds => 20;

    public override void Round()
    {
        // Count runs a lazy sequence to its end, so the search is really carried out. The sum in
        // the field gives the result a use.
        foreach (var obstacle in _obstacles)
            _outlines += ModelObstacles.Of(obstacle.Mesh, obstacle.Transform, Island.Land.FloorHeightAt).Count();
    }
}

public sealed class InhabitedIsland : IslandBenchmark
{
    private readonly List<NavigationAgent> _agents = [];

    public InhabitedIsland()
    {
        for (var i = 0; i < 40; i++)
        {
            var agent = new NavigationAgent { Speed = 4 };
            _agents.Add(agent);
            // The people start evenly spaced between landing and gate. The last one stands at 39 /
            // 40 = 0.975 of the way.
            Loop.Stage.Add(new SceneObject("unit")
            {
                Transform = { LocalPosition = Island.Land.OnGround(Vector2.Lerp(Island.Landing, Island.Gate, i / 40f)) },
                Components = { agent },
            });
        }
    }

    public override string Name => "Island: a frame of 40 people who walk up and down";

    public override string ExpectedResult => "under 1 ms, no allocation";

    public override int WarmUps => 600;

    public override int Rounds => 600;

    public override void Round()
    {
        for (var i = 0; i < _agents.Count; i++)
        {
            // All turn round every 15 seconds.
            var end = (Loop.Clock.Frame / 450 + i) % 2 == 0 ? Island.Gate : Island.Landing;
            // The frame number is divided as an integer, and adding i sends neighbours to opposite
            // ends. In frame 450, person 0 heads for the landing and person 1 for the gate, so the
            // two streams have to pass each other.
            _agents[i].SetDestination(new Vector3(end.X, 0, end.Y));
        }

        Loop.RunFrame(1 / 30.0);
    }
}
