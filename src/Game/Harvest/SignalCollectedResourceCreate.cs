/*
 * Signal payload that hands the created harvestable object itself to the receivers.
 */
using Game.Units;

namespace Game.Harvest;

public readonly record struct SignalCollectedResourceCreate(CollectedResource CollectedResource);
