namespace Game.World;

/// <summary>Everything stands where the saved game wants it.</summary>
public readonly record struct SignalLevelStart(int LevelIndex);
