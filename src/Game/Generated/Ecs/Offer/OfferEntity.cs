// Written by tools/EcsGen from components.txt: change it there.
#nullable enable
using Engine.Entities;
using Game.Entities;
using Game.Shop;

/// <summary>
/// Gives typed access to the components of one offer, which the base class keeps under the indices
/// of OfferComponentsLookup. Flags such as IsOpen are set through SetFlag with a shared instance,
/// while values such as Priority get a component from CreateComponent that is filled and then
/// attached. Callbacks are kept in listener components on the entity where they were subscribed.
/// The event systems find them there and call them when a watched component changes, so a Subscribe
/// method registers a callback and makes at most one first call itself.
/// </summary>
public sealed class OfferEntity(EntityId id) : Entity(id), IDestroyedEntity
{
    /// <summary>
    /// One instance of each flag component serves all offers, so it must not hold anything that
    /// belongs to a single offer. Whether the flag is set is told by HasComponent alone.
    /// </summary>
    public static readonly ActiveComponent ActiveComponent = new();
    public static readonly DestroyedComponent DestroyedComponent = new();
    public static readonly NewComponent NewComponent = new();
    public static readonly OpenComponent OpenComponent = new();
    public static readonly PurchasedComponent PurchasedComponent = new();
    public static readonly StaticComponent StaticComponent = new();
    public static readonly WaitShowComponent WaitShowComponent = new();

    /// <summary>
    /// The result is not nullable, so check HasAnyActiveListener first. AnyActiveEventSystem reads
    /// the callbacks through this property.
    /// </summary>
    public AnyActiveListenerComponent AnyActiveListener =>
        (AnyActiveListenerComponent)GetComponent(OfferComponentsLookup.AnyActiveListener);

    public bool HasAnyActiveListener => HasComponent(OfferComponentsLookup.AnyActiveListener);

    /// <summary>
    /// Registers for Active on any offer; this entity only holds the callback. The entity passed to
    /// it later is the one that changed, which may be another offer.
    /// </summary>
    public IDisposable SubscribeAnyActive(OnOfferAnyActive value, bool invokeOnSubscribe)
    {
        var handle = Subscribe<AnyActiveListenerComponent, OnOfferAnyActive>(OfferComponentsLookup.AnyActiveListener, value, UnsubscribeAnyActive);
        // The first call looks at this entity only. If another offer is active and this one is
        // not, the callback is registered but not called now.
        if (invokeOnSubscribe && HasComponent(OfferComponentsLookup.Active))
            value(this);
        return handle;
    }

    /// <summary>
    /// Also handed to Subscribe as the method that undoes the registration, so its parameters must
    /// keep fitting there. The index has to be the one that SubscribeAnyActive registers under.
    /// </summary>
    public void UnsubscribeAnyActive(int creationIndex, OnOfferAnyActive value) =>
        Unsubscribe(OfferComponentsLookup.AnyActiveListener, creationIndex, value);

    public AnyActiveRemovedListenerComponent AnyActiveRemovedListener =>
        (AnyActiveRemovedListenerComponent)GetComponent(OfferComponentsLookup.AnyActiveRemovedListener);

    public bool HasAnyActiveRemovedListener => HasComponent(OfferComponentsLookup.AnyActiveRemovedListener);

    public IDisposable SubscribeAnyActiveRemoved(OnOfferAnyActiveRemoved value, bool invokeOnSubscribe)
    {
        var handle = Subscribe<AnyActiveRemovedListenerComponent, OnOfferAnyActiveRemoved>(OfferComponentsLookup.AnyActiveRemovedListener, value, UnsubscribeAnyActiveRemoved);
        // Here absence counts: an offer that was never active also gets the first call, although
        // nothing was removed from it.
        if (invokeOnSubscribe && !HasComponent(OfferComponentsLookup.Active))
            value(this);
        return handle;
    }

    public void UnsubscribeAnyActiveRemoved(int creationIndex, OnOfferAnyActiveRemoved value) =>
        Unsubscribe(OfferComponentsLookup.AnyActiveRemovedListener, creationIndex, value);

    public AnyOpenListenerComponent AnyOpenListener =>
        (AnyOpenListenerComponent)GetComponent(OfferComponentsLookup.AnyOpenListener);

    public bool HasAnyOpenListener => HasComponent(OfferComponentsLookup.AnyOpenListener);

    /// <summary>
    /// Differs from SubscribeOpen in its listener index: this one is served by AnyOpenEventSystem
    /// and hears of all offers, the other hears only of this one.
    /// </summary>
    public IDisposable SubscribeAnyOpen(OnOfferAnyOpen value, bool invokeOnSubscribe)
    {
        var handle = Subscribe<AnyOpenListenerComponent, OnOfferAnyOpen>(OfferComponentsLookup.AnyOpenListener, value, UnsubscribeAnyOpen);
        if (invokeOnSubscribe && HasComponent(OfferComponentsLookup.Open))
            value(this);
        return handle;
    }

    public void UnsubscribeAnyOpen(int creationIndex, OnOfferAnyOpen value) =>
        Unsubscribe(OfferComponentsLookup.AnyOpenListener, creationIndex, value);

    public AnyOpenRemovedListenerComponent AnyOpenRemovedListener =>
        (AnyOpenRemovedListenerComponent)GetComponent(OfferComponentsLookup.AnyOpenRemovedListener);

    public bool HasAnyOpenRemovedListener => HasComponent(OfferComponentsLookup.AnyOpenRemovedListener);

    public IDisposable SubscribeAnyOpenRemoved(OnOfferAnyOpenRemoved value, bool invokeOnSubscribe)
    {
        var handle = Subscribe<AnyOpenRemovedListenerComponent, OnOfferAnyOpenRemoved>(OfferComponentsLookup.AnyOpenRemovedListener, value, UnsubscribeAnyOpenRemoved);
        // Asks whether this offer is not open now. Other offers that are closed do not lead to a
        // first call.
        if (invokeOnSubscribe && !HasComponent(OfferComponentsLookup.Open))
            value(this);
        return handle;
    }

    public void UnsubscribeAnyOpenRemoved(int creationIndex, OnOfferAnyOpenRemoved value) =>
        Unsubscribe(OfferComponentsLookup.AnyOpenRemovedListener, creationIndex, value);

    public AnyStartTimeListenerComponent AnyStartTimeListener =>
        (AnyStartTimeListenerComponent)GetComponent(OfferComponentsLookup.AnyStartTimeListener);

    public bool HasAnyStartTimeListener => HasComponent(OfferComponentsLookup.AnyStartTimeListener);

    public IDisposable SubscribeAnyStartTime(OnOfferAnyStartTime value, bool invokeOnSubscribe)
    {
        var handle = Subscribe<AnyStartTimeListenerComponent, OnOfferAnyStartTime>(OfferComponentsLookup.AnyStartTimeListener, value, UnsubscribeAnyStartTime);
        // The check comes before StartTime is read for the second argument. It tests presence and
        // not the value, so a start time of 0 seconds is still reported.
        if (invokeOnSubscribe && HasComponent(OfferComponentsLookup.StartTime))
            value(this, StartTime.Seconds);
        return handle;
    }

    public void UnsubscribeAnyStartTime(int creationIndex, OnOfferAnyStartTime value) =>
        Unsubscribe(OfferComponentsLookup.AnyStartTimeListener, creationIndex, value);

    /// <summary>
    /// A change of this flag is what AnyActiveEventSystem and AnyActiveRemovedEventSystem watch, so
    /// setting it can reach callbacks held by other offers.
    /// </summary>
    public bool IsActive
    {
        get => HasComponent(OfferComponentsLookup.Active);
        set => SetFlag(OfferComponentsLookup.Active, value, ActiveComponent);
    }

    public CategoryComponent Category =>
        (CategoryComponent)GetComponent(OfferComponentsLookup.Category);

    public bool HasCategory => HasComponent(OfferComponentsLookup.Category);

    /// <summary>
    /// Category, Guid, Priority and Settings have an Add method but no Replace, unlike the two time
    /// components.
    /// </summary>
    public void AddCategory(string newValue)
    {
        var component = CreateComponent<CategoryComponent>(OfferComponentsLookup.Category);
        // The value is filled in before the component is attached, so code that reacts to
        // AddComponent already finds it.
        component.Value = newValue;
        AddComponent(OfferComponentsLookup.Category, component);
    }

    public bool IsNew
    {
        get => HasComponent(OfferComponentsLookup.New);
        set => SetFlag(OfferComponentsLookup.New, value, NewComponent);
    }

    /// <summary>
    /// OfferContext looks for a single purchased offer. Setting the flag here does not go through
    /// its SetUnique, so the caller must see to it that no second offer has it. The same goes for
    /// IsOpen and IsStatic.
    /// </summary>
    public bool IsPurchased
    {
        get => HasComponent(OfferComponentsLookup.Purchased);
        set => SetFlag(OfferComponentsLookup.Purchased, value, PurchasedComponent);
    }

    /// <summary>
    /// Four event systems watch this flag: for setting and for clearing it, each once for the
    /// offer's own listeners and once for those of any offer.
    /// </summary>
    public bool IsOpen
    {
        get => HasComponent(OfferComponentsLookup.Open);
        set => SetFlag(OfferComponentsLookup.Open, value, OpenComponent);
    }

    public bool IsStatic
    {
        get => HasComponent(OfferComponentsLookup.Static);
        set => SetFlag(OfferComponentsLookup.Static, value, StaticComponent);
    }

    public bool IsWaitShow
    {
        get => HasComponent(OfferComponentsLookup.WaitShow);
        set => SetFlag(OfferComponentsLookup.WaitShow, value, WaitShowComponent);
    }

    public GuidComponent Guid =>
        (GuidComponent)GetComponent(OfferComponentsLookup.Guid);

    public bool HasGuid => HasComponent(OfferComponentsLookup.Guid);

    /// <summary>
    /// The id is kept as plain text. Neither its format nor its uniqueness is checked here.
    /// </summary>
    public void AddGuid(string newValue)
    {
        var component = CreateComponent<GuidComponent>(OfferComponentsLookup.Guid);
        component.Value = newValue;
        AddComponent(OfferComponentsLookup.Guid, component);
    }

    public PriorityComponent Priority =>
        (PriorityComponent)GetComponent(OfferComponentsLookup.Priority);

    public bool HasPriority => HasComponent(OfferComponentsLookup.Priority);

    /// <summary>
    /// Any int is accepted, negative ones and duplicates of other offers' priorities included.
    /// </summary>
    public void AddPriority(int newValue)
    {
        var component = CreateComponent<PriorityComponent>(OfferComponentsLookup.Priority);
        component.Value = newValue;
        AddComponent(OfferComponentsLookup.Priority, component);
    }

    public SettingsComponent Settings =>
        (SettingsComponent)GetComponent(OfferComponentsLookup.Settings);

    public bool HasSettings => HasComponent(OfferComponentsLookup.Settings);

    public void AddSettings(OfferVo newValue)
    {
        var component = CreateComponent<SettingsComponent>(OfferComponentsLookup.Settings);
        component.Value = newValue;
        AddComponent(OfferComponentsLookup.Settings, component);
    }

    public StartTimeComponent StartTime =>
        (StartTimeComponent)GetComponent(OfferComponentsLookup.StartTime);

    public bool HasStartTime => HasComponent(OfferComponentsLookup.StartTime);

    /// <summary>
    /// For an offer without a start time. If it may already have one, use ReplaceStartTime.
    /// </summary>
    public void AddStartTime(long newSeconds)
    {
        var component = CreateComponent<StartTimeComponent>(OfferComponentsLookup.StartTime);
        component.Seconds = newSeconds;
        AddComponent(OfferComponentsLookup.StartTime, component);
    }

    /// <summary>
    /// Hands over a new component instead of changing the present one. Writing to StartTime.Seconds
    /// directly would skip ReplaceComponent, and with it whatever the base class does on a change.
    /// </summary>
    public void ReplaceStartTime(long newSeconds)
    {
        var component = CreateComponent<StartTimeComponent>(OfferComponentsLookup.StartTime);
        component.Seconds = newSeconds;
        ReplaceComponent(OfferComponentsLookup.StartTime, component);
    }

    public TimeReminderComponent TimeReminder =>
        (TimeReminderComponent)GetComponent(OfferComponentsLookup.TimeReminder);

    public bool HasTimeReminder => HasComponent(OfferComponentsLookup.TimeReminder);

    public void AddTimeReminder(long newSeconds)
    {
        var component = CreateComponent<TimeReminderComponent>(OfferComponentsLookup.TimeReminder);
        component.Seconds = newSeconds;
        AddComponent(OfferComponentsLookup.TimeReminder, component);
    }

    /// <summary>
    /// As with the start time, the new seconds travel in a component of their own.
    /// TimeReminderEventSystem watches this index and reports to the listeners of this offer only.
    /// </summary>
    public void ReplaceTimeReminder(long newSeconds)
    {
        var component = CreateComponent<TimeReminderComponent>(OfferComponentsLookup.TimeReminder);
        component.Seconds = newSeconds;
        ReplaceComponent(OfferComponentsLookup.TimeReminder, component);
    }

    /// <summary>
    /// Setting this only marks the offer; nothing here removes the entity.
    /// OfferDestroyedEventSystem watches the mark and tells the offer's own listeners.
    /// </summary>
    public bool IsDestroyed
    {
        get => HasComponent(OfferComponentsLookup.Destroyed);
        set => SetFlag(OfferComponentsLookup.Destroyed, value, DestroyedComponent);
    }

    public OfferDestroyedListenerComponent OfferDestroyedListener =>
        (OfferDestroyedListenerComponent)GetComponent(OfferComponentsLookup.OfferDestroyedListener);

    public bool HasOfferDestroyedListener => HasComponent(OfferComponentsLookup.OfferDestroyedListener);

    public IDisposable SubscribeDestroyed(OnOfferDestroyed value, bool invokeOnSubscribe)
    {
        var handle = Subscribe<OfferDestroyedListenerComponent, OnOfferDestroyed>(OfferComponentsLookup.OfferDestroyedListener, value, UnsubscribeDestroyed);
        // A subscriber who comes after the offer was marked can still learn of it through this
        // call.
        if (invokeOnSubscribe && HasComponent(OfferComponentsLookup.Destroyed))
            value(this);
        return handle;
    }

    public void UnsubscribeDestroyed(int creationIndex, OnOfferDestroyed value) =>
        Unsubscribe(OfferComponentsLookup.OfferDestroyedListener, creationIndex, value);

    public OpenListenerComponent OpenListener =>
        (OpenListenerComponent)GetComponent(OfferComponentsLookup.OpenListener);

    public bool HasOpenListener => HasComponent(OfferComponentsLookup.OpenListener);

    /// <summary>
    /// The callback hears of this offer alone, because OpenEventSystem is a SelfEventSystem. An
    /// offer can have these listeners and those of SubscribeAnyOpen at once, as they lie under
    /// different indices.
    /// </summary>
    public IDisposable SubscribeOpen(OnOfferOpen value, bool invokeOnSubscribe)
    {
        var handle = Subscribe<OpenListenerComponent, OnOfferOpen>(OfferComponentsLookup.OpenListener, value, UnsubscribeOpen);
        if (invokeOnSubscribe && HasComponent(OfferComponentsLookup.Open))
            value(this);
        return handle;
    }

    public void UnsubscribeOpen(int creationIndex, OnOfferOpen value) =>
        Unsubscribe(OfferComponentsLookup.OpenListener, creationIndex, value);

    public OpenRemovedListenerComponent OpenRemovedListener =>
        (OpenRemovedListenerComponent)GetComponent(OfferComponentsLookup.OpenRemovedListener);

    public bool HasOpenRemovedListener => HasComponent(OfferComponentsLookup.OpenRemovedListener);

    public IDisposable SubscribeOpenRemoved(OnOfferOpenRemoved value, bool invokeOnSubscribe)
    {
        var handle = Subscribe<OpenRemovedListenerComponent, OnOfferOpenRemoved>(OfferComponentsLookup.OpenRemovedListener, value, UnsubscribeOpenRemoved);
        // A new offer that was never opened counts as closed, so its subscriber is called at once
        // when invokeOnSubscribe is true.
        if (invokeOnSubscribe && !HasComponent(OfferComponentsLookup.Open))
            value(this);
        return handle;
    }

    public void UnsubscribeOpenRemoved(int creationIndex, OnOfferOpenRemoved value) =>
        Unsubscribe(OfferComponentsLookup.OpenRemovedListener, creationIndex, value);

    public TimeReminderListenerComponent TimeReminderListener =>
        (TimeReminderListenerComponent)GetComponent(OfferComponentsLookup.TimeReminderListener);

    public bool HasTimeReminderListener => HasComponent(OfferComponentsLookup.TimeReminderListener);

    public IDisposable SubscribeTimeReminder(OnOfferTimeReminder value, bool invokeOnSubscribe)
    {
        var handle = Subscribe<TimeReminderListenerComponent, OnOfferTimeReminder>(OfferComponentsLookup.TimeReminderListener, value, UnsubscribeTimeReminder);
        // Without a reminder there are no seconds to pass, so the callback then waits for
        // TimeReminderEventSystem.
        if (invokeOnSubscribe && HasComponent(OfferComponentsLookup.TimeReminder))
            value(this, TimeReminder.Seconds);
        return handle;
    }

    public void UnsubscribeTimeReminder(int creationIndex, OnOfferTimeReminder value) =>
        Unsubscribe(OfferComponentsLookup.TimeReminderListener, creationIndex, value);
}
