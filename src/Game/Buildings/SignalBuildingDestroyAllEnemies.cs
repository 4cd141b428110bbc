namespace Game.Buildings;

/// <summary>Raised when there are no more enemy buildings that can be destroyed.</summary>
public readonly record struct SignalBuildingDestroyAllEnemies;
