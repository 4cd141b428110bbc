/*
 * Checks when a shop chest can be opened again, using a clock that the tests move by hand.
 * CreateChests builds a controller that knows a single chest, with the limit and cooldown of the
 * test. Its fake time provider reads _now through a lambda, so changing that field moves the
 * controller's time. ChestReactivateTimer stands for an opening, and ChestHasActiveTimer then
 * tells whether the chest is blocked.
 */
using Game.App;
using Game.Goods;
using Game.Rewards;
using Game.Saves;
using Game.Shop;
using Game.Tables;
using Game.Tests.Tables;

namespace Game.Tests.Shop;

public sealed class ShopChestTests : IDisposable
{
    private readonly GameLoop _loop = new(new DateTime(2030, 1, 1));
    private readonly GameDataVo _record = new();
    /// <summary>
    /// The 40 seconds matter: midnight is 8960 seconds away, but the theory below expects 9000, the
    /// distance from 21:30:00. After 8999 seconds it is already 00:00:39 and the chest is still
    /// blocked.
    /// </summary>
    private DateTime _now = new(2030, 1, 1, 21, 30, 40, DateTimeKind.Utc);

    public void Dispose() => _loop.Dispose();

    /// <summary>
    /// All times are in seconds. A chest with a daily limit has no cooldown: it waits until midnight, which is 150 minutes
    /// away, and only after its last use.
    /// </summary>
    [Theory]
    [InlineData(3, 600, 2, 0, 1, true)]
    [InlineData(3, 600, 3, 9000, 8999, false)]
    [InlineData(3, 600, 3, 9000, 9000, true)]
    [InlineData(0, 600, 1, 600, 300, false)]
    [InlineData(0, 600, 1, 600, 600, true)]
    [InlineData(0, 0, 5, 0, 0, true)]
    public void A_chest_comes_back_after_its_time_or_with_the_next_day(int dailyLimit, int cooldown, int uses,
        int expectedWait, int passedSeconds, bool canBeOpened)
    {
        var chests = CreateChests(dailyLimit, cooldown);
        for (var i = 0; i < uses; i++)
            chests.ChestReactivateTimer("chest");

        Assert.Equal(expectedWait, chests.GetCooldown("chest"));

        _now += TimeSpan.FromSeconds(passedSeconds);
        Assert.Equal(canBeOpened, !chests.ChestHasActiveTimer("chest"));
    }

    [Fact]
    public void A_clock_that_was_ahead_does_not_make_the_player_wait_longer()
    {
        var chests = CreateChests(dailyLimit: 0, cooldown: 600);
        _now += TimeSpan.FromDays(365);
        chests.ChestReactivateTimer("chest");

        // The opening was recorded a year in the future. The wait must be the plain cooldown of
        // 600 seconds, not a year plus 600 seconds.
        _now -= TimeSpan.FromDays(365);
        Assert.Equal(600, chests.GetLeftTime("chest").TotalSeconds);

        _now += TimeSpan.FromSeconds(600);
        Assert.False(chests.ChestHasActiveTimer("chest"));
    }

    /// <summary>
    /// The days to which the clock is set one after the other, and how often the chest can be opened altogether.
    /// </summary>
    [Theory]
    [InlineData(new[] { 30, 31, 0, 1, 30, 31 }, 15)]
    [InlineData(new[] { 0, -30, 0, 1 }, 9)]
    public void A_clock_that_is_put_right_costs_one_day_at_most(int[] days, int expected)
    {
        var chests = CreateChests(dailyLimit: 3, cooldown: 0);
        var today = _now;
        var opened = 0;
        foreach (var day in days)
        {
            // The minutes give each visit a later time than the openings before it, and at most 15
            // of them keep 21:30 clear of midnight.
            _now = today.AddDays(day).AddMinutes(opened);
            // Only the daily limit ends this loop, since the clock stands still in it. Six visits
            // with three openings would give 18, and one lost day leaves 15; four visits give 12 -
            // 3 = 9.
            while (!chests.ChestHasActiveTimer("chest"))
            {
                chests.ChestReactivateTimer("chest");
                opened++;
            }
        }

        Assert.Equal(expected, opened);
    }

    [Fact]
    public void Chests_that_were_opened_yesterday_do_not_count_today()
    {
        var chests = CreateChests(dailyLimit: 3, cooldown: 0);
        chests.ChestReactivateTimer("chest");

        // If yesterday's opening still counted, the chest would be blocked after two openings
        // today instead of three.
        _now += TimeSpan.FromDays(1);
        for (var i = 0; i < 3; i++)
        {
            Assert.False(chests.ChestHasActiveTimer("chest"));
            chests.ChestReactivateTimer("chest");
        }

        Assert.True(chests.ChestHasActiveTimer("chest"));
    }

    private ShopChestController CreateChests(int dailyLimit, int cooldown)
    {
        var gameData = new GameData(new Assets().With<IapData>());
        gameData.GetDataBase<IapData>().ConfigIAPTableData.Add(
            new() { ChestItemId = "chest", ChestDailyLimit = dailyLimit, ChestCooldownSeconds = cooldown });
        var level = new Container(_loop.Stage.Active);
        return new ShopChestController(level.Signals, gameData,
            Fake.For<ITimeProvider>((nameof(ITimeProvider.UtcNow), () => _now)), Fake.For<ICurrencyController>(),
            Fake.For<IRewardProvider>(), Fake.For<ILootCollectionsProvider>(),
            Fake.For<IGameDataController>((nameof(IGameDataController.CurrentGameData), _record)));
    }
}
