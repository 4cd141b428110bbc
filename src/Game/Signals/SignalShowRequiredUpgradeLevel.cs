/*
 * Requests a hint about the level needed in one upgrade sequence.
 */
using System.Numerics;
using Game.Models.Upgrades;

namespace Game.Signals;

public readonly record struct SignalShowRequiredUpgradeLevel(int RequiredLevel, Vector3 WorldPosition,
    EUpgradeSequenceType UpgradeSequenceType);
