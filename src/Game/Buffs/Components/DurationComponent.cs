namespace Game.Buffs;

/// <summary>Remaining time of the buff.</summary>
public sealed class DurationComponent : IComponent
{
    public float Seconds;

    public override string ToString() => FormattableString.Invariant($"Duration: {Seconds}");
}
