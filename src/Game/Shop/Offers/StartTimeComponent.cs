namespace Game.Shop;

/// <summary>Whole seconds since the year 1.</summary>
public sealed class StartTimeComponent : IComponent
{
    public long Seconds;

    public override string ToString() => $"StartTime: {Seconds}";
}
