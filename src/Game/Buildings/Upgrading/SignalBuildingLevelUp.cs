namespace Game.Buildings;

/// <summary>With IsRestore the level comes from the saved game.</summary>
public readonly record struct SignalBuildingLevelUp(BuildingView Building, bool IsRestore);
