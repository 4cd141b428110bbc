namespace Game.Shop;

/// <summary>Marks an offer whose window is still to be opened.</summary>
public sealed class WaitShowComponent : IComponent
{
    public override string ToString() => "IsWaitShow";
}
