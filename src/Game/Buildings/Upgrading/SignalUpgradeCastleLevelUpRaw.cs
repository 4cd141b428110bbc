namespace Game.Buildings;

/// <summary>Fired when the player has reached levels that should be celebrated.</summary>
public readonly record struct SignalUpgradeCastleLevelUpRaw(IReadOnlyList<int> Level);
