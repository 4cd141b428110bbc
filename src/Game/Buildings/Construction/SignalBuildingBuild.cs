namespace Game.Buildings;

/// <summary>The building stands, and whatever was shown about it is over.</summary>
public readonly record struct SignalBuildingBuild(BuildingView Building);
