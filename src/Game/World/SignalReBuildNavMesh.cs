namespace Game.World;

/// <summary>Units walk on new ground.</summary>
public readonly record struct SignalReBuildNavMesh;
