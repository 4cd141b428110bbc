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
    private readonly Subject<string> _changes = new();
    private readonly List<string> _story = [];
    private GameDataVo _record = new();
    private long _xp;

    public PlayerServiceTests()
    {
        FillTable<LevelsData>(static levels => levels.LevelsConfigData.AddRange([new() { XPLevels = "100" }, new() { XPLevels = "200" }]));
        GameData.battleEnergyMax = 5;
        GameData.battleEnergyRepairSeconds = 600;
        _level = new Container(GameLoop.Current.Stage.Active);
        _level.Bind(GameData);
        _level.Bind(new Game.App.TimeProvider(GameLoop.Current.Clock));
        _level.Bind(Fake.For<ICurrencyController>((nameof(ICurrencyController.OnCurrencyChange), _changes),
            (nameof(ICurrencyController.GetXpCurrencyData), Xp), (nameof(ICurrencyController.GetCurrencyDataById), Xp),
            (nameof(ICurrencyController.GetAmount), (CurrencyData _) => _xp)));
        _level.Bind(Fake.For<IGameDataController>((nameof(IGameDataController.CurrentGameData), () => _record)));
        _level.Bind<Player>();
        _level.Bind<PlayerService>();
        _level.Start();
        Service.OnLevelUp.Subscribe(level => _story.Add($"level {level}"));
        Service.OnXpUpdate.Subscribe(update => _story.Add($"{update.DifferenceXp}/{update.NextLevelXpBound}"));
        _level.Get<ISetLoadedData>().SetLoadedData(_record, useDefaultData: false);
    }

    private IPlayerService Service => _level.Get<IPlayerService>();

    [Theory]
    [InlineData(99, "0/100 99/100")]
    [InlineData(100, "0/100 level 2 0/200")]
    [InlineData(150, "0/100 level 2 50/200")]
    [InlineData(300, "0/100 level 2 level 3 0/200")]
    public void Experience_makes_levels_one_by_one(int xp, string story)
    {
        _xp = xp;
        _changes.OnNext(Xp.Id);
        Assert.Equal(story, string.Join(' ', _story));
    }

    [Fact]
    public void Battle_energy_comes_back_with_time_and_is_never_banked()
    {
        Service.AddBattleEnergy(1);
        Service.SpendBattleEnergy(1);
        GameLoop.Current.RunVirtual(300, framesPerSecond: 1);
        Assert.Equal((4, 300), Energy());

        Service.SpendBattleEnergy(2);
        Assert.Equal((2, 300), Energy());

        Service.AddBattleEnergy(1);
        Assert.Equal((3, 300), Energy());

        GameLoop.Current.RunVirtual(3000, framesPerSecond: 1);
        Assert.Equal((5, 0), Energy());
    }

    [Fact]
    public void A_clock_that_was_ahead_costs_no_more_than_all_energy()
    {
        _record = new GameDataVo { BattleEnergyUseTime = new DateTime(2031, 1, 1) };
        _level.Get<ISetLoadedData>().SetLoadedData(_record, false);
        Assert.Equal(0, Energy().Energy);

        GameLoop.Current.RunVirtual(900, framesPerSecond: 1);
        Assert.Equal((1, 300), Energy());

        Service.AddBattleEnergy(2);
        Assert.Equal((3, 300), Energy());
    }

    [Theory]
    [InlineData(-100, 5)]
    [InlineData(0, 5)]
    [InlineData(1200, 3)]
    public void A_clock_that_was_corrected_takes_no_energy(int missing, int energy)
    {
        var ahead = GameLoop.Current.Clock.UtcNow.AddDays(1);
        _record = new GameDataVo { UtcTime = ahead, BattleEnergyUseTime = ahead.AddSeconds(missing) };
        _level.Get<ISetLoadedData>().SetLoadedData(_record, false);

        Assert.Equal((energy, 0), Energy() with { Left = 0 });
    }

    private (int Energy, int Left) Energy() => (Service.GetBattleEnergy(out _, out var left), (int)Math.Round(left));
}
