namespace Engine.Entities;

/// <summary>Links a view to one entity at a time, and keeps the entity object from being reused meanwhile.</summary>
public sealed class EntityLink
{
    public Entity? Entity { get; private set; }

    /// <returns>False if the entity was linked already.</returns>
    public bool Link(Entity entity)
    {
        if (Entity == entity)
            return false;
        if (Entity is not null)
            throw new EntityException($"Cannot link {entity}: {Entity} is still linked!", "Unlink that entity first.");

        entity.Retain(this);
        Entity = entity;
        return true;
    }

    public void Unlink()
    {
        var entity = Entity;
        Entity = null;
        entity?.Release(this);
    }
}

/// <summary>Subscriptions of a view that end when it is unlinked from its entity.</summary>
public sealed class Subscriptions
{
    private readonly List<Action> _callbacks = [];

    public void Add(Action callback) => _callbacks.Add(callback);

    public void Add(IDisposable subscription) => _callbacks.Add(subscription.Dispose);

    public void EndAll()
    {
        var callbacks = _callbacks.ToArray();
        _callbacks.Clear();
        foreach (var callback in callbacks)
            callback();
    }
}
