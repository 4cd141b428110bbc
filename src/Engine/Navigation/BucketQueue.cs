namespace Engine.Navigation;

/// <summary>
/// Gives back the items with the lowest cost first, as long as costs never fall below what was taken last and never
/// run further ahead of it than there are buckets.
/// </summary>
internal sealed class BucketQueue
{
    private const int BucketCount = 64;

    private readonly int[] _first = new int[BucketCount];
    private (int Item, int Next)[] _entries = new (int, int)[8192];
    private int _used;
    private int _free;
    private int _waiting;
    private int _cost;

    public void Clear()
    {
        Array.Fill(_first, -1);
        _used = 0;
        _free = -1;
        _waiting = 0;
        _cost = 0;
    }

    public void Add(int item, int cost)
    {
        _waiting++;
        var entry = _free;
        if (entry >= 0)
            _free = _entries[entry].Next;
        else if ((entry = _used++) == _entries.Length)
            Array.Resize(ref _entries, 2 * _entries.Length);
        ref var first = ref _first[cost % BucketCount];
        _entries[entry] = (item, first);
        first = entry;
    }

    public bool TryTake(out int item)
    {
        if (_waiting == 0)
        {
            item = -1;
            return false;
        }

        while (_first[_cost % BucketCount] < 0)
            _cost++;
        ref var first = ref _first[_cost % BucketCount];
        var entry = first;
        (item, first) = _entries[entry];
        _entries[entry].Next = _free;
        _free = entry;
        _waiting--;
        return true;
    }
}
