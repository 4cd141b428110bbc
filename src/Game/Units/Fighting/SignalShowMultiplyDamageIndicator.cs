/*
 * Carries the data of a hit and a world position as one immutable signal value.
 */
namespace Game.Units;

public readonly record struct SignalShowMultiplyDamageIndicator(HitData HitData, Vector3 WorldPosition);
