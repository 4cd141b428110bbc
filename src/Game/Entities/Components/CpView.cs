/*
 * Fetches the values from the entity's component, then lets the subclass subscribe to the entity.
 */
namespace Game.Entities;

/// <summary>Shows a component of an entity, whose values were defined on the scene object.</summary>
public abstract class CpView<TEntity, TComponent, TValue> : SceneComponent, ICpView
    where TEntity : Entity
    where TComponent : EpComponent<TValue>
    where TValue : class
{
    private TValue? _value;

    public TValue Value
    {
        get => _value ?? throw new InvalidOperationException($"[{GetType().Name}] isn't subscribed to an entity yet");
        set => _value = value;
    }

    protected abstract int ComponentIndex { get; }

    /// <summary>
    /// The component must already be on the entity. Value is set first, so that the typed Subscribe
    /// can read it; before that, reading it throws.
    /// </summary>
    void ICpView.Subscribe(Entity entity)
    {
        Value = ((TComponent)entity.GetComponent(ComponentIndex)).Values;
        Subscribe((TEntity)entity);
    }

    protected abstract void Subscribe(TEntity entity);
}
