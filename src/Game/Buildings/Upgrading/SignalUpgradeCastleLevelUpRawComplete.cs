namespace Game.Buildings;

/// <summary>The player has seen his new levels.</summary>
public readonly record struct SignalUpgradeCastleLevelUpRawComplete;
