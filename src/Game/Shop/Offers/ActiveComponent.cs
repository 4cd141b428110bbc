namespace Game.Shop;

/// <summary>Marks an offer that can be bought now.</summary>
public sealed class ActiveComponent : IComponent
{
    public override string ToString() => "IsActive";
}
