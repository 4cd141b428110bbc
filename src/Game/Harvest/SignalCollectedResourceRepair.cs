namespace Game.Harvest;

/// <summary>It has grown again.</summary>
public readonly record struct SignalCollectedResourceRepair(CollectedResource CollectedResource);
