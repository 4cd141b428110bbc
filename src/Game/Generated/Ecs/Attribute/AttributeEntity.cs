// Written by tools/EcsGen from components.txt: change it there.
#nullable enable
using Engine.Entities;
using Game.Buffs;
using Game.Entities;

public sealed class AttributeEntity(EntityId id) : Entity(id), IDestroyedEntity
{
    /// <summary>
    /// One instance serves all entities, since SetFlag stores this same object each time. Flag
    /// components therefore must not hold data of a single entity.
    /// </summary>
    public static readonly DestroyedComponent DestroyedComponent = new();
    public static readonly PlayerComponent PlayerComponent = new();

    public AttributeDestroyedListenerComponent AttributeDestroyedListener =>
        (AttributeDestroyedListenerComponent)GetComponent(AttributeComponentsLookup.AttributeDestroyedListener);

    public bool HasAttributeDestroyedListener => HasComponent(AttributeComponentsLookup.AttributeDestroyedListener);

    /// <summary>
    /// The returned handle ends the subscription by way of UnsubscribeDestroyed, which is passed
    /// along as the callback.
    /// </summary>
    public IDisposable SubscribeDestroyed(OnAttributeDestroyed value, bool invokeOnSubscribe)
    {
        var handle = Subscribe<AttributeDestroyedListenerComponent, OnAttributeDestroyed>(AttributeComponentsLookup.AttributeDestroyedListener, value, UnsubscribeDestroyed);
        // The event system only reports Destroyed when it is added, so a late subscriber would
        // miss a flag that is already set. This calls it at once, after the subscription has been
        // made.
        if (invokeOnSubscribe && HasComponent(AttributeComponentsLookup.Destroyed))
            value(this);
        return handle;
    }

    public void UnsubscribeDestroyed(int creationIndex, OnAttributeDestroyed value) =>
        Unsubscribe(AttributeComponentsLookup.AttributeDestroyedListener, creationIndex, value);

    public ObjectDamageComponent ObjectDamage =>
        (ObjectDamageComponent)GetComponent(AttributeComponentsLookup.ObjectDamage);

    public bool HasObjectDamage => HasComponent(AttributeComponentsLookup.ObjectDamage);

    /// <summary>
    /// The fields are filled before AddComponent, so that whoever reacts to the new component finds
    /// its values and not those left from its creation.
    /// </summary>
    public void AddObjectDamage(float newBase, float newAdd, float newMul)
    {
        var component = CreateComponent<ObjectDamageComponent>(AttributeComponentsLookup.ObjectDamage);
        component.Base = newBase;
        component.Add = newAdd;
        component.Mul = newMul;
        AddComponent(AttributeComponentsLookup.ObjectDamage, component);
    }

    public bool IsPlayer
    {
        get => HasComponent(AttributeComponentsLookup.Player);
        // Passes the shared instance. The value only decides whether the slot holds it, and the
        // getter reads the flag back from that slot.
        set => SetFlag(AttributeComponentsLookup.Player, value, PlayerComponent);
    }

    public bool IsDestroyed
    {
        get => HasComponent(AttributeComponentsLookup.Destroyed);
        set => SetFlag(AttributeComponentsLookup.Destroyed, value, DestroyedComponent);
    }
}
