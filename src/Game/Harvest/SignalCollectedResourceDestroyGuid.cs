namespace Game.Harvest;

public readonly record struct SignalCollectedResourceDestroyGuid(string Guid);
