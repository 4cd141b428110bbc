/*
 * Signal payload that pairs a required level with the world position it concerns.
 */
namespace Game.Harvest;

public readonly record struct SignalShowRequiredPlayerLevel(int RequiredLevel, Vector3 WorldPosition);
