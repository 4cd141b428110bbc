namespace Game.Buildings;

/// <summary>Starts an upgrade that is paid for and whose construction time is over.</summary>
public readonly record struct SignalStartBuildingUpgrade(GameEntity Entity, bool DisableEffects);
