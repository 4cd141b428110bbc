namespace Engine.Navigation;

/// <summary>The start or the end of a path: the point on the ground, and what can be reached from there.</summary>
/// <param name="Sides">For a place inside a building, the blocks around it. The path ends at the most suitable one.</param>
internal readonly record struct PathEnd(Vector2 Point, int Block, int Region, EndSide[]? Sides = null);

/// <param name="Extra">How much farther the block is from the place than the nearest one is.</param>
internal readonly record struct EndSide(int Block, float Extra);

/// <summary>The ground for units that need a certain clearance.</summary>
internal sealed class WalkArea
{
    private const int MaxCachedEnds = 512;

    /// <summary>Key of cached ends that may lie in any region. The numbers of regions start at 1.</summary>
    private const int AnyRegion = 0;

    /// <summary>
    /// Places farther off the ground than this are inside buildings, which can be approached from several sides. This is
    /// just less than half the width of the smallest ones plus the clearance of units. Places between trees are nearer to
    /// the ground.
    /// </summary>
    private const float MinBuildingDepth = 1.39f;

    private readonly Dictionary<(Vector2 Point, int Region), PathEnd> _cachedEnds = new(MaxCachedEnds);

    public WalkArea(GroundGrid grid, float clearance)
    {
        Map = new ClearanceMap(grid, clearance);
        Graph = new WalkGraph(Map);
        Regions = new WalkRegions(Graph);
        Search = new PathSearch(Map, Graph);
        Lengths = new DistanceFields(Map, Graph, GetEnd);
    }

    public ClearanceMap Map { get; }

    public WalkGraph Graph { get; }

    public WalkRegions Regions { get; }

    public PathSearch Search { get; }

    public DistanceFields Lengths { get; }

    public void FinishBake()
    {
        Regions.Update();
        Lengths.Invalidate();
        _cachedEnds.Clear();
    }

    /// <summary>
    /// Finds out where a path to a point ends: at the point itself or, if something stands there, on the ground beside it.
    /// </summary>
    public bool TryGetEnd(Vector2 point, out PathEnd end)
    {
        if (Map.IsOpen(point))
            return TryGetEndOnGround(point, out end);
        if (_cachedEnds.TryGetValue((point, AnyRegion), out end))
            return end.Block >= 0;

        end = new PathEnd(point, Block: -1, Region: 0);
        if (!Map.TryFindNearest(point, WalkableGround.MaxEndDistance, out var nearest)
            || !TryGetEndOnGround(nearest, out end))
        {
            Cache(point, AnyRegion, end);
            return false;
        }

        // Quick results aren't cached: units that walk close to obstacles would fill the cache.
        var depth = Vector2.Distance(point, nearest);
        if (depth <= MinBuildingDepth)
            return true;

        end = end with { Sides = FindSides(point, depth, end.Region) };
        Cache(point, AnyRegion, end);
        return true;
    }

    /// <summary>The end nearest to a point that can be reached from a region.</summary>
    public PathEnd ReachableEnd(Vector2 point, int region)
    {
        if (_cachedEnds.TryGetValue((point, region), out var end))
            return end;

        var block = Regions.FindNearestBlock(region, point);
        end = new PathEnd(Graph.PointOf(block), block, region);
        Cache(point, region, end);
        return end;
    }

    /// <summary>If the end has several sides, the one that is probably reached first.</summary>
    public PathEnd FacingEnd(in PathEnd end, Vector2 from)
    {
        var shortestDistance = float.MaxValue;
        var nearestEnd = end;
        foreach (var side in end.Sides ?? [])
        {
            var point = Graph.PointOf(side.Block);
            var distance = Vector2.Distance(from, point) + side.Extra;
            if (distance < shortestDistance)
            {
                shortestDistance = distance;
                nearestEnd = new PathEnd(point, side.Block, end.Region);
            }
        }

        return nearestEnd;
    }

    /// <summary>The end of a path to a point, without a block if there isn't any.</summary>
    private PathEnd GetEnd(Vector2 point) => TryGetEnd(point, out var end) ? end : new PathEnd(point, Block: -1, Region: 0);

    private bool TryGetEndOnGround(Vector2 point, out PathEnd end)
    {
        var block = Graph.BlockAt(point);
        end = new PathEnd(point, block, block < 0 ? 0 : Regions.RegionOf(block));
        return block >= 0;
    }

    private EndSide[] FindSides(Vector2 middle, float depth, int region)
    {
        const float maxExtra = 3;
        var sides = new List<EndSide>();
        var range = (int)((depth + maxExtra) / WalkGraph.BlockSize) + 1;
        var (centerX, centerZ) = Graph.CoordinatesOf(middle);
        for (var z = Math.Max(1, centerZ - range); z <= Math.Min(Graph.Depth - 2, centerZ + range); z++)
        {
            for (var x = Math.Max(1, centerX - range); x <= Math.Min(Graph.Width - 2, centerX + range); x++)
            {
                var block = z * Graph.Width + x;
                if (Regions.RegionOf(block) != region || !Graph.IsAtBorder(block))
                    continue;

                var point = Graph.PointOf(block);
                var extra = Vector2.Distance(middle, point) - depth;
                if (extra <= maxExtra && Map.IsFirstGround(middle, point))
                    sides.Add(new EndSide(block, MathF.Max(0, extra)));
            }
        }

        return [.. sides];
    }

    private void Cache(Vector2 point, int region, PathEnd end)
    {
        if (_cachedEnds.Count >= MaxCachedEnds)
            _cachedEnds.Clear();
        _cachedEnds.Add((point, region), end);
    }
}
