namespace Engine.Entities;

/// <summary>
/// All entities that match, in the order of their creation, always up to date. Get a group once and keep
/// it. To change entities while iterating, iterate over a snapshot.
/// </summary>
public sealed class Group<TEntity> where TEntity : Entity
{
    private readonly EntitySet<TEntity> _members = new();

    internal Group(Matcher<TEntity> matcher, EntitySet<TEntity> entities)
    {
        Matcher = matcher;
        foreach (var entity in entities)
            Refresh(entity);
    }

    public Matcher<TEntity> Matcher { get; }

    /// <summary>A snapshot. Returns the same array until the group changes.</summary>
    public TEntity[] GetEntities() => _members.ToArray();

    /// <summary>Replaces the contents of the list with a snapshot.</summary>
    public void GetEntities(List<TEntity> buffer) => _members.CopyTo(buffer);

    /// <summary>The only entity, or null if there is none. Throws if there are several.</summary>
    public TEntity? GetSingleEntity() => _members.Count switch
    {
        0 => null,
        1 => _members[0],
        var count => throw new EntityException($"Cannot get the single entity of {this}: it has {count}!",
            "GetSingleEntity() only works for groups with at most one entity."),
    };

    public List<TEntity>.Enumerator GetEnumerator() => _members.GetEnumerator();

    public override string ToString() => $"Group({Matcher})";

    internal void Refresh(TEntity entity)
    {
        if (entity.IsEnabled && Matcher.Matches(entity))
            _members.Add(entity);
        else
            _members.Remove(entity);
    }
}
