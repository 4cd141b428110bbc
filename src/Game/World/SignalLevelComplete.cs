namespace Game.World;

/// <summary>The hero stands where the level ends.</summary>
public readonly record struct SignalLevelComplete;
