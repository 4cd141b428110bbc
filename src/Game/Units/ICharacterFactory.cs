namespace Game.Units;

/// <summary>Brings a unit to life that has its services.</summary>
public interface ICharacterFactory
{
    /// <param name="leader">Whom it follows.</param>
    CharacterView Create(CharacterView view, CharacterView? leader, ICharactersController charactersController);
}
