namespace Engine.Navigation;

/// <summary>Finds the way between two blocks that are known to be joined, and pulls it straight.</summary>
internal sealed class PathSearch(ClearanceMap map, WalkGraph graph)
{
    private const int Straight = 10, Aslant = 14;

    private readonly int[] _costs = new int[graph.Count];
    private readonly int[] _turns = new int[graph.Count];
    private readonly byte[] _cameBy = new byte[graph.Count];
    private readonly BucketQueue _queue = new();
    private readonly List<Vector2> _steps = [];
    private int _turn;

    /// <summary>Adds the corners of the way, both ends included. Returns how many blocks it had to look at.</summary>
    public int Find(Vector2 from, int fromBlock, Vector2 to, int toBlock, List<Vector2> corners)
    {
        if (map.IsStraight(from, to))
        {
            corners.Add(from);
            corners.Add(to);
            return 0;
        }

        var work = Search(fromBlock, toBlock);
        _steps.Clear();
        _steps.Add(to);
        for (var at = toBlock; at != fromBlock; at -= graph.Steps[_cameBy[at]])
            _steps.Add(graph.PointOf(at));
        _steps.Add(from);
        _steps.Reverse();
        Straighten(corners);
        Tighten(corners);
        return work;
    }

    private int Search(int from, int to)
    {
        var work = 0;
        var (toX, toZ) = (to % graph.Width, to / graph.Width);
        _turn++;
        _queue.Clear();
        Reach(from, 0, 0);
        while (_queue.TryTake(out var block) && block != to)
        {
            work++;
            var links = graph.Links[block];
            for (var way = 0; way < 8; way++)
            {
                if ((links >> way & 1) == 0)
                    continue;
                var next = block + graph.Steps[way];
                var cost = _costs[block] + (way < 4 ? Straight : Aslant);
                if (_turns[next] != _turn || cost < _costs[next])
                    Reach(next, cost, way);
            }
        }

        return work;

        void Reach(int block, int cost, int way)
        {
            _turns[block] = _turn;
            _costs[block] = cost;
            _cameBy[block] = (byte)way;
            var (x, z) = (Math.Abs(block % graph.Width - toX), Math.Abs(block / graph.Width - toZ));
            var least = Straight * Math.Max(x, z) + (Aslant - Straight) * Math.Min(x, z);
            _queue.Add(block, cost + least);
        }
    }

    private void Straighten(List<Vector2> corners)
    {
        var at = 0;
        corners.Add(_steps[0]);
        while (at < _steps.Count - 1)
        {
            // First in growing leaps, then between the last good and the first bad one.
            var (good, bad) = (at + 1, _steps.Count);
            for (var leap = 2; at + leap < _steps.Count; leap *= 2)
            {
                if (!map.IsStraight(_steps[at], _steps[at + leap]))
                {
                    bad = at + leap;
                    break;
                }

                good = at + leap;
            }

            while (bad - good > 1)
            {
                var middle = (good + bad) / 2;
                if (map.IsStraight(_steps[at], _steps[middle]))
                    good = middle;
                else
                    bad = middle;
            }

            at = good;
            corners.Add(_steps[at]);
        }
    }

    /// <summary>Corners still lie where blocks were: draw each towards the line past it, as a rope would.</summary>
    private void Tighten(List<Vector2> corners)
    {
        for (var round = 0; round < 2; round++)
        {
            for (var i = corners.Count - 2; i > 0; i--)
            {
                var (before, corner, after) = (corners[i - 1], corners[i], corners[i + 1]);
                var drawn = Contour.NearestOnLine(corner, before, after);
                if (map.IsStraight(before, after))
                {
                    corners.RemoveAt(i);
                    continue;
                }

                var (held, part) = (0f, 0.5f);
                for (var step = 0.5f; step > 0.03f; step /= 2)
                {
                    var candidate = Vector2.Lerp(corner, drawn, part);
                    var isFree = map.IsStraight(before, candidate) && map.IsStraight(candidate, after);
                    if (isFree)
                        held = part;
                    part += isFree ? step / 2 : -step / 2;
                }

                corners[i] = Vector2.Lerp(corner, drawn, held);
            }
        }
    }
}
