namespace Game.Units;

/// <summary>Starts the behaviour of a unit whose services have already been injected.</summary>
public interface ICharacterFactory
{
    /// <param name="leader">The unit that it follows.</param>
    CharacterView Create(CharacterView view, CharacterView? leader, ICharactersController charactersController);
}
