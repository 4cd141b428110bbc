namespace Game.Buildings;

/// <summary>Unlocks a building whose technology the player has learned.</summary>
public readonly record struct SignalUnlockBuilding(BuildingView BuildingView);
