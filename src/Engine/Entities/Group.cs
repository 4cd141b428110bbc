namespace Engine.Entities;

/// <summary>
/// The entities that a matcher fits, always up to date, in the order of their creation. Ask for a group once and keep
/// it; to change entities while walking it, walk a snapshot.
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

    /// <summary>A snapshot: the same array until the group changes.</summary>
    public TEntity[] GetEntities() => _members.ToArray();

    /// <summary>Fills the list with a snapshot.</summary>
    public void GetEntities(List<TEntity> buffer) => _members.CopyTo(buffer);

    /// <summary>The only entity, or null when there is none.</summary>
    public TEntity? GetSingleEntity() => _members.Count switch
    {
        0 => null,
        1 => _members[0],
        var count => throw new EntityException($"Cannot get the single entity of {this}: it has {count}!",
            "You should only ask for the single entity of what is unique."),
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
