namespace Game.Buildings;

/// <summary>Fired when a building can be upgraded to its next level.</summary>
public readonly record struct SignalUpgradeAvailable(GameEntity Entity, bool IsDataRestore);
