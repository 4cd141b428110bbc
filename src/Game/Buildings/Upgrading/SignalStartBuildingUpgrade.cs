namespace Game.Buildings;

/// <summary>The next level is paid for and its time is over.</summary>
public readonly record struct SignalStartBuildingUpgrade(GameEntity Entity, bool DisableEffects);
