namespace Game.Ecs.Attribute.Components;

/// <summary>What the hero's weapon does to objects.</summary>
public sealed class ObjectDamageComponent : AAttributeComponent
{
    public override string ToString() => FormattableString.Invariant($"ObjectDamage: {Value}");
}
