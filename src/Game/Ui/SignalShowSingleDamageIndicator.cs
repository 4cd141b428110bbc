/*
 * Carries one DamageData and a world position, where the multiply variant takes a HitData.
 */
using System.Numerics;
using Game.Units;

namespace Game.Ui;

public readonly record struct SignalShowSingleDamageIndicator(DamageData DamageData, Vector3 WorldPosition);
