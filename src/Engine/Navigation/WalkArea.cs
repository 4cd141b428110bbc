using System.Numerics;

namespace Engine.Navigation;

/// <summary>An end of a walk: the point on the ground where it begins or ends, and what can be reached from there.</summary>
internal readonly record struct WalkEnd(Vector2 Point, int Block, int Region);

/// <summary>The ground as it is for walkers who need a certain room.</summary>
internal sealed class WalkArea
{
    private const int MostClosedEnds = 512;

    private readonly Dictionary<(Vector2 Point, int Region), WalkEnd> _closedEnds = new(MostClosedEnds);

    public WalkArea(GroundGrid grid, float clearance)
    {
        Map = new ClearanceMap(grid, clearance);
        Graph = new WalkGraph(Map);
        Search = new PathSearch(Map, Graph);
        Lengths = new LengthFields(Map, Graph, point => TryEnd(point, out var end) ? end : new WalkEnd(point, -1, 0));
    }

    public ClearanceMap Map { get; }

    public WalkGraph Graph { get; }

    public PathSearch Search { get; }

    public LengthFields Lengths { get; }

    public void FinishBake()
    {
        Graph.FindRegions();
        Lengths.GroundChanged();
        _closedEnds.Clear();
    }

    /// <summary>Where a walk to a point ends: the point itself or, if something stands there, the ground beside.</summary>
    public bool TryEnd(Vector2 point, out WalkEnd end)
    {
        if (Map.IsOpen(point))
            return TryMake(point, out end);
        if (_closedEnds.TryGetValue((point, 0), out end))
            return end.Block >= 0;
        end = new WalkEnd(point, -1, 0);
        var isFound = Map.TryNearest(point, WalkableGround.FarthestEnd, out var nearest) && TryMake(nearest, out end);
        Keep(point, 0, end);
        return isFound;
    }

    /// <summary>The end that can be reached from a region: as near to the point as one gets there.</summary>
    public WalkEnd ReachableEnd(Vector2 point, int region)
    {
        if (_closedEnds.TryGetValue((point, region), out var end))
            return end;
        var block = Graph.NearestOf(region, point);
        end = new WalkEnd(Graph.PointOf(block), block, region);
        Keep(point, region, end);
        return end;
    }

    private bool TryMake(Vector2 point, out WalkEnd end)
    {
        var block = Graph.BlockAt(point);
        end = new WalkEnd(point, block, block < 0 ? 0 : Graph.RegionOf(block));
        return block >= 0;
    }

    private void Keep(Vector2 point, int region, WalkEnd end)
    {
        if (_closedEnds.Count >= MostClosedEnds)
            _closedEnds.Clear();
        _closedEnds.Add((point, region), end);
    }
}
