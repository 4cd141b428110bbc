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

    private const int MaxInterruptions = 3;

    private readonly HomePlayer _player;
    private readonly TextWriter _diary;
    private readonly Adventurer _adventurer;
    private readonly Newcomer? _newcomer;
    private readonly ProgressLog _chronicle;
    private readonly FaceVisibility _faces;
    private readonly TransparencyWatch _comings;
    private int _written;
    private int _interruptions;
    private (int Steps, long Coins, double Time) _lastProgress;

    private WholeGame(PlayOptions options, GameLoop loop, HomePlayer player, TextWriter diary)
    {
        _player = player;
        _diary = diary;
        _adventurer = new Adventurer(player, new Settler(player), options.IsCollector);
        _newcomer = options.IsNewcomer ? new Newcomer(player) : null;
        _chronicle = new ProgressLog(player, loop, mission =>
        {
            if (options.SaveTo is { } folder)
                SaveFolder.Keep(player, loop, Path.Combine(folder, $"mission-{mission:000}"));
        });
        _faces = new FaceVisibility(player, loop);
        _comings = new TransparencyWatch(loop);
        _lastProgress.Time = player.Now;
    }

    private IReadOnlyList<string> Errands => _newcomer?.Diary ?? _adventurer.Diary;

    private int AllMissions => _player.GetService<IMissionsController>().GetMaxMissionIndex() + 1;

    /// <returns>Whether the goal was reached without errors.</returns>
    public static bool Play(PlayOptions options)
    {
        var loop = SaveFolder.Open(options.From);
        using var film = options.Pictures is { } pictures ? new Film(loop, pictures, options.Interval) : null;
        using var player = new HomePlayer(loop);
        using var diary = options.Diary is { } file ? new StreamWriter(file) : StreamWriter.Null;
        film?.Begin();
        var game = new WholeGame(options, loop, player, diary);
        var failure = game.Run(Math.Min(options.Last, game.AllMissions), player.Now + options.Minutes * 60);
        if (failure is not null)
            game.PrintFailure(failure);
        game.PrintResults(SaveFolder.Played(loop));
        return failure is null && player.Errors.Count == 0;
    }

    /// <returns>Why the run ended early, or null.</returns>
    private string? Run(int lastMission, double end)
    {
        string? failure = null;
        while (failure is null && _player.Now < end && _chronicle.Missions < lastMission)
        {
            failure = DoErrand();
            for (; _written < Errands.Count; _written++)
                Write($"{_player["RegularCoins"]} coins: {Errands[_written]}");

            // Saving up coins counts as progress.
            if (_adventurer.Steps > _lastProgress.Steps || _player["RegularCoins"] > _lastProgress.Coins)
                _lastProgress = (_adventurer.Steps, _player["RegularCoins"], _player.Now);
            if (_player.Now - Math.Max(_lastProgress.Time, _chronicle.LastProgress) > MaxSecondsWithoutProgress)
                failure ??= "no progress for half an hour";
        }

        return failure;
    }

    private string? DoErrand()
    {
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
            return ++_interruptions > MaxInterruptions ? exception.Message : null;
        }
    }

    private void Write(string line) => _diary.WriteLine(FormattableString.Invariant($"{_player.Now:0} {line}"));

    private void PrintFailure(string failure) => Console.WriteLine(
        $"Stuck in mission '{_player.Task}': {failure}. "
        + $"Last actions: {string.Join(", ", Errands.TakeLast(12))}. {_player.Situation}");

    private void PrintResults(TimeSpan played)
    {
        foreach (var error in _player.Errors.Distinct())
            Console.WriteLine(error);
        var findings = _chronicle.Findings.Tell(_player.GetService<GameData>().GetDataBase<CurrenciesData>());
        foreach (var finding in findings.Concat(_faces.Tell()).Append($"{_comings}"))
            Console.WriteLine(finding);
        var defeats = _newcomer is null ? $" ({_adventurer.Defeats} battles lost)" : "";
        Console.WriteLine(FormattableString.Invariant(
            $"missions {_chronicle.Missions} of {AllMissions}, islands {_chronicle.Islands} of {_chronicle.AllIslands}{defeats}, ")
            + FormattableString.Invariant(
                $"hours {played.TotalHours:0.0} ({_chronicle.Waited.TotalHours:0.0} idle), errors {_player.Errors.Count}"));
    }
}
