// Written by tools/EcsGen from components.txt: change it there.
#nullable enable
using Engine.Entities;
using Game.Buffs;
using Game.Entities;

public sealed class BuffEntity(EntityId id) : Entity(id), IDestroyedEntity
{
    public static readonly AppliedComponent AppliedComponent = new();
    public static readonly DestroyedComponent DestroyedComponent = new();
    public static readonly LoadedComponent LoadedComponent = new();
    public static readonly SingletonComponent SingletonComponent = new();
    public static readonly WaitVfxComponent WaitVfxComponent = new();

    public AnyAppliedListenerComponent AnyAppliedListener =>
        (AnyAppliedListenerComponent)GetComponent(BuffComponentsLookup.AnyAppliedListener);

    public bool HasAnyAppliedListener => HasComponent(BuffComponentsLookup.AnyAppliedListener);

    public IDisposable SubscribeAnyApplied(OnBuffAnyApplied value, bool invokeOnSubscribe)
    {
        var handle = Subscribe<AnyAppliedListenerComponent, OnBuffAnyApplied>(BuffComponentsLookup.AnyAppliedListener, value, UnsubscribeAnyApplied);
        if (invokeOnSubscribe && HasComponent(BuffComponentsLookup.Applied))
            value(this);
        return handle;
    }

    public void UnsubscribeAnyApplied(int creationIndex, OnBuffAnyApplied value) =>
        Unsubscribe(BuffComponentsLookup.AnyAppliedListener, creationIndex, value);

    public BuffDestroyedListenerComponent BuffDestroyedListener =>
        (BuffDestroyedListenerComponent)GetComponent(BuffComponentsLookup.BuffDestroyedListener);

    public bool HasBuffDestroyedListener => HasComponent(BuffComponentsLookup.BuffDestroyedListener);

    public IDisposable SubscribeDestroyed(OnBuffDestroyed value, bool invokeOnSubscribe)
    {
        var handle = Subscribe<BuffDestroyedListenerComponent, OnBuffDestroyed>(BuffComponentsLookup.BuffDestroyedListener, value, UnsubscribeDestroyed);
        if (invokeOnSubscribe && HasComponent(BuffComponentsLookup.Destroyed))
            value(this);
        return handle;
    }

    public void UnsubscribeDestroyed(int creationIndex, OnBuffDestroyed value) =>
        Unsubscribe(BuffComponentsLookup.BuffDestroyedListener, creationIndex, value);

    public DurationListenerComponent DurationListener =>
        (DurationListenerComponent)GetComponent(BuffComponentsLookup.DurationListener);

    public bool HasDurationListener => HasComponent(BuffComponentsLookup.DurationListener);

    public IDisposable SubscribeDuration(OnBuffDuration value, bool invokeOnSubscribe)
    {
        var handle = Subscribe<DurationListenerComponent, OnBuffDuration>(BuffComponentsLookup.DurationListener, value, UnsubscribeDuration);
        if (invokeOnSubscribe && HasComponent(BuffComponentsLookup.Duration))
            value(this, Duration.Seconds);
        return handle;
    }

    public void UnsubscribeDuration(int creationIndex, OnBuffDuration value) =>
        Unsubscribe(BuffComponentsLookup.DurationListener, creationIndex, value);

    public BuffTypeComponent BuffType =>
        (BuffTypeComponent)GetComponent(BuffComponentsLookup.BuffType);

    public bool HasBuffType => HasComponent(BuffComponentsLookup.BuffType);

    public void AddBuffType(EBuffType newValue)
    {
        var component = CreateComponent<BuffTypeComponent>(BuffComponentsLookup.BuffType);
        component.Value = newValue;
        AddComponent(BuffComponentsLookup.BuffType, component);
    }

    public DurationComponent Duration =>
        (DurationComponent)GetComponent(BuffComponentsLookup.Duration);

    public bool HasDuration => HasComponent(BuffComponentsLookup.Duration);

    public void AddDuration(float newSeconds)
    {
        var component = CreateComponent<DurationComponent>(BuffComponentsLookup.Duration);
        component.Seconds = newSeconds;
        AddComponent(BuffComponentsLookup.Duration, component);
    }

    public void ReplaceDuration(float newSeconds)
    {
        var component = CreateComponent<DurationComponent>(BuffComponentsLookup.Duration);
        component.Seconds = newSeconds;
        ReplaceComponent(BuffComponentsLookup.Duration, component);
    }

    public bool IsApplied
    {
        get => HasComponent(BuffComponentsLookup.Applied);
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

    public void AddVfx(List<IDisposable> newList)
    {
        var component = CreateComponent<VfxComponent>(BuffComponentsLookup.Vfx);
        component.List = newList;
        AddComponent(BuffComponentsLookup.Vfx, component);
    }

    public void ReplaceVfx(List<IDisposable> newList)
    {
        var component = CreateComponent<VfxComponent>(BuffComponentsLookup.Vfx);
        component.List = newList;
        ReplaceComponent(BuffComponentsLookup.Vfx, component);
    }

    public bool IsLoaded
    {
        get => HasComponent(BuffComponentsLookup.Loaded);
        set => SetFlag(BuffComponentsLookup.Loaded, value, LoadedComponent);
    }

    public bool IsDestroyed
    {
        get => HasComponent(BuffComponentsLookup.Destroyed);
        set => SetFlag(BuffComponentsLookup.Destroyed, value, DestroyedComponent);
    }
}
