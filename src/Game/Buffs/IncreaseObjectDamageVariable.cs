namespace Game.Buffs;

/// <summary>Variables of a buff with a limited duration.</summary>
public interface IDurationVariable
{
    /// <summary>Duration of the buff, in seconds.</summary>
    float Duration { get; }
}

/// <param name="DamagePercent">Added to the damage multiplier, which is 1 without buffs: 2 triples the damage.</param>
public sealed record IncreaseObjectDamageVariable(float Duration, float DamagePercent) : IDurationVariable;
