namespace Engine.Navigation;

/// <summary>
/// Answers how long paths are. In the same frame, many units ask for paths to the same few places. So the distances to
/// such a place are measured once for the whole ground, and then looked up.
/// </summary>
internal sealed class DistanceFields(ClearanceMap map, WalkGraph graph, Func<Vector2, PathEnd> findEnd)
{
    /// <summary>
    /// More than any level has buildings. With one too few, each new place would replace the one that is needed next.
    /// </summary>
    private const int MaxFields = 128;

    private const int MaxRecentPlaces = 128;

    /// <summary>A place that wasn't needed for this many requests isn't measured again when the ground changes.</summary>
    private const int MaxUnusedRequests = 20_000;

    private readonly List<DistanceField> _fields = [];
    private readonly Dictionary<Vector2, DistanceField> _byGoal = [];
    private readonly Vector2[] _recentPlaces = new Vector2[MaxRecentPlaces];
    private readonly DistanceSweep _requestSweep = new(map, graph);

    /// <summary>Separate, so that requests for new places don't set the update back.</summary>
    private readonly DistanceSweep _updateSweep = new(map, graph);

    private DistanceField? _updatedField;
    private int _nextRecentPlace;
    private long _requestCount;

    public bool IsRenewing => _fields.Exists(static distances => distances.IsStale);

    /// <summary>
    /// Returns the length of the path between two places, given as they were requested and by the ends of that path.
    /// </summary>
    public float Between(Vector2 from, in PathEnd start, Vector2 to, in PathEnd end)
    {
        _requestCount++;
        if (_byGoal.TryGetValue(to, out var field))
            return LookUp(field, end, start);

        if (_byGoal.TryGetValue(from, out field))
        {
            Remember(to);
            return LookUp(field, start, end);
        }

        // Usually, several units go through the same list of places. For the first unit, its own place is measured.
        // When the next one asks for a place from the list, that one is worth measuring.
        if (Array.IndexOf(_recentPlaces, to) >= 0)
            return LookUp(AddField(to), end, start);

        Remember(to);
        return LookUp(AddField(from), start, end);
    }

    /// <summary>Marks all distances as outdated after a change of the ground, and drops those that are hardly needed.</summary>
    public void Invalidate()
    {
        _updatedField = null;
        for (var i = _fields.Count - 1; i >= 0; i--)
        {
            var field = _fields[i];
            field.IsStale = true;
            if (_requestCount - field.LastRequest <= MaxUnusedRequests)
                continue;

            _byGoal.Remove(field.Goal);
            _fields.RemoveAt(i);
        }
    }

    /// <summary>
    /// Continues to update outdated distances for up to the given number of blocks, and returns how many of these are left.
    /// </summary>
    public int Renew(int blocks)
    {
        while (blocks > 0)
        {
            if (_updatedField is null)
            {
                _updatedField = _fields.Find(static field => field.IsStale);
                if (_updatedField is null)
                    return blocks;

                _updateSweep.Start(findEnd(_updatedField.Goal));
            }

            var isComplete = _updateSweep.Run(ref blocks);
            if (!isComplete)
                return 0;

            Finish(_updatedField, _updateSweep);
            _updatedField = null;
        }

        return blocks;
    }

    private float LookUp(DistanceField field, in PathEnd goal, in PathEnd end)
    {
        field.LastRequest = _requestCount;
        if (!field.IsReady)
            Measure(field, goal);

        var length = field.At(end);
        if (length < float.MaxValue || !field.IsStale)
            return length;

        // Places that were closed at the last measurement have no old distance.
        Measure(field, goal);
        return field.At(end);
    }

    private void Measure(DistanceField field, in PathEnd goal)
    {
        if (_updatedField == field)
            _updatedField = null;

        _requestSweep.Start(goal);
        var blocks = int.MaxValue;
        _requestSweep.Run(ref blocks);
        Finish(field, _requestSweep);
    }

    private static void Finish(DistanceField field, DistanceSweep sweep)
    {
        (field.Lengths, sweep.Lengths) = (sweep.Lengths, field.Lengths);
        field.IsReady = true;
        field.IsStale = false;
    }

    private DistanceField AddField(Vector2 goal)
    {
        DistanceField field;
        if (_fields.Count < MaxFields)
        {
            field = new DistanceField(graph);
            _fields.Add(field);
        }
        else
        {
            field = ReleaseOldestField();
        }

        field.Goal = goal;
        field.IsReady = false;
        _byGoal.Add(goal, field);
        return field;
    }

    private DistanceField ReleaseOldestField()
    {
        var oldest = _fields[0];
        foreach (var field in _fields)
        {
            if (field.LastRequest < oldest.LastRequest)
                oldest = field;
        }

        _byGoal.Remove(oldest.Goal);
        if (_updatedField == oldest)
            _updatedField = null;
        return oldest;
    }

    private void Remember(Vector2 place)
    {
        if (Array.IndexOf(_recentPlaces, place) < 0)
            _recentPlaces[_nextRecentPlace++ % MaxRecentPlaces] = place;
    }
}
