namespace Engine.Navigation;

/// <summary>
/// Measures walking distances outward from a point, like a wave. It can rest after any number of blocks and go on in
/// a later frame.
/// </summary>
internal sealed class LengthSweep(ClearanceMap map, WalkGraph graph)
{
    private const float CostsPerUnit = 8;

    // Near the start a wave front on a raster is too angular; there the straight lines are measured themselves.
    private const int ExactBlocks = 4;

    private readonly BucketQueue _queue = new();
    private readonly bool[] _isDone = new bool[graph.Count];

    public float[] Lengths { get; set; } = new float[graph.Count];

    public void Start(in WalkEnd end)
    {
        var (goal, block) = (end.Point, end.Block);
        Array.Fill(Lengths, float.MaxValue);
        Array.Clear(_isDone);
        _queue.Clear();
        if (block < 0)
            return;
        if (end.Sides is { Length: > 0 } sides)
        {
            foreach (var side in sides)
                Reach(side.Block, side.Extra);
            return;
        }

        Reach(block, Vector2.Distance(goal, graph.CenterOf(block)));
        var (x, z) = (block % graph.Width, block / graph.Width);
        for (var atZ = Math.Max(1, z - ExactBlocks); atZ <= Math.Min(graph.Depth - 2, z + ExactBlocks); atZ++)
        {
            for (var atX = Math.Max(1, x - ExactBlocks); atX <= Math.Min(graph.Width - 2, x + ExactBlocks); atX++)
            {
                var near = atZ * graph.Width + atX;
                if (near != block && graph.IsOpen(near) && map.IsStraight(goal, graph.CenterOf(near)))
                    Reach(near, Vector2.Distance(goal, graph.CenterOf(near)));
            }
        }
    }

    /// <summary>Measures so many blocks at most and takes them off the number. Returns false when all are done.</summary>
    public bool Run(ref int blocks)
    {
        // PERF: runs for some ten thousand blocks a frame, hence everything in locals.
        var (lengths, links, steps) = (Lengths, graph.Links, graph.Steps);
        while (blocks > 0)
        {
            if (!_queue.TryTake(out var block))
                return false;
            if (_isDone[block])
                continue;
            _isDone[block] = true;
            blocks--;
            var (ways, own) = (links[block], lengths[block]);
            for (var way = 0; way < 4; way++)
            {
                var next = block + steps[way];
                if ((ways >> way & 1) == 0 || lengths[next] <= own)
                    continue;
                // The front passes straight when it has reached a block from one side only, aslant when from two.
                var across = OtherSide(lengths, links[next], next, way);
                var apart = own - across;
                var length = MathF.Abs(apart) >= WalkGraph.BlockSize
                    ? MathF.Min(own, across) + WalkGraph.BlockSize
                    : (own + across + MathF.Sqrt(2 * WalkGraph.BlockSize * WalkGraph.BlockSize - apart * apart)) / 2;
                if (length < lengths[next] - 1e-4f)
                    Reach(next, length);
            }
        }

        return true;
    }

    /// <summary>The shorter of the two neighbours that lie across the way on which the front comes.</summary>
    private float OtherSide(float[] lengths, int links, int block, int way)
    {
        var (forth, back, step) = way < 2
            ? (WalkGraph.North, WalkGraph.South, graph.Width)
            : (WalkGraph.East, WalkGraph.West, 1);
        return MathF.Min((links & forth) != 0 ? lengths[block + step] : float.MaxValue,
            (links & back) != 0 ? lengths[block - step] : float.MaxValue);
    }

    private void Reach(int block, float length)
    {
        Lengths[block] = length;
        _queue.Add(block, (int)(length * CostsPerUnit));
    }
}
