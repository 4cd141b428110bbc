using Game.Models.Character;

namespace Game.Signals;

/// <summary>With IsDeathSelf nobody has killed the unit.</summary>
public readonly record struct SignalCharacterDeath(CharacterView CharacterView, bool IsDeathSelf);
