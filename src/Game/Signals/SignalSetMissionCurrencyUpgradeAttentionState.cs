/*
 * Passes on whether upgrades for mission currency call for attention.
 */
namespace Game.Signals;

public readonly record struct SignalSetMissionCurrencyUpgradeAttentionState(bool Value);
