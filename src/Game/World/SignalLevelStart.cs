namespace Game.World;

/// <summary>Fired when the saved game has been applied to the level.</summary>
public readonly record struct SignalLevelStart(int LevelIndex);
