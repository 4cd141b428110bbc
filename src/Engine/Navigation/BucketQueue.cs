namespace Engine.Navigation;

/// <summary>
/// Priority queue that returns items with the lowest cost first. The cost of a new item must be at least that of
/// the item taken last, and less than <see cref="BucketCount"/> above it.
/// </summary>
internal sealed class BucketQueue
{
    private const int BucketCount = 64;

    private readonly int[] _first = new int[BucketCount];
    private (int Item, int Next)[] _entries = new (int, int)[8192];
    private int _used;
    private int _firstFree;
    private int _count;
    private int _cost;

    public void Clear()
    {
        Array.Fill(_first, -1);
        _used = 0;
        _firstFree = -1;
        _count = 0;
        _cost = 0;
    }

    public void Add(int item, int cost)
    {
        _count++;
        var entry = _firstFree;
        if (entry >= 0)
            _firstFree = _entries[entry].Next;
        else if ((entry = _used++) == _entries.Length)
            Array.Resize(ref _entries, 2 * _entries.Length);
        ref var first = ref _first[cost % BucketCount];
        _entries[entry] = (item, first);
        first = entry;
    }

    public bool TryTake(out int item)
    {
        if (_count == 0)
        {
            item = -1;
            return false;
        }

        while (_first[_cost % BucketCount] < 0)
            _cost++;
        ref var first = ref _first[_cost % BucketCount];
        var entry = first;
        (item, first) = _entries[entry];
        _entries[entry].Next = _firstFree;
        _firstFree = entry;
        _count--;
        return true;
    }
}
