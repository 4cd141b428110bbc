/*
 * Checks how PlayerService turns experience into levels and how battle energy is spent and
 * restored over time. The constructor fills the level table, sets the energy rules, binds fakes
 * for currency and save data and loads a first record. Tests then change _xp or _record and notify
 * the service, or let virtual time run, and compare the collected events or the result of
 * GetEnergy.
 */
using Game.Goods;
using Game.Levels;
using Game.Saves;
using Game.Tables;
using Game.Tests.Tables;
using Game.World;
using R3;

namespace Game.Tests.Levels;

/// <summary>The first level needs 100 experience, the second one 200, and there is no fourth level.</summary>
public sealed class PlayerServiceTests : TinyGame
{
    private static readonly CurrencyData Xp = new() { Name = "Xp", IsXp = true };

    private readonly Container _level;
    private readonly Subject<string> _changedCurrencies = new();
    private readonly List<string> _events = [];
    /// <summary>
    /// Tests replace this record and call SetLoadedData again. The fake data controller reads the
    /// field at each call, so it returns the new one as well.
    /// </summary>
    private GameDataVo _record = new();
    private long _xp;

    public PlayerServiceTests()
    {
        FillTable<LevelsData>(static levels => levels.LevelsConfigData.AddRange(
        [
            new() { XPLevels = "100" },
            new() { XPLevels = "200" },
        ]));
        // At most 5 points, and one returns every 600 seconds, so an empty store is full again
        // after 3000.
        GameData.battleEnergyMax = 5;
        GameData.battleEnergyRepairSeconds = 600;

        _level = new Container(GameLoop.Current.Stage.Active);
        _level.Bind(GameData);
        _level.Bind(new Game.App.TimeProvider(GameLoop.Current.Clock));
        _level.Bind(Fake.For<ICurrencyController>((nameof(ICurrencyController.OnCurrencyChange), _changedCurrencies),
            (nameof(ICurrencyController.GetXpCurrencyData), Xp), (nameof(ICurrencyController.GetCurrencyDataById), Xp),
            (nameof(ICurrencyController.GetAmount), (CurrencyData _) => _xp)));
        _level.Bind(Fake.For<IGameDataController>((nameof(IGameDataController.CurrentGameData), () => _record)));
        _level.Bind<Player>();
        _level.Bind<PlayerService>();
        _level.Start();

        // Both subscriptions precede SetLoadedData, which is why each expected text begins with
        // "0/100" from loading.
        Service.OnLevelUp.Subscribe(level => _events.Add($"level {level}"));
        Service.OnXpUpdate.Subscribe(update => _events.Add($"{update.DifferenceXp}/{update.NextLevelXpBound}"));
        _level.Get<ISetLoadedData>().SetLoadedData(_record, useDefaultData: false);
    }

    private IPlayerService Service => _level.Get<IPlayerService>();

    /// <summary>
    /// With 150 experience, 100 are used up by the first level and 50 of the next 200 remain. With
    /// 300, both levels are paid exactly; as the table has no further row, the bound stays at 200.
    /// </summary>
    [Theory]
    [InlineData(99, "0/100 99/100")]
    [InlineData(100, "0/100 level 2 0/200")]
    [InlineData(150, "0/100 level 2 50/200")]
    [InlineData(300, "0/100 level 2 level 3 0/200")]
    public void The_player_rises_one_level_at_a_time(int xp, string expectedEvents)
    {
        // The service asks for the amount when it is notified, so the amount must be set first.
        _xp = xp;
        _changedCurrencies.OnNext(Xp.Id);
        Assert.Equal(expectedEvents, string.Join(' ', _events));
    }

    [Fact]
    public void Battle_energy_comes_back_with_time_and_never_exceeds_its_maximum()
    {
        // The energy is already full, so the added point is lost.
        Service.AddBattleEnergy(1);
        // Leaves 4 points and starts the wait of 600 seconds, of which half has passed after the
        // next line.
        Service.SpendBattleEnergy(1);
        GameLoop.Current.RunVirtual(300, framesPerSecond: 1);
        Assert.Equal((4, 300), GetEnergy());

        // Spending or adding a point moves the energy but not the progress towards the next one,
        // so 300 seconds remain in both checks.
        Service.SpendBattleEnergy(2);
        Assert.Equal((2, 300), GetEnergy());

        Service.AddBattleEnergy(1);
        Assert.Equal((3, 300), GetEnergy());

        // From 3 points, the store is full after 300 + 600 seconds. The remaining time must add
        // nothing and leave no countdown.
        GameLoop.Current.RunVirtual(3000, framesPerSecond: 1);
        Assert.Equal((5, 0), GetEnergy());
    }

    [Fact]
    public void A_clock_that_was_ahead_costs_no_more_than_all_energy()
    {
        // The time in the record is the moment at which the energy is full again. One that lies
        // too far ahead is limited to the 3000 seconds of an empty store: after 900 of them, one
        // point is back and 300 seconds remain until the second.
        _record = new GameDataVo { BattleEnergyUseTime = new DateTime(2031, 1, 1) };
        _level.Get<ISetLoadedData>().SetLoadedData(_record, useDefaultData: false);
        Assert.Equal(0, GetEnergy().Energy);

        GameLoop.Current.RunVirtual(900, framesPerSecond: 1);
        Assert.Equal((1, 300), GetEnergy());

        Service.AddBattleEnergy(2);
        Assert.Equal((3, 300), GetEnergy());
    }

    [Theory]
    [InlineData(-100, 5)]
    [InlineData(0, 5)]
    [InlineData(1200, 3)]
    public void A_clock_that_was_corrected_takes_no_energy(int secondsUntilFull, int energy)
    {
        // The record was saved by a clock one day ahead, so the wait is measured from its own
        // UtcTime. 1200 seconds until full then cost two points, while 0 or a moment already past
        // costs none.
        var ahead = GameLoop.Current.Clock.UtcNow.AddDays(1);
        _record = new GameDataVo { UtcTime = ahead, BattleEnergyUseTime = ahead.AddSeconds(secondsUntilFull) };
        _level.Get<ISetLoadedData>().SetLoadedData(_record, useDefaultData: false);

        // The seconds are blanked out because this test compares the points alone.
        Assert.Equal((energy, 0), GetEnergy() with { SecondsLeft = 0 });
    }

    /// <summary>Returns the battle energy, and the time until the next point.</summary>
    private (int Energy, int SecondsLeft) GetEnergy()
    {
        var energy = Service.GetBattleEnergy(out _, out var secondsLeft);
        // Rounded, since the virtual time advances in frames and need not hit whole seconds
        // exactly.
        return (energy, (int)Math.Round(secondsLeft));
    }
}
