namespace Game.Buildings;

/// <summary>The construction or upgrade of a building has started.</summary>
public readonly record struct TimerStartForBuilding(DateTime CompleteDateTime, int TotalTime, GameEntity Entity);
