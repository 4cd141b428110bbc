namespace Game.Shop;

/// <summary>Marks the entity for listeners to the events of all offers.</summary>
public sealed class StaticComponent : IComponent
{
    public override string ToString() => "IsStatic";
}
