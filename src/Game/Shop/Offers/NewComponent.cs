namespace Game.Shop;

/// <summary>The offer was triggered in this session.</summary>
public sealed class NewComponent : IComponent
{
    public override string ToString() => "IsNew";
}
