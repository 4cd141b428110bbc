namespace Engine.Entities;

/// <summary>
/// A thing of the game that is made of components, one at most for each index of its context. The typed accessors of
/// the game's entity classes stand on the operations here.
/// </summary>
public abstract class Entity
{
    private readonly List<object> _owners = [];
    private IComponent?[] _components = [];
    private Context? _context;

    protected Entity(EntityId id) => Id = id;

    public event Action<Entity, int, IComponent>? ComponentAdded;

    /// <summary>Raised with the component before and the one now. They are the same after a change in place.</summary>
    public event Action<Entity, int, IComponent, IComponent>? ComponentReplaced;

    public event Action<Entity, int, IComponent>? ComponentRemoved;

    /// <summary>Raised while the entity is still whole.</summary>
    public event Action<Entity>? BeforeDestroy;

    /// <summary>Raised when the entity is disabled and empty.</summary>
    public event Action<Entity>? AfterDestroy;

    public EntityId Id { get; private set; }

    public int CreationIndex => Id.CreationIndex;

    /// <summary>False from the moment in which the entity is destroyed.</summary>
    public bool IsEnabled { get; private set; }

    private Context Context => _context ?? throw new InvalidOperationException($"{GetType().Name} is in no context");

    public bool HasComponent(int index) => _components[index] is not null;

    public IComponent GetComponent(int index) => _components[index] ?? throw Absent(index);

    /// <summary>A component from the pool or a new one: on no entity yet, and maybe with old values.</summary>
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
    /// Puts the component in place of the present one, or adds it. The present one itself may be given: that only tells
    /// everybody that its values have changed.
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
            GiveBack(index, previous);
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

        TakeOff(index, component);
    }

    public void Destroy()
    {
        if (!IsEnabled)
            throw new EntityNotEnabledException($"Cannot destroy {this}!");
        var creationIndex = CreationIndex;
        BeforeDestroy?.Invoke(this);
        // A handler may have been quicker.
        if (!IsEnabled || CreationIndex != creationIndex)
            return;
        IsEnabled = false;
        for (var index = 0; index < _components.Length; index++)
        {
            if (_components[index] is { } component)
                TakeOff(index, component);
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

    /// <summary>Keeps the entity object from being used for another entity until the owner releases it.</summary>
    public void Retain(object owner) => _owners.Add(owner);

    public void Release(object owner)
    {
        var at = _owners.Count - 1;
        while (at >= 0 && !ReferenceEquals(_owners[at], owner))
            at--;
        if (at < 0)
            throw new EntityException($"{this} isn't retained by {owner}!", "Only an owner can release an entity.");
        _owners.RemoveAt(at);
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

    protected void SetFlag(int index, bool value, IComponent shared)
    {
        if (value == HasComponent(index))
            return;
        if (value)
            AddComponent(index, Context.TakeFromPool(index) ?? shared);
        else
            RemoveComponent(index);
    }

    protected IDisposable Subscribe<TListener, TDelegate>(
        int index, TDelegate value, Action<int, TDelegate> unsubscribe)
        where TListener : ListenerComponent<TDelegate>, new()
        where TDelegate : Delegate
    {
        var listener = HasComponent(index) ? (TListener)GetComponent(index) : CreateComponent<TListener>(index);
        listener.Add(value);
        ReplaceComponent(index, listener);
        return new ListenerSubscription<TDelegate>(CreationIndex, value, unsubscribe);
    }

    /// <param name="creationIndex">Nothing happens if the entity of this index is gone.</param>
    protected void Unsubscribe<TDelegate>(int index, int creationIndex, TDelegate value) where TDelegate : Delegate
    {
        if (!IsEnabled || CreationIndex != creationIndex)
            return;
        var listener = (ListenerComponent<TDelegate>)GetComponent(index);
        listener.Remove(value);
        if (listener.IsEmpty)
            RemoveComponent(index);
        else
            ReplaceComponent(index, listener);
    }

    private string NameOf(int index) => Context.Info.ComponentNames[index];

    private void TakeOff(int index, IComponent component)
    {
        _components[index] = null;
        Context.OnRemoved(this, index, component);
        ComponentRemoved?.Invoke(this, index, component);
        GiveBack(index, component);
    }

    private void GiveBack(int index, IComponent component)
    {
        (component as IDisposable)?.Dispose();
        Context.GiveToPool(index, component);
    }

    // PERF: apart, so that the reading of components can be inlined.
    private ComponentAbsentException Absent(int index) =>
        new(index, $"Cannot get component '{NameOf(index)}' from {this}!",
            "You should check if an entity has the component before getting it.");
}
