namespace Game.Units;

/// <summary>Units that a level places together: all below the object.</summary>
public class Squad : SceneComponent
{
    private readonly List<CharacterView> _startCharacters = [];

    public IReadOnlyList<CharacterView> StartCharacters => _startCharacters;

    public int GetCurrentCharactersCount()
    {
        // PERF: infirmaries ask in every frame.
        var count = 0;
        foreach (var unit in _startCharacters)
            count += unit.Exists() && unit.Object.IsActiveInHierarchy ? 1 : 0;
        return count;
    }

    /// <summary>One who has fallen and can be brought back.</summary>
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
