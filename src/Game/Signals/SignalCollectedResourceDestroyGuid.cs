/*
 * Reports a destroyed collected resource by its id, without the object.
 */
namespace Game.Signals;

public readonly record struct SignalCollectedResourceDestroyGuid(string Guid);
