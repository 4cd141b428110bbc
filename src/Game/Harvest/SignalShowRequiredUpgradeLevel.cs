/*
 * Signal payload like SignalShowRequiredPlayerLevel, but the level counts within the given upgrade
 * sequence.
 */
using Game.Saves;

namespace Game.Harvest;

public readonly record struct SignalShowRequiredUpgradeLevel(int RequiredLevel, Vector3 WorldPosition,
    EUpgradeSequenceType UpgradeSequenceType);
