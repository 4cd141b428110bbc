namespace Game.Shop;

/// <summary>The offer can be had now.</summary>
public sealed class ActiveComponent : IComponent
{
    public override string ToString() => "IsActive";
}
