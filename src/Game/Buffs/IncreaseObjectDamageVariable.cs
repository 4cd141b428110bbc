namespace Game.Buffs;

/// <summary>A buff that ends by itself.</summary>
public interface IDurationVariable
{
    /// <summary>Seconds.</summary>
    float Duration { get; }
}

/// <param name="DamagePercent">Added to the hero's multiplier: 2 makes blows three times as strong.</param>
public sealed record IncreaseObjectDamageVariable(float Duration, float DamagePercent) : IDurationVariable;
