namespace Engine.Navigation;

/// <summary>
/// Priority queue that returns items with the lowest cost first. The cost of a new item must be at least that of
/// the item taken last, and less than <see cref="BucketCount"/> above it.
/// </summary>
internal sealed class BucketQueue
{
    private const int BucketCount = 64;

    /// <summary>For each bucket the first entry of its list, or -1.</summary>
    private readonly int[] _firstEntries = new int[BucketCount];

    private (int Item, int Next)[] _entries = new (int, int)[8192];
    private int _usedEntries;
    private int _firstFreeEntry;
    private int _count;

    /// <summary>
    /// The search for the next item begins at this cost. It may be too low by a multiple of <see cref="BucketCount"/>, since
    /// that leads to the same bucket.
    /// </summary>
    private int _lowestCost;

    public void Clear()
    {
        Array.Fill(_firstEntries, -1);
        _usedEntries = 0;
        _firstFreeEntry = -1;
        _count = 0;
        _lowestCost = 0;
    }

    public void Add(int item, int cost)
    {
        _count++;
        var entry = TakeFreeEntry();
        ref var first = ref _firstEntries[cost % BucketCount];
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

        while (_firstEntries[_lowestCost % BucketCount] < 0)
            _lowestCost++;

        ref var first = ref _firstEntries[_lowestCost % BucketCount];
        var entry = first;
        (item, first) = _entries[entry];
        _entries[entry].Next = _firstFreeEntry;
        _firstFreeEntry = entry;
        _count--;
        return true;
    }

    private int TakeFreeEntry()
    {
        var entry = _firstFreeEntry;
        if (entry >= 0)
        {
            _firstFreeEntry = _entries[entry].Next;
            return entry;
        }

        if (_usedEntries == _entries.Length)
            Array.Resize(ref _entries, 2 * _entries.Length);
        return _usedEntries++;
    }
}
