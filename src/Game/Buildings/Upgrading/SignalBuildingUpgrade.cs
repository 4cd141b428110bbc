namespace Game.Buildings;

/// <summary>The upgrade is done, with everything that was shown about it.</summary>
public readonly record struct SignalBuildingUpgrade(BuildingView BuildingView);
