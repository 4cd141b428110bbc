namespace Game.UiViews.Console;

/// <summary>Filters the list of saved games by version, level and mission. The most recently loaded ones come first.</summary>
public sealed class SavesFilter(SavesHistory savesHistory)
{
    private readonly Dictionary<SaveInfo, Action> _saves = [];

    private readonly Choice[] _choices =
    [
        new("Version", static save => save.Version),
        new("Level", static save => save.Level),
        new("Mission", static save => save.Mission),
    ];

    /// <summary>Text that the names have to contain.</summary>
    public string Text { get; set; } = "";

    public void Clear() => _saves.Clear();

    public void Push(IEnumerable<string> ids, Action<string> load)
    {
        foreach (var id in ids)
            _saves[new SaveInfo(id)] = () => load(id);
    }

    public IEnumerable<ConsoleEntry> GetEntries()
    {
        if (_saves.Count == 0)
            yield break;

        var recentNames = savesHistory.Names.ToList();
        var matchingSaves = _saves.Keys.Where(Matches).OrderBy(GetRecentIndex)
            .ThenBy(static save => save, SaveInfo.Comparer).ToList();
        foreach (var entry in _choices.SelectMany(choice => choice.GetEntries(matchingSaves)))
            yield return entry;
        foreach (var save in matchingSaves)
            yield return new(save.Text, () => Load(save));

        // Names that aren't found have the index -1, which becomes the largest number and comes last.
        uint GetRecentIndex(SaveInfo save) => (uint)recentNames.IndexOf(save.Text);
    }

    private bool Matches(SaveInfo save) => save.Text.Contains(Text, StringComparison.OrdinalIgnoreCase)
        && Array.TrueForAll(_choices, choice => choice.Matches(save));

    private void Load(SaveInfo save)
    {
        savesHistory.Push(save.Text);
        var load = _saves[save];

        // Loading can take a while. Further clicks are ignored.
        _saves[save] = static () => { };
        load();
    }

    /// <summary>A filter by one property of the saved games, such as their level.</summary>
    private sealed class Choice(string name, Func<SaveInfo, IComparable> getValue)
    {
        private static readonly SaveInfo EmptySave = new("");

        private IComparable? _selectedValue;
        private bool _isOpen;

        public bool Matches(SaveInfo save) => _selectedValue is null || getValue(save).Equals(_selectedValue);

        /// <summary>
        /// Returns the button that opens the list of options or clears the selection, and the options while the list is
        /// open.
        /// </summary>
        public IEnumerable<ConsoleEntry> GetEntries(List<SaveInfo> matchingSaves)
        {
            // The selected option may not occur in the search result.
            if (matchingSaves.Count == 0)
                _selectedValue = null;
            yield return new(_selectedValue is null ? name : $"{name}: {_selectedValue}", OpenOrClear);
            if (!_isOpen)
                yield break;

            var options = matchingSaves.Select(getValue).Distinct().Where(value => !value.Equals(getValue(EmptySave)));
            foreach (var option in options.Order())
                yield return new($"{name} {option}", () => Select(option));
        }

        private void OpenOrClear()
        {
            _isOpen = _selectedValue is null && !_isOpen;
            _selectedValue = null;
        }

        private void Select(IComparable value)
        {
            _isOpen = false;
            _selectedValue = value;
        }
    }
}
