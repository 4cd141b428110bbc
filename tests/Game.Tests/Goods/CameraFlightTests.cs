using Game.Goods;
using Game.Saves;
using Game.World;
using Newtonsoft.Json;

namespace Game.Tests.Goods;

public sealed class CameraFlightTests : IDisposable
{
    private readonly CurrencyWorld _purse = new();

    public CameraFlightTests() => _purse.Load();

    public void Dispose() => _purse.Dispose();

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_payment_is_complete_when_the_last_item_has_landed(bool isFaulty)
    {
        Log.ToConsole = !isFaulty;
        var wallet = new Price("Wood");
        var paid = 0L;
        var ends = 0;
        _purse.Flights.SpendGradualResources(wallet, _purse.Some("Wood", 100), _purse.Place(4).Position,
            _purse.Hero.Transform, item =>
            {
                paid += item.CurrencyAmount!.Amount;
                if (isFaulty)
                    throw new InvalidOperationException("The place can't receive this");
            }, () => ends++, useSpeed: false);
        _purse.Play(2);
        Assert.Equal(0, ends);
        Assert.InRange(paid, 44, 60);

        _purse.Play(1.4);
        Assert.Equal(100, paid);
        Assert.Equal(1, ends);
        Assert.Equal(0, _purse.Flying);
    }

    [Fact]
    public void A_hero_who_walks_away_pays_only_what_has_arrived()
    {
        var wallet = new Price("Wood");
        var paid = 0;
        var flight = _purse.Flights.SpendGradualResources(wallet, _purse.Some("Wood", 10), _purse.Place(4).Position,
            _purse.Hero.Transform, _ => paid++, null, useSpeed: false);
        _purse.Play(0.9);
        var before = paid;
        flight.Kill();
        _purse.Flights.ClearSpendGradualResources(wallet);
        Assert.Equal(0, _purse.Flying);

        _purse.Play(2);
        Assert.Equal(before, paid);
        Assert.InRange(paid, 1, 6);
    }

    [Fact]
    public void Gains_are_counted_as_they_reach_their_counter()
    {
        _purse.Gains.SpendToResourcePanel(_purse.Some("Coin", 23), _purse.Hero.Transform);
        Assert.Equal(5, _purse.Record.CurrenciesAddTransaction.Count);

        _purse.Play(0.6);
        Assert.Equal(3, _purse["Coin"]);

        _purse.Play(2);
        Assert.Equal(23, _purse["Coin"]);
        Assert.Empty(_purse.Record.CurrenciesAddTransaction);
    }

    [Fact]
    public void Gains_that_never_land_are_counted_all_the_same_and_only_once()
    {
        var chest = _purse.Place(2);
        _purse.Gains.SpendToResourcePanel(_purse.Some("Shell", 5), chest);
        chest.Object.Destroy();
        _purse.Play(4.5);
        Assert.Equal(0, _purse["Coin"]);

        _purse.Play(1);
        Assert.Equal(3, _purse["Coin"]);

        _purse.Play(6);
        Assert.Equal(3, _purse["Coin"]);
    }

    [Fact]
    public void Gains_of_an_earlier_run_are_counted_at_once_whatever_the_clock_said_then()
    {
        var ahead = new CurrencyTransaction("Coin", 7, "gain") { CreatedDateTime = new DateTime(2031, 1, 1) };
        _purse.Load(new GameDataVo { CurrenciesAddTransaction = { ["gain"] = ahead } });
        _purse.Play(0.1);

        Assert.Equal(7, _purse["Coin"]);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Loot_on_the_ground_waits_for_a_hero_who_comes_by(bool isIsland)
    {
        _purse.IsIsland = isIsland;
        _purse.Hero.Transform.LocalPosition = new(9, 0, 0);
        _purse.Flights.DropLootInGround(_purse.Some("Wood", 10), new(0, 0, 0), shouldStack: false, maxInDrop: 4);
        _purse.Play(5);
        Assert.Equal(3, _purse["Wood"]);
        Assert.Equal(4, _purse.Flying);

        _purse.Hero.Transform.LocalPosition = new(0, 0, 0);
        _purse.Play(1);
        Assert.Equal(3, _purse["Wood"]);

        _purse.Hero.CurrentNormalizedSpeed = 1;
        _purse.Play(1);
        Assert.Equal(13, _purse["Wood"]);
        Assert.Equal(0, _purse.Flying);
    }

    [Theory]
    [InlineData(false, false, false, 7)]
    [InlineData(true, false, false, 0)]
    [InlineData(true, true, false, 7)]
    [InlineData(true, false, true, 7)]
    public void Loot_that_the_player_leaves_behind_is_his_unless_he_can_win_it_again(bool isIsland, bool isUnique, bool isWon,
        int coins)
    {
        _purse.IsIsland = isIsland;
        _purse.Hero.Transform.LocalPosition = new(9, 0, 0);
        _purse.Flights.DropLootInGround(_purse.Some("Coin", 7), new(0, 0, 0), shouldStack: false, maxInDrop: 4,
            isUnique: isUnique);
        _purse.Container.Signals.Fire(new SignalBattleComplete(isWon));
        _purse.Play(9);
        Assert.Equal(0, _purse["Coin"]);

        _purse.Load(JsonConvert.DeserializeObject<GameDataVo>(_purse.Record.ToJson()));
        _purse.Play(0.1);
        Assert.Equal(coins, _purse["Coin"]);
    }

    [Fact]
    public void After_a_won_battle_everything_flies_to_the_hero()
    {
        _purse.Hero.Transform.LocalPosition = new(500, 0, 0);
        _purse.IsBattleWon = true;
        _purse.Flights.DropOnTheGround(_purse.Some("Wood", 2), new(0, 0, 0), shouldStack: false);
        _purse.Play(3);

        Assert.Equal(5, _purse["Wood"]);
    }

    [Fact]
    public void Nothing_flies_before_the_face_of_the_hero()
    {
        _purse.Loop.Module<MainCamera>().Show(new(0, 4.5f, -12), Rotations.Euler(15, 0, 0), 35);
        var view = _purse.Loop.Module<MainCamera>().View;
        var face = view.WorldToScreen(new(0, 1.3f, 0));
        var besideIt = view.WorldToScreen(new(0.45f, 1.3f, 0));
        for (var turn = 0; turn < 360; turn += 30)
        {
            var place = Vector3.Transform(new(0, 0, 2.5f), Rotations.Euler(0, turn, 0));
            _purse.Flights.PlayerMainAddCurrency(_purse.Some("Wood", 3), place + Vector3.UnitY, _purse.Hero.Transform);
            _purse.Flights.SpendGradualResources(new Price("Wood"), _purse.Some("Wood", 3), place, _purse.Hero.Transform,
                null, null, useSpeed: false);
        }

        var faults = new HashSet<string>();
        for (var frame = 0; frame < 60; frame++)
        {
            _purse.Play(1 / 30.0);
            foreach (var item in _purse.Loop.Stage.FindAll<LootAnimation>())
            {
                var seen = view.WorldToScreen(item.View.Position);
                if (seen.Z < face.Z && Vector2.Distance(new(seen.X, seen.Y), new(face.X, face.Y)) < besideIt.X - face.X)
                    faults.Add($"{frame}: {item.View.Position} instead of {item.Transform.Position}");
            }
        }

        Assert.Empty(faults);
    }

    [Fact]
    public void Items_are_used_again()
    {
        Harvest();
        var made = _purse.Loop.Stage.FindAll<LootAnimation>(withInactive: true);
        Harvest();
        Assert.Equal(made, _purse.Loop.Stage.FindAll<LootAnimation>(withInactive: true));

        void Harvest()
        {
            _purse.Flights.PlayerMainAddCurrency(_purse.Some("Wood", 8), new(5, 1, 0), _purse.Hero.Transform);
            _purse.Play(3);
        }
    }

    /// <summary>A price that goods can fly to.</summary>
    private sealed class Price(string id) : ICurrencyWallet
    {
        public long Remaining => 0;

        public Tween? SpendCurrencyTween { get; set; }

        public string CurrencyId => id;

        public int CompletedLootAnimationCount { get; set; }

        public int ActivatedLootAnimationCount { get; set; }

        public long AccumulatedProgressAmount => 0;

        public void SetMaxProgress(long value)
        {
        }

        public void IncrementProgress(long value)
        {
        }
    }
}
