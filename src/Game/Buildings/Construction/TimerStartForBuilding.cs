namespace Game.Buildings;

/// <summary>A building is under construction, or on its way to the next level.</summary>
public readonly record struct TimerStartForBuilding(DateTime CompleteDateTime, int TotalTime, GameEntity Entity);
