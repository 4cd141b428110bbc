namespace Game.Buildings;

/// <summary>Fired when a building is paid for that is finished by an animation of its own.</summary>
public readonly record struct SignalBuildingBuildPrepare(BuildingView Building);
