using Game.Goods;

namespace Playthrough;

/// <summary>Statistics of a playthrough, printed at its end.</summary>
internal sealed class Findings
{
    /// <summary>
    /// A mission that took less than this needed no work: the player only read its card and received the reward. In seconds.
    /// </summary>
    private const double NoWorkSeconds = 5;

    private readonly Dictionary<int, (double Coins, double Minutes, long Balance)> _trade = [];
    private (string Name, double Seconds) _longestMission;
    private (string Before, TimeSpan Time) _longestPause;
    private TimeSpan? _lastNews;
    private int _missions;
    private int _missionsWithoutWork;

    public void NoteMission(string name, double seconds)
    {
        _missions++;
        if (seconds < NoWorkSeconds)
            _missionsWithoutWork++;
        if (seconds > _longestMission.Seconds)
            _longestMission = (name, seconds);
    }

    /// <summary>
    /// Records that the player has something for the first time: a building, a technology, an item or an island.
    /// </summary>
    public void NoteNews(string what, TimeSpan played)
    {
        var pause = played - (_lastNews ?? played);
        if (pause > _longestPause.Time)
            _longestPause = (what, pause);
        _lastNews = played;
    }

    /// <param name="coins">Coins earned by selling since the last call.</param>
    /// <param name="balance">All coins that the player has.</param>
    public void NoteTrade(int level, double coins, double minutes, long balance)
    {
        var sum = _trade.GetValueOrDefault(level);
        _trade[level] = (sum.Coins + coins, sum.Minutes + minutes, Math.Max(sum.Balance, balance));
    }

    public IEnumerable<string> Describe(CurrenciesData table)
    {
        yield return FormattableString.Invariant(
            $"longest mission: {_longestMission.Name}, {_longestMission.Seconds / 60:0.0} minutes; ")
            + FormattableString.Invariant($"{_missionsWithoutWork} of {_missions} missions were fulfilled before they started");
        yield return FormattableString.Invariant(
            $"longest time without anything new: {_longestPause.Time.TotalMinutes:0} minutes, before {_longestPause.Before}");
        foreach (var (level, (coins, minutes, balance)) in _trade.OrderBy(static trade => trade.Key))
        {
            var expected = table.GetCoinsAMinute(level);
            yield return FormattableString.Invariant(
                $"level {level}: {coins / minutes:0} coins per minute from trade in {minutes:0} minutes, expected {expected:0}; ")
                + FormattableString.Invariant($"saved at most the income of {balance / expected:0.0} minutes");
        }
    }
}
