using Engine.Scenes;

namespace Engine.Navigation;

/// <summary>
/// Walks its object over the ground. Others may move the object as well: the agent goes on from where it finds it.
/// Switched off it accepts all calls and does nothing.
/// </summary>
public sealed class NavigationAgent : SceneComponent
{
    private WalkableGround? _ground;
    private Vector2 _end;
    private Vector2 _plannedEnd;

    /// <summary>Units a second.</summary>
    public float Speed { get; set; } = 3.5f;

    public float Acceleration { get; set; } = 500;

    /// <summary>Degrees a second.</summary>
    public float AngularSpeed { get; set; } = 300;

    /// <summary>The way that may be left when it stands still.</summary>
    public float StoppingDistance { get; set; }

    public float Radius { get; set; } = 0.4f;

    /// <summary>Where it may walk. Agents on different areas, units and formations, don't meet.</summary>
    public int Areas { get; set; } = WalkableGround.AllAreas;

    /// <summary>Off, it walks through others, and only they step aside.</summary>
    public bool AvoidsOthers { get; set; } = true;

    /// <summary>Stands where it is put, and others pass close by: between the men of a squad there is little room.</summary>
    public bool IsParked { get; set; }

    /// <summary>Of two agents the one with the lower number keeps its way.</summary>
    public int AvoidancePriority { get; set; } = 50;

    /// <summary>Stands still but keeps its path.</summary>
    public bool IsStopped { get; set; }

    public Vector3 Velocity { get; set; }

    /// <summary>The point that was asked for last.</summary>
    public Vector3 Destination { get; private set; }

    /// <summary>What is left of the way; it begins where the agent stands.</summary>
    public NavigationPath Path { get; } = new();

    public bool HasPath => Path.Status != PathStatus.None;

    /// <summary>The way is still being looked for. Meanwhile the agent follows the one it had.</summary>
    public bool IsPathPending { get; internal set; }

    public float RemainingDistance => Path.Length;

    /// <summary>Others stand at its goal, and it waits beside them.</summary>
    public bool IsCrowdedOut => HeldUp > AgentCrowd.Patience && Path.Length < 3 * Radius;

    public bool IsOnGround => IsRunning && Ground.TryNearest(Transform.Position, OffGround, Areas, out _);

    /// <summary>So little off the ground, an agent is just put back.</summary>
    internal const float OffGround = 0.5f;

    internal int SeenVersion { get; set; }

    /// <summary>Seconds for which others have kept the agent from getting nearer to its goal.</summary>
    internal float HeldUp { get; set; }

    /// <summary>Seconds for which it still walks through others.</summary>
    internal float Squeezes { get; set; }

    private WalkableGround Ground => _ground ??= Loop.Module<WalkableGround>();

    /// <summary>Returns false if the agent is off, or if there is no ground where it stands or near the point.</summary>
    public bool SetDestination(Vector3 point)
    {
        if (!IsRunning || Ground.AreaOf(Areas) is not { } area
            || !area.Map.TryNearest(Flat(Transform.Position), WalkableGround.ReachableEnd, out var own)
            || !area.Map.TryNearest(Flat(point), WalkableGround.ReachableEnd, out var end))
            return false;
        Destination = point;
        var corners = Path.Points;
        var isPlanned = HasPath && !IsPathPending;
        if (isPlanned && Vector2.DistanceSquared(_end, end) < 1e-10f)
            return true;
        _end = end;
        // Whoever chases something that moves needs no new way for every step of it.
        isPlanned &= Vector2.Distance(end, _plannedEnd) < 1 + Path.Length / 8;
        if (area.Map.IsStraight(own, end))
        {
            Path.Clear();
            corners.Add(Transform.Position);
            corners.Add(Ground.OnGround(end, point.Y));
            FinishPlan(PathStatus.Complete);
        }
        else if (isPlanned && Path.Status == PathStatus.Complete && area.Map.IsStraight(Flat(corners[^2]), end))
        {
            corners[^1] = Ground.OnGround(end, point.Y);
        }
        else if (!isPlanned || Path.Status == PathStatus.Complete)
        {
            IsPathPending = true;
        }

        return true;
    }

    /// <summary>Forgets the way and stops.</summary>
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
        SeenVersion = Ground.Version;
        HeldUp = 0;
        _plannedEnd = _end;
    }
}
