namespace Game.World;

/// <summary>Fired when the hero has reached the end of the level.</summary>
public readonly record struct SignalLevelComplete;
