using Engine.Loop;

namespace Engine.Navigation;

/// <summary>
/// The ground on which units walk: where it is, what stands on it, and the ways across. It is baked from all
/// <see cref="NavigationSurface"/>s and <see cref="NavigationObstacle"/>s. What goes opens its ground by itself. After
/// any other change ask for an update: all requests of a frame are one.
/// </summary>
public sealed class WalkableGround : LoopModule
{
    public const int AllAreas = -1;

    /// <summary>An end of a way may lie this far off the ground, as trees and buildings do, and still be
    /// reached.</summary>
    public const float ReachableEnd = 4;

    /// <summary>Farther off the ground than this nothing is an end of a way.</summary>
    public const float FarthestEnd = 10;

    /// <summary>In blocks. Beaches are larger.</summary>
    private const int LargestPocket = (int)(40 / (WalkGraph.BlockSize * WalkGraph.BlockSize));

    // Measured so that renewing path lengths costs a frame about a millisecond.
    private const int BlocksPerFrame = 12_000;

    private static readonly (string Name, float Clearance)[] Kinds = [("Walkable", 0.4f), ("WalkableFormation", 1)];

    private readonly GroundBaker _baker = new(Kinds);
    private readonly List<Vector2> _corners = [];
    private List<GroundRequest> _requests = [];
    private List<GroundRequest> _completing = [];

    public bool IsBaked => _baker.Areas.Length > 0;

    /// <summary>Grows when the ground changes.</summary>
    public int Version { get; private set; }

    /// <summary>Path lengths answer for the ground as it was before the last change, and are being renewed.</summary>
    public bool IsRenewingLengths => Array.Exists(_baker.Areas, static area => area.Lengths.IsRenewing);

    /// <summary>The number of an area; -1 if there is none of this name.</summary>
    public static int AreaIndex(string name) => Array.FindIndex(Kinds, kind => kind.Name == name);

    public static int AreaMask(string name) => 1 << AreaIndex(name);

    /// <summary>Bakes everything at once.</summary>
    public void Bake()
    {
        _baker.Forget();
        BakeChanges();
    }

    /// <summary>
    /// Updates what has changed, later in this frame. Disposing the result drops the callback, not the update.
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
    /// The nearest walkable point, measured over the ground plan. It lies on the true border, so that whoever is
    /// placed there in every frame slides along shores and walls.
    /// </summary>
    public bool TryNearest(Vector3 point, float radius, int areas, out Vector3 nearest)
    {
        nearest = point;
        if (AreaOf(areas) is not { } area || !area.Map.TryNearest(Flat(point), radius, out var found))
            return false;
        nearest = OnGround(found, point.Y);
        return true;
    }

    public bool IsStraight(Vector3 from, Vector3 to, int areas = AllAreas) =>
        AreaOf(areas) is { } area && area.Map.IsStraight(Flat(from), Flat(to));

    /// <summary>Whether all of the way can be walked.</summary>
    public bool HasPath(Vector3 from, Vector3 to, int areas = AllAreas) =>
        AreaOf(areas) is { } area && TryEnds(area, from, to, out var start, out var end)
        && start.Region == end.Region && IsReached(from, start) && IsReached(to, end);

    /// <summary>
    /// Whether a step leads where there is no way: through a closed door that is thin enough, or into a pocket from which
    /// there is no way back. Whoever is in a pocket by accident may leave it.
    /// </summary>
    public bool IsAcrossGap(Vector3 from, Vector3 to, int areas = AllAreas) =>
        AreaOf(areas) is { } area && TryEnds(area, from, to, out var start, out var end) && start.Region != end.Region
        && (area.Graph.SizeOf(start.Region) > LargestPocket || area.Graph.SizeOf(end.Region) < area.Graph.SizeOf(start.Region));

    /// <summary>So little room that nobody can have walked in: something has been closed about him.</summary>
    public bool IsPocket(Vector3 place, int areas = AllAreas) =>
        AreaOf(areas) is { } area && area.TryEnd(Flat(place), out var end) && area.Graph.SizeOf(end.Region) <= LargestPocket;

    /// <summary>
    /// The length of the way, of its part up to the nearest reachable point if it can't be walked to its end, or the
    /// greatest number if there is none. Cheap for places that are asked for again and again.
    /// </summary>
    public float PathLength(Vector3 from, Vector3 to, int areas = AllAreas)
    {
        if (AreaOf(areas) is not { } area || !TryEnds(area, from, to, out var start, out var end))
            return float.MaxValue;
        var goal = Flat(to);
        if (start.Region != end.Region)
        {
            end = area.ReachableEnd(goal, start.Region);
            goal = end.Point;
        }

        return area.Lengths.Between(Flat(from), start, goal, end);
    }

    /// <summary>Whether one gets so near to a place that one could touch what stands there, on whichever side of
    /// it.</summary>
    public bool CanApproach(Vector3 from, Vector3 to, int areas = AllAreas)
    {
        if (AreaOf(areas) is not { } area || !TryEnds(area, from, to, out var start, out var end))
            return false;
        return IsReached(to, start.Region == end.Region ? end : area.ReachableEnd(Flat(to), start.Region));
    }

    public PathStatus FindPath(Vector3 from, Vector3 to, int areas, NavigationPath path)
    {
        path.Clear();
        if (AreaOf(areas) is not { } area || !TryEnds(area, from, to, out var start, out var end))
            return PathStatus.None;
        path.Status = IsReached(from, start) && IsReached(to, end) ? PathStatus.Complete : PathStatus.Partial;
        if (start.Region != end.Region)
        {
            end = area.ReachableEnd(Flat(to), start.Region);
            path.Status = PathStatus.Partial;
        }

        end = area.FacingEnd(end, start.Point);
        _corners.Clear();
        SearchWork += area.Search.Find(start.Point, start.Block, end.Point, end.Block, _corners);
        foreach (var corner in _corners)
            path.Points.Add(OnGround(corner, from.Y));
        return path.Status;
    }

    internal void Add(NavigationSurface surface) => _baker.Add(surface);

    internal void Remove(NavigationSurface surface) => _baker.Remove(surface);

    internal void Add(NavigationObstacle obstacle) => _baker.Add(obstacle);

    internal void Remove(NavigationObstacle obstacle) => _baker.Remove(obstacle);

    /// <summary>The border of an area as pieces of two points each.</summary>
    internal List<Vector3> FindBorder(int areas)
    {
        var pieces = new List<Vector2>();
        AreaOf(areas)?.Map.AddBorder(pieces);
        return pieces.ConvertAll(point => OnGround(point, 0));
    }

    /// <summary>How many blocks searches for ways have looked at so far.</summary>
    internal long SearchWork { get; private set; }

    internal WalkArea? AreaOf(int areas)
    {
        // Whoever may use several areas walks on the one that needs the least room: it holds the others.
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

    private static bool IsReached(Vector3 point, in WalkEnd end) =>
        Vector2.DistanceSquared(Flat(point), end.Point) <= ReachableEnd * ReachableEnd;

    private static bool TryEnds(WalkArea area, Vector3 from, Vector3 to, out WalkEnd start, out WalkEnd end)
    {
        end = default;
        return area.TryEnd(Flat(from), out start) && area.TryEnd(Flat(to), out end);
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
