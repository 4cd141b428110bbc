/*
 * Requests the indicator for a single damage, at a world position.
 */
using System.Numerics;
using Game.Models.AttackSettings;

namespace Game.Signals;

public readonly record struct SignalShowSingleDamageIndicator(DamageData DamageData, Vector3 WorldPosition);
