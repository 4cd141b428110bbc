namespace Game.Units;

/// <summary>
/// Base class of formations. Each active child object is the position of one unit, which walks there while it has nothing
/// else to do. Units always fill the first positions, in the order of <see cref="CharacterData.FormationSortOrder"/>.
/// </summary>
public abstract class SquadFormationBase : SceneComponent
{
    private readonly List<CharactersTargets> _charactersIndicators = [];
    private readonly List<CharacterView> _sortedCharacters = [];

    public NavigationAgent? Agent => Get<NavigationAgent>();

    public IReadOnlyList<CharactersTargets> CharactersIndicators => _charactersIndicators;

    protected ICharactersController CharactersController { get; private set; } = null!;

    protected Container Container { get; private set; } = null!;

    public void Construct(ICharactersController charactersController, Container container)
    {
        CharactersController = charactersController;
        Container = container;
        SetIndicatorsStartPosition();
    }

    /// <summary>Creates all positions again, without any units.</summary>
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

    public CharactersTargets? GetFreeIndicator() =>
        _charactersIndicators.Find(static indicator => indicator.Character is null);

    /// <summary>Assigns a free position to a unit. If there is none, it stays close to the formation.</summary>
    public void SetIndicator(CharacterView character)
    {
        if (GetFreeIndicator() is { } freeIndicator)
        {
            freeIndicator.Character = character;
            SortAndAssignByFormationOrder();
            return;
        }

        character.Blackboard.Set(BlackBoardNames.SQUAD_TARGET, Transform);
        character.SetStoppingDistance(character.Blackboard.Get<float>(BlackBoardNames.LEADER_KEEP_DISTANCE));
    }

    /// <summary>Removes a unit from its position. The units behind it move up.</summary>
    public void FreeIndicator(CharacterView character)
    {
        if (FindIndicator(character) is not { } indicator)
            return;

        indicator.Character = null;
        SortAndAssignByFormationOrder();
    }

    /// <summary>Clears all positions. The units aren't informed and keep their targets.</summary>
    public void Reset() => _charactersIndicators.ForEach(static indicator => indicator.Character = null);

    public void SortAndAssignByFormationOrder()
    {
        // PERF: called each time that a unit leaves its position to attack an enemy.
        _sortedCharacters.Clear();
        foreach (var indicator in _charactersIndicators)
        {
            if (indicator.Character is not { } member)
                continue;

            var insertIndex = _sortedCharacters.Count;
            while (insertIndex > 0 && GetSortOrder(_sortedCharacters[insertIndex - 1]) > GetSortOrder(member))
                insertIndex--;
            _sortedCharacters.Insert(insertIndex, member);
        }

        for (var i = 0; i < _charactersIndicators.Count; i++)
        {
            var indicator = _charactersIndicators[i];
            indicator.Character = i < _sortedCharacters.Count ? _sortedCharacters[i] : null;
            indicator.Character?.Blackboard.Set(BlackBoardNames.SQUAD_TARGET, indicator.Indicator);
        }
    }

    private static int GetSortOrder(CharacterView member) => member.CharacterData?.FormationSortOrder ?? 0;

    private CharactersTargets? FindIndicator(CharacterView character) =>
        _charactersIndicators.Find(indicator => indicator.Character == character);
}
