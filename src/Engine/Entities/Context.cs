/*
 * Creates and reuses entities, and passes their component changes on to whatever depends on them.
 * The untyped base class holds the component pools and is what an entity calls back; the generic
 * class does the tracking. An entity changes its own component slot first and then calls OnAdded,
 * OnReplaced or OnRemoved, which look up the watchers of that component index and update groups,
 * collectors and the entity index. Destroying ends with OnDestroyed, and OnReleased follows once
 * the last owner has let go, which makes the object available to CreateEntity again.
 */
namespace Engine.Entities;

/// <summary>
/// A world of entities. It creates them, pools their components, and keeps groups and indices up to date.
/// </summary>
public abstract class Context(ContextInfo info)
{
    /// <summary>
    /// One stack per component index, created when the first component is given back. Pooled
    /// components may still hold old values, so whoever takes one has to fill it in.
    /// </summary>
    private readonly Stack<IComponent>?[] _pools = new Stack<IComponent>?[info.ComponentNames.Count];

    public ContextInfo Info { get; } = info;

    public abstract int Count { get; }

    public abstract void DestroyAllEntities();

    public abstract void ResetCreationIndex();

    /// <summary>Returns to the state of a new context. Its groups and indices remain, but are empty.</summary>
    public virtual void Reset()
    {
        DestroyAllEntities();
        ResetCreationIndex();
    }

    internal IComponent CreateComponent(int index, Type type) =>
        TakeFromPool(index) ?? (IComponent)Activator.CreateInstance(type)!;

    internal IComponent? TakeFromPool(int index) =>
        _pools[index] is { } pool && pool.TryPop(out var component) ? component : null;

    internal void GiveToPool(int index, IComponent component) => (_pools[index] ??= new()).Push(component);

    internal abstract void OnAdded(Entity entity, int index, IComponent component);

    internal abstract void OnReplaced(Entity entity, int index, IComponent previous, IComponent component);

    internal abstract void OnRemoved(Entity entity, int index, IComponent component);

    internal abstract void OnDestroyed(Entity entity);

    internal abstract void OnReleased(Entity entity);
}

public abstract class Context<TEntity> : Context where TEntity : Entity<TEntity>
{
    private readonly Func<EntityId, TEntity> _newEntity;
    private readonly Stack<TEntity> _reusableEntities = new();
    private readonly EntitySet<TEntity> _entities = new();
    private readonly Dictionary<Matcher<TEntity>, Group<TEntity>> _groups = [];
    /// <summary>
    /// Holds a collector once, even if it watches several components, so that OnDestroyed can reach
    /// them all directly.
    /// </summary>
    private readonly List<Collector<TEntity>> _collectors = [];
    /// <summary>
    /// Indexed by component, so that a change only reaches what depends on that component.
    /// </summary>
    private readonly Watchers[] _watchers;
    /// <summary>
    /// Counts the entity objects constructed so far. It isn't reset, since reused objects keep
    /// their slots.
    /// </summary>
    private int _slotCount;
    private int _nextCreationIndex;

    protected Context(ContextInfo info, Func<EntityId, TEntity> newEntity) : base(info)
    {
        _newEntity = newEntity;
        _watchers = new Watchers[info.ComponentNames.Count];
        for (var i = 0; i < _watchers.Length; i++)
            _watchers[i] = new Watchers();
    }

    public event Action<TEntity>? EntityCreated;

    public event Action<TEntity>? EntityDestroyed;

    public override int Count => _entities.Count;

    public TEntity CreateEntity()
    {
        if (!_reusableEntities.TryPop(out var entity))
        {
            entity = _newEntity(new EntityId(_slotCount, _nextCreationIndex));
            _slotCount++;
        }

        // A reused object keeps its slot but gets a new creation index, which tells it apart from
        // its former life. If entity (0, 0) is destroyed and released, the next one is (0, 1); if
        // that is still retained, another object follows as (1, 2). Enable also retains the entity
        // for this context, which Destroy releases.
        entity.Enable(this, new EntityId(entity.Id.Slot, _nextCreationIndex));
        _nextCreationIndex++;
        _entities.Add(entity);
        EntityCreated?.Invoke(entity);
        return entity;
    }

    /// <summary>A new entity with copies of the components at these indices.</summary>
    public TEntity CloneEntity(TEntity entity, bool replaceExisting, int[] indices)
    {
        // EntityCreated is raised in here, so its handlers see the clone before anything is
        // copied. If they add components themselves, replaceExisting decides whether the copies
        // win.
        var clone = CreateEntity();
        entity.CopyTo(clone, replaceExisting, indices);
        return clone;
    }

    /// <summary>All living entities, in the order of their creation.</summary>
    public TEntity[] GetEntities() => _entities.ToArray();

    /// <summary>The group of all entities that match, which stays up to date. Equal matchers share a group.</summary>
    public Group<TEntity> GetGroup(Matcher<TEntity> matcher)
    {
        if (_groups.TryGetValue(matcher, out var group))
            return group;

        group = new Group<TEntity>(matcher, _entities);
        _groups.Add(matcher, group);
        foreach (var index in matcher.Indices)
            _watchers[index].Groups.Add(group);
        return group;
    }

    /// <summary>Collects entities when a component that the matcher asks for is added, replaced or removed.</summary>
    public Collector<TEntity> CreateCollector(Matcher<TEntity> matcher, ComponentChange change = ComponentChange.Added)
    {
        // Unlike groups, collectors aren't shared, since reading one with MoveTo empties it. A new
        // one starts empty, even if matching entities exist.
        var collector = new Collector<TEntity>(matcher, change);
        _collectors.Add(collector);
        foreach (var index in matcher.WantedIndices)
            _watchers[index].Collectors.Add(collector);
        return collector;
    }

    public void AddEntityIndex(EntityIndex<TEntity> entityIndex)
    {
        if (_watchers[entityIndex.Id].Index is not null)
        {
            throw new EntityException($"{Info.Name} already has an entity index for component {entityIndex.Id}!",
                "Each component can have only one index.");
        }

        _watchers[entityIndex.Id].Index = entityIndex;
        // Enters the entities that already have the component; later changes arrive through
        // OnAdded, OnReplaced and OnRemoved.
        foreach (var entity in _entities)
        {
            if (entity.HasComponent(entityIndex.Id))
                entityIndex.Add(entity, entity.GetComponent(entityIndex.Id));
        }
    }

    public EntityIndex<TEntity> GetEntityIndex(int id) =>
        _watchers[id].Index ?? throw new EntityException($"{Info.Name} has no entity index for component {id}!",
            "Add it with AddEntityIndex() before you use it.");

    public override void DestroyAllEntities()
    {
        // Iterates over a copy, because OnDestroyed removes entities from the set.
        foreach (var entity in _entities.ToArray())
        {
            // Destroying one entity may have destroyed others.
            if (entity.IsEnabled)
                entity.Destroy();
        }
    }

    public override void ResetCreationIndex()
    {
        // Living entities are told apart by their indices, so these can't start again.
        if (_entities.Count == 0)
            _nextCreationIndex = 0;
    }

    public override void Reset()
    {
        // Has to come before the events are cleared, so that handlers still hear of the entities
        // destroyed here.
        base.Reset();
        EntityCreated = null;
        EntityDestroyed = null;
    }

    internal override void OnAdded(Entity entity, int index, IComponent component)
    {
        var typedEntity = (TEntity)entity;
        var watchers = _watchers[index];
        // Groups come first, then collectors and the index. The entity raises its own
        // ComponentAdded only after this method, so its listeners find all of them up to date.
        watchers.Refresh(typedEntity);
        watchers.Collect(typedEntity, ComponentChange.Added);
        watchers.Index?.Add(typedEntity, component);
    }

    internal override void OnReplaced(Entity entity, int index, IComponent previous, IComponent component)
    {
        var typedEntity = (TEntity)entity;
        var watchers = _watchers[index];
        // A replacement counts as added. Groups aren't refreshed, since the entity has the same
        // kinds of components as before.
        watchers.Collect(typedEntity, ComponentChange.Added);
        if (watchers.Index is not { } entityIndex)
            return;

        entityIndex.Remove(typedEntity, previous);
        entityIndex.Add(typedEntity, component);
    }

    internal override void OnRemoved(Entity entity, int index, IComponent component)
    {
        var typedEntity = (TEntity)entity;
        var watchers = _watchers[index];
        watchers.Refresh(typedEntity);
        watchers.Collect(typedEntity, ComponentChange.Removed);
        // The component is passed along because the entity's slot is already empty. It goes back
        // to the pool only after this call.
        watchers.Index?.Remove(typedEntity, component);
    }

    internal override void OnDestroyed(Entity entity)
    {
        var typedEntity = (TEntity)entity;
        _entities.Remove(typedEntity);
        // Groups and indices have already followed through OnRemoved, as the components were
        // detached before. Collectors may still hold the entity from earlier changes, so it is
        // dropped here.
        foreach (var collector in _collectors)
            collector.Drop(typedEntity);
        EntityDestroyed?.Invoke(typedEntity);
    }

    /// <summary>
    /// Called when the last owner releases the entity, which can be long after its destruction.
    /// Until then the object isn't reused, so owners never see it turn into another entity.
    /// </summary>
    internal override void OnReleased(Entity entity) => _reusableEntities.Push((TEntity)entity);

    /// <summary>Marks a new entity, or destroys the marked one, for flags that only one entity can have.</summary>
    protected void SetUnique(TEntity? existing, bool shouldExist, Action<TEntity> mark)
    {
        // Nothing happens if the state is already right. Clearing the flag destroys the whole
        // entity, including its other components.
        var exists = existing is not null;
        if (exists == shouldExist)
            return;

        if (existing is null)
            mark(CreateEntity());
        else
            existing.Destroy();
    }

    /// <summary>Everything that has to follow the changes of one component.</summary>
    private sealed class Watchers
    {
        public readonly List<Group<TEntity>> Groups = [];
        public readonly List<Collector<TEntity>> Collectors = [];

        public EntityIndex<TEntity>? Index { get; set; }

        public void Refresh(TEntity entity)
        {
            foreach (var group in Groups)
                group.Refresh(entity);
        }

        public void Collect(TEntity entity, ComponentChange change)
        {
            // Collectors filter by kind of change themselves and ignore disabled entities, so the
            // removals during Destroy aren't collected.
            foreach (var collector in Collectors)
                collector.Collect(entity, change);
        }
    }
}
