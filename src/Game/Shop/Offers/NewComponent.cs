namespace Game.Shop;

/// <summary>Marks an offer that was triggered in this session, until its window is closed.</summary>
public sealed class NewComponent : IComponent
{
    public override string ToString() => "IsNew";
}
