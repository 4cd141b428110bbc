namespace Game.Buffs;

/// <summary>What the buff has left.</summary>
public sealed class DurationComponent : IComponent
{
    public float Seconds;

    public override string ToString() => FormattableString.Invariant($"Duration: {Seconds}");
}
