// Written by tools/EcsGen from components.txt: change it there.
#nullable enable
using Engine.Entities;
using Game.Entities;
using Game.Shop;

/// <summary>
/// Carries changes of an offer's components to the callbacks subscribed on OfferEntity. Each kind
/// of event has a delegate, a listener component that stores the callbacks on an entity, and a
/// system that watches one component index. When the watched change happens, the system's Call
/// takes the listener component from the listening entity and invokes it with the changed one.
/// Systems based on AnyEventSystem report changes of any offer, those based on SelfEventSystem only
/// to the offer that changed. OfferEventSystems bundles them all.
/// </summary>
public delegate void OnOfferAnyActive(OfferEntity entity);

public sealed class AnyActiveListenerComponent : ListenerComponent<OnOfferAnyActive>
{
    /// <summary>
    /// Delegate can be null when nobody is subscribed; the call then does nothing.
    /// </summary>
    public void Invoke(OfferEntity entity) => Delegate?.Invoke(entity);
}

public delegate void OnOfferAnyActiveRemoved(OfferEntity entity);

public sealed class AnyActiveRemovedListenerComponent : ListenerComponent<OnOfferAnyActiveRemoved>
{
    public void Invoke(OfferEntity entity) => Delegate?.Invoke(entity);
}

public delegate void OnOfferAnyOpen(OfferEntity entity);

public sealed class AnyOpenListenerComponent : ListenerComponent<OnOfferAnyOpen>
{
    public void Invoke(OfferEntity entity) => Delegate?.Invoke(entity);
}

public delegate void OnOfferAnyOpenRemoved(OfferEntity entity);

public sealed class AnyOpenRemovedListenerComponent : ListenerComponent<OnOfferAnyOpenRemoved>
{
    public void Invoke(OfferEntity entity) => Delegate?.Invoke(entity);
}

/// <summary>
/// Passes the seconds along, so that a callback need not read the component from the entity.
/// </summary>
public delegate void OnOfferAnyStartTime(OfferEntity entity, long seconds);

public sealed class AnyStartTimeListenerComponent : ListenerComponent<OnOfferAnyStartTime>
{
    public void Invoke(OfferEntity entity, long seconds) => Delegate?.Invoke(entity, seconds);
}

public delegate void OnOfferDestroyed(OfferEntity entity);

public sealed class OfferDestroyedListenerComponent : ListenerComponent<OnOfferDestroyed>
{
    public void Invoke(OfferEntity entity) => Delegate?.Invoke(entity);
}

public delegate void OnOfferOpen(OfferEntity entity);

public sealed class OpenListenerComponent : ListenerComponent<OnOfferOpen>
{
    public void Invoke(OfferEntity entity) => Delegate?.Invoke(entity);
}

public delegate void OnOfferOpenRemoved(OfferEntity entity);

public sealed class OpenRemovedListenerComponent : ListenerComponent<OnOfferOpenRemoved>
{
    public void Invoke(OfferEntity entity) => Delegate?.Invoke(entity);
}

public delegate void OnOfferTimeReminder(OfferEntity entity, long seconds);

public sealed class TimeReminderListenerComponent : ListenerComponent<OnOfferTimeReminder>
{
    public void Invoke(OfferEntity entity, long seconds) => Delegate?.Invoke(entity, seconds);
}

/// <summary>
/// The first index is the component that is watched, the last one the place of the callbacks. The
/// last must match the property that Call reads, or Call would look for a component that the
/// listener need not have.
/// </summary>
public sealed class AnyActiveEventSystem(OfferContext context)
    : AnyEventSystem<OfferEntity>(context, OfferComponentsLookup.Active, ComponentChange.Added,
        OfferComponentsLookup.AnyActiveListener)
{
    /// <summary>
    /// The listener holds the callback, and changed is the offer that became active. They can be
    /// two different entities.
    /// </summary>
    protected override void Call(OfferEntity listener, OfferEntity changed, IComponent? watched) =>
        listener.AnyActiveListener.Invoke(changed);
}

/// <summary>
/// Watches the same index as AnyActiveEventSystem, but for removal. It reports real removals only,
/// whereas the first call on subscribing also covers offers that never were active.
/// </summary>
public sealed class AnyActiveRemovedEventSystem(OfferContext context)
    : AnyEventSystem<OfferEntity>(context, OfferComponentsLookup.Active, ComponentChange.Removed,
        OfferComponentsLookup.AnyActiveRemovedListener)
{
    protected override void Call(OfferEntity listener, OfferEntity changed, IComponent? watched) =>
        listener.AnyActiveRemovedListener.Invoke(changed);
}

public sealed class OfferDestroyedEventSystem(OfferContext context)
    : SelfEventSystem<OfferEntity>(context, OfferComponentsLookup.Destroyed, ComponentChange.Added,
        OfferComponentsLookup.OfferDestroyedListener)
{
    protected override void Call(OfferEntity listener, OfferEntity changed, IComponent? watched) =>
        listener.OfferDestroyedListener.Invoke(changed);
}

public sealed class AnyStartTimeEventSystem(OfferContext context)
    : AnyEventSystem<OfferEntity>(context, OfferComponentsLookup.StartTime, ComponentChange.Added,
        OfferComponentsLookup.AnyStartTimeListener)
{
    /// <summary>
    /// The seconds come from the watched component that is handed in, not from changed.StartTime.
    /// It must therefore be present and of this type, which fits a system that watches StartTime
    /// being added.
    /// </summary>
    protected override void Call(OfferEntity listener, OfferEntity changed, IComponent? watched) =>
        listener.AnyStartTimeListener.Invoke(changed, ((StartTimeComponent)watched!).Seconds);
}

public sealed class TimeReminderEventSystem(OfferContext context)
    : SelfEventSystem<OfferEntity>(context, OfferComponentsLookup.TimeReminder, ComponentChange.Added,
        OfferComponentsLookup.TimeReminderListener)
{
    /// <summary>
    /// The cast relies on the watched index given to the base class: with another index there, it
    /// would fail.
    /// </summary>
    protected override void Call(OfferEntity listener, OfferEntity changed, IComponent? watched) =>
        listener.TimeReminderListener.Invoke(changed, ((TimeReminderComponent)watched!).Seconds);
}

/// <summary>
/// Removal leaves no value to report, so only the entity is passed on.
/// </summary>
public sealed class OpenRemovedEventSystem(OfferContext context)
    : SelfEventSystem<OfferEntity>(context, OfferComponentsLookup.Open, ComponentChange.Removed,
        OfferComponentsLookup.OpenRemovedListener)
{
    protected override void Call(OfferEntity listener, OfferEntity changed, IComponent? watched) =>
        listener.OpenRemovedListener.Invoke(changed);
}

public sealed class AnyOpenRemovedEventSystem(OfferContext context)
    : AnyEventSystem<OfferEntity>(context, OfferComponentsLookup.Open, ComponentChange.Removed,
        OfferComponentsLookup.AnyOpenRemovedListener)
{
    protected override void Call(OfferEntity listener, OfferEntity changed, IComponent? watched) =>
        listener.AnyOpenRemovedListener.Invoke(changed);
}

public sealed class OpenEventSystem(OfferContext context)
    : SelfEventSystem<OfferEntity>(context, OfferComponentsLookup.Open, ComponentChange.Added,
        OfferComponentsLookup.OpenListener)
{
    protected override void Call(OfferEntity listener, OfferEntity changed, IComponent? watched) =>
        listener.OpenListener.Invoke(changed);
}

public sealed class AnyOpenEventSystem(OfferContext context)
    : AnyEventSystem<OfferEntity>(context, OfferComponentsLookup.Open, ComponentChange.Added,
        OfferComponentsLookup.AnyOpenListener)
{
    protected override void Call(OfferEntity listener, OfferEntity changed, IComponent? watched) =>
        listener.AnyOpenListener.Invoke(changed);
}

/// <summary>
/// Creates one system for each kind of event, all on the same context. A system that is not added
/// here is not run by this feature, and its subscribers would get no more than the first call on
/// subscribing.
/// </summary>
public sealed class OfferEventSystems : Feature
{
    public OfferEventSystems(OfferContext context)
    {
        Add(new AnyActiveEventSystem(context));
        Add(new AnyActiveRemovedEventSystem(context));
        Add(new OfferDestroyedEventSystem(context));
        Add(new AnyStartTimeEventSystem(context));
        Add(new TimeReminderEventSystem(context));
        // For Open, the systems for removal are added before those for adding; for Active it is
        // the other way round.
        Add(new OpenRemovedEventSystem(context));
        Add(new AnyOpenRemovedEventSystem(context));
        Add(new OpenEventSystem(context));
        Add(new AnyOpenEventSystem(context));
    }
}
