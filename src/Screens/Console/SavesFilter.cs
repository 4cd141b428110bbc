namespace Game.UiViews.Console;

/// <summary>Narrows a list of games to one version, level or mission. Those that were loaded last come first.</summary>
public sealed class SavesFilter(SavesHistory history)
{
    private readonly Dictionary<SaveInfo, Action> _saves = [];

    private readonly Choice[] _choices =
    [
        new("Version", static save => save.Version),
        new("Level", static save => save.Level),
        new("Mission", static save => save.Mission),
    ];

    /// <summary>What their names have to contain.</summary>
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
                    && Array.TrueForAll(_choices, choice => choice.Takes(save)))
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
                // It may take a while: a second press asks for nothing.
                _saves[save] = static () => { };
                load();
            });
        }
    }

    private sealed class Choice(string name, Func<SaveInfo, IComparable> read)
    {
        private static readonly SaveInfo Nothing = new("");

        private IComparable? _chosen;
        private bool _isOpen;

        public bool Takes(SaveInfo save) => _chosen is null || read(save).Equals(_chosen);

        /// <summary>Opens to let one be chosen, or takes the choice back.</summary>
        public IEnumerable<ConsoleEntry> GetEntries(List<SaveInfo> found)
        {
            // Other words in the field may have left nothing of it.
            if (found.Count == 0)
                _chosen = null;
            yield return new(_chosen is null ? name : $"{name}: {_chosen}",
                () => (_isOpen, _chosen) = (_chosen is null && !_isOpen, null));
            if (!_isOpen)
                yield break;
            foreach (var option in found.Select(read).Distinct().Where(option => !option.Equals(read(Nothing))).Order())
                yield return new($"{name} {option}", () => (_isOpen, _chosen) = (false, option));
        }
    }
}
