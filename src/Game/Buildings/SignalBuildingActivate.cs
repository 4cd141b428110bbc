namespace Game.Buildings;

/// <summary>Fired when a building has become active, see <see cref="BuildingView.IsActive"/>.</summary>
public readonly record struct SignalBuildingActivate(BuildingView Building);
