using Game.Tables;

namespace Game.Units;

/// <summary>Price and effect of the upgrades that the forge gives to a unit, by level.</summary>
public sealed class CharacterUpgradeData : Definition
{
    public required IReadOnlyList<CharacterUpgradeParameters> Levels { get; init; }

    /// <summary>Returns the last level for levels beyond it.</summary>
    public CharacterUpgradeParameters GetForLevels(int level) => Levels[Math.Clamp(level, 0, Levels.Count - 1)];
}

/// <param name="DamageModifier">Factor for the unit's damage.</param>
public sealed record CharacterUpgradeParameters(CurrencyAmount CurrencyAmount, float DamageModifier);
