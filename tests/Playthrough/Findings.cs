using Game.Goods;

namespace Playthrough;

/// <summary>What the whole way was like, to be told at its end.</summary>
internal sealed class Findings
{
    /// <summary>Seconds in which a card is read and its reward comes: there was nothing to do for it.</summary>
    private const double JustRead = 5;

    private readonly Dictionary<int, (double Coins, double Minutes, long Purse)> _trade = [];
    private (string Name, double Seconds) _longestMission;
    private (string Before, TimeSpan Time) _longestCalm;
    private TimeSpan? _lastNews;
    private int _missions;
    private int _doneBefore;

    public void NoteMission(string name, double seconds)
    {
        _missions++;
        _doneBefore += seconds < JustRead ? 1 : 0;
        if (seconds > _longestMission.Seconds)
            _longestMission = (name, seconds);
    }

    /// <summary>A building, a lesson, a thing to wear or a land that he has never had before.</summary>
    public void NoteNews(string what, TimeSpan played)
    {
        if (played - (_lastNews ?? played) is var calm && calm > _longestCalm.Time)
            _longestCalm = (what, calm);
        _lastNews = played;
    }

    /// <param name="coins">What he has sold for since he was asked last.</param>
    /// <param name="purse">All that he has.</param>
    public void NoteTrade(int level, double coins, double minutes, long purse)
    {
        var sum = _trade.GetValueOrDefault(level);
        _trade[level] = (sum.Coins + coins, sum.Minutes + minutes, Math.Max(sum.Purse, purse));
    }

    public IEnumerable<string> Tell(CurrenciesData table)
    {
        yield return FormattableString.Invariant(
            $"longest mission: {_longestMission.Name}, {_longestMission.Seconds / 60:0.0} minutes; {_doneBefore} of {_missions} were done before they came");
        yield return FormattableString.Invariant(
            $"longest time without news: {_longestCalm.Time.TotalMinutes:0} minutes, until {_longestCalm.Before}");
        foreach (var (level, (coins, minutes, purse)) in _trade.OrderBy(static trade => trade.Key))
        {
            var worth = table.GetCoinsAMinute(level);
            yield return FormattableString.Invariant(
                $"level {level}: {coins / minutes:0} coins a minute by trade in {minutes:0} minutes, {worth:0} in the table; ")
                + FormattableString.Invariant($"at most {purse / worth:0.0} minutes of it in his purse");
        }
    }
}
