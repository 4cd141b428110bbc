// Written by tools/EcsGen from components.txt: change it there.
#nullable enable
using Engine.Entities;
using Game.Buffs;
using Game.Entities;

public sealed class AttributeEntity(EntityId id) : Entity<AttributeEntity>(id), IDestroyedEntity
{
    public static readonly DestroyedComponent DestroyedComponent = new();
    public static readonly PlayerComponent PlayerComponent = new();

    public AttributeDestroyedListenerComponent AttributeDestroyedListener =>
        (AttributeDestroyedListenerComponent)GetComponent(AttributeComponentsLookup.AttributeDestroyedListener);

    public bool HasAttributeDestroyedListener => HasComponent(AttributeComponentsLookup.AttributeDestroyedListener);

    public void RemoveAttributeDestroyedListener() => RemoveComponent(AttributeComponentsLookup.AttributeDestroyedListener);

    public void AddAttributeDestroyedListener() => AddComponent(AttributeComponentsLookup.AttributeDestroyedListener, CreateComponent<AttributeDestroyedListenerComponent>(AttributeComponentsLookup.AttributeDestroyedListener));

    public void ReplaceAttributeDestroyedListener() => ReplaceComponent(AttributeComponentsLookup.AttributeDestroyedListener, AttributeDestroyedListener);

    public IDisposable SubscribeDestroyed(OnAttributeDestroyed value, bool invokeOnSubscribe)
    {
        var handle = Subscribe<AttributeDestroyedListenerComponent, OnAttributeDestroyed>(AttributeComponentsLookup.AttributeDestroyedListener, value, UnsubscribeDestroyed);
        if (invokeOnSubscribe && HasComponent(AttributeComponentsLookup.Destroyed))
            value(this);
        return handle;
    }

    public void UnsubscribeDestroyed(int creationIndex, OnAttributeDestroyed value) =>
        Unsubscribe(AttributeComponentsLookup.AttributeDestroyedListener, creationIndex, value);

    public ObjectDamageComponent ObjectDamage =>
        (ObjectDamageComponent)GetComponent(AttributeComponentsLookup.ObjectDamage);

    public bool HasObjectDamage => HasComponent(AttributeComponentsLookup.ObjectDamage);

    public void RemoveObjectDamage() => RemoveComponent(AttributeComponentsLookup.ObjectDamage);

    public void AddObjectDamage(float newBase, float newAdd, float newMul) =>
        AddComponent(AttributeComponentsLookup.ObjectDamage, NewObjectDamage(newBase, newAdd, newMul));

    public void ReplaceObjectDamage(float newBase, float newAdd, float newMul) =>
        ReplaceComponent(AttributeComponentsLookup.ObjectDamage, NewObjectDamage(newBase, newAdd, newMul));

    public void CopyObjectDamageTo(ObjectDamageComponent copyComponent) =>
        ReplaceObjectDamage(copyComponent.Base, copyComponent.Add, copyComponent.Mul);

    private ObjectDamageComponent NewObjectDamage(float newBase, float newAdd, float newMul)
    {
        var component = CreateComponent<ObjectDamageComponent>(AttributeComponentsLookup.ObjectDamage);
        component.Base = newBase;
        component.Add = newAdd;
        component.Mul = newMul;
        return component;
    }

    public bool IsPlayer
    {
        get => HasComponent(AttributeComponentsLookup.Player);
        set => SetFlag(AttributeComponentsLookup.Player, value, PlayerComponent);
    }

    public bool IsDestroyed
    {
        get => HasComponent(AttributeComponentsLookup.Destroyed);
        set => SetFlag(AttributeComponentsLookup.Destroyed, value, DestroyedComponent);
    }

    public override void CopyComponentTo(IComponent? component)
    {
        switch (component)
        {
            case ObjectDamageComponent source:
                CopyObjectDamageTo(source);
                break;
            case PlayerComponent _:
                IsPlayer = true;
                break;
            case DestroyedComponent _:
                IsDestroyed = true;
                break;
        }
    }
}
