/*
 * Tests the list of saved games that SavesFilter builds from their names: its order, its filters
 * and the loading of an entry. The constructor pushes four names and a callback that records what
 * is loaded. The tests press entries by caption and read the captions again, as a press can change
 * the whole list.
 */
using Game.UiViews.Console;

namespace Game.Tests.Ui;

public sealed class SavesFilterTests : IDisposable
{
    private readonly GameLoop _loop = new(new DateTime(2030, 1, 1, 0, 0, 0, DateTimeKind.Utc));
    private readonly SavesFilter _filter;
    private readonly List<string> _loaded = [];

    public SavesFilterTests()
    {
        _filter = new(new SavesHistory(new Game.App.TimeProvider(_loop.Clock)));
        // The names spell version, level and mission in different ways, and "notes" has none of
        // them.
        _filter.Push(["0_12_5 Lvl15 Mission7 apples", "0_12_5 lv3 mission 2", "1.2.0 LVL3 Mission9", "notes"],
            _loaded.Add);
    }

    public void Dispose() => _loop.Dispose();

    [Fact]
    public void The_last_loaded_saves_come_first_and_then_the_newest_versions()
    {
        // The first three entries are filters.
        Assert.Equal(["1.2.0 LVL3 Mission9", "0_12_5 lv3 mission 2", "0_12_5 Lvl15 Mission7 apples", "notes"],
            GetCaptions().Skip(3));

        foreach (var name in new[] { "notes", "notes", "0_12_5 Lvl15 Mission7 apples" })
        {
            Press(name);
            // Gives each load a later time on the clock that the history reads.
            _loop.RunVirtual(1);
        }

        // Three presses give two loads: the repeated "notes" isn't loaded again.
        Assert.Equal(["notes", "0_12_5 Lvl15 Mission7 apples"], _loaded);
        Assert.Equal(["0_12_5 Lvl15 Mission7 apples", "notes", "1.2.0 LVL3 Mission9", "0_12_5 lv3 mission 2"],
            GetCaptions().Skip(3));
    }

    [Fact]
    public void The_filter_keeps_saved_games_of_one_level_until_none_is_left()
    {
        Press("Level");
        var levels = GetCaptions().Where(static caption => caption.StartsWith("Level ", StringComparison.Ordinal));
        // "lv3" and "LVL3" share one entry, and levels are sorted as numbers, since as text 15
        // would precede 3.
        Assert.Equal(["Level 3", "Level 15"], levels);

        Press("Level 3");
        Assert.Equal(["Version", "Level: 3", "Mission", "1.2.0 LVL3 Mission9", "0_12_5 lv3 mission 2"], GetCaptions());

        // No saved game has both this text and level 3. This clears the level, so the next call finds one.
        _filter.Text = "APPLES";
        Assert.Equal(["Version", "Level", "Mission"], GetCaptions());
        Assert.Equal(["Version", "Level", "Mission", "0_12_5 Lvl15 Mission7 apples"], GetCaptions());
    }

    private List<string> GetCaptions() => [.. _filter.GetEntries().Select(static entry => entry.Caption)];

    /// <summary>
    /// Fetches the entries anew for each press and throws if none has the caption.
    /// </summary>
    private void Press(string caption) => _filter.GetEntries().First(entry => entry.Caption == caption).Press("");
}
