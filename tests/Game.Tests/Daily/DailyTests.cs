/*
 * Checks daily gifts, chests and missions over many days, including days on which the clock is
 * wrong. StartLevel builds a new container around the same saved game, so calling it again acts
 * like a restart of the game in which only the record survives. Tests move _now, which the
 * controllers read as the current time, claim what is on offer and compare the claimed ids, points
 * and counts.
 */
using Game.App;
using Game.Buildings;
using Game.Daily;
using Game.Equipment;
using Game.Goods;
using Game.Guide;
using Game.Missions;
using Game.Rewards;
using Game.Saves;
using Game.Tables;
using Game.Tests.Tables;
using Game.Ui;
using Game.Units;
using Game.World;
using R3;

namespace Game.Tests.Daily;

public sealed class DailyTests : IDisposable
{
    private static readonly DateTime Morning = new(2030, 1, 1, 9, 30, 20, DateTimeKind.Utc);

    /// <summary>Missions of this type can't be completed, so they are never given as a task.</summary>
    private const string ImpossibleMissionType = "C";

    private readonly GameLoop _loop = new(Morning);
    /// <summary>
    /// Shared by all levels that a test starts, so it is the only way in which progress gets from
    /// one to the next.
    /// </summary>
    private readonly GameDataVo _record = new();
    private readonly List<string> _claimedIds = [];
    /// <summary>
    /// The time provider reads this field on each request, so a change affects a level that is
    /// already running.
    /// </summary>
    private DateTime _now = Morning;

    public void Dispose() => _loop.Dispose();

    [Fact]
    public void Thirty_days_give_every_gift_once_however_often_the_player_looks_in()
    {
        var calendar = StartLevel<IDailyRewardController>();
        for (var day = 0; day < 30; day++)
        {
            for (var hour = 0; hour < 24; hour++)
            {
                // No time left to wait means that a gift is ready. Asking every hour shows that
                // looking in often gives nothing extra.
                if (!calendar.HasLeftTime(out _))
                    Claim(calendar);
                _now += TimeSpan.FromHours(1);
            }
        }

        // Thirty times 24 hours from a morning include 31 dates. After day 14, the rewards of the second week are repeated.
        var expectedDays = Enumerable.Range(1, 31).Select(static day => day <= 14 ? day : 8 + ((day - 1) % 7));
        // Day 15 gives 8 + 14 % 7 = 8 and day 31 gives 8 + 30 % 7 = 10, so the first week never
        // comes back.
        Assert.Equal(expectedDays.Select(static day => $"day_{day}"), _claimedIds);
        // The day count goes on although the rewards repeat: the 31st day lies in the fifth week,
        // which runs from day 29 to 35.
        Assert.Equal((29, 35), calendar.GetActualDays());
    }

    [Fact]
    public void Chests_stay_the_same_for_the_whole_week_and_there_is_no_badge_for_a_missing_one()
    {
        List<(int Day, string Id, int Index)> weekChests = [];
        for (var day = 1; day <= 14; day++)
        {
            var calendar = StartLevel<IDailyRewardController>();
            // Days 1 and 8 begin a week, so the list that the following days are compared with is
            // taken anew.
            if (day % 7 == 1)
                weekChests = [.. calendar.GetChests()];

            // Only chests for today and later are compared, because the earlier ones have been
            // claimed.
            Assert.Equal(weekChests.Where(chest => chest.Day >= day), calendar.GetChests().Where(chest => chest.Day >= day));

            Claim(calendar);
            foreach (var chest in calendar.GetChests().Where(chest => chest.Day == day))
            {
                // Today's gift is already claimed, so the badge can only come from the chest.
                Assert.True(calendar.HasAttention());
                calendar.ApplyDailyRewardChest(chest.Id, new RewardsListItem(), chest.Index);
                _claimedIds.Add(chest.Id);
            }

            Assert.False(calendar.HasAttention());
            _now += TimeSpan.FromDays(1);
        }

        // At most three chests a week are taken from a sequence of four: the first week gives 1 to
        // 3, and the second goes on with 4 and begins again with 1 and 2.
        Assert.Equal(["chest_1", "chest_2", "chest_3", "chest_4", "chest_1", "chest_2"],
            _claimedIds.Where(static id => id.StartsWith("chest", StringComparison.Ordinal)));
    }

    /// <summary>Error of the clock while a gift is claimed, and the longest time until the next gift. Both in hours.</summary>
    [Theory]
    [InlineData(0, 15)]
    [InlineData(3, 15)]
    [InlineData(24 * 365, 15)]
    [InlineData(-24 * 30, 1)]
    public void A_clock_that_was_wrong_takes_no_day_away(int hoursWrong, int maxHours)
    {
        _now = Morning.AddHours(hoursWrong);
        // The gift is claimed while the clock is wrong, and the record keeps that time for the
        // next start.
        Claim(StartLevel<IDailyRewardController>());

        _now = Morning;
        var calendar = StartLevel<IDailyRewardController>();
        var hours = 0;
        // The limit of 100 ends the loop if the next gift never comes, and the range check below
        // then fails.
        while (calendar.HasLeftTime(out _) && hours < 100)
        {
            _now = _now.AddHours(1);
            hours++;
        }

        // Midnight is 14.5 hours after 9:30, so it takes 15 steps of one hour. After a claim that
        // was dated 30 days too early, the gift must be ready within one step.
        Assert.InRange(hours, 0, maxHours);
        Assert.Equal(2, calendar.GetCurrentDay());
    }

    /// <summary>The days to which the clock is set one after the other, and on how many of them there is something new.</summary>
    [Theory]
    [InlineData(new[] { 30, 31, 32, 0, 1, 2, 30, 31, 32 }, 8)]
    [InlineData(new[] { 0, 365, 0, 0, 1, 2 }, 4)]
    [InlineData(new[] { 0, -30, -29, 0, 1 }, 4)]
    public void A_clock_that_is_put_right_costs_one_day_at_most(int[] days, int expected)
    {
        var claimedGifts = 0;
        var claimedTasks = 0;
        foreach (var day in days)
        {
            // Days count from the same morning, not from the previous entry, so the clock can jump
            // back as well as forward.
            _now = Morning.AddDays(day);
            var calendar = StartLevel<IDailyRewardController>();
            if (!calendar.HasLeftTime(out _))
            {
                Claim(calendar);
                claimedGifts++;
            }

            // Missions run in a level of their own, but on the same record, so gifts and tasks
            // have to cope with the same jumps of the clock.
            var tasks = StartLevel<IDailyMissionsController>();
            if (tasks.GetMissions()[0].IsClaim())
                continue;

            ClaimFirst(tasks);
            claimedTasks++;
        }

        // In the first row, nine settings of the clock give 8 claims, so the jump back from day 32
        // to day 0 costs just one.
        Assert.Equal(expected, claimedGifts);
        Assert.Equal(expected, claimedTasks);
    }

    [Fact]
    public void Points_open_chests_and_the_next_day_begins_anew()
    {
        var tasks = StartLevel<IDailyMissionsController>();
        // The third mission is missing because it reports that it isn't possible.
        Assert.Equal([1, 2], tasks.GetMissions().Select(static mission => mission.MissionData.Number));

        tasks.GetMissions()[0].Complete();
        Assert.True(tasks.HasAttention());

        ClaimFirst(tasks);
        Assert.Equal(30, tasks.GetAccumulatedPoints());
        // Progress is measured against the 100 points of the large chest, so 30 points are 0.3.
        Assert.Equal(0.3f, tasks.GetProgress());
        // The attention now comes from the small chest, which opens at 30 points.
        Assert.True(tasks.HasAttention());

        tasks.ApplyMissionRewardChest("small", new RewardsListItem(), 0);
        // The large chest needs 100 points, so nothing is left to claim.
        Assert.False(tasks.HasAttention());

        _now = Morning.AddHours(3);
        // Three hours later it is still the same date, so a restart must keep the claim and the
        // points.
        tasks = StartLevel<IDailyMissionsController>();
        Assert.True(tasks.GetMissions()[0].IsClaim());
        Assert.Equal(30, tasks.GetAccumulatedPoints());

        _now = Morning.AddDays(1);
        tasks = StartLevel<IDailyMissionsController>();
        Assert.False(tasks.GetMissions()[0].IsClaim());
        Assert.Equal(0, tasks.GetAccumulatedPoints());
        // The next day also closes the chest that was taken, so it can be earned again.
        Assert.False(tasks.HasApplyMissionRewardChest(0));
    }

    private void Claim(IDailyRewardController calendar)
    {
        // The id is looked up before the gift is applied, because claiming can change the current
        // day.
        var id = calendar.GetItemsByDayNumber()[calendar.GetCurrentDay()];
        _claimedIds.Add(id);
        calendar.ApplyDailyReward(id, new RewardsListItem());
    }

    private static void ClaimFirst(IDailyMissionsController tasks)
    {
        // The mission is marked as claimed without being completed first, which is enough for
        // tests that only count claims.
        tasks.GetMissions()[0].SetClaim(true);
        tasks.Claim(tasks.GetMissions()[0]);
    }

    /// <summary>Starts the level again with the current saved game.</summary>
    private T StartLevel<T>() where T : class
    {
        // The record and the clock are the only things passed on from earlier levels; services and
        // tables are new.
        var level = new Container(_loop.Stage.Active);
        level.Bind(CreateGameData());
        level.Bind(Fake.For<ITimeProvider>((nameof(ITimeProvider.UtcNow), () => _now)));
        level.Bind(Fake.For<IFeatureUnlockController>((nameof(IFeatureUnlockController.IsFeatureActive), true)));
        level.Bind(Fake.For<IInventoryItemsProvider>());
        level.Bind(Fake.For<ISkinsController>());
        level.Bind(Fake.For<ILocalizationProvider>((nameof(ILocalizationProvider.OnChangeLanguage), Observable.Never<string>())));
        // The key must match the reward currency of the first mission, whose 30 tokens become the
        // points.
        level.Bind(Fake.For<ICurrencyController>((nameof(ICurrencyController.CurrencyData),
            new Dictionary<string, CurrencyData> { ["Token"] = new() { Name = "Token" } })));
        level.Bind(Fake.For<ICameraHighlightController>());
        level.Bind(Fake.For<ITargetIndicatorsController>());
        level.Bind(Fake.For<IResourceTargetProvider>());
        // The faked controller turns a table row into a Task, so no real mission types are needed.
        level.Bind(Fake.For<IMissionsController>(
            (nameof(IMissionsController.CreateMission), (MissionData row) => CreateTask(row))));
        level.Bind(Fake.For<IGameDataController>((nameof(IGameDataController.CurrentGameData), _record)));
        level.Bind<GoodsForTask>();
        level.Bind<GoodsSearch>();
        level.Bind<DeliveryOptions>();
        level.Bind(Fake.For<IBuildingsProvider>());
        level.Bind(Fake.For<ICharactersController>());
        level.Bind(Fake.For<ILocalizationSetter>());
        level.Install(new DailyInstaller());
        level.Start();
        // Fired after Start, so that what the installer has set up is ready for the signal, and
        // before the caller gets the controller.
        level.Signals.Fire(new SignalLevelStart());
        return level.Get<T>();

        Task CreateTask(MissionData row)
        {
            var task = new Task { MissionData = row };
            // Each task gets its services from the level that created it, not from an earlier one.
            level.Inject(task);
            return task;
        }
    }

    private static GameData CreateGameData()
    {
        // The tables cover 14 days of gifts, with chests named only in the rows of the first four.
        var gameData = new GameData(new Assets().With<DailyRewardsData>().With<DailyMissionsData>());
        gameData.GetDataBase<DailyRewardsData>().TableData.AddRange(Enumerable.Range(1, 14)
            .Select(static day => new DailyRewardsScheme
            {
                DayNumber = day,
                IdByDayNumber = $"day_{day}",
                ChestSequence = day <= 4 ? $"chest_{day}" : "",
            }));
        // With four chests and three a week, the sequence doesn't end together with a week, which
        // the chest test relies on.
        gameData.dailyRewardMaxChestsCount = 3;

        var tasks = gameData.GetDataBase<DailyMissionsData>();
        tasks.TableData.AddRange(
        [
            new() { ChestSequence = "small", Points = 30 },
            new() { ChestSequence = "large", Points = 100 },
        ]);
        tasks.MissionsDatas.AddRange(
        [
            new() { Number = 1, MissionType = "A", RewardCurrency = "Token", RewardValue = 30 },
            new() { Number = 2, MissionType = "B" },
            new() { Number = 3, MissionType = ImpossibleMissionType },
        ]);
        return gameData;
    }

    /// <summary>
    /// A mission with no goal of its own. Only the tests complete or claim it, and its type alone
    /// decides whether it can be given out.
    /// </summary>
    private sealed class Task : Mission
    {
        public override bool IsPossible => MissionData.MissionType != ImpossibleMissionType;

        /// <summary>
        /// Empty on purpose of the tests: the task doesn't watch the game, so its state changes
        /// only when a test asks for it.
        /// </summary>
        public override void Initialize()
        {
        }
    }
}
