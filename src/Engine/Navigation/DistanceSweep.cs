namespace Engine.Navigation;

/// <summary>
/// Measures walking distances outwards from a point, like a wave. It can pause after
/// any number of blocks and continue in a later frame.
/// </summary>
internal sealed class DistanceSweep(ClearanceMap map, WalkGraph graph)
{
    private const float CostsPerUnit = 8;

    /// <summary>
    /// Up to this distance, straight lines are measured instead. Near its start, a wave on a grid is too angular.
    /// </summary>
    private const int ExactBlocks = 4;

    private readonly BucketQueue _queue = new();
    private readonly bool[] _isDone = new bool[graph.Count];

    /// <summary>
    /// Distance of each block in world units, or the maximum value where the wave hasn't arrived. The caller that
    /// takes the result sets another array, which the next measurement overwrites.
    /// </summary>
    public float[] Lengths { get; set; } = new float[graph.Count];

    /// <summary>Starts to measure the distances to an end of a path.</summary>
    public void Start(in PathEnd end)
    {
        var goal = end.Point;
        var block = end.Block;

        Array.Fill(Lengths, float.MaxValue);
        Array.Clear(_isDone);
        _queue.Clear();
        if (block < 0)
            return;

        if (end.Sides is { Length: > 0 } sides)
        {
            foreach (var side in sides)
                Enqueue(side.Block, side.Extra);
            return;
        }

        Enqueue(block, Vector2.Distance(goal, graph.CenterOf(block)));

        var x = block % graph.Width;
        var z = block / graph.Width;
        var area = new GridRect(x - ExactBlocks, z - ExactBlocks, x + ExactBlocks + 1, z + ExactBlocks + 1)
            .Within(new GridRect(1, 1, graph.Width - 1, graph.Depth - 1));
        for (var neighbourZ = area.Z0; neighbourZ < area.Z1; neighbourZ++)
        {
            for (var neighbourX = area.X0; neighbourX < area.X1; neighbourX++)
            {
                var neighbour = neighbourZ * graph.Width + neighbourX;
                var center = graph.CenterOf(neighbour);
                if (neighbour != block && graph.IsOpen(neighbour) && map.IsLineWalkable(goal, center))
                    Enqueue(neighbour, Vector2.Distance(goal, center));
            }
        }
    }

    /// <summary>
    /// Measures up to the given number of blocks and subtracts them from it. Returns whether the wave is complete.
    /// </summary>
    public bool Run(ref int blocks)
    {
        // PERF: runs for tens of thousands of blocks per frame, hence the locals.
        var lengths = Lengths;
        var links = graph.Links;
        var steps = graph.Steps;
        while (blocks > 0)
        {
            if (!_queue.TryTake(out var block))
                return true;
            if (_isDone[block])
                continue;

            _isDone[block] = true;
            blocks--;
            var ownLinks = links[block];
            var ownLength = lengths[block];
            for (var direction = 0; direction < 4; direction++)
            {
                var neighbour = block + steps[direction];
                if ((ownLinks >> direction & 1) == 0 || lengths[neighbour] <= ownLength)
                    continue;

                // The wave moves straight if it has reached only one side of the block, and diagonally if it has reached two.
                var sideLength = ShorterSide(lengths, links[neighbour], neighbour, direction);
                var difference = ownLength - sideLength;
                float length;
                if (MathF.Abs(difference) >= WalkGraph.BlockSize)
                {
                    length = MathF.Min(ownLength, sideLength) + WalkGraph.BlockSize;
                }
                else
                {
                    var root = MathF.Sqrt(2 * WalkGraph.BlockSize * WalkGraph.BlockSize - difference * difference);
                    length = (ownLength + sideLength + root) / 2;
                }

                if (length < lengths[neighbour] - 1e-4f)
                    Enqueue(neighbour, length);
            }
        }

        return false;
    }

    /// <summary>The shorter length of the two neighbours on either side of the wave's direction.</summary>
    /// <param name="direction">Index in <see cref="WalkGraph.Steps"/>.</param>
    private float ShorterSide(float[] lengths, int links, int block, int direction)
    {
        var isEastOrWest = direction < 2;
        var (forth, back, step) = isEastOrWest
            ? (WalkGraph.North, WalkGraph.South, graph.Width)
            : (WalkGraph.East, WalkGraph.West, 1);
        var forthLength = (links & forth) != 0 ? lengths[block + step] : float.MaxValue;
        var backLength = (links & back) != 0 ? lengths[block - step] : float.MaxValue;
        return MathF.Min(forthLength, backLength);
    }

    private void Enqueue(int block, float length)
    {
        Lengths[block] = length;
        _queue.Add(block, (int)(length * CostsPerUnit));
    }
}
