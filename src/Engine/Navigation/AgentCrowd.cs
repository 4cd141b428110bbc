using Engine.Loop;
using Engine.Scenes;
using Engine.Tweens;

namespace Engine.Navigation;

/// <summary>Moves all agents once a frame, along their paths and round each other.</summary>
internal sealed class AgentCrowd : LoopModule
{
    /// <summary>
    /// Path searches end for this frame once they have visited this many blocks. The remaining agents wait for the next one.
    /// </summary>
    private const int MaxSearchedBlocks = 6000;

    /// <summary>Seconds without progress after which an agent near its goal stops pushing.</summary>
    public const float Patience = 0.5f;

    /// <summary>
    /// Seconds without progress after which an agent may walk through others. Otherwise two agents could block a
    /// narrow passage for each other for ever.
    /// </summary>
    private const float MaxJamSeconds = 2;

    /// <summary>Seconds for which an agent may then walk through others.</summary>
    private const float SqueezeSeconds = 1;

    /// <summary>
    /// How much closer to walls an agent may come while it walks through others, in world units. Less
    /// than any clearance, so that it can't get through a wall.
    /// </summary>
    private const float WallTolerance = 0.3f;

    /// <summary>Fraction of its radius that an agent needs while it is parked.</summary>
    private const float ParkedRadiusFraction = 0.4f;

    /// <summary>
    /// Time constant with which an agent turns to its direction, in seconds. In a crowd, that can change in every frame.
    /// </summary>
    private const float TurnTimeConstant = 0.08f;

    private readonly List<NavigationAgent> _agents = [];
    private readonly List<AvoidedArea> _avoidedAreas = [];
    private readonly Steering _steering = new();
    private WalkableGround _ground = null!;
    private int _firstToPlan;

    public List<NavigationAgent> Agents => _agents;

    public void Add(NavigationAgent agent) => _agents.Add(agent);

    public void Remove(NavigationAgent agent) => _agents.Remove(agent);

    public void Add(AvoidedArea area) => _avoidedAreas.Add(area);

    public void Remove(AvoidedArea area) => _avoidedAreas.Remove(area);

    protected override void OnAttached()
    {
        _ground = Loop.Module<WalkableGround>();
        Loop.On(LoopPhase.Agents, Step);
    }

    private void Step()
    {
        var delta = Loop.Clock.Delta;
        if (delta <= 0 || _agents.Count == 0 || !_ground.IsBaked)
            return;

        PlanPaths();
        _steering.Begin(_agents.Count);
        foreach (var agent in _agents)
            _steering.Add(CreateWalker(agent, delta));
        foreach (var area in _avoidedAreas)
            _steering.AddAvoidedArea(NavigationAgent.Flat(area.Transform.Position), area.Radius);

        _steering.Run(delta);
        for (var i = 0; i < _agents.Count; i++)
            Place(_agents[i], _steering[i], delta);
    }

    private void PlanPaths()
    {
        var previousWork = _ground.SearchWork;
        _firstToPlan = _firstToPlan < _agents.Count ? _firstToPlan : 0;
        for (var i = 0; i < _agents.Count; i++)
        {
            var agent = _agents[(_firstToPlan + i) % _agents.Count];
            if (agent.CheckedGroundVersion != _ground.Version)
                ReplanIfBlocked(agent);

            if (!agent.IsPathPending)
                continue;

            agent.Plan();
            if (_ground.SearchWork - previousWork < MaxSearchedBlocks)
                continue;

            _firstToPlan += i + 1;
            return;
        }
    }

    /// <summary>Requests a new path after a change of the ground, unless the old one is still free.</summary>
    private void ReplanIfBlocked(NavigationAgent agent)
    {
        agent.CheckedGroundVersion = _ground.Version;
        if (!agent.HasPath || agent.IsPathPending)
            return;

        var corners = agent.Path.Points;
        agent.IsPathPending = agent.Path.Status == PathStatus.Partial;
        for (var i = 1; i < corners.Count && !agent.IsPathPending; i++)
            agent.IsPathPending = !_ground.IsLineWalkable(corners[i - 1], corners[i], agent.Areas);
    }

    /// <summary>Returns what an agent wants to do in this frame.</summary>
    private Walker CreateWalker(NavigationAgent agent, float delta)
    {
        var position = NavigationAgent.Flat(agent.Transform.Position);
        var walker = new Walker
        {
            Position = position,
            Velocity = NavigationAgent.Flat(agent.Velocity),
            MaxVelocityChange = agent.Acceleration * delta,
            Evasion = agent.Evasion,
            Radius = agent.IsParked ? ParkedRadiusFraction * agent.Radius : agent.Radius,
            Priority = agent.AvoidancePriority,
            Avoids = agent is { AvoidsOthers: true, IsParked: false, SqueezeSecondsLeft: <= 0 },
            Area = _ground.AreaOf(agent.Areas),
        };
        if (walker.Area is not { } area
            || !area.Map.TryFindNearest(position, WalkableGround.ReachedDistance, out var nearest))
        {
            walker.Area = null;
            return walker;
        }

        if (Vector2.Distance(position, nearest) > NavigationAgent.OffGroundTolerance)
        {
            // A building was placed over the agent, or something has put it there: it walks out by the shortest way.
            walker.IsOutside = true;
            walker.DesiredVelocity = Vector2.Normalize(nearest - position) * agent.Speed;
            walker.NextPoint = nearest;
            return walker;
        }

        walker.Position = MayTouchWall(agent, position, nearest) ? position : nearest;
        if (!agent.HasPath)
            return walker;

        walker.DesiredVelocity = FollowPath(agent, area, nearest, delta);
        walker.NextPoint = NavigationAgent.Flat(agent.Path.Points[1]);
        walker.Goal = NavigationAgent.Flat(agent.Path.Points[^1]);
        walker.IsAtGoal = agent.Path.Length < agent.Radius;

        // Near a crowded goal, agents that make no progress stand still. Otherwise they would push each other for ever.
        walker.IsPatient = agent.BlockedSeconds > Patience && IsNearGoal(agent);
        return walker;
    }

    /// <summary>Returns the velocity with which an agent wants to follow its path.</summary>
    private Vector2 FollowPath(NavigationAgent agent, WalkArea area, Vector2 position, float delta)
    {
        var corners = agent.Path.Points;
        corners[0] = agent.Transform.Position;

        while (corners.Count > 2 && HasPassedCorner())
            corners.RemoveAt(1);

        var nextCorner = NavigationAgent.Flat(corners[1]);
        var toCorner = nextCorner - position;
        var distance = toCorner.Length();

        // Others may have pushed the agent to where something is between it and the corner.
        if (distance > 2 * agent.Radius && Loop.Clock.EveryThirtieths(8) && !area.Map.IsLineWalkable(position, nextCorner))
            agent.IsPathPending = true;

        var remainingDistance = agent.Path.Length - agent.StoppingDistance;
        if (agent.IsStopped || remainingDistance <= 0 || distance < 1e-4f)
            return Vector2.Zero;

        // Brake in time, and never step past the end.
        var brakingSpeed = MathF.Sqrt(2 * agent.Acceleration * remainingDistance);
        var speed = MathF.Min(agent.Speed, MathF.Min(brakingSpeed, remainingDistance / delta));
        return toCorner / distance * speed;

        // A corner is passed as soon as the next one is in sight, or if the next step would lead beyond it.
        bool HasPassedCorner() => area.Map.IsLineWalkable(position, NavigationAgent.Flat(corners[2]))
            || Vector2.Distance(position, NavigationAgent.Flat(corners[1])) < agent.Speed * delta;
    }

    private static bool IsNearGoal(NavigationAgent agent) => agent.RemainingDistance < 6 * agent.Radius;

    /// <summary>Whether parked agents are in the way. They will never move aside, so there is no point in waiting.</summary>
    private bool IsBlockedByParked(NavigationAgent agent)
    {
        return !agent.IsCrowdedOut && _agents.Exists(IsParkedNearby);

        bool IsParkedNearby(NavigationAgent other) => other.IsParked
            && Vector3.Distance(other.Transform.Position, agent.Transform.Position) < 3 * agent.Radius;
    }

    /// <summary>
    /// While an agent walks through others, it may touch walls. Otherwise it could stay trapped in a corner with a narrow exit.
    /// </summary>
    private static bool MayTouchWall(NavigationAgent agent, Vector2 position, Vector2 nearest) =>
        agent.SqueezeSecondsLeft > 0 && Vector2.Distance(position, nearest) < WallTolerance;

    /// <summary>Lets an agent walk through others if it hasn't come nearer to its goal for a while.</summary>
    private void NoteProgress(NavigationAgent agent, in Walker walker, Vector2 position, float delta)
    {
        agent.SqueezeSecondsLeft -= delta;
        if (walker.DesiredVelocity == Vector2.Zero)
            return;

        var previousPosition = NavigationAgent.Flat(agent.Transform.Position);
        var gainedDistance = Vector2.Distance(previousPosition, walker.NextPoint)
            - Vector2.Distance(position, walker.NextPoint);

        // Seconds that this would have taken at the slowest speed that counts as progress.
        var progress = agent.AvoidsOthers ? gainedDistance / (0.3f * walker.DesiredVelocity.Length()) : delta;
        agent.BlockedSeconds = progress < delta ? agent.BlockedSeconds + delta : 0;
        agent.LostSeconds = MathF.Max(0, agent.LostSeconds + delta - progress);

        var isJammed = MathF.Max(agent.BlockedSeconds, agent.LostSeconds) > MaxJamSeconds;
        if (isJammed && (!IsNearGoal(agent) || IsBlockedByParked(agent)))
        {
            agent.BlockedSeconds = 0;
            agent.LostSeconds = 0;
            agent.SqueezeSecondsLeft = SqueezeSeconds;
        }
    }

    /// <summary>Moves an agent to where it has been steered.</summary>
    private void Place(NavigationAgent agent, in Walker walker, float delta)
    {
        if (walker.Area is not { } area)
        {
            agent.Velocity = Vector3.Zero;
            return;
        }

        var flatPosition = walker.Position;
        if (!walker.IsOutside)
            area.Map.TryFindNearest(walker.Position, radius: 2, out flatPosition);
        if (MayTouchWall(agent, walker.Position, flatPosition))
            flatPosition = walker.Position;

        NoteProgress(agent, walker, flatPosition, delta);
        agent.Velocity = new Vector3(walker.Velocity.X, 0, walker.Velocity.Y);
        agent.Evasion = walker.Evasion;

        // A crowd could push agents across narrow gaps, into places without a way out.
        var position = _ground.OnGround(flatPosition, agent.Transform.Position.Y);
        var hasMoved = Vector3.DistanceSquared(position, agent.Transform.Position) > 1e-10f;
        if (hasMoved && (walker.IsOutside || !_ground.IsAcrossGap(agent.Transform.Position, position, agent.Areas)))
            agent.Transform.Position = position;

        if (walker.Velocity.LengthSquared() > 0.01f && walker.DesiredVelocity != Vector2.Zero)
            Turn(agent, walker.Velocity, delta);
    }

    private static void Turn(NavigationAgent agent, Vector2 direction, float delta)
    {
        const float toDegrees = 180 / MathF.PI;
        var forward = agent.Transform.Forward;
        var maxDegrees = agent.AngularSpeed * delta;

        var targetAngle = MathF.Atan2(direction.X, direction.Y) * toDegrees;
        var angle = MathF.Atan2(forward.X, forward.Z) * toDegrees;
        var difference = MathF.IEEERemainder(targetAngle - angle, 360);
        if (MathF.Abs(difference) <= 0.1f)
            return;

        var turn = Math.Clamp(difference * Eases.SmoothingFactor(delta, TurnTimeConstant), -maxDegrees, maxDegrees);
        agent.Transform.Rotation = Rotations.Euler(0, angle + turn, 0);
    }
}
