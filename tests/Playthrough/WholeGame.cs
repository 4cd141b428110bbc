/*
 * Plays one run of the game in the loop that SaveFolder opens and reports on the console how far
 * it came. Play sets everything up, and Run repeats single errands until the mission limit, the
 * time limit or a problem ends it. The newcomer does the errands if the options ask for one,
 * otherwise the adventurer. The progress log and the two watchers get the loop before the first
 * errand, and PrintResults reads them after the last.
 */
using Content.Tests.Play;
using Game.Goods;
using Game.Missions;
using Game.Tables;

namespace Playthrough;

/// <summary>Plays mission after mission, from the start or from a saved game, and prints how long everything took.</summary>
internal sealed class WholeGame
{
    /// <summary>Seconds without progress after which the run fails.</summary>
    private const double MaxSecondsWithoutProgress = 30 * 60;

    /// <summary>
    /// A completed errand sets the count back to 0, so only timeouts in a row add up: the first
    /// three are tolerated and the fourth ends the run.
    /// </summary>
    private const int MaxInterruptions = 3;

    private readonly HomePlayer _player;
    private readonly TextWriter _diary;
    private readonly Adventurer _adventurer;
    private readonly Newcomer? _newcomer;
    private readonly ProgressLog _progress;
    private readonly FaceVisibility _faces;
    private readonly TransparencyWatch _transparency;
    /// <summary>
    /// Index of the first entry in Errands that isn't in the diary file yet.
    /// </summary>
    private int _writtenErrands;
    private int _interruptions;
    /// <summary>
    /// Coins holds the amount at the last progress, not the highest so far: if a step is done while
    /// coins fall from 500 to 200, then 201 coins count as progress again.
    /// </summary>
    private (int Steps, long Coins, double Time) _lastProgress;

    private WholeGame(PlayOptions options, GameLoop loop, HomePlayer player, TextWriter diary)
    {
        _player = player;
        _diary = diary;
        _adventurer = new Adventurer(player, new Settler(player), options.IsCollector);
        _newcomer = options.IsNewcomer ? new Newcomer(player) : null;
        _progress = new ProgressLog(player, loop, mission =>
        {
            if (options.SavesFolder is { } folder)
                SaveFolder.SaveCopy(player, loop, Path.Combine(folder, $"mission-{mission:000}"));
        });
        _faces = new FaceVisibility(player, loop);
        _transparency = new TransparencyWatch(loop);
        // If the clock doesn't begin at 0, the default would count the time before the run as time
        // without progress.
        _lastProgress.Time = player.Now;
    }

    private IReadOnlyList<string> Errands => _newcomer?.Diary ?? _adventurer.Diary;

    private int AllMissions => _player.GetService<IMissionsController>().GetMaxMissionIndex() + 1;

    /// <returns>Whether the goal was reached without errors.</returns>
    public static bool Play(PlayOptions options)
    {
        var loop = SaveFolder.Open(options.From);
        // These are disposed in reverse order when Play returns, so the diary is flushed and
        // closed first and the film, if there is one, last.
        using var film = options.PicturesFolder is { } folder ? new Film(loop, folder, options.PictureInterval) : null;
        using var player = new HomePlayer(loop);
        using var diary = options.DiaryFile is { } file ? new StreamWriter(file) : StreamWriter.Null;
        film?.Begin();

        var game = new WholeGame(options, loop, player, diary);
        var problem = game.Run(Math.Min(options.LastMission, game.AllMissions), player.Now + options.Minutes * 60);
        if (problem is not null)
            game.PrintFailure(problem);
        game.PrintResults(SaveFolder.GetPlayedTime(loop));
        return problem is null && player.Errors.Count == 0;
    }

    /// <returns>Why the run ended early, or null.</returns>
    private string? Run(int lastMission, double end)
    {
        string? problem = null;
        while (problem is null && _player.Now < end && _progress.Missions < lastMission)
        {
            problem = DoErrand();
            WriteErrands();

            // Saving up coins counts as progress.
            var coins = _player[GameData.REGULAR_COINS];
            if (_adventurer.Steps > _lastProgress.Steps || coins > _lastProgress.Coins)
                _lastProgress = (_adventurer.Steps, coins, _player.Now);

            // The later of the two times counts, so either kind of progress restarts the 1800
            // seconds. A message from DoErrand is kept, since ??= only fills in a missing problem.
            if (_player.Now - Math.Max(_lastProgress.Time, _progress.LastProgress) > MaxSecondsWithoutProgress)
                problem ??= "no progress for half an hour";
        }

        return problem;
    }

    /// <returns>Why the run can't go on, or null.</returns>
    private string? DoErrand()
    {
        // Only timeouts are absorbed. Other exceptions leave Run and Play, and then no results are
        // printed.
        try
        {
            // There are no missions on enemy islands.
            if (_newcomer is null)
                _adventurer.Follow(_player.GetService<IMissionsController>().CurrentMission);
            else
                _newcomer.Follow();
            _interruptions = 0;
            return null;
        }
        catch (TimeoutException exception)
        {
            // A message may open at any time and interrupt an errand. The next attempt starts by closing it.
            Write($"interrupted: {exception.Message}");
            _interruptions++;
            return _interruptions > MaxInterruptions ? exception.Message : null;
        }
    }

    /// <summary>Writes the errands since the last call into the diary.</summary>
    private void WriteErrands()
    {
        // Goes on where the last call stopped. The coins are read now, after the errand, so
        // errands written together show the same amount.
        for (; _writtenErrands < Errands.Count; _writtenErrands++)
            Write($"{_player[GameData.REGULAR_COINS]} coins: {Errands[_writtenErrands]}");
    }

    private void Write(string line) => _diary.WriteLine(FormattableString.Invariant($"{_player.Now:0} {line}"));

    private void PrintFailure(string problem) => Console.WriteLine(
        $"Stuck in mission '{_player.Task}': {problem}. "
        + $"Last actions: {string.Join(", ", Errands.TakeLast(12))}. {_player.Situation}");

    private void PrintResults(TimeSpan played)
    {
        // Repeated errors are printed once here, but the count in the last line includes the
        // repeats.
        foreach (var error in _player.Errors.Distinct())
            Console.WriteLine(error);

        var findings = _progress.Findings.Describe(_player.GetService<GameData>().GetDataBase<CurrenciesData>());
        foreach (var finding in findings.Concat(_faces.Describe()).Append($"{_transparency}"))
            Console.WriteLine(finding);

        var defeats = _newcomer is null ? $" ({_adventurer.Defeats} battles lost)" : "";
        Console.WriteLine(FormattableString.Invariant(
            $"missions {_progress.Missions} of {AllMissions}, islands {_progress.Islands} of {_progress.AllIslands}{defeats}, ")
            + FormattableString.Invariant(
                $"hours {played.TotalHours:0.0} ({_progress.Waited.TotalHours:0.0} idle), errors {_player.Errors.Count}"));
    }
}
