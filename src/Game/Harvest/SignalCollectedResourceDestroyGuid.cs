namespace Game.Harvest;

/// <summary>Fired when a harvestable object is gone for good, so that its guid has to be saved.</summary>
public readonly record struct SignalCollectedResourceDestroyGuid(string Guid);
