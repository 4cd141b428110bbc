namespace Game.Buildings;

/// <summary>
/// Fired when any building has reached a new level. Components of a single building use the observables of its view instead.
/// IsRestore means that the level comes from the saved game.
/// </summary>
public readonly record struct SignalBuildingLevelUp(BuildingView Building, bool IsRestore);
