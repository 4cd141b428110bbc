using Engine.Loop;

namespace Engine.Navigation;

/// <summary>
/// The ground on which units walk: where it is, what stands on it, and the paths across it. It is baked from all <see
/// cref="NavigationSurface"/>s and <see cref="NavigationObstacle"/>s. When an obstacle disappears, its ground opens by
/// itself. After any other change, request an update; all requests of a frame are handled together.
/// </summary>
public sealed class WalkableGround : LoopModule
{
    public const int AllAreas = -1;

    /// <summary>
    /// Largest distance from a place to the end of a path that counts as reaching it, in world units.
    /// Trees and buildings themselves aren't walkable.
    /// </summary>
    public const float ReachedDistance = 4;

    /// <summary>A place farther off the ground than this, in world units, can't be the start or the end of a path.</summary>
    public const float MaxEndDistance = 10;

    /// <summary>Distance from the ground, in world units, at which a point counts as inside an obstacle.</summary>
    private const float MinDepth = 0.02f;

    /// <summary>Largest enclosed area, in blocks, that counts as a pocket. Beaches are larger.</summary>
    private const int MaxPocketBlocks = (int)(40 / (WalkGraph.BlockSize * WalkGraph.BlockSize));

    /// <summary>Blocks for which path lengths are updated per frame. This takes about a millisecond.</summary>
    private const int BlocksPerFrame = 12_000;

    private static readonly (string Name, float Clearance)[] Kinds = [("Walkable", 0.4f), ("WalkableFormation", 1)];

    private readonly GroundBaker _baker = new(Kinds);
    private readonly List<Vector2> _corners = [];
    private List<GroundRequest> _requests = [];
    private List<GroundRequest> _completing = [];

    public bool IsBaked => _baker.Areas.Length > 0;

    /// <summary>Increases with each change of the ground.</summary>
    public int Version { get; private set; }

    /// <summary>Whether path lengths are still being updated after the last change.</summary>
    public bool IsRenewingLengths => Array.Exists(_baker.Areas, static area => area.Lengths.IsRenewing);

    /// <summary>The index of the area with this name, or -1.</summary>
    public static int AreaIndex(string name) => Array.FindIndex(Kinds, kind => kind.Name == name);

    public static int AreaMask(string name) => 1 << AreaIndex(name);

    /// <summary>Bakes everything from scratch, at once.</summary>
    public void Bake()
    {
        _baker.Reset();
        BakeChanges();
    }

    /// <summary>
    /// Updates what has changed in the next <see cref="LoopPhase.Agents"/>. Disposing the result cancels the callback, but not
    /// the update.
    /// </summary>
    public IDisposable RequestUpdate(Action? completed = null)
    {
        var request = new GroundRequest(completed);
        _requests.Add(request);
        return request;
    }

    public float HeightAt(Vector3 point)
    {
        var height = float.MinValue;
        foreach (var surface in _baker.Surfaces)
        {
            if (_baker.Surfaces.Count == 1 || surface.Ground.FootingAt(point.X, point.Z) >= 0)
                height = MathF.Max(height, surface.Ground.HeightAt(point.X, point.Z));
        }

        return height > float.MinValue ? height : point.Y;
    }

    public bool IsOnGround(Vector3 point, int areas = AllAreas) =>
        AreaOf(areas) is { } area && area.Map.IsOpen(Flat(point));

    /// <summary>
    /// The nearest walkable point, seen from above. It lies exactly on the border, so that a unit which
    /// is put there in every frame slides along shores and walls.
    /// </summary>
    public bool TryFindNearest(Vector3 point, float radius, int areas, out Vector3 nearest)
    {
        nearest = point;
        if (AreaOf(areas) is not { } area || !area.Map.TryFindNearest(Flat(point), radius, out var flatNearest))
            return false;

        nearest = OnGround(flatNearest, point.Y);
        return true;
    }

    /// <summary>
    /// The shortest way out of an obstacle that has appeared around a point, such as a tree that has grown again. Zero if the
    /// point is on the ground.
    /// </summary>
    public Vector3 FindWayOut(Vector3 point, int areas = AllAreas)
    {
        if (IsOnGround(point, areas) || !TryFindNearest(point, MaxEndDistance, areas, out var edge))
            return default;

        return Vector2.Distance(Flat(point), Flat(edge)) > MinDepth ? edge - point : default;
    }

    public bool IsLineWalkable(Vector3 from, Vector3 to, int areas = AllAreas) =>
        AreaOf(areas) is { } area && area.Map.IsLineWalkable(Flat(from), Flat(to));

    /// <summary>Whether a unit can walk all the way.</summary>
    public bool HasPath(Vector3 from, Vector3 to, int areas = AllAreas) =>
        AreaOf(areas) is { } area && TryGetEnds(area, from, to, out var start, out var end)
        && start.Region == end.Region && IsReached(from, start) && IsReached(to, end);

    /// <summary>
    /// Whether a step leads to where the unit couldn't walk: through a thin closed door, or into a
    /// pocket with no way back. Steps out of a pocket are allowed.
    /// </summary>
    public bool IsAcrossGap(Vector3 from, Vector3 to, int areas = AllAreas)
    {
        if (AreaOf(areas) is not { } area || !TryGetEnds(area, from, to, out var start, out var end))
            return false;
        if (start.Region == end.Region)
            return false;

        var startSize = area.Regions.SizeOf(start.Region);
        return startSize > MaxPocketBlocks || area.Regions.SizeOf(end.Region) < startSize;
    }

    /// <summary>
    /// Whether a place is enclosed so tightly that no unit can have walked in. If one is there, something was closed around it.
    /// </summary>
    public bool IsPocket(Vector3 place, int areas = AllAreas) =>
        AreaOf(areas) is { } area && area.TryGetEnd(Flat(place), out var end)
        && area.Regions.SizeOf(end.Region) <= MaxPocketBlocks;

    /// <summary>
    /// Length of the path. If the goal can't be reached, it is the length up to the nearest reachable point, or <see
    /// cref="float.MaxValue"/> if there is none. Cheap for places that are requested again and again.
    /// </summary>
    public float PathLength(Vector3 from, Vector3 to, int areas = AllAreas)
    {
        if (AreaOf(areas) is not { } area || !TryGetEnds(area, from, to, out var start, out var end))
            return float.MaxValue;

        var goal = Flat(to);
        if (start.Region != end.Region)
        {
            end = area.ReachableEnd(goal, start.Region);
            goal = end.Point;
        }

        return area.Lengths.Between(Flat(from), start, goal, end);
    }

    /// <summary>Whether a unit can get close enough to touch what stands at a place, no matter from which side.</summary>
    public bool CanApproach(Vector3 from, Vector3 to, int areas = AllAreas)
    {
        if (AreaOf(areas) is not { } area || !TryGetEnds(area, from, to, out var start, out var end))
            return false;

        return IsReached(to, start.Region == end.Region ? end : area.ReachableEnd(Flat(to), start.Region));
    }

    /// <param name="maxLength">
    /// Longer paths aren't found, except for straight lines. So a search for a short path is cheap.
    /// </param>
    public PathStatus FindPath(Vector3 from, Vector3 to, int areas, NavigationPath path, float maxLength = float.MaxValue)
    {
        path.Clear();
        if (AreaOf(areas) is not { } area || !TryGetEnds(area, from, to, out var start, out var end))
            return PathStatus.None;

        path.Status = IsReached(from, start) && IsReached(to, end) ? PathStatus.Complete : PathStatus.Partial;
        if (start.Region != end.Region)
        {
            end = area.ReachableEnd(Flat(to), start.Region);
            path.Status = PathStatus.Partial;
        }

        end = area.FacingEnd(end, start.Point);
        _corners.Clear();
        SearchWork += area.Search.Find(start.Point, start.Block, end.Point, end.Block, maxLength, _corners);
        foreach (var corner in _corners)
            path.Points.Add(OnGround(corner, from.Y));

        if (_corners.Count == 0)
            path.Status = PathStatus.None;
        return path.Status;
    }

    internal void Add(NavigationSurface surface) => _baker.Add(surface);

    internal void Remove(NavigationSurface surface) => _baker.Remove(surface);

    internal void Add(NavigationObstacle obstacle) => _baker.Add(obstacle);

    internal void Remove(NavigationObstacle obstacle) => _baker.Remove(obstacle);

    /// <summary>The border of an area as line segments, two points each.</summary>
    internal List<Vector3> FindBorder(int areas)
    {
        var pieces = new List<Vector2>();
        AreaOf(areas)?.Map.AddBorder(pieces);
        return pieces.ConvertAll(point => OnGround(point, height: 0));
    }

    /// <summary>Total number of blocks that path searches have visited.</summary>
    internal long SearchWork { get; private set; }

    internal WalkArea? AreaOf(int areas)
    {
        // Of several areas the first is used. It needs the least clearance and contains the others.
        for (var i = 0; i < _baker.Areas.Length; i++)
        {
            if ((areas >> i & 1) != 0)
                return _baker.Areas[i];
        }

        return null;
    }

    internal Vector3 OnGround(Vector2 point, float height) =>
        new(point.X, HeightAt(new Vector3(point.X, height, point.Y)), point.Y);

    protected override void OnAttached() => Loop.On(LoopPhase.Agents, Step);

    private static Vector2 Flat(Vector3 point) => new(point.X, point.Z);

    private static bool IsReached(Vector3 point, in PathEnd end) =>
        Vector2.DistanceSquared(Flat(point), end.Point) <= ReachedDistance * ReachedDistance;

    private static bool TryGetEnds(WalkArea area, Vector3 from, Vector3 to, out PathEnd start, out PathEnd end)
    {
        end = default;
        return area.TryGetEnd(Flat(from), out start) && area.TryGetEnd(Flat(to), out end);
    }

    private void Step()
    {
        if (_requests.Count > 0 || _baker.HasLostObstacles)
        {
            BakeChanges();
            (_requests, _completing) = (_completing, _requests);
            foreach (var request in _completing)
                request.Complete();
            _completing.Clear();
        }

        var blocks = BlocksPerFrame;
        foreach (var area in _baker.Areas)
            blocks = area.Lengths.Renew(blocks);
    }

    private void BakeChanges()
    {
        if (_baker.Update())
            Version++;
    }
}
