namespace Engine.Entities;

/// <summary>
/// A game entity, which consists of components: at most one for each index of its context. The typed
/// accessors of the game's entity classes are based on the methods here.
/// </summary>
public abstract class Entity
{
    private readonly List<object> _owners = [];
    private IComponent?[] _components = [];
    private Context? _context;

    protected Entity(EntityId id) => Id = id;

    public event Action<Entity, int, IComponent>? ComponentAdded;

    /// <summary>
    /// Gets the previous component and the new one. They are the same if the component was changed in place.
    /// </summary>
    public event Action<Entity, int, IComponent, IComponent>? ComponentReplaced;

    public event Action<Entity, int, IComponent>? ComponentRemoved;

    /// <summary>Raised while the entity still has its components.</summary>
    public event Action<Entity>? BeforeDestroy;

    /// <summary>Raised when the entity is disabled and has no components any more.</summary>
    public event Action<Entity>? AfterDestroy;

    public EntityId Id { get; private set; }

    public int CreationIndex => Id.CreationIndex;

    /// <summary>Whether the entity exists. False as soon as it is destroyed.</summary>
    public bool IsEnabled { get; private set; }

    private Context Context => _context ?? throw new InvalidOperationException($"{GetType().Name} isn't in a context");

    public bool HasComponent(int index) => _components[index] is not null;

    public IComponent GetComponent(int index) => _components[index] ?? throw CreateAbsentError(index);

    /// <summary>
    /// A component from the pool or a new one. It isn't on any entity yet, and may still have old values.
    /// </summary>
    public IComponent CreateComponent(int index, Type type) => Context.CreateComponent(index, type);

    public T CreateComponent<T>(int index) where T : class, IComponent, new() =>
        (T?)Context.TakeFromPool(index) ?? new T();

    public void AddComponent(int index, IComponent component)
    {
        if (!IsEnabled)
            throw new EntityNotEnabledException($"Cannot add component '{NameOf(index)}' to {this}!");
        if (_components[index] is not null)
        {
            throw new ComponentPresentException(index, $"Cannot add component '{NameOf(index)}' to {this}!",
                "You should check if an entity already has the component before adding it "
                + "or use entity.ReplaceComponent().");
        }

        _components[index] = component;
        Context.OnAdded(this, index, component);
        ComponentAdded?.Invoke(this, index, component);
    }

    /// <summary>
    /// Replaces the existing component, or adds a new one. Pass the existing one to notify listeners that its values
    /// have changed.
    /// </summary>
    public void ReplaceComponent(int index, IComponent component)
    {
        if (!IsEnabled)
            throw new EntityNotEnabledException($"Cannot replace component '{NameOf(index)}' on {this}!");

        if (_components[index] is not { } previous)
        {
            AddComponent(index, component);
            return;
        }

        _components[index] = component;
        Context.OnReplaced(this, index, previous, component);
        ComponentReplaced?.Invoke(this, index, previous, component);
        if (component != previous)
            ReturnToPool(index, previous);
    }

    public void RemoveComponent(int index)
    {
        if (!IsEnabled)
            throw new EntityNotEnabledException($"Cannot remove component '{NameOf(index)}' from {this}!");
        if (_components[index] is not { } component)
        {
            throw new ComponentAbsentException(index, $"Cannot remove component '{NameOf(index)}' from {this}!",
                "You should check if an entity has the component before removing it.");
        }

        Detach(index, component);
    }

    public void Destroy()
    {
        if (!IsEnabled)
            throw new EntityNotEnabledException($"Cannot destroy {this}!");

        var creationIndex = CreationIndex;
        BeforeDestroy?.Invoke(this);

        // A handler may already have destroyed it.
        if (!IsEnabled || CreationIndex != creationIndex)
            return;

        IsEnabled = false;
        for (var index = 0; index < _components.Length; index++)
        {
            if (_components[index] is { } component)
                Detach(index, component);
        }

        Context.OnDestroyed(this);
        AfterDestroy?.Invoke(this);

        ComponentAdded = null;
        ComponentReplaced = null;
        ComponentRemoved = null;
        BeforeDestroy = null;
        AfterDestroy = null;
        Release(Context);
    }

    /// <summary>Keeps the entity object from being reused for another entity until the owner releases it.</summary>
    public void Retain(object owner) => _owners.Add(owner);

    public void Release(object owner)
    {
        var index = _owners.Count - 1;
        while (index >= 0 && !ReferenceEquals(_owners[index], owner))
            index--;
        if (index < 0)
            throw new EntityException($"{this} isn't retained by {owner}!", "Only an owner can release an entity.");

        _owners.RemoveAt(index);
        if (_owners.Count == 0)
            Context.OnReleased(this);
    }

    public override string ToString()
    {
        var names = new List<string>();
        for (var index = 0; index < _components.Length; index++)
        {
            if (_components[index] is not null)
                names.Add(NameOf(index));
        }

        return $"{GetType().Name}_{CreationIndex}({string.Join(", ", names)})";
    }

    internal void Enable(Context context, EntityId id)
    {
        if (_context is null)
        {
            _context = context;
            _components = new IComponent?[context.Info.ComponentNames.Count];
        }

        Id = id;
        IsEnabled = true;
        Retain(context);
    }

    /// <summary>
    /// Adds a copy of the component to this entity, or replaces the existing one with it. Flags are simply set.
    /// </summary>
    public abstract void CopyComponentTo(IComponent? component);

    /// <param name="sharedComponent">Used if the pool is empty. Flags have no values, so all entities can share it.</param>
    protected void SetFlag(int index, bool isSet, IComponent sharedComponent)
    {
        if (isSet == HasComponent(index))
            return;

        if (isSet)
            AddComponent(index, Context.TakeFromPool(index) ?? sharedComponent);
        else
            RemoveComponent(index);
    }

    protected IDisposable Subscribe<TListener, TDelegate>(
        int index, TDelegate callback, Action<int, TDelegate> unsubscribe)
        where TListener : ListenerComponent<TDelegate>, new()
        where TDelegate : Delegate
    {
        var listener = HasComponent(index) ? (TListener)GetComponent(index) : CreateComponent<TListener>(index);
        listener.Add(callback);
        ReplaceComponent(index, listener);
        return new ListenerSubscription<TDelegate>(CreationIndex, callback, unsubscribe);
    }

    /// <param name="creationIndex">Nothing happens if the entity with this index no longer exists.</param>
    protected void Unsubscribe<TDelegate>(int index, int creationIndex, TDelegate callback) where TDelegate : Delegate
    {
        if (!IsEnabled || CreationIndex != creationIndex)
            return;

        var listener = (ListenerComponent<TDelegate>)GetComponent(index);
        listener.Remove(callback);
        if (listener.IsEmpty)
            RemoveComponent(index);
        else
            ReplaceComponent(index, listener);
    }

    /// <summary>A new list with the same items; null stays null.</summary>
    protected static List<T> CopyList<T>(List<T>? list) => list is null ? null! : [.. list];

    private protected IComponent? Slot(int index) => _components[index];

    private protected int SlotCount => _components.Length;

    private protected string NameOf(int index) => Context.Info.ComponentNames[index];

    private void Detach(int index, IComponent component)
    {
        _components[index] = null;
        Context.OnRemoved(this, index, component);
        ComponentRemoved?.Invoke(this, index, component);
        ReturnToPool(index, component);
    }

    private void ReturnToPool(int index, IComponent component)
    {
        (component as IDisposable)?.Dispose();
        Context.GiveToPool(index, component);
    }

    // PERF: a separate method, so that GetComponent can be inlined.
    private ComponentAbsentException CreateAbsentError(int index) =>
        new(index, $"Cannot get component '{NameOf(index)}' from {this}!",
            "You should check if an entity has the component before getting it.");
}

/// <summary>
/// Adds what needs to know the entity's own class: copying components between entities of the same kind.
/// </summary>
public abstract class Entity<TSelf>(EntityId id) : Entity(id) where TSelf : Entity<TSelf>
{
    /// <summary>Copies all components. Throws if the other entity already has one of them.</summary>
    public void CopyTo(TSelf copyToEntity)
    {
        for (var index = 0; index < SlotCount; index++)
        {
            if (Slot(index) is not { } component)
                continue;
            if (copyToEntity.HasComponent(index))
            {
                throw new ComponentPresentException(index,
                    $"Cannot copy component '{NameOf(index)}' to {copyToEntity}!",
                    "If replacement is intended, please call CopyTo() with `replaceExisting` set to true.");
            }

            copyToEntity.CopyComponentTo(component);
        }
    }

    public void CopyTo(TSelf copyToEntity, bool replaceExisting)
    {
        for (var index = 0; index < SlotCount; index++)
            CopyTo(copyToEntity, replaceExisting, index);
    }

    public void CopyTo(TSelf copyToEntity, bool replaceExisting, int[] indices)
    {
        foreach (var index in indices)
            CopyTo(copyToEntity, replaceExisting, index);
    }

    private void CopyTo(TSelf copyToEntity, bool replaceExisting, int index)
    {
        if (Slot(index) is { } component && (replaceExisting || !copyToEntity.HasComponent(index)))
            copyToEntity.CopyComponentTo(component);
    }
}
