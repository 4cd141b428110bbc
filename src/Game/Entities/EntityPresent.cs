using System.Diagnostics.CodeAnalysis;

namespace Game.Entities;

/// <summary>
/// Turns a world object into an entity that is put together from the object's features. End the entity rather than the
/// object: an entity whose object went first stays behind.
/// </summary>
public class EntityPresent : LinkableView<GameEntity>
{
    private List<ICpInit>? _componentInitializers;

    /// <summary>The object goes with its entity.</summary>
    public bool AutoDestroy { get; set; } = true;

    /// <summary>Called when the entity is complete.</summary>
    public Action? OnEntityCreateEvents { get; set; }

    /// <summary>Called when the entity goes, while it can still be read; not when the whole level is left.</summary>
    public Action? OnEntityDestroyEvents { get; set; }

    /// <summary>The object components that become part of the entity.</summary>
    public ObjectComponent[] Components { get; set; } = [];

    // Asked for rather than filled on creation: an object that was never active has its features too.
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

    /// <summary>Finds the values of a feature, also before there is an entity.</summary>
    public bool TryGetComponentValue<TValue>([NotNullWhen(true)] out TValue? value)
        where TValue : class
    {
        foreach (var initializer in ComponentInitializers)
        {
            if (initializer.Value is not TValue found)
                continue;
            value = found;
            return true;
        }

        value = null;
        return false;
    }

    /// <param name="delay">Seconds of game time.</param>
    public void DestroyAfterDelay(float delay) =>
        Loop.Module<Timers>().After(delay, Object.Destroy).EndWith(this);

    /// <summary>Subclasses register their features here.</summary>
    protected virtual void RegisterInitializers()
    {
    }

    protected override void Subscribe(GameEntity entity, UnsubscribeEvent unsubscribe)
    {
        entity.AddTransform(Transform);
        foreach (var initializer in ComponentInitializers)
            initializer.Initialize(entity);
        foreach (var component in Components)
        {
            component.Entity = entity;
            component.Init();
        }

        // Views may look at any component, so they follow when all are there.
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
