namespace Engine.Entities;

/// <summary>Finds entities by a value of one of their components.</summary>
/// <param name="id">Index of the component that contains the key.</param>
public abstract class EntityIndex<TEntity>(int id) where TEntity : Entity
{
    public int Id { get; } = id;

    internal abstract void Add(TEntity entity, IComponent component);

    internal abstract void Remove(TEntity entity, IComponent component);
}

/// <summary>Has at most one entity for each key.</summary>
public sealed class PrimaryEntityIndex<TEntity, TKey>(int id, Func<IComponent, TKey> getKey) : EntityIndex<TEntity>(id)
    where TEntity : Entity
    where TKey : notnull
{
    private readonly Dictionary<TKey, TEntity> _entities = [];

    public TEntity? GetEntity(TKey key) => _entities.GetValueOrDefault(key);

    internal override void Add(TEntity entity, IComponent component)
    {
        var key = getKey(component);
        if (!_entities.TryAdd(key, entity))
        {
            throw new EntityException($"Cannot add {entity} to the index: the key '{key}' belongs to {_entities[key]}!",
                "Check whether a key is in use before you give it to another entity.");
        }

        entity.Retain(this);
    }

    internal override void Remove(TEntity entity, IComponent component)
    {
        var key = getKey(component);

        // If the key was already taken when the entity was added, it belongs to another one.
        if (_entities.GetValueOrDefault(key) != entity)
            return;

        _entities.Remove(key);
        entity.Release(this);
    }
}

/// <summary>Has any number of entities for each key.</summary>
public sealed class MultiEntityIndex<TEntity, TKey>(int id, Func<IComponent, TKey> getKey) : EntityIndex<TEntity>(id)
    where TEntity : Entity
    where TKey : notnull
{
    private readonly Dictionary<TKey, EntitySet<TEntity>> _entities = [];

    /// <summary>
    /// The set of all entities with this key. It follows later changes, and all callers get the same one.
    /// </summary>
    public EntitySet<TEntity> GetEntities(TKey key)
    {
        if (_entities.TryGetValue(key, out var entities))
            return entities;

        entities = new EntitySet<TEntity>();
        _entities.Add(key, entities);
        return entities;
    }

    internal override void Add(TEntity entity, IComponent component)
    {
        if (GetEntities(getKey(component)).Add(entity))
            entity.Retain(this);
    }

    internal override void Remove(TEntity entity, IComponent component)
    {
        if (GetEntities(getKey(component)).Remove(entity))
            entity.Release(this);
    }
}
