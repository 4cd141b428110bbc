/*
 * Closes and restarts the game on one temporary folder and compares what the player owns before
 * and after. One test brings about a single situation with goods in transit; the other plays at
 * random until the time to leave has come. Start gives each game a WealthCheck, whose First is
 * compared with _ownedAtExit, the count taken before the previous game ended. Since that field and
 * the folder carry over from one start to the next, the games must follow one another, and each
 * must be disposed of before the next one reads the folder.
 */
using System.Globalization;
using Game.App;
using Game.Goods;
using Game.Saves;
using Game.Tables;
using Game.Trade;
using Game.UiViews.Console;
using Game.Units;

namespace Content.Tests.Play;

/// <summary>
/// The player keeps everything that he owns if he closes the game at any moment, or loses it to a power cut. Environment
/// variables allow longer runs: DEPARTURES=300 closes the game more often, and SAVED_GAMES=folder uses the saved games in
/// that folder instead of the bundled ones.
/// </summary>
public sealed class DepartureSceneTests : IDisposable
{
    private static readonly int Departures =
        int.Parse(Environment.GetEnvironmentVariable("DEPARTURES") ?? "6", CultureInfo.InvariantCulture);

    private readonly string _folder = Directory.CreateTempSubdirectory("holm-").FullName;
    /// <summary>
    /// The fixed seed makes the same sequence of random choices on each run.
    /// </summary>
    private readonly Random _random = new(1);
    /// <summary>
    /// Null means that nothing is expected yet. The next start then accepts whatever its ledger
    /// finds.
    /// </summary>
    private string? _ownedAtExit;
    private DateTime _today = new(2030, 1, 1, 0, 0, 0, DateTimeKind.Utc);

    public void Dispose() => Directory.Delete(_folder, recursive: true);

    /// <summary>
    /// Situations in which goods are between two places: a description, the buildings that are needed, and a function that is
    /// called until it returns true. Then the situation has occurred.
    /// </summary>
    public static TheoryData<string, string[], Func<HomePlayer, bool>> Moments => new()
    {
        {
            "with a porter", ["BuildingLumberHut", "BuildingSawmill", "BuildingPorters"],
            static player => player.All<CharacterView>().Exists(static one =>
                one is { HasInit: true, Entity.HasCharacterResourceTransporter: true } && !one.IsEmptyStack())
        },
        {
            "with a customer who still has to pay", ["BuildingCashier", "BuildingMarketHall"],
            static player => player.All<CcCounterTrader>().Exists(static customer => customer.CurrencyOrders.Count > 0)
        },
        { "on the meadow, for somebody's back", [], DropWool },
        {
            "on shelves that two have filled at once", ["BuildingStall1"],
            static player =>
            {
                // Each good gets its free space plus 40, so a shelf with room for 10 gets 50.
                // ToList copies the free spaces first, because adding goods changes them during
                // the loop.
                var shelves = player.All<OcTradeTent>().Find(static tent => tent.Stock.SpaceLeft.Any())!.Stock;
                player.RunInFrame(() => shelves.SpaceLeft.ToList().ForEach(good => shelves.Add(good.Id, good.Amount + 40)));
                return true;
            }
        },
    };

    [Theory]
    [MemberData(nameof(Moments))]
    public void Goods_in_transit_survive_closing_the_game(string where, string[] buildings, Func<HomePlayer, bool> tryBringAbout)
    {
        // The description only names the case. Nothing below depends on it.
        Assert.NotEmpty(where);

        // The block ends before the second Start, so the first game is closed by the time the
        // folder is read again.
        using (var player = Start(out var ledger))
        {
            player.Deserve(7);
            foreach (var building in buildings)
                player.RunInFrame(() => player.Building(building).LevelUp());
            foreach (var counter in player.All<OcCounter>())
            {
                player.RunInFrame(() =>
                    counter.Stock.SpaceLeft.ToList().ForEach(good => counter.Stock.Add(good.Id, good.Amount)));
            }

            // The function is polled until it returns true, and the count follows at once, before
            // the goods can move on. A situation that does not occur within 240 seconds fails the
            // test.
            player.WaitUntil(() => tryBringAbout(player), atMost: 240);
            _ownedAtExit = ledger.Count();
        }

        using var again = Start(out var found);
        Assert.Equal(_ownedAtExit, found.First);
    }

    [Fact]
    public void Everything_that_the_player_has_earned_survives_closing_the_game_at_any_moment()
    {
        var games = Games();
        foreach (var (name, file) in games)
        {
            // Without this, a new game, which has no file of its own, would continue the saved
            // game of the previous round.
            Clear();
            if (file is not null)
                File.WriteAllBytes(Path.Combine(_folder, GameDataDao.FileName), file);
            _ownedAtExit = null;
            // The limit is included, so each game is started at least once. With the default of 6
            // departures and three games, 6 / 3 = 2 gives the starts 0, 1 and 2.
            for (var departure = 0; departure <= Departures / games.Count; departure++)
                Play($"{name}, start {departure + 1}");
        }
    }

    /// <summary>Returns a new game, and saved games from the middle and the end of the game.</summary>
    private static List<(string Name, byte[]? File)> Games()
    {
        // Expects one subfolder per game, each with a file of the usual name. They are sorted
        // because the random choices run on from one game to the next, and a different order would
        // give each game different ones.
        if (Environment.GetEnvironmentVariable("SAVED_GAMES") is { } folder)
        {
            return [.. Directory.GetDirectories(folder).Order().Select(static game =>
                (Path.GetFileName(game), (byte[]?)File.ReadAllBytes(Path.Combine(game, GameDataDao.FileName))))];
        }

        string[] played = [.. BundledSaves.Names];
        // With five names this takes those at index 2 and 4. The null stands for a game without a
        // file.
        return [("new", null), .. new[] { played[played.Length / 2], played[^1] }
            .Select(static name => (name, (byte[]?)BundledSaves.Read(name)))];
    }

    private HomePlayer Start(out WealthCheck ledger)
    {
        // Each start is dated two minutes after the previous one. A visit in Play lasts at most
        // about 60 seconds until the departure, and 30 more before a power cut.
        _today = _today.AddMinutes(2);
        var loop = new GameLoop(_today);
        loop.Module<DataFolder>().Path = _folder;
        ledger = new WealthCheck();
        // The folder and the ledger are set up before HomePlayer takes over the loop, so that the
        // ledger is there from the beginning of the game.
        loop.Stage.MakePersistent(new SceneObject("Ledger") { Components = { ledger } });
        return new HomePlayer(loop);
    }

    private void Play(string when)
    {
        using var player = Start(out var ledger);
        // On the first start of a game nothing is expected, so First is compared with itself. The
        // message lists both counts, since the name of the test doesn't tell which start went
        // wrong.
        Assert.True((_ownedAtExit ?? ledger.First) == ledger.First, $"{when}:\n{_ownedAtExit}\n{ledger.First}");
        // The departure falls between 10 and 60 seconds from now.
        player.LeavesAt = player.Now + 10 + 50 * _random.NextDouble();
        // Live has no way out but this exception, which ends it in the middle of whatever the
        // player is doing.
        Assert.Throws<OperationCanceledException>(() => Live(player, ledger));
        Assert.Empty(player.Errors);
        Assert.Empty(ledger.Forgotten);
        // About one departure in three is a power cut. In the other cases the count is taken just
        // before the using declaration closes the game.
        if (_random.Next(3) == 0)
            LosePower(player, ledger);
        else
            _ownedAtExit = ledger.Count();
    }

    /// <summary>Simulates a power cut just after the game has saved itself.</summary>
    private void LosePower(HomePlayer player, WealthCheck ledger)
    {
        var file = Path.Combine(_folder, GameDataDao.FileName);
        var before = File.GetLastWriteTimeUtc(file);
        // The time to leave has already passed. Unless it is moved away, playing on would be
        // cancelled again.
        player.LeavesAt = double.MaxValue;
        var end = player.Now + 30;
        // Steps of 0.01 seconds keep the count below close to the moment at which the file was
        // written. The wait ends after 30 seconds even if nothing was saved.
        while (player.Now < end && File.GetLastWriteTimeUtc(file) == before)
            player.Play(0.01);
        _ownedAtExit = ledger.Count();
        // The file is read before Dispose and put back afterwards, so whatever the game writes
        // while closing is lost, as in a power cut. The caller's using declaration disposes of the
        // player a second time.
        var disk = File.ReadAllBytes(file);
        player.Dispose();
        Clear();
        File.WriteAllBytes(file, disk);
    }

    private void Live(HomePlayer player, WealthCheck ledger)
    {
        var settler = new Settler(player);
        while (true)
        {
            if (_random.Next(4) == 0)
                Sail(player, ledger);
            else
                settler.Work();
        }
    }

    /// <summary>Sails to the next island and takes it, regardless of its strength.</summary>
    private static void Sail(HomePlayer player, WealthCheck ledger)
    {
        player.CloseAllMessages();
        player.Sail(first: () => ledger.Count());
        player.TakeIsland();
        // The journey may take any number of rounds. It ends early only if the time to leave
        // comes.
        while (player.GetService<ISceneController>().IsTravelLevel)
        {
            player.Play(2);
            player.CloseAllMessages();
        }

        player.Play(10);
    }

    private static bool DropWool(HomePlayer player)
    {
        // The wool lands 8 units from the hero, and three seconds pass before the goods are
        // counted. The result is true at once, so the situation is brought about only once.
        var wool = new CurrencyAmount(player.GetService<GameData>().GetCurrencyData("Wool"), 5);
        player.RunInFrame(() => player.GetService<CurrencyFlights>().DropLootInGround(wool,
            player.Hero.Transform.Position + new Vector3(8, 0, 0), shouldStack: true, maxInDrop: 5));
        player.Play(3);
        return true;
    }

    private void Clear()
    {
        foreach (var file in Directory.GetFiles(_folder))
            File.Delete(file);
    }
}
