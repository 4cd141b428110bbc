// Written by tools/EcsGen from components.txt: change it there.
#nullable enable
using Engine.Entities;
using Game.Buffs;
using Game.Entities;

/// <summary>
/// Turns component changes on buffs into calls on subscribed delegates. BuffEventSystems adds the
/// three event systems; each gives its base class a watched component, the Added change and the
/// listener component to use. The base comes back through Call with the listener entity, the
/// changed entity and the watched component, and Call fires the delegate kept in the listener's
/// component.
/// </summary>
public delegate void OnBuffAnyApplied(BuffEntity entity);

public sealed class AnyAppliedListenerComponent : ListenerComponent<OnBuffAnyApplied>
{
    /// <summary>
    /// Does nothing while Delegate is null, so a listener component without subscribers can stay on
    /// its entity.
    /// </summary>
    public void Invoke(BuffEntity entity) => Delegate?.Invoke(entity);
}

public delegate void OnBuffDestroyed(BuffEntity entity);

public sealed class BuffDestroyedListenerComponent : ListenerComponent<OnBuffDestroyed>
{
    public void Invoke(BuffEntity entity) => Delegate?.Invoke(entity);
}

public delegate void OnBuffDuration(BuffEntity entity, float seconds);

public sealed class DurationListenerComponent : ListenerComponent<OnBuffDuration>
{
    public void Invoke(BuffEntity entity, float seconds) => Delegate?.Invoke(entity, seconds);
}

public sealed class AnyAppliedEventSystem(BuffContext context)
    : AnyEventSystem<BuffEntity>(context, BuffComponentsLookup.Applied, ComponentChange.Added,
        BuffComponentsLookup.AnyAppliedListener)
{
    /// <summary>
    /// The delegate gets the buff that gained Applied, not the entity that holds the listener.
    /// </summary>
    protected override void Call(BuffEntity listener, BuffEntity changed, IComponent? watched) =>
        listener.AnyAppliedListener.Invoke(changed);
}

public sealed class BuffDestroyedEventSystem(BuffContext context)
    : SelfEventSystem<BuffEntity>(context, BuffComponentsLookup.Destroyed, ComponentChange.Added,
        BuffComponentsLookup.BuffDestroyedListener)
{
    protected override void Call(BuffEntity listener, BuffEntity changed, IComponent? watched) =>
        listener.BuffDestroyedListener.Invoke(changed);
}

public sealed class DurationEventSystem(BuffContext context)
    : SelfEventSystem<BuffEntity>(context, BuffComponentsLookup.Duration, ComponentChange.Added,
        BuffComponentsLookup.DurationListener)
{
    /// <summary>
    /// Seconds comes from the watched component handed in, not from a new read of changed.Duration;
    /// a null watched would throw here.
    /// </summary>
    protected override void Call(BuffEntity listener, BuffEntity changed, IComponent? watched) =>
        listener.DurationListener.Invoke(changed, ((DurationComponent)watched!).Seconds);
}

public sealed class BuffEventSystems : Feature
{
    public BuffEventSystems(BuffContext context)
    {
        Add(new AnyAppliedEventSystem(context));
        Add(new BuffDestroyedEventSystem(context));
        Add(new DurationEventSystem(context));
    }
}
