namespace Game.Shop;

/// <summary>The popup of the offer is still to come.</summary>
public sealed class WaitShowComponent : IComponent
{
    public override string ToString() => "IsWaitShow";
}
