/*
 * Ties an indicator to the character that holds its place.
 */
namespace Game.Units;

/// <summary>One place of a squad.</summary>
public sealed class CharactersTargets(Transform indicator)
{
    private CharacterView? _character;

    public Transform Indicator => indicator;

    public CharacterView? Character
    {
        // Callers get null once Exists fails, though the field keeps its reference.
        get => _character.Exists() ? _character : null;
        set => _character = value;
    }
}
