namespace Game.Units;

/// <summary>
/// Places for units that stand, or walk, together: one for each active child. Whoever has a place walks to it while he
/// has nothing else to do. Those who are here always have the first places, in the order of their kinds.
/// </summary>
public abstract class SquadFormationBase : SceneComponent
{
    private readonly List<CharactersTargets> _charactersIndicators = [];
    private readonly List<CharacterView> _charactersSort = [];

    public NavigationAgent? Agent => Get<NavigationAgent>();

    public IReadOnlyList<CharactersTargets> CharactersIndicators => _charactersIndicators;

    protected ICharactersController CharactersController { get; private set; } = null!;

    protected Container Container { get; private set; } = null!;

    public void Construct(ICharactersController charactersController, Container container)
    {
        (CharactersController, Container) = (charactersController, container);
        SetIndicatorsStartPosition();
    }

    /// <summary>Makes the places anew, all empty.</summary>
    public void SetIndicatorsStartPosition()
    {
        _charactersIndicators.Clear();
        foreach (var child in Object.Children)
        {
            if (child.IsActiveInHierarchy)
                _charactersIndicators.Add(new CharactersTargets(child.Transform));
        }
    }

    public void SetMaxCountIndicators(int count)
    {
        for (var i = 0; i < Object.Children.Count; i++)
            Object.Children[i].Active = i < count;
        SetIndicatorsStartPosition();
    }

    public CharactersTargets? GetFreeIndicator() => _charactersIndicators.Find(static place => place.Character is null);

    /// <summary>Without a free place the unit just keeps near the others.</summary>
    public void SetIndicator(CharacterView character)
    {
        if (GetFreeIndicator() is { } free)
        {
            free.Character = character;
            SortAndAssignByFormationOrder();
            return;
        }

        character.Blackboard.Set(BlackBoardNames.SQUAD_TARGET, Transform);
        character.SetStoppingDistance(character.Blackboard.Get<float>(BlackBoardNames.LEADER_KEEP_DISTANCE));
    }

    /// <summary>The others move up.</summary>
    public void FreeIndicator(CharacterView character)
    {
        if (Find(character) is not { } place)
            return;
        place.Character = null;
        SortAndAssignByFormationOrder();
    }

    /// <summary>Empties all places; nobody is told.</summary>
    public void Reset() => _charactersIndicators.ForEach(static place => place.Character = null);

    public void SortAndAssignByFormationOrder()
    {
        // PERF: whoever meets an enemy leaves his place, and the others move up.
        _charactersSort.Clear();
        foreach (var place in _charactersIndicators)
        {
            if (place.Character is not { } member)
                continue;
            var at = _charactersSort.Count;
            while (at > 0 && OrderOf(_charactersSort[at - 1]) > OrderOf(member))
                at--;
            _charactersSort.Insert(at, member);
        }

        for (var i = 0; i < _charactersIndicators.Count; i++)
        {
            var place = _charactersIndicators[i];
            place.Character = i < _charactersSort.Count ? _charactersSort[i] : null;
            place.Character?.Blackboard.Set(BlackBoardNames.SQUAD_TARGET, place.Indicator);
        }
    }

    private static int OrderOf(CharacterView member) => member.CharacterData?.FormationSortOrder ?? 0;

    private CharactersTargets? Find(CharacterView character) =>
        _charactersIndicators.Find(place => place.Character == character);
}
