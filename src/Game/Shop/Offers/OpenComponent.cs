namespace Game.Shop;

/// <summary>Marks an offer whose window is open.</summary>
public sealed class OpenComponent : IComponent
{
    public override string ToString() => "IsOpen";
}
