namespace Game.Shop;

/// <summary>The popup of the offer is open.</summary>
public sealed class OpenComponent : IComponent
{
    public override string ToString() => "IsOpen";
}
