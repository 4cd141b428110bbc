namespace Game.Buildings;

/// <summary>Fired when the new levels have been celebrated.</summary>
public readonly record struct SignalUpgradeCastleLevelUpRawComplete;
