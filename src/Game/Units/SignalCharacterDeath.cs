namespace Game.Units;

/// <summary>Raised when a unit has died. <paramref name="IsDeathSelf"/> is true if it had no attacker.</summary>
public readonly record struct SignalCharacterDeath(CharacterView CharacterView, bool IsDeathSelf);
