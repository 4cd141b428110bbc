namespace Game.Battle;

/// <summary>Raised when the main castle of the enemies is destroyed.</summary>
public readonly record struct SignalBuildingCastleMainDestroy(GameEntity Entity);
