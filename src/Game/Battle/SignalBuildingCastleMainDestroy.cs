namespace Game.Battle;

/// <summary>The enemies have lost the castle that holds them together.</summary>
public readonly record struct SignalBuildingCastleMainDestroy(GameEntity Entity);
