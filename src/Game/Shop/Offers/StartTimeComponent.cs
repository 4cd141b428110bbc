namespace Game.Shop;

/// <summary>Start of the offer, in whole seconds since the year 1.</summary>
public sealed class StartTimeComponent : IComponent
{
    public long Seconds;

    public override string ToString() => $"StartTime: {Seconds}";
}
