namespace Game.Shop;

/// <summary>Marks an offer that was triggered in this session.</summary>
public sealed class NewComponent : IComponent
{
    public override string ToString() => "IsNew";
}
