/*
 * Assembles state graphs from small tasks such as WalkTo, Follow and Wait. Each graph method
 * builds a new graph per call, so units share no tasks. Targets are passed as functions or
 * transforms and read while the graph runs, which lets them move or differ from one walk to the
 * next.
 */
using static Engine.Behaviour.Tasks;

namespace Showcase.Navigation;

/// <summary>Behaviour graphs for the characters and animals of <see cref="PopulatedIsland"/>.</summary>
internal static class Folk
{
    private const float StrollSpeed = 1.6f;

    /// <summary>
    /// A failed walk also leads to the rest, after which a new target is asked for, so an
    /// unreachable point costs only a pause.
    /// </summary>
    public static BehaviourGraph Stroller(Func<Vector3> anywhere) => new BehaviourGraph()
        .State("Stroll", new WalkTo(anywhere, StrollSpeed)).OnSuccess("Rest").OnFailure("Rest")
        .State("Rest", Wait(1.5f)).OnSuccess("Stroll");

    /// <summary>
    /// Join has to come before Follow: an agent that isn't in the line has index -1 and would be
    /// sent to a place ahead of the head. Leaving only after the wait keeps the others from moving
    /// up too early.
    /// </summary>
    public static BehaviourGraph Customer(WaitingLine line, Func<Vector3> anywhere) => new BehaviourGraph()
        .State("Queue", Sequence(
                Do<NavigationAgent>(line.Join),
                Until(Check<NavigationAgent>(line.IsServed)).With(new Follow(line.PositionOf, StrollSpeed)),
                Wait(1.2f),
                Do<NavigationAgent>(line.Leave)))
            .OnSuccess("Stroll")
        .State("Stroll", Sequence(new WalkTo(anywhere, StrollSpeed), Wait(1))).OnSuccess("Queue").OnFailure("Queue");

    /// <summary>Behaviour of the formation itself, an invisible object with a position for each soldier.</summary>
    public static BehaviourGraph Patrol(IReadOnlyList<Vector3> waypoints, float speed)
    {
        // Belongs to this one graph and keeps counting. With five waypoints, index 5 leads back to
        // the first. The list must not be empty, as the remainder would divide by zero.
        var nextIndex = 0;
        return new BehaviourGraph().State("Patrol",
            Repeat(new WalkTo(GetNextWaypoint, speed, arrivalDistance: 0.5f), Wait(1.5f)));

        Vector3 GetNextWaypoint()
        {
            var waypoint = waypoints[nextIndex % waypoints.Count];
            nextIndex++;
            return waypoint;
        }
    }

    /// <param name="slot">Position of the soldier in the formation.</param>
    public static BehaviourGraph Soldier(Transform slot) => new BehaviourGraph()
        .State("March", new Follow(_ => (slot.Position, slot.Forward), speed: 3));

    /// <summary>
    /// A sheep flees at less than 3.5 units but calms down only at 6 or more. At 5 units a grazing
    /// sheep goes on grazing and a fleeing one goes on running, so it doesn't flicker between
    /// states. The grazing pause of 1 to 4 is drawn once, when the graph is built, and gives each
    /// sheep its own rhythm.
    /// </summary>
    public static BehaviourGraph Sheep(Vector3 home, Transform raider, Random random)
    {
        Vector3 RandomPointNearHome() => home + new Vector3(random.NextSingle() * 4 - 2, 0, random.NextSingle() * 4 - 2);
        return new BehaviourGraph()
            .State("Graze", Repeat(Wait(1 + 3 * random.NextSingle()), new WalkTo(RandomPointNearHome, 0.7f)))
                .To("Flee", IsNear(raider, 3.5f))
            .State("Flee", new RunFrom(raider, speed: 4.2f))
                .To("Return", !IsNear(raider, 6))
            .State("Return", new WalkTo(RandomPointNearHome, StrollSpeed))
                .To("Flee", IsNear(raider, 3.5f))
                .OnSuccess("Graze");
    }

    public static BehaviourGraph Raider(Vector3 den, Vector3 meadow) => new BehaviourGraph()
        .State("Lurk", Wait(4)).OnSuccess("Prowl")
        .State("Prowl", Sequence(new WalkTo(() => meadow, 2.4f), Wait(2.5f))).OnSuccess("Slink")
        .State("Slink", new WalkTo(() => den, 1.8f)).OnSuccess("Lurk");

    private static ConditionTask IsNear(Transform other, float distance) =>
        Check<Transform>(own => Vector3.Distance(own.Position, other.Position) < distance);
}
