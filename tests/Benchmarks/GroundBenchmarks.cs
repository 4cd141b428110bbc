/*
 * Times the walkable ground on a synthetic island: a full bake, an update after a building has
 * moved, the renewal of path lengths, and a frame with 100 agents. The base constructor places the
 * surface and 265 obstacles and bakes once, so derived constructors and rounds start from finished
 * ground. Preparation belongs in BeforeRound, which the runner leaves out of its timing, and Round
 * holds the measured step. Layout and random choices repeat from run to run, because positions
 * follow formulas and the generator has a fixed seed.
 */
using static Engine.Behaviour.Tasks;

namespace Benchmarks;

/// <summary>An island of 120 x 120 units with a wavy shore, 15 buildings and 250 trees.</summary>
public abstract class GroundBenchmark : Benchmark
{
    protected static readonly int Formation = WalkableGround.AreaMask("WalkableFormation");

    protected GroundBenchmark()
    {
        Loop.Stage.Add(new SceneObject("island") { Components = { new NavigationSurface(new Island()) } });
        // Angles are in radians and grow with the distance, so the buildings form a spiral. The
        // last one is 12 + 14 * 2.5 = 47 units from the centre, still on land. The trees below end
        // at 49.82.
        for (var i = 0; i < 15; i++)
            Buildings.Add(AddObstacle(PointAt(i * 2.1f, 12 + i * 2.5f), new Vector2(5, 4), i * 40));
        for (var i = 0; i < 250; i++)
            AddObstacle(PointAt(i * 2.4f, 5 + i * 0.18f), new Vector2(0.8f), 0);
        Ground.Bake();
    }

    protected GameLoop Loop { get; } = new(new DateTime(2030, 1, 1));

    protected Random Random { get; } = new(1);

    /// <summary>
    /// Holds the 15 large obstacles only. The trees are not kept, so rounds cannot move them or use
    /// them as targets.
    /// </summary>
    protected List<SceneObject> Buildings { get; } = [];

    protected WalkableGround Ground => Loop.Module<WalkableGround>();

    public override void Dispose()
    {
        Loop.Dispose();
        base.Dispose();
    }

    /// <param name="distance">From the centre. Up to 50, the point is on land.</param>
    protected static Vector3 PointAt(float angle, float distance) =>
        new(MathF.Sin(angle) * distance, 0, MathF.Cos(angle) * distance);

    /// <summary>
    /// The distance is drawn evenly, so points lie denser near the centre. A point inside an
    /// obstacle is replaced by the nearest walkable one, and if none is found the raw point is
    /// returned.
    /// </summary>
    protected Vector3 RandomPoint()
    {
        var point = PointAt(Random.NextSingle() * MathF.Tau, Random.NextSingle() * 50);
        return Ground.TryFindNearest(point, 10, WalkableGround.AllAreas, out var found) ? found : point;
    }

    private SceneObject AddObstacle(Vector3 position, Vector2 size, float turn) =>
        Loop.Stage.Add(new SceneObject("thing")
        {
            Transform = { LocalPosition = position, LocalEulerAngles = new Vector3(0, turn, 0) },
            Components = { new NavigationObstacle { Size = size } },
        });

    private sealed class Island : IGround
    {
        public (Vector2 Min, Vector2 Max) Extent => (new Vector2(-60), new Vector2(60));

        /// <summary>
        /// The wave adds at most 3 either way, so the value reaches zero between 53 and 59 units
        /// from the centre. At 50 it is still at least 3, and the extent of 60 encloses the whole
        /// shore.
        /// </summary>
        public float FootingAt(float x, float z) =>
            56 + 3 * MathF.Sin(x * 0.3f) * MathF.Cos(z * 0.2f) - MathF.Sqrt(x * x + z * z);

        public float HeightAt(float x, float z) => MathF.Sin(x * 0.1f);
    }
}

public sealed class GroundBake : GroundBenchmark
{
    public override string Name => "Ground: 120 x 120 units baked from nothing";

    public override string ExpectedResult => "under 50 ms";

    public override int WarmUps => 10;

    public override int Rounds => 30;

    public override void Round() => Ground.Bake();
}

public sealed class GroundChange : GroundBenchmark
{
    public override string Name => "Ground: updated after a building has moved";

    public override string ExpectedResult => "under 3 ms";

    public override void BeforeRound()
    {
        // A virtual second passes outside the timing, which gives work from the previous round
        // time to finish before the next change.
        Loop.RunVirtual(1);
        var building = Buildings[Random.Next(Buildings.Count)];
        // X changes by -1, 0 or 1, but Z by either -1 or 1 and never 0, so the building really
        // moves in every round.
        building.Transform.Position += new Vector3(Random.Next(-1, 2), 0, 1 - 2 * Random.Next(2));
        Ground.RequestUpdate();
    }

    public override void Round() => Loop.RunFrame(1 / 30.0);
}

public sealed class GroundLengthsRenewed : GroundBenchmark
{
    public override string Name => "Ground: a frame that renews the lengths of 30 paths";

    public override string ExpectedResult => "under 3 ms";

    public override void BeforeRound()
    {
        // A renewal can last for several frames. While one is running, nothing new is prepared,
        // and the next round measures a further frame of it.
        if (Ground.IsRenewingLengths)
            return;

        for (var soldier = 0; soldier < 2; soldier++)
        {
            foreach (var building in Buildings)
            {
                // Two starting points and 15 buildings make 30 pairs, each requested with the
                // formation mask and without it. These requests give the ground lengths to renew
                // once it changes.
                Ground.PathLength(PointAt(soldier, 3), building.Transform.Position, Formation);
                Ground.PathLength(PointAt(soldier, 3), building.Transform.Position);
            }
        }

        // Switching the first building off and on again in turn changes the ground at each
        // preparation, without the layout drifting over the rounds.
        Buildings[0].Active = !Buildings[0].Active;
        Ground.RequestUpdate();
        Loop.RunFrame(1 / 30.0);
    }

    public override void Round() => Loop.RunFrame(1 / 30.0);
}

public sealed class InhabitedGround : GroundBenchmark
{
    private readonly List<NavigationAgent> _agents = [];

    public InhabitedGround()
    {
        for (var i = 0; i < 100; i++)
        {
            var agent = new NavigationAgent { Speed = 4 };
            var unit = Loop.Stage.Add(new SceneObject("unit")
            {
                Transform = { LocalPosition = PointAt(i * 2.4f, 5 + i * 0.45f) },
                Components = { agent },
            });
            // The agents start on a spiral from 5 to 49.55 units. Only the first 40 also get a
            // behaviour graph.
            _agents.Add(agent);
            if (i < 40)
                unit.Add(new BehaviourRunner(CreateGraph())).Start();
        }
    }

    public override string Name => "Ground: 100 agents, 40 graphs, 20 x 15 path lengths a frame";

    public override string ExpectedResult => "under 2 ms, no allocation";

    /// <summary>
    /// At 30 frames a second this is 20 virtual seconds, so the agents are well spread and on their
    /// way before timing starts.
    /// </summary>
    public override int WarmUps => 600;

    public override int Rounds => 600;

    public override void Round()
    {
        foreach (var agent in _agents)
        {
            // A pending path counts as a goal, so an agent still waiting for its route is not
            // taken for idle.
            var hasNoGoal = !agent.HasPath && !agent.IsPathPending;
            if (hasNoGoal || agent.RemainingDistance < 1)
                agent.SetDestination(RandomPoint());
        }

        for (var soldier = 0; soldier < 20; soldier++)
        {
            foreach (var building in Buildings)
                Ground.PathLength(_agents[soldier].Transform.Position, building.Transform.Position, Formation);
        }

        Loop.RunFrame(1 / 30.0);
    }

    /// <summary>
    /// Two parallel loops set Timer to 1 after waits of 0.3 s and to 0 after waits of 0.5 s, which
    /// drives the graph back and forth between Walk and Run. Nothing in the graph sets IsTired or
    /// Target, so the conditions for Rest and Dead are there to be evaluated, not met.
    /// </summary>
    private static BehaviourGraph CreateGraph() => new BehaviourGraph()
        .Declare("Timer", 0f)
        .Declare("IsTired", false)
        .DeclareNone("Target")
        .Always(Repeat(Wait(0.3f), Set("Timer", 1f)), Repeat(Wait(0.5f), Set("Timer", 0f)))
        .FromAny("Dead", IsSet("Target"))
        .State("Walk", Repeat(Wait(1)))
            .To("Rest", IsTrue("IsTired"))
            .To("Run", Is<float>("Timer", timer => timer > 0.5f))
        .State("Run", Until(Check<NavigationAgent>(agent => agent.IsStopped)).With(Repeat(Wait(0.1f))))
            .To("Walk", Is<float>("Timer", timer => timer <= 0.5f))
        .State("Rest")
        .State("Dead");
}
