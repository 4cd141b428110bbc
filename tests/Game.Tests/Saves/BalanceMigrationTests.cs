/*
 * Runs each balance migration against a saved game or a village and compares the result with
 * hand-computed values. A test prepares the record and the level, then passes the migration to the
 * Migrate helper, which injects it from the level's container and runs it. Where the level keeps
 * its own copy of a value, such as a building's level or the current island, the test checks both
 * that and the record.
 */
using Game.Battle;
using Game.Buildings;
using Game.Goods;
using Game.Missions;
using Game.Saves;
using Game.Tables;
using Game.Tests.Buildings;
using Game.Tests.Tables;
using Game.World;
using Migration;
using R3;

namespace Game.Tests.Saves;

public sealed class BalanceMigrationTests
{
    private const string Version = "1.1.0";

    /// <summary>
    /// All four buildings start at level 1, and the three migrations build on each other's results.
    /// The hut goes from 1 to 3, which makes the mill rise from 1 to 2, and the castle then takes
    /// over the mill's 2.
    /// </summary>
    [Fact]
    public void Buildings_get_the_levels_that_the_new_balance_requires()
    {
        using var village = new Village();
        string[] ids = ["Castle", "Hut", "Mill", "Well"];
        foreach (var id in ids)
            village.AddPlot(id, standsFromTheStart: true);
        village.StartLevel();

        Migrate(village.Container, new BuildingLevelMigration
        {
            Name = "levels",
            VersionString = Version,
            Buildings = new Dictionary<string, BuildingLevel[]>
            {
                // Only the first range that contains the level is used, so the hut stays at level 3.
                ["Hut"] =
                [
                    new(Low: 2, High: 3, ChangeTo: 1),
                    new(Low: 0, High: 1, ChangeTo: 3),
                    new(Low: 3, High: 3, ChangeTo: 2),
                ],
                ["torn down long ago"] = [new(Low: 0, High: 3, ChangeTo: 1)],
            },
        });
        // A hut at level 3 requires a mill at 2. The required hut level of 1 does not lower the
        // hut. The castle is still at level 1 here, so its rule does not apply and the well stays
        // at 1.
        Migrate(village.Container, new BuildingMigration
        {
            Name = "required buildings",
            VersionString = Version,
            BuildingDependencies =
            [
                new(new BuildingInfo("Hut", 3), new BuildingInfo("Mill", 2), new BuildingInfo("Hut", 1)),
                new(new BuildingInfo("Castle", 2), new BuildingInfo("Well", 3)),
            ],
        });
        Migrate(village.Container, new Migration_0_15_0
        {
            Name = "replaced buildings",
            VersionString = Version,
            Settings = [("Mill", "Castle")],
        });

        Assert.Equal([2, 3, 2, 1], ids.Select(id => village[id].Level));
        Assert.Equal([2, 3, 2, 1], ids.Select(id => village.Record.LevelVo.BuildingVo[id].Level));
    }

    /// <summary>
    /// Where the halved amount suits the level it is kept: 30 becomes 15, and 400 at level 3
    /// becomes 200. Level 2 with 400 gets 75 instead of 200, and level 4 with 900 gets 350, the sum
    /// of 50, 100 and 200, instead of 450.
    /// </summary>
    [Theory]
    [InlineData(1, 30, 15)]
    [InlineData(3, 400, 200)]
    [InlineData(2, 400, 75)]
    [InlineData(4, 900, 350)]
    [InlineData(1, 0, null)]
    public void A_player_keeps_level_and_progress_when_levels_need_half_the_experience(int level, int oldExperience,
        int? expected)
    {
        // Stays null if the migration never calls SetCurrency, which is expected for a player with
        // no experience.
        CurrencyAmount? experience = null;
        var experienceCurrency = new CurrencyData { Name = "Star" };
        var player = Fake.For<IPlayer>((nameof(IPlayer.Level), new ReactiveProperty<int>(level)),
            (nameof(IPlayer.Xp), new ReactiveProperty<int>(oldExperience)));

        using var game = new SavedGame();
        game.Level.Bind(Fake.For<IPlayerService>((nameof(IPlayerService.Player), player)));
        game.Level.Bind(Fake.For<ICurrencyController>((nameof(ICurrencyController.GetCurrencyDataById), experienceCurrency),
            (nameof(ICurrencyController.SetCurrency), (CurrencyAmount amount) => experience = amount)));

        var levels = new LevelsData { GameData = game.Settings };
        levels.LevelsConfigData.AddRange([new() { XPLevels = "50" }, new() { XPLevels = "100" }, new() { XPLevels = "200" }]);
        levels.ApplyData();
        game.Loop.Module<Assets>().With(levels);

        Migrate(game.Level, new ExperienceMigration { Name = "xp", VersionString = Version, XpCurrency = "Star", XpMul = 0.5f });

        Assert.Equal(expected, (int?)experience?.Amount);
    }

    [Fact]
    public void Islands_taken_before_they_gave_tokens_pay_them_once()
    {
        var paidTokens = new List<long>();
        using var game = new SavedGame();
        var token = new CurrencyData { Name = "Token" };
        var islands = new IslandsData { GameData = game.Settings };
        // The islands give 3, 4 and 5 tokens for three stars, 12 together.
        for (var stars = 3; stars < 6; stars++)
            islands.TableData.Add(new() { Rewards = { [1] = new() { Currency = "Token", Stars3 = stars } } });

        game.Loop.Module<Assets>().Add("Game/Currency/Token", token);
        game.Loop.Module<Assets>().With(islands);
        game.Level.Bind(Fake.For<ICurrencyController>((nameof(ICurrencyController.AddCurrency),
            (CurrencyAmount amount, bool _, bool _, bool _) => paidTokens.Add(amount.Amount))));
        game.Start();

        // All three islands are completed, so the next one is the first again.
        game.Record.LastLevelIndex = 3;
        game.SetCurrentLevelIndex(0);

        var migration = new TokenAddIslandCompleteMigration { Name = "t", VersionString = Version, TokenCurrencyData = token };
        Migrate(game.Level, migration);
        // The second run must find the islands already paid. The expected list has a single entry,
        // so the 12 tokens also have to come as one payment.
        Migrate(game.Level, migration);

        Assert.Equal([12], paidTokens);
    }

    /// <summary>
    /// With all three old islands completed, a player who was sent back to island 0 or 1 moves to
    /// 3, the first new index, while one at 2 stays there. With only two completed, nothing
    /// changes.
    /// </summary>
    [Theory]
    [InlineData(3, 0, 3)]
    [InlineData(3, 1, 3)]
    [InlineData(3, 2, 2)]
    [InlineData(2, 1, 1)]
    public void A_player_who_had_taken_all_islands_continues_with_new_ones(int completedIslands, int nextIsland, int expected)
    {
        using var game = new SavedGame();
        game.Start();
        for (var island = 0; island < completedIslands; island++)
            game.Record.CompleteLevelStarsCount[island] = 3;
        game.Record.LastLevelIndex = nextIsland;
        game.SetCurrentLevelIndex(nextIsland);

        Migrate(game.Level, new IslandsAddedMigration { Name = "more", VersionString = Version, OldIslands = 3 });

        Assert.Equal(expected, game.Record.LastLevelIndex);
        Assert.Equal(expected, game.CurrentLevelIndex);
    }

    /// <summary>
    /// An uncollected reward means that the next mission is one further than the index says. Index
    /// 4 then counts as 5, lies in the range, moves to 8 and is stored as 7. Index 6 counts as 7,
    /// which is outside, and stays.
    /// </summary>
    [Theory]
    [InlineData(4, false, 4)]
    [InlineData(5, false, 8)]
    [InlineData(4, true, 7)]
    [InlineData(6, true, 6)]
    public void A_reward_that_is_not_collected_yet_does_not_change_the_next_mission(int mission, bool hasUncollectedReward,
        int expected)
    {
        using var game = new SavedGame();
        game.Start();
        game.Record.MissionIndex = mission;
        game.Record.HasMissionActiveReward = hasUncollectedReward;

        // Negative steps lead forward, so 5 becomes 8.
        Migrate(game.Level, new MissionMigrationRange
        {
            Name = "longer",
            VersionString = Version,
            Range = (5, 6),
            BackSteps = -3,
        });

        Assert.Equal(expected, game.Record.MissionIndex);
    }

    /// <summary>
    /// The limit is a mission number, which is one more than the index: 8 is mission 9 and goes
    /// back to 5, while 9 is mission 10 and stays. With an uncollected reward, 7 counts as 8, goes
    /// back to 5 and is stored as 4, and 8 counts as 9 and stays. Going back from 1 ends at 0, not
    /// at -2.
    /// </summary>
    [Theory]
    [InlineData(1, false, 0)]
    [InlineData(8, false, 5)]
    [InlineData(9, false, 9)]
    [InlineData(7, true, 4)]
    [InlineData(8, true, 8)]
    public void Players_who_have_not_reached_a_certain_mission_go_back(int mission, bool hasUncollectedReward, int expected)
    {
        using var game = new SavedGame();
        game.Start();
        game.Record.MissionIndex = mission;
        game.Record.HasMissionActiveReward = hasUncollectedReward;

        Migrate(game.Level, new MissionMigration
        {
            Name = "back",
            VersionString = Version,
            BeforeMissionNumber = 10,
            BackSteps = 3,
        });

        Assert.Equal(expected, game.Record.MissionIndex);
    }

    /// <summary>
    /// Injection comes first, because the migration gets the level's services from this container.
    /// It may be repeated for the same migration, as the token test does.
    /// </summary>
    private static void Migrate(Container level, ABalanceMigrationStrategy migration)
    {
        level.Inject(migration);
        migration.Migrate(MigrationEventArgs.Empty);
    }
}
