namespace Game.World;

public readonly record struct SignalMoveCameraToTarget(Transform Target, bool IsAsked = false);
