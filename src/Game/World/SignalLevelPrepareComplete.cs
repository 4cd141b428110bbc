namespace Game.World;

/// <summary>The camera is with the hero, and the player can play.</summary>
public readonly record struct SignalLevelPrepareComplete;
