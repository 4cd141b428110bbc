using Game.Units;

namespace Game.Harvest;

/// <summary>Fired when a harvestable object has been created or has grown again.</summary>
public readonly record struct SignalCollectedResourceRepair(CollectedResource CollectedResource);
