/*
 * Signal payload with the object itself, whereas SignalCollectedResourceDestroyGuid carries only
 * its guid.
 */
namespace Game.Harvest;

public readonly record struct SignalCollectedResourceDestroy(CollectedResource CollectedResource);
