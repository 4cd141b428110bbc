/*
 * Carries a single DamageData and a world position as one immutable signal value.
 */
namespace Game.Units;

public readonly record struct SignalShowSingleDamageIndicator(DamageData DamageData, Vector3 WorldPosition);
