using System.Diagnostics.CodeAnalysis;

namespace Game.Entities;

/// <summary>
/// Creates an entity from the features of a scene object. To remove both, destroy the entity: if the object is destroyed
/// first, the entity remains.
/// </summary>
public class EntityPresent : LinkableView<GameEntity>
{
    private List<ICpInit>? _componentInitializers;

    /// <summary>Whether the object is destroyed with its entity.</summary>
    public bool AutoDestroy { get; set; } = true;

    /// <summary>Called when the entity is complete.</summary>
    public Action? OnEntityCreateEvents { get; set; }

    /// <summary>Called when the entity is destroyed, while it can still be read. Not called when the level is closed.</summary>
    public Action? OnEntityDestroyEvents { get; set; }

    /// <summary>The object components that become part of the entity.</summary>
    public ObjectComponent[] Components { get; set; } = [];

    /// <summary>
    /// The enabled features of the object. Registered on first use, since objects that were never active have features too.
    /// </summary>
    private List<ICpInit> ComponentInitializers
    {
        get
        {
            if (_componentInitializers is null)
            {
                _componentInitializers = [];
                RegisterInitializers();
            }

            return _componentInitializers;
        }
    }

    public void RegisterInitializer(ICpInit cpInit)
    {
        if (cpInit.Enabled)
            ComponentInitializers.Add(cpInit);
    }

    /// <summary>Returns the values of a feature, even before the entity exists.</summary>
    public bool TryGetComponentValue<TValue>([NotNullWhen(true)] out TValue? value)
        where TValue : class
    {
        foreach (var initializer in ComponentInitializers)
        {
            if (initializer.Value is not TValue componentValue)
                continue;

            value = componentValue;
            return true;
        }

        value = null;
        return false;
    }

    /// <param name="delay">Seconds of game time.</param>
    public void DestroyAfterDelay(float delay) =>
        Loop.Module<Timers>().After(delay, Object.Destroy).EndWith(this);

    /// <summary>Called to register the features of the object.</summary>
    protected virtual void RegisterInitializers()
    {
    }

    protected override void Subscribe(GameEntity entity, Subscriptions unsubscribe)
    {
        entity.AddTransform(Transform);
        foreach (var initializer in ComponentInitializers)
            initializer.Initialize(entity);
        foreach (var component in Components)
        {
            component.Entity = entity;
            component.Init();
        }

        // Views can access any component, so they are initialized after all components.
        foreach (var initializer in ComponentInitializers)
            initializer.Subscribe(entity);
        OnEntityCreateEvents?.Invoke();
    }

    protected override void OnClear()
    {
        if (Object.Scene is { IsClosing: true })
            return;

        OnEntityDestroyEvents?.Invoke();
        if (AutoDestroy)
            Object.Destroy();
    }
}
