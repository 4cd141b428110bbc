namespace Game.Units;

/// <summary>A position in a formation, and the unit that it is assigned to.</summary>
public sealed class CharactersTargets(Transform indicator)
{
    private CharacterView? _character;

    public Transform Indicator => indicator;

    public CharacterView? Character
    {
        get => _character.Exists() ? _character : null;
        set => _character = value;
    }
}
