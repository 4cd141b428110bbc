/*
 * Carries one resource as a value; signals with equal resources compare equal.
 */
namespace Game.Units;

public readonly record struct SignalCollectedResourceDestroy(CollectedResource CollectedResource);
