namespace Game.Buildings;

/// <summary>Fired when a building has been destroyed in a battle.</summary>
public readonly record struct SignalBuildingDestroyComplete;
