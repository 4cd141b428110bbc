namespace Game.Missions;

/// <summary>Changes the badge on the button of the castle.</summary>
/// <param name="Value">Whether the badge means that the player can pay for the technology of the current mission.</param>
public readonly record struct SignalSetMissionCurrencyUpgradeAttentionState(bool Value);
