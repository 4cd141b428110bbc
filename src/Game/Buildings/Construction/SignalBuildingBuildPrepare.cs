namespace Game.Buildings;

/// <summary>The building is paid for; a show of its own will finish it.</summary>
public readonly record struct SignalBuildingBuildPrepare(BuildingView Building);
