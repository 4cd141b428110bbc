namespace Game.Buffs;

/// <summary>Damage of the hero to objects that can be harvested, such as trees and rocks.</summary>
[AttributeType(EAttributeType.ObjectDamage)]
public sealed class ObjectDamageComponent : AAttributeComponent;
