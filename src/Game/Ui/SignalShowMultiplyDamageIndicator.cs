/*
 * Carries the data of a hit and a world position as one immutable value.
 */
using System.Numerics;
using Game.Units;

namespace Game.Ui;

public readonly record struct SignalShowMultiplyDamageIndicator(HitData HitData, Vector3 WorldPosition);
