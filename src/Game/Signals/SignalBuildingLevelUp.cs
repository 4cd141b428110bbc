using Game.Models.Buildings;

namespace Game.Signals;

/// <summary>With IsRestore the level comes from the saved game.</summary>
public readonly record struct SignalBuildingLevelUp(BuildingView Building, bool IsRestore);
