namespace Game.Missions;

public readonly record struct SignalSetMissionSkillUpgradeAttentionState(bool Value);
