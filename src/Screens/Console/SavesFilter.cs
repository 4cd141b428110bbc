namespace Game.UiViews.Console;

/// <summary>Filters the list of saved games by version, level and mission. The most recently loaded ones come first.</summary>
public sealed class SavesFilter(SavesHistory history)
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

        var last = history.Names.ToList();
        List<SaveInfo> found =
        [
            .. _saves.Keys.Where(save => save.Text.Contains(Text, StringComparison.OrdinalIgnoreCase)
                    && Array.TrueForAll(_choices, choice => choice.Matches(save)))
                .OrderBy(save => (uint)last.IndexOf(save.Text)).ThenBy(static save => save, SaveInfo.Comparer),
        ];
        foreach (var entry in _choices.SelectMany(choice => choice.GetEntries(found)))
            yield return entry;
        foreach (var save in found)
        {
            yield return new(save.Text, () =>
            {
                history.Push(save.Text);
                var load = _saves[save];

                // Loading can take a while. Further clicks are ignored.
                _saves[save] = static () => { };
                load();
            });
        }
    }

    private sealed class Choice(string name, Func<SaveInfo, IComparable> read)
    {
        private static readonly SaveInfo Empty = new("");

        private IComparable? _chosen;
        private bool _isOpen;

        public bool Matches(SaveInfo save) => _chosen is null || read(save).Equals(_chosen);

        /// <summary>
        /// Returns the button that opens the list of options or clears the selection, and the options while the list is
        /// open.
        /// </summary>
        public IEnumerable<ConsoleEntry> GetEntries(List<SaveInfo> found)
        {
            // The selected option may not occur in the search result.
            if (found.Count == 0)
                _chosen = null;
            yield return new(_chosen is null ? name : $"{name}: {_chosen}",
                () => (_isOpen, _chosen) = (_chosen is null && !_isOpen, null));
            if (!_isOpen)
                yield break;

            foreach (var option in found.Select(read).Distinct().Where(option => !option.Equals(read(Empty))).Order())
                yield return new($"{name} {option}", () => (_isOpen, _chosen) = (false, option));
        }
    }
}
