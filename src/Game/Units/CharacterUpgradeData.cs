using Game.Goods;
using Game.Tables;

namespace Game.Units;

/// <summary>What the forge asks for a unit and gives it, by level.</summary>
public sealed class CharacterUpgradeData : Definition
{
    public required IReadOnlyList<CharacterUpgradeParameters> Levels { get; init; }

    /// <summary>Levels beyond the last one read the last one.</summary>
    public CharacterUpgradeParameters GetForLevels(int level) => Levels[Math.Clamp(level, 0, Levels.Count - 1)];
}

/// <param name="DamageModifier">Multiplies the unit's damage.</param>
public sealed record CharacterUpgradeParameters(CurrencyAmount CurrencyAmount, float DamageModifier);
