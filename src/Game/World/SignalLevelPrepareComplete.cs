namespace Game.World;

/// <summary>Fired when the camera has reached the hero and the player gets control.</summary>
public readonly record struct SignalLevelPrepareComplete;
