namespace Game.Buildings;

/// <summary>The timer of a construction or an upgrade was started, continued or shortened.</summary>
/// <param name="TotalTime">Seconds.</param>
public readonly record struct TimerStartForBuilding(DateTime CompleteDateTime, int TotalTime, GameEntity Entity);
