namespace Game.Buffs;

public enum EAttributeType
{
    None = 0,
    ObjectDamage = 1,
}

/// <summary>Declares which attribute a component class holds.</summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class AttributeTypeAttribute(EAttributeType value) : System.Attribute
{
    public EAttributeType Value { get; } = value;
}
