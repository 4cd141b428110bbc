/*
 * Passes on whether upgrades for mission skills call for attention.
 */
namespace Game.Signals;

public readonly record struct SignalSetMissionSkillUpgradeAttentionState(bool Value);
