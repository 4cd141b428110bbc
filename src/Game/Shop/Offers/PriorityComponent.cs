namespace Game.Shop;

/// <summary>Of the offers of a category, the one with the highest number is active.</summary>
public sealed class PriorityComponent : IComponent
{
    public int Value;

    public override string ToString() => $"Priority: {Value}";
}
