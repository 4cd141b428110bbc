namespace Game.Battle;

/// <summary>Raised when a building is being destroyed. The guid identifies it on the map.</summary>
public readonly record struct SignalBuildingDestroyInProcess(string Guid);
