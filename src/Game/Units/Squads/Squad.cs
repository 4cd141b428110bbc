namespace Game.Units;

/// <summary>Units that were placed together in a level. They are children of this object.</summary>
public class Squad : SceneComponent
{
    private readonly List<CharacterView> _startCharacters = [];

    public IReadOnlyList<CharacterView> StartCharacters => _startCharacters;

    public int GetCurrentCharactersCount()
    {
        // PERF: called by infirmaries in every frame.
        var count = 0;
        foreach (var unit in _startCharacters)
        {
            if (unit.Exists() && unit.Object.IsActiveInHierarchy)
                count++;
        }

        return count;
    }

    /// <summary>Returns a fallen unit that can be revived. Null if there is none.</summary>
    public CharacterView? GetDeathCharacter() =>
        _startCharacters.Find(static unit => unit.Exists() && !unit.Object.IsActiveInHierarchy);

    protected override void OnCreated() => AssignChild();

    private void AssignChild()
    {
        Object.GetAllInChildren(_startCharacters);
        foreach (var unit in _startCharacters)
            unit.SetSquad(this);
    }
}
