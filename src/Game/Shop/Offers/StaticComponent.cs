namespace Game.Shop;

/// <summary>Marks the entity that carries the listeners to all offers.</summary>
public sealed class StaticComponent : IComponent
{
    public override string ToString() => "IsStatic";
}
