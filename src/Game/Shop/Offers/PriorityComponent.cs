namespace Game.Shop;

/// <summary>Only the offer with the highest priority in a category is active.</summary>
public sealed class PriorityComponent : IComponent
{
    public int Value;

    public override string ToString() => $"Priority: {Value}";
}
