namespace Engine.Navigation;

/// <summary>Finds the path between two connected blocks, and straightens it.</summary>
internal sealed class PathSearch(ClearanceMap map, WalkGraph graph)
{
    private const int StraightCost = 10;
    private const int DiagonalCost = 14;

    private readonly int[] _costs = new int[graph.Count];

    /// <summary>For each block the number of the last search that has visited it.</summary>
    private readonly int[] _lastSearches = new int[graph.Count];

    /// <summary>For each block the direction of the last step to it.</summary>
    private readonly byte[] _arrivalDirections = new byte[graph.Count];

    private readonly BucketQueue _queue = new();
    private readonly List<Vector2> _steps = [];
    private int _currentSearch;

    /// <summary>
    /// Finds the path and adds its corners, including both ends. Adds nothing if it would be longer than the maximum, which
    /// doesn't apply to straight lines. Returns the number of blocks that were searched.
    /// </summary>
    public int Find(Vector2 from, int fromBlock, Vector2 to, int toBlock, float maxLength, List<Vector2> corners)
    {
        if (map.IsLineWalkable(from, to))
        {
            corners.Add(from);
            corners.Add(to);
            return 0;
        }

        var searchedBlocks = Search(fromBlock, toBlock, maxLength / WalkGraph.BlockSize * StraightCost);
        if (_lastSearches[toBlock] != _currentSearch)
            return searchedBlocks;

        _steps.Clear();
        _steps.Add(to);
        for (var block = toBlock; block != fromBlock; block -= graph.Steps[_arrivalDirections[block]])
            _steps.Add(graph.PointOf(block));
        _steps.Add(from);
        _steps.Reverse();

        Straighten(corners);
        Tighten(corners);
        return searchedBlocks;
    }

    /// <summary>Searches with the A* algorithm, and returns the number of blocks that were searched.</summary>
    private int Search(int from, int to, float maxCost)
    {
        var searchedBlocks = 0;
        var toX = to % graph.Width;
        var toZ = to / graph.Width;

        _currentSearch++;
        _queue.Clear();
        Visit(from, cost: 0, direction: 0);
        while (_queue.TryTake(out var block) && block != to)
        {
            searchedBlocks++;
            var links = graph.Links[block];
            for (var direction = 0; direction < 8; direction++)
            {
                if ((links >> direction & 1) == 0)
                    continue;

                var neighbour = block + graph.Steps[direction];
                var cost = _costs[block] + (direction < 4 ? StraightCost : DiagonalCost);
                if (_lastSearches[neighbour] != _currentSearch || cost < _costs[neighbour])
                    Visit(neighbour, cost, direction);
            }
        }

        return searchedBlocks;

        void Visit(int block, int cost, int direction)
        {
            var x = Math.Abs(block % graph.Width - toX);
            var z = Math.Abs(block / graph.Width - toZ);
            var minRemaining = StraightCost * Math.Max(x, z) + (DiagonalCost - StraightCost) * Math.Min(x, z);
            if (cost + minRemaining > maxCost)
                return;

            _lastSearches[block] = _currentSearch;
            _costs[block] = cost;
            _arrivalDirections[block] = (byte)direction;
            _queue.Add(block, cost + minRemaining);
        }
    }

    /// <summary>Leaves out all steps that a straight line can skip.</summary>
    private void Straighten(List<Vector2> corners)
    {
        var current = 0;
        corners.Add(_steps[0]);
        while (current < _steps.Count - 1)
        {
            // First the distance is doubled until something is in the way, then the last free corner is found by bisection.
            var lastFree = current + 1;
            var firstBlocked = _steps.Count;
            for (var distance = 2; current + distance < _steps.Count; distance *= 2)
            {
                if (!map.IsLineWalkable(_steps[current], _steps[current + distance]))
                {
                    firstBlocked = current + distance;
                    break;
                }

                lastFree = current + distance;
            }

            while (firstBlocked - lastFree > 1)
            {
                var middle = (lastFree + firstBlocked) / 2;
                if (map.IsLineWalkable(_steps[current], _steps[middle]))
                    lastFree = middle;
                else
                    firstBlocked = middle;
            }

            current = lastFree;
            corners.Add(_steps[current]);
        }
    }

    /// <summary>
    /// Moves each corner as close to the line between its neighbours as obstacles allow. Before, corners lie on the grid of
    /// blocks.
    /// </summary>
    private void Tighten(List<Vector2> corners)
    {
        for (var round = 0; round < 2; round++)
        {
            for (var i = corners.Count - 2; i > 0; i--)
            {
                var before = corners[i - 1];
                var corner = corners[i];
                var after = corners[i + 1];
                var nearest = Contour.NearestOnLine(corner, before, after);
                if (map.IsLineWalkable(before, after))
                {
                    corners.RemoveAt(i);
                    continue;
                }

                var farthestFree = 0f;
                var fraction = 0.5f;
                for (var step = 0.5f; step > 0.03f; step /= 2)
                {
                    var candidate = Vector2.Lerp(corner, nearest, fraction);
                    var isFree = map.IsLineWalkable(before, candidate) && map.IsLineWalkable(candidate, after);
                    if (isFree)
                        farthestFree = fraction;
                    fraction += isFree ? step / 2 : -step / 2;
                }

                corners[i] = Vector2.Lerp(corner, nearest, farthestFree);
            }
        }
    }
}
