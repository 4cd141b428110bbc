using Game.Models.GameZones;

namespace Game.Signals;

/// <summary>It has grown again.</summary>
public readonly record struct SignalCollectedResourceRepair(CollectedResource CollectedResource);
