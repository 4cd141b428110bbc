// Written by tools/EcsGen from components.txt: change it there.
#nullable enable
using Engine.Entities;
using Game.Buffs;
using Game.Entities;
using Game.Saves;

/// <summary>
/// Gives typed access to the slots of a buff entity. Components with data are written through Add
/// and Replace, which put a newly created component in the slot, while flags share one static
/// instance. The listener slots hold the subscribers to events.
/// </summary>
public sealed class BuffEntity(EntityId id) : Entity<BuffEntity>(id), IDestroyedEntity
{
    /// <summary>
    /// Flags carry no data, so these instances are shared by all buff entities and must stay free
    /// of state.
    /// </summary>
    public static readonly AppliedComponent AppliedComponent = new();
    public static readonly DestroyedComponent DestroyedComponent = new();
    public static readonly LoadedComponent LoadedComponent = new();
    public static readonly SingletonComponent SingletonComponent = new();
    public static readonly WaitVfxComponent WaitVfxComponent = new();

    public AnyAppliedListenerComponent AnyAppliedListener =>
        (AnyAppliedListenerComponent)GetComponent(BuffComponentsLookup.AnyAppliedListener);

    public bool HasAnyAppliedListener => HasComponent(BuffComponentsLookup.AnyAppliedListener);

    public void RemoveAnyAppliedListener() => RemoveComponent(BuffComponentsLookup.AnyAppliedListener);

    /// <summary>
    /// Creates a component without subscribers. SubscribeAnyApplied doesn't go through this method
    /// but hands the slot to the base class.
    /// </summary>
    public void AddAnyAppliedListener() => AddComponent(BuffComponentsLookup.AnyAppliedListener, CreateComponent<AnyAppliedListenerComponent>(BuffComponentsLookup.AnyAppliedListener));

    /// <summary>
    /// Puts back the very component that it reads, so the subscribers stay.
    /// </summary>
    public void ReplaceAnyAppliedListener() => ReplaceComponent(BuffComponentsLookup.AnyAppliedListener, AnyAppliedListener);

    public IDisposable SubscribeAnyApplied(OnBuffAnyApplied value, bool invokeOnSubscribe)
    {
        var handle = Subscribe<AnyAppliedListenerComponent, OnBuffAnyApplied>(BuffComponentsLookup.AnyAppliedListener, value, UnsubscribeAnyApplied);
        // Only looks at this entity. When listeners are kept on the singleton, buffs that were
        // applied earlier on other entities don't cause a call here.
        if (invokeOnSubscribe && HasComponent(BuffComponentsLookup.Applied))
            value(this);
        return handle;
    }

    public void UnsubscribeAnyApplied(int creationIndex, OnBuffAnyApplied value) =>
        Unsubscribe(BuffComponentsLookup.AnyAppliedListener, creationIndex, value);

    public BuffDestroyedListenerComponent BuffDestroyedListener =>
        (BuffDestroyedListenerComponent)GetComponent(BuffComponentsLookup.BuffDestroyedListener);

    public bool HasBuffDestroyedListener => HasComponent(BuffComponentsLookup.BuffDestroyedListener);

    public void RemoveBuffDestroyedListener() => RemoveComponent(BuffComponentsLookup.BuffDestroyedListener);

    public void AddBuffDestroyedListener() => AddComponent(BuffComponentsLookup.BuffDestroyedListener, CreateComponent<BuffDestroyedListenerComponent>(BuffComponentsLookup.BuffDestroyedListener));

    public void ReplaceBuffDestroyedListener() => ReplaceComponent(BuffComponentsLookup.BuffDestroyedListener, BuffDestroyedListener);

    public IDisposable SubscribeDestroyed(OnBuffDestroyed value, bool invokeOnSubscribe)
    {
        var handle = Subscribe<BuffDestroyedListenerComponent, OnBuffDestroyed>(BuffComponentsLookup.BuffDestroyedListener, value, UnsubscribeDestroyed);
        // A buff that is already marked but not yet cleaned up is reported at once, since its flag
        // won't be added again.
        if (invokeOnSubscribe && HasComponent(BuffComponentsLookup.Destroyed))
            value(this);
        return handle;
    }

    public void UnsubscribeDestroyed(int creationIndex, OnBuffDestroyed value) =>
        Unsubscribe(BuffComponentsLookup.BuffDestroyedListener, creationIndex, value);

    public DurationListenerComponent DurationListener =>
        (DurationListenerComponent)GetComponent(BuffComponentsLookup.DurationListener);

    public bool HasDurationListener => HasComponent(BuffComponentsLookup.DurationListener);

    public void RemoveDurationListener() => RemoveComponent(BuffComponentsLookup.DurationListener);

    public void AddDurationListener() => AddComponent(BuffComponentsLookup.DurationListener, CreateComponent<DurationListenerComponent>(BuffComponentsLookup.DurationListener));

    public void ReplaceDurationListener() => ReplaceComponent(BuffComponentsLookup.DurationListener, DurationListener);

    public IDisposable SubscribeDuration(OnBuffDuration value, bool invokeOnSubscribe)
    {
        var handle = Subscribe<DurationListenerComponent, OnBuffDuration>(BuffComponentsLookup.DurationListener, value, UnsubscribeDuration);
        // The check has to come before the read of Duration, which needs a component in the slot.
        // The subscriber gets the seconds left in it at this moment, 5 for example, and not the
        // component.
        if (invokeOnSubscribe && HasComponent(BuffComponentsLookup.Duration))
            value(this, Duration.Seconds);
        return handle;
    }

    public void UnsubscribeDuration(int creationIndex, OnBuffDuration value) =>
        Unsubscribe(BuffComponentsLookup.DurationListener, creationIndex, value);

    public BuffTypeComponent BuffType =>
        (BuffTypeComponent)GetComponent(BuffComponentsLookup.BuffType);

    public bool HasBuffType => HasComponent(BuffComponentsLookup.BuffType);

    public void RemoveBuffType() => RemoveComponent(BuffComponentsLookup.BuffType);

    public void AddBuffType(EBuffType newValue) =>
        AddComponent(BuffComponentsLookup.BuffType, NewBuffType(newValue));

    /// <summary>
    /// Fills a new component instead of changing the present one, so that the change goes through
    /// ReplaceComponent.
    /// </summary>
    public void ReplaceBuffType(EBuffType newValue) =>
        ReplaceComponent(BuffComponentsLookup.BuffType, NewBuffType(newValue));

    /// <summary>
    /// Copies from the argument to this entity, whatever the name suggests: the component passed in
    /// is only read.
    /// </summary>
    public void CopyBuffTypeTo(BuffTypeComponent copyComponent) =>
        ReplaceBuffType(copyComponent.Value);

    /// <summary>
    /// Shared by Add and Replace, so that both hand over a component whose value is already set.
    /// </summary>
    private BuffTypeComponent NewBuffType(EBuffType newValue)
    {
        var component = CreateComponent<BuffTypeComponent>(BuffComponentsLookup.BuffType);
        component.Value = newValue;
        return component;
    }

    public DurationComponent Duration =>
        (DurationComponent)GetComponent(BuffComponentsLookup.Duration);

    public bool HasDuration => HasComponent(BuffComponentsLookup.Duration);

    public void RemoveDuration() => RemoveComponent(BuffComponentsLookup.Duration);

    public void AddDuration(float newSeconds) =>
        AddComponent(BuffComponentsLookup.Duration, NewDuration(newSeconds));

    public void ReplaceDuration(float newSeconds) =>
        ReplaceComponent(BuffComponentsLookup.Duration, NewDuration(newSeconds));

    /// <summary>
    /// Reads the argument and writes to this entity. A source with 5 seconds gives this entity a
    /// component of its own with 5, and later changes to either don't reach the other.
    /// </summary>
    public void CopyDurationTo(DurationComponent copyComponent) =>
        ReplaceDuration(copyComponent.Seconds);

    /// <summary>
    /// Sets the seconds before the component gets into the slot, so that nobody sees it half
    /// filled.
    /// </summary>
    private DurationComponent NewDuration(float newSeconds)
    {
        var component = CreateComponent<DurationComponent>(BuffComponentsLookup.Duration);
        component.Seconds = newSeconds;
        return component;
    }

    public bool IsApplied
    {
        get => HasComponent(BuffComponentsLookup.Applied);
        // Setting the flag is what the listeners for applied buffs are about; the slot then holds
        // the shared instance.
        set => SetFlag(BuffComponentsLookup.Applied, value, AppliedComponent);
    }

    public bool IsSingleton
    {
        get => HasComponent(BuffComponentsLookup.Singleton);
        set => SetFlag(BuffComponentsLookup.Singleton, value, SingletonComponent);
    }

    public bool IsWaitVfx
    {
        get => HasComponent(BuffComponentsLookup.WaitVfx);
        set => SetFlag(BuffComponentsLookup.WaitVfx, value, WaitVfxComponent);
    }

    public VfxComponent Vfx =>
        (VfxComponent)GetComponent(BuffComponentsLookup.Vfx);

    public bool HasVfx => HasComponent(BuffComponentsLookup.Vfx);

    public void RemoveVfx() => RemoveComponent(BuffComponentsLookup.Vfx);

    /// <summary>
    /// Keeps the given list itself and not a copy, so the caller shares it with the component from
    /// then on.
    /// </summary>
    public void AddVfx(List<IDisposable> newList) =>
        AddComponent(BuffComponentsLookup.Vfx, NewVfx(newList));

    public void ReplaceVfx(List<IDisposable> newList) =>
        ReplaceComponent(BuffComponentsLookup.Vfx, NewVfx(newList));

    /// <summary>
    /// Copies the list first, because NewVfx would otherwise make both entities share it, and
    /// adding or removing an entry on one would change the other. The disposables inside are still
    /// the same objects.
    /// </summary>
    public void CopyVfxTo(VfxComponent copyComponent) =>
        ReplaceVfx(CopyList(copyComponent.List));

    private VfxComponent NewVfx(List<IDisposable> newList)
    {
        var component = CreateComponent<VfxComponent>(BuffComponentsLookup.Vfx);
        component.List = newList;
        return component;
    }

    public bool IsLoaded
    {
        get => HasComponent(BuffComponentsLookup.Loaded);
        set => SetFlag(BuffComponentsLookup.Loaded, value, LoadedComponent);
    }

    public bool IsDestroyed
    {
        get => HasComponent(BuffComponentsLookup.Destroyed);
        // Only marks the buff. The entity goes when DestroyBuffEntitiesWithDestroyedSystem runs,
        // so until then its other components can still be read.
        set => SetFlag(BuffComponentsLookup.Destroyed, value, DestroyedComponent);
    }

    /// <summary>
    /// Puts a copy of one component on this entity, chosen by its class. The three listener
    /// components have no case, so subscribers are not carried over to a copy. These, null and
    /// components of other contexts are passed over without an error.
    /// </summary>
    public override void CopyComponentTo(IComponent? component)
    {
        switch (component)
        {
            case BuffTypeComponent source:
                CopyBuffTypeTo(source);
                break;
            case DurationComponent source:
                CopyDurationTo(source);
                break;
            // For a flag its presence is all there is to copy, so the instance is ignored and the
            // property stores the shared one.
            case AppliedComponent _:
                IsApplied = true;
                break;
            case SingletonComponent _:
                IsSingleton = true;
                break;
            case WaitVfxComponent _:
                IsWaitVfx = true;
                break;
            case VfxComponent source:
                CopyVfxTo(source);
                break;
            case LoadedComponent _:
                IsLoaded = true;
                break;
            // The mark is copied as well, so the copy of a destroyed buff joins the group that the
            // cleanup destroys.
            case DestroyedComponent _:
                IsDestroyed = true;
                break;
        }
    }
}
