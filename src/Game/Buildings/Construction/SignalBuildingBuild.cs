namespace Game.Buildings;

/// <summary>Fired when a building is finished, including its animations and its card.</summary>
public readonly record struct SignalBuildingBuild(BuildingView Building);
