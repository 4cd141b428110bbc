// Written by tools/EcsGen from components.txt: change it there.
#nullable enable
using Engine.Entities;
using Game.Buffs;
using Game.Entities;

public delegate void OnAttributeDestroyed(AttributeEntity entity);

/// <summary>
/// Keeps the subscribers as a component of the entity, in the slot AttributeDestroyedListener.
/// </summary>
public sealed class AttributeDestroyedListenerComponent : ListenerComponent<OnAttributeDestroyed>
{
    /// <summary>
    /// Does nothing if nobody has subscribed, as the delegate is null then.
    /// </summary>
    public void Invoke(AttributeEntity entity) => Delegate?.Invoke(entity);
}

/// <summary>
/// Reacts to Destroyed being added, not to its removal.
/// </summary>
public sealed class AttributeDestroyedEventSystem(AttributeContext context)
    : SelfEventSystem<AttributeEntity>(context, AttributeComponentsLookup.Destroyed, ComponentChange.Added,
        AttributeComponentsLookup.AttributeDestroyedListener)
{
    /// <summary>
    /// The watched component is left out of the call, since a flag has no value to report.
    /// </summary>
    protected override void Call(AttributeEntity listener, AttributeEntity changed, IComponent? watched) =>
        listener.AttributeDestroyedListener.Invoke(changed);
}

public sealed class AttributeEventSystems : Feature
{
    public AttributeEventSystems(AttributeContext context)
    {
        Add(new AttributeDestroyedEventSystem(context));
    }
}
