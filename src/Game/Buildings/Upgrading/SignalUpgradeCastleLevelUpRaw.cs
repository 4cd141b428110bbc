namespace Game.Buildings;

/// <summary>The levels that the player has newly reached.</summary>
public readonly record struct SignalUpgradeCastleLevelUpRaw(IReadOnlyList<int> Level);
