namespace Game.Battle;

/// <summary>An enemy building falls; the guid is that of its place on the map.</summary>
public readonly record struct SignalBuildingDestroyInProcess(string Guid);
