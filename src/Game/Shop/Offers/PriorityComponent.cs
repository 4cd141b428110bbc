namespace Game.Shop;

/// <summary>Priority of an offer in its category, in which only the offer with the highest one is active.</summary>
public sealed class PriorityComponent : IComponent
{
    public int Value;

    public override string ToString() => $"Priority: {Value}";
}
