namespace Game.Buffs;

/// <summary>What the hero's weapon does to objects.</summary>
[AttributeType(EAttributeType.ObjectDamage)]
public sealed class ObjectDamageComponent : AAttributeComponent;
