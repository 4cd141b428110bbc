using System.Collections;

namespace Engine.Entities;

/// <summary>A set of entities, sorted by the order of their creation.</summary>
public sealed class EntitySet<TEntity> : IReadOnlyCollection<TEntity> where TEntity : Entity
{
    private readonly List<TEntity> _items = [];
    private TEntity[]? _snapshot;

    internal EntitySet()
    {
    }

    public int Count => _items.Count;

    public TEntity this[int index] => _items[index];

    /// <summary>Returns the same array until the set changes, so don't write to it.</summary>
    public TEntity[] ToArray() => _snapshot ??= [.. _items];

    public void CopyTo(List<TEntity> buffer)
    {
        buffer.Clear();
        buffer.AddRange(_items);
    }

    public List<TEntity>.Enumerator GetEnumerator() => _items.GetEnumerator();

    IEnumerator<TEntity> IEnumerable<TEntity>.GetEnumerator() => GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();

    internal bool Add(TEntity entity)
    {
        var index = Find(entity);
        if (index >= 0)
            return false;

        _items.Insert(~index, entity);
        _snapshot = null;
        return true;
    }

    internal bool Remove(TEntity entity)
    {
        var index = Find(entity);
        if (index < 0)
            return false;

        _items.RemoveAt(index);
        _snapshot = null;
        return true;
    }

    internal void Clear()
    {
        _items.Clear();
        _snapshot = null;
    }

    /// <returns>The position of the entity, or the complement of the position at which it belongs.</returns>
    private int Find(TEntity entity)
    {
        var creationIndex = entity.CreationIndex;

        // Most entities that are added are the youngest.
        if (_items.Count == 0 || _items[^1].CreationIndex < creationIndex)
            return ~_items.Count;

        var low = 0;
        var high = _items.Count - 1;
        while (low <= high)
        {
            var middle = (low + high) >> 1;
            var middleCreationIndex = _items[middle].CreationIndex;
            if (middleCreationIndex == creationIndex)
                return middle;

            if (middleCreationIndex < creationIndex)
                low = middle + 1;
            else
                high = middle - 1;
        }

        return ~low;
    }
}
