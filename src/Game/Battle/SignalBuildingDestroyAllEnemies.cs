namespace Game.Battle;

/// <summary>No enemy building is left that could be destroyed.</summary>
public readonly record struct SignalBuildingDestroyAllEnemies;
