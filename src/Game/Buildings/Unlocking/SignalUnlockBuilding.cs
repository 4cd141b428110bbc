namespace Game.Buildings;

public readonly record struct SignalUnlockBuilding(BuildingView BuildingView);
