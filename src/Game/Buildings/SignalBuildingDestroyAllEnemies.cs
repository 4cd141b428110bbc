namespace Game.Buildings;

/// <summary>Fired when there are no more enemy buildings that can be destroyed.</summary>
public readonly record struct SignalBuildingDestroyAllEnemies;
