using Engine.Scenes;

namespace Engine.Navigation;

/// <summary>
/// Moves its object along paths on the ground. Other code may move the object as well: the agent continues from where
/// it finds it. While disabled, it accepts all calls and does nothing.
/// </summary>
public sealed class NavigationAgent : SceneComponent
{
    private WalkableGround? _ground;
    private Vector2 _end;
    private Vector2 _plannedEnd;

    /// <summary>World units per second.</summary>
    public float Speed { get; set; } = 3.5f;

    public float Acceleration { get; set; } = 500;

    /// <summary>Degrees per second.</summary>
    public float AngularSpeed { get; set; } = 300;

    /// <summary>Remaining distance at which the agent stops.</summary>
    public float StoppingDistance { get; set; }

    public float Radius { get; set; } = 0.4f;

    /// <summary>Where the agent may walk. Agents on different areas, such as units and formations, ignore each other.</summary>
    public int Areas { get; set; } = WalkableGround.AllAreas;

    /// <summary>Whether the agent steps aside for others. If not, it walks through them, and only they step aside.</summary>
    public bool AvoidsOthers { get; set; } = true;

    /// <summary>
    /// Whether the agent stays where it is put, and lets others pass closely: there is little space between the soldiers of
    /// a squad.
    /// </summary>
    public bool IsParked { get; set; }

    /// <summary>Of two agents that meet, the one with the lower number keeps its course.</summary>
    public int AvoidancePriority { get; set; } = 50;

    /// <summary>Whether the agent stands still, but keeps its path.</summary>
    public bool IsStopped { get; set; }

    public Vector3 Velocity { get; set; }

    public Vector3 Destination { get; private set; }

    /// <summary>The rest of the path, starting at the agent's position.</summary>
    public NavigationPath Path { get; } = new();

    public bool HasPath => Path.Status != PathStatus.None;

    /// <summary>Whether a path is still being searched. Until it is found, the agent follows the old one.</summary>
    public bool IsPathPending { get; internal set; }

    public float RemainingDistance => Path.Length;

    /// <summary>Whether others occupy its goal, so that it waits next to them.</summary>
    public bool IsCrowdedOut => BlockedSeconds > AgentCrowd.Patience && Path.Length < 3 * Radius;

    public bool IsOnGround => IsRunning && Ground.TryFindNearest(Transform.Position, OffGroundTolerance, Areas, out _);

    /// <summary>An agent that is off the ground by less than this, in world units, is simply put back.</summary>
    internal const float OffGroundTolerance = 0.5f;

    /// <summary><see cref="WalkableGround.Version"/> for which the path is known to be free.</summary>
    internal int CheckedGroundVersion { get; set; }

    /// <inheritdoc cref="Walker.Evasion"/>
    internal Vector2 Evasion { get; set; }

    /// <summary>Seconds for which others have kept it from getting nearer to its goal.</summary>
    internal float BlockedSeconds { get; set; }

    /// <summary>
    /// Like <see cref="BlockedSeconds"/>, but progress only makes up for it gradually. Others can push an agent to and fro
    /// beside a corner: it then gets nearer in every second frame, and never arrives.
    /// </summary>
    internal float LostSeconds { get; set; }

    /// <summary>Seconds for which it may still walk through others.</summary>
    internal float SqueezeSecondsLeft { get; set; }

    private WalkableGround Ground => _ground ??= Loop.Module<WalkableGround>();

    /// <summary>Sends the agent to a point. If a new path is needed, it is searched in one of the next frames.</summary>
    /// <returns>False if the agent is disabled, or if there is no ground near it or near the point.</returns>
    public bool SetDestination(Vector3 point)
    {
        if (!IsRunning || Ground.AreaOf(Areas) is not { } area
            || !area.Map.TryFindNearest(Flat(Transform.Position), WalkableGround.ReachedDistance, out var start)
            || !area.Map.TryFindNearest(Flat(point), WalkableGround.ReachedDistance, out var end))
        {
            return false;
        }

        Destination = point;
        var corners = Path.Points;
        var isPlanned = HasPath && !IsPathPending;
        if (isPlanned && Vector2.DistanceSquared(_end, end) < 1e-10f)
            return true;

        _end = end;

        // To follow a moving target, the agent doesn't need a new path for each of the target's steps.
        isPlanned &= Vector2.Distance(end, _plannedEnd) < 1 + Path.Length / 8;
        if (area.Map.IsLineWalkable(start, end))
        {
            Path.Clear();
            corners.Add(Transform.Position);
            corners.Add(Ground.OnGround(end, point.Y));
            FinishPlan(PathStatus.Complete);
        }
        else if (isPlanned && Path.Status == PathStatus.Complete && area.Map.IsLineWalkable(Flat(corners[^2]), end))
        {
            corners[^1] = Ground.OnGround(end, point.Y);
        }
        else if (!isPlanned || Path.Status == PathStatus.Complete)
        {
            IsPathPending = true;
        }

        return true;
    }

    /// <summary>Discards the path and stops.</summary>
    public void ResetPath()
    {
        Path.Clear();
        IsPathPending = false;
    }

    internal void Plan() => FinishPlan(Ground.FindPath(Transform.Position, Destination, Areas, Path));

    internal static Vector2 Flat(Vector3 point) => new(point.X, point.Z);

    protected override void OnEnabled() => Loop.Module<AgentCrowd>().Add(this);

    protected override void OnDisabled()
    {
        Loop.Module<AgentCrowd>().Remove(this);
        ResetPath();
        Velocity = Vector3.Zero;
    }

    private void FinishPlan(PathStatus status)
    {
        Path.Status = status;
        IsPathPending = false;
        CheckedGroundVersion = Ground.Version;
        BlockedSeconds = 0;
        _plannedEnd = _end;
    }
}
