namespace Game.Buildings;

public readonly record struct SignalBuildingActivate(BuildingView Building);
