namespace Game.World;

/// <summary>Fired when the navigation mesh has changed.</summary>
public readonly record struct SignalReBuildNavMesh;
