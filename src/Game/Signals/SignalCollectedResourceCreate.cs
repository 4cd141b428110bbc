/*
 * Announces a new collected resource and hands subscribers the object itself.
 */
using Game.Models.GameZones;

namespace Game.Signals;

public readonly record struct SignalCollectedResourceCreate(CollectedResource CollectedResource);
