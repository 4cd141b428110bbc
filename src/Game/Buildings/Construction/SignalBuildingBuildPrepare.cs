namespace Game.Buildings;

/// <summary>
/// Fired when the construction time of a building is over, if its <see cref="EBuildingBuildAction"/> still has to be played.
/// </summary>
public readonly record struct SignalBuildingBuildPrepare(BuildingView Building);
