namespace Game.Units;

/// <summary>Raised when the last soldier of the player has fallen. The hero alone can't win an island.</summary>
public readonly record struct SignalPlayersSoldiersOver;
