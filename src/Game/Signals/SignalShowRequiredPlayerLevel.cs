/*
 * Requests a hint at a world position about the player level needed.
 */
using System.Numerics;

namespace Game.Signals;

public readonly record struct SignalShowRequiredPlayerLevel(int RequiredLevel, Vector3 WorldPosition);
