namespace Game.Buildings;

public readonly record struct SignalUpgradeAvailable(GameEntity Entity, bool IsDataRestore);
