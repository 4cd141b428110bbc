namespace Game.Buffs;

public enum EAttributeType
{
    None = 0,
    ObjectDamage = 1,
}

/// <summary>Names the kind that a component class stands for.</summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class AttributeTypeAttribute(EAttributeType value) : System.Attribute
{
    public EAttributeType Value { get; } = value;
}
