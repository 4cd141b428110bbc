namespace Engine.Navigation;

/// <summary>An end of a walk: the point on the ground where it begins or ends, and what can be reached from there.</summary>
/// <param name="Sides">
/// For a place in the middle of a building: the blocks around it. A walk ends at the one that suits it best.
/// </param>
internal readonly record struct WalkEnd(Vector2 Point, int Block, int Region, EndSide[]? Sides = null);

/// <param name="Extra">How much farther the block is from the middle than the nearest one.</param>
internal readonly record struct EndSide(int Block, float Extra);

/// <summary>The ground as it is for walkers who need a certain room.</summary>
internal sealed class WalkArea
{
    private const int MostClosedEnds = 512;

    // Places so far off the ground lie in buildings; units that squeeze between trees are nearer to it.
    private const float ManySided = 1.6f;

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
        var depth = Vector2.Distance(point, nearest);
        // What is found at once need not be kept: those who walk close to things would fill the list.
        if (isFound && depth <= ManySided)
            return true;
        if (isFound)
            end = end with { Sides = FindSides(point, depth, end.Region) };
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

    /// <summary>Of an end with many sides the one that somebody reaches first, by the look of it.</summary>
    public WalkEnd FacingEnd(in WalkEnd end, Vector2 from)
    {
        var (best, facing) = (float.MaxValue, end);
        foreach (var side in end.Sides ?? [])
        {
            var point = Graph.PointOf(side.Block);
            var distance = Vector2.Distance(from, point) + side.Extra;
            if (distance < best)
                (best, facing) = (distance, new WalkEnd(point, side.Block, end.Region));
        }

        return facing;
    }

    private bool TryMake(Vector2 point, out WalkEnd end)
    {
        var block = Graph.BlockAt(point);
        end = new WalkEnd(point, block, block < 0 ? 0 : Graph.RegionOf(block));
        return block >= 0;
    }

    private EndSide[] FindSides(Vector2 middle, float depth, int region)
    {
        const float deepest = 3;
        var sides = new List<EndSide>();
        var reach = (int)((depth + deepest) / WalkGraph.BlockSize) + 1;
        var (centerX, centerZ) = Graph.PlaceOf(middle);
        for (var z = Math.Max(1, centerZ - reach); z <= Math.Min(Graph.Depth - 2, centerZ + reach); z++)
        {
            for (var x = Math.Max(1, centerX - reach); x <= Math.Min(Graph.Width - 2, centerX + reach); x++)
            {
                var block = z * Graph.Width + x;
                if (Graph.RegionOf(block) != region || !Graph.IsAtBorder(block))
                    continue;
                var point = Graph.PointOf(block);
                var extra = Vector2.Distance(middle, point) - depth;
                if (extra <= deepest && Map.IsFirstGround(middle, point))
                    sides.Add(new EndSide(block, MathF.Max(0, extra)));
            }
        }

        return [.. sides];
    }

    private void Keep(Vector2 point, int region, WalkEnd end)
    {
        if (_closedEnds.Count >= MostClosedEnds)
            _closedEnds.Clear();
        _closedEnds.Add((point, region), end);
    }
}
