namespace Engine.Entities;

public enum ComponentChange
{
    /// <summary>Added or replaced.</summary>
    Added,
    Removed,
}

/// <summary>
/// Remembers changed entities until they are processed. Each is contained once, however
/// often it has changed. Destroyed entities are dropped.
/// </summary>
public sealed class Collector<TEntity> where TEntity : Entity
{
    private readonly EntitySet<TEntity> _collected = new();
    private readonly Matcher<TEntity> _matcher;
    private readonly ComponentChange _change;
    private bool _isActive = true;

    internal Collector(Matcher<TEntity> matcher, ComponentChange change)
    {
        _matcher = matcher;
        _change = change;
    }

    public int Count => _collected.Count;

    public void Activate() => _isActive = true;

    /// <summary>Stops collecting, and discards what was collected.</summary>
    public void Deactivate()
    {
        _isActive = false;
        Clear();
    }

    public void Clear() => _collected.Clear();

    /// <summary>Replaces the contents of the list with the collected entities, and clears the collector.</summary>
    public void MoveTo(List<TEntity> buffer)
    {
        _collected.CopyTo(buffer);
        Clear();
    }

    internal void Collect(TEntity entity, ComponentChange change)
    {
        if (!_isActive || change != _change || !entity.IsEnabled)
            return;

        if (change == ComponentChange.Removed || _matcher.Matches(entity))
            _collected.Add(entity);
    }

    internal void Drop(TEntity entity)
    {
        if (_collected.Count > 0)
            _collected.Remove(entity);
    }
}
