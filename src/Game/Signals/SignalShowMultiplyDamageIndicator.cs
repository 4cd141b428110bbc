/*
 * Requests the multiply damage indicator for a hit, at a world position.
 */
using System.Numerics;
using Game.Models.AttackSettings;

namespace Game.Signals;

public readonly record struct SignalShowMultiplyDamageIndicator(HitData HitData, Vector3 WorldPosition);
