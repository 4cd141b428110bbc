namespace Game.Missions;

public readonly record struct SignalSetMissionCurrencyUpgradeAttentionState(bool Value);
