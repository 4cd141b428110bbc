namespace Engine.Navigation;

/// <summary>The connected regions of the walkable ground: blocks of the same region can be reached from one another.</summary>
internal sealed class WalkRegions(WalkGraph graph)
{
    /// <summary>For each block the number of its region; 0 if it is closed.</summary>
    private readonly int[] _regions = new int[graph.Count];

    /// <summary>For each region one that it is connected to, with a lower number, or itself.</summary>
    private readonly List<int> _parents = [];

    private int[] _sizes = [];

    public int RegionOf(int block) => _regions[block];

    /// <summary>Number of blocks in a region.</summary>
    public int SizeOf(int region) => _sizes[region];

    /// <summary>Finds all regions again, after the graph has changed.</summary>
    public void Update()
    {
        _parents.Clear();
        _parents.Add(0);
        for (var block = 0; block < _regions.Length; block++)
            _regions[block] = graph.IsOpen(block) ? FindRegion(block) : 0;

        // Parents have lower numbers, so theirs are already final.
        for (var i = 0; i < _parents.Count; i++)
            _parents[i] = _parents[_parents[i]];

        _sizes = new int[_parents.Count];
        for (var block = 0; block < _regions.Length; block++)
        {
            var region = _parents[_regions[block]];
            _regions[block] = region;
            _sizes[region]++;
        }
    }

    /// <summary>The block of a region that is nearest to a point, or -1 if there is no such region.</summary>
    public int FindNearestBlock(int region, Vector2 point)
    {
        var (x, z) = graph.CoordinatesOf(point);
        var shortestDistance = float.MaxValue;
        var nearest = -1;
        for (var ring = 0; ring < graph.Width + graph.Depth; ring++)
        {
            // Even the nearest blocks of this ring are farther away than the one that was found.
            var minDistance = (ring - 1) * WalkGraph.BlockSize;
            if (minDistance > shortestDistance)
                break;

            for (var i = -ring; i <= ring; i++)
            {
                TryBlock(x + i, z - ring);
                TryBlock(x + i, z + ring);
                TryBlock(x - ring, z + i);
                TryBlock(x + ring, z + i);
            }
        }

        return nearest;

        void TryBlock(int blockX, int blockZ)
        {
            if (blockX < 0 || blockZ < 0 || blockX >= graph.Width || blockZ >= graph.Depth)
                return;

            var block = blockZ * graph.Width + blockX;
            if (_regions[block] != region)
                return;

            var distance = Vector2.Distance(graph.PointOf(block), point);
            if (distance < shortestDistance)
            {
                shortestDistance = distance;
                nearest = block;
            }
        }
    }

    /// <summary>
    /// Returns the region of the block's neighbours that were visited before it, and joins them if they have
    /// several. Without such neighbours, the block starts a new region.
    /// </summary>
    private int FindRegion(int block)
    {
        var links = graph.Links[block];
        var region = (links & WalkGraph.West) != 0 ? FindRoot(_regions[block - 1]) : 0;
        if ((links & WalkGraph.South) != 0)
            region = Join(region, _regions[block - graph.Width]);

        // A neck is only linked diagonally, from the south-west to the north-east. All other diagonal links have straight ones
        // beside them, so the south-east needs no check.
        if ((links & WalkGraph.SouthWest) != 0)
            region = Join(region, _regions[block - graph.Width - 1]);
        if (region != 0)
            return region;

        _parents.Add(_parents.Count);
        return _parents.Count - 1;
    }

    /// <param name="region">0 for none.</param>
    private int Join(int region, int other)
    {
        other = FindRoot(other);
        if (region == 0 || region == other)
            return other;

        _parents[Math.Max(region, other)] = Math.Min(region, other);
        return Math.Min(region, other);
    }

    private int FindRoot(int region)
    {
        while (_parents[region] != region)
            region = _parents[region];
        return region;
    }
}
