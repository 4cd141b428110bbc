using System.Numerics;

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

    public void Start(Vector2 goal, int block)
    {
        Array.Fill(Lengths, float.MaxValue);
        Array.Clear(_isDone);
        _queue.Clear();
        if (block < 0)
            return;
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
        while (blocks > 0)
        {
            if (!_queue.TryTake(out var block))
                return false;
            if (_isDone[block])
                continue;
            _isDone[block] = true;
            blocks--;
            var links = graph.Links[block];
            for (var way = 0; way < 4; way++)
            {
                var next = block + graph.Steps[way];
                if ((links >> way & 1) != 0 && !_isDone[next])
                    Improve(next);
            }
        }

        return true;
    }

    private void Improve(int block)
    {
        var links = graph.Links[block];
        var besideX = MathF.Min((links & WalkGraph.East) != 0 ? Lengths[block + 1] : float.MaxValue,
            (links & WalkGraph.West) != 0 ? Lengths[block - 1] : float.MaxValue);
        var besideZ = MathF.Min((links & WalkGraph.North) != 0 ? Lengths[block + graph.Width] : float.MaxValue,
            (links & WalkGraph.South) != 0 ? Lengths[block - graph.Width] : float.MaxValue);
        var apart = besideX - besideZ;
        // The front passes aslant when it has reached both sides, straight when only one.
        var length = MathF.Abs(apart) >= WalkGraph.BlockSize
            ? MathF.Min(besideX, besideZ) + WalkGraph.BlockSize
            : (besideX + besideZ + MathF.Sqrt(2 * WalkGraph.BlockSize * WalkGraph.BlockSize - apart * apart)) / 2;
        if (length < Lengths[block] - 1e-4f)
            Reach(block, length);
    }

    private void Reach(int block, float length)
    {
        Lengths[block] = length;
        _queue.Add(block, (int)(length * CostsPerUnit));
    }
}
