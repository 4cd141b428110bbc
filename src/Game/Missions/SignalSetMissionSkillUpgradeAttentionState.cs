namespace Game.Missions;

/// <summary>Changes the badge on the button of the hero's upgrades.</summary>
/// <param name="Value">Whether the badge means that the player can pay for the upgrade of the current mission.</param>
public readonly record struct SignalSetMissionSkillUpgradeAttentionState(bool Value);
