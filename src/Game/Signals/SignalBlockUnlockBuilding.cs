namespace Game.Signals;

/// <summary>Holds back the buildings that unlock, or lets them out.</summary>
public readonly record struct SignalBlockUnlockBuilding(bool Value);
