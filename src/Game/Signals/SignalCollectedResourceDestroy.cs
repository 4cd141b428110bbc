/*
 * Announces that a collected resource goes away, passing the object itself.
 */
using Game.Models.GameZones;

namespace Game.Signals;

public readonly record struct SignalCollectedResourceDestroy(CollectedResource CollectedResource);
