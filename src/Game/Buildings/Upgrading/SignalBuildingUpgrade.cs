namespace Game.Buildings;

/// <summary>Fired when an upgrade is finished, including its animations and its card.</summary>
public readonly record struct SignalBuildingUpgrade(BuildingView BuildingView);
