namespace Game.Units;

/// <summary>
/// Raised when a soldier or the hero has fallen and the player has no soldiers left. On an island, the countdown to defeat
/// starts then.
/// </summary>
public readonly record struct SignalPlayersSoldiersOver;
