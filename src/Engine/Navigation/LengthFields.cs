namespace Engine.Navigation;

/// <summary>
/// Answers how long walks are. Many ask in the same frame for ways to the same few places, so the distances to such a
/// place are measured once for the whole ground and then looked up.
/// </summary>
internal sealed class LengthFields(ClearanceMap map, WalkGraph graph, Func<Vector2, WalkEnd> findEnd)
{
    // More places than any level has buildings: with one too few, each would push out the next to be asked for.
    private const int Most = 128;
    private const int Remembered = 128;

    // A place that nobody asked about for so many questions is not measured again when the ground changes.
    private const int Forgotten = 20_000;

    private readonly List<LengthField> _fields = [];
    private readonly Dictionary<Vector2, LengthField> _byGoal = [];
    private readonly Vector2[] _asked = new Vector2[Remembered];
    private readonly LengthSweep _sweepNow = new(map, graph);

    // Its own, so that questions about new places don't set the renewal back.
    private readonly LengthSweep _sweepLater = new(map, graph);
    private LengthField? _renewing;
    private int _nextAsked;
    private long _questions;

    public bool IsRenewing => _fields.Exists(static known => known.IsStale);

    /// <summary>Both places as they were asked for, and the ends of the walk between them.</summary>
    public float Between(Vector2 from, in WalkEnd start, Vector2 to, in WalkEnd end)
    {
        _questions++;
        if (_byGoal.TryGetValue(to, out var field))
            return Ask(field, end, start);
        if (_byGoal.TryGetValue(from, out field))
        {
            Remember(to);
            return Ask(field, start, end);
        }

        // The first walker who looks at a list of places pays for his own place; when the next one looks at the same
        // list, its places are seen to be the lasting ones.
        if (Array.IndexOf(_asked, to) >= 0)
            return Ask(Open(to), end, start);
        Remember(to);
        return Ask(Open(from), start, end);
    }

    public void GroundChanged()
    {
        _renewing = null;
        for (var i = _fields.Count - 1; i >= 0; i--)
        {
            var field = _fields[i];
            field.IsStale = true;
            if (_questions - field.LastAsked <= Forgotten)
                continue;
            _byGoal.Remove(field.Goal);
            _fields.RemoveAt(i);
        }
    }

    /// <summary>Goes on measuring what has changed, so many blocks at most, and returns how many are left.</summary>
    public int Renew(int blocks)
    {
        while (blocks > 0)
        {
            if (_renewing is null)
            {
                _renewing = _fields.Find(static known => known.IsStale);
                if (_renewing is null)
                    return blocks;
                _sweepLater.Start(findEnd(_renewing.Goal));
            }

            if (_sweepLater.Run(ref blocks))
                return 0;
            Finish(_renewing, _sweepLater);
            _renewing = null;
        }

        return blocks;
    }

    private float Ask(LengthField field, in WalkEnd goal, in WalkEnd end)
    {
        field.LastAsked = _questions;
        if (!field.IsReady)
            Measure(field, goal);
        var length = field.At(end);
        if (length < float.MaxValue || !field.IsStale)
            return length;
        // What was closed when the field was measured has no old answer.
        Measure(field, goal);
        return field.At(end);
    }

    private void Measure(LengthField field, in WalkEnd goal)
    {
        if (_renewing == field)
            _renewing = null;
        _sweepNow.Start(goal);
        var blocks = int.MaxValue;
        _sweepNow.Run(ref blocks);
        Finish(field, _sweepNow);
    }

    private static void Finish(LengthField field, LengthSweep sweep)
    {
        (field.Lengths, sweep.Lengths) = (sweep.Lengths, field.Lengths);
        field.IsReady = true;
        field.IsStale = false;
    }

    private LengthField Open(Vector2 goal)
    {
        LengthField? field = null;
        if (_fields.Count < Most)
        {
            _fields.Add(field = new LengthField(graph));
        }
        else
        {
            foreach (var candidate in _fields)
            {
                if (field is null || candidate.LastAsked < field.LastAsked)
                    field = candidate;
            }

            _byGoal.Remove(field!.Goal);
            if (_renewing == field)
                _renewing = null;
        }

        field.Goal = goal;
        field.IsReady = false;
        _byGoal.Add(goal, field);
        return field;
    }

    private void Remember(Vector2 place)
    {
        if (Array.IndexOf(_asked, place) < 0)
            _asked[_nextAsked++ % Remembered] = place;
    }
}
