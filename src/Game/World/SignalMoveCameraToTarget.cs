namespace Game.World;

/// <param name="IsAsked">Whether the player has asked to see the target.</param>
public readonly record struct SignalMoveCameraToTarget(Transform Target, bool IsAsked = false);
