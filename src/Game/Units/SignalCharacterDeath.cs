namespace Game.Units;

/// <summary>With IsDeathSelf nobody has killed the unit.</summary>
public readonly record struct SignalCharacterDeath(CharacterView CharacterView, bool IsDeathSelf);
