/*
 * Checks goods in flight: payments to a place, gains on the way to their counter, loot on the
 * ground, and the items that are shown for them. CurrencyWorld supplies the hero, the balances,
 * the record and the flights; a test starts a flight, lets time pass with Play and compares
 * balances and visible items. Loading a record again stands for a new run of the game. Many
 * assertions depend on the seconds played, so a change to flight times or delays affects them.
 */
using Game.Goods;
using Game.Saves;
using Game.World;
using Newtonsoft.Json;

namespace Game.Tests.Goods;

public sealed class CameraFlightTests : IDisposable
{
    private readonly CurrencyWorld _world = new();

    public CameraFlightTests() => _world.Load();

    public void Dispose() => _world.Dispose();

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_payment_is_complete_when_the_last_item_has_landed(bool hasErrors)
    {
        // The errors below are thrown on purpose, so they are kept off the console.
        Log.ToConsole = !hasErrors;
        var paid = 0L;
        var completions = 0;
        _world.CurrencyFlights.SpendGradualResources(new Price("Wood"), _world.Amount("Wood", 100),
            _world.AddPlace(4).Position, _world.Hero.Transform, Receive, () => completions++, useSpeed: false);
        // Checked midway: about half has landed, and the completion must not be reported before
        // the rest has.
        _world.Play(2);
        Assert.Equal(0, completions);
        Assert.InRange(paid, 44, 60);

        _world.Play(1.4);
        Assert.Equal(100, paid);
        Assert.Equal(1, completions);
        Assert.Equal(0, _world.VisibleItemCount);

        void Receive(LootAnimation item)
        {
            // Counted before the error is thrown, so the total shows that a failing receiver
            // neither stops the later items nor the completion.
            paid += item.CurrencyAmount!.Amount;
            if (hasErrors)
                throw new InvalidOperationException("The place can't receive this");
        }
    }

    [Fact]
    public void A_hero_who_walks_away_pays_only_what_has_arrived()
    {
        var price = new Price("Wood");
        // Counts landings, not amounts.
        var paid = 0;
        var flight = _world.CurrencyFlights.SpendGradualResources(price, _world.Amount("Wood", 10),
            _world.AddPlace(4).Position, _world.Hero.Transform, _ => paid++, complete: null, useSpeed: false);
        _world.Play(0.9);
        var paidBefore = paid;

        // Killing the tween ends the payment, and clearing removes the items still in the air.
        // Playing on for two seconds then shows that none of them lands late.
        flight.Kill();
        _world.CurrencyFlights.ClearSpendGradualResources(price);
        Assert.Equal(0, _world.VisibleItemCount);

        _world.Play(2);
        Assert.Equal(paidBefore, paid);
        Assert.InRange(paid, 1, 6);
    }

    [Fact]
    public void Gains_are_counted_as_they_reach_their_counter()
    {
        _world.CounterFlights.SpendToResourcePanel(_world.Amount("Coin", 23), _world.Hero.Transform);
        // The 23 coins are split into five transactions, which are in the record from the start.
        // Each has to leave it when it is counted, so that it can't be counted again.
        Assert.Equal(5, _world.Record.CurrenciesAddTransaction.Count);

        _world.Play(0.6);
        Assert.Equal(3, _world.GetBalance("Coin"));

        _world.Play(2);
        Assert.Equal(23, _world.GetBalance("Coin"));
        Assert.Empty(_world.Record.CurrenciesAddTransaction);
    }

    [Fact]
    public void Gains_that_never_land_are_counted_all_the_same_and_only_once()
    {
        var chest = _world.AddPlace(2);
        // The test pays out shells and reads coins: the 5 shells are expected to end as 3 coins.
        _world.CounterFlights.SpendToResourcePanel(_world.Amount("Shell", 5), chest);
        // With its source gone, the flight doesn't land. The gain is still missing after 4.5
        // seconds and there after 5.5, so a time limit counts it. Six more seconds show that it
        // isn't counted twice.
        chest.Object.Destroy();
        _world.Play(4.5);
        Assert.Equal(0, _world.GetBalance("Coin"));

        _world.Play(1);
        Assert.Equal(3, _world.GetBalance("Coin"));

        _world.Play(6);
        Assert.Equal(3, _world.GetBalance("Coin"));
    }

    [Fact]
    public void Gains_of_an_earlier_run_are_counted_at_once_whatever_the_clock_said_then()
    {
        // The date lies ahead, so a wait measured from it would last far too long. A gain found on
        // loading must be counted without that wait.
        var fromNextYear = new CurrencyTransaction("Coin", 7, "gain") { CreatedDateTime = new DateTime(2031, 1, 1) };
        _world.Load(new GameDataVo { CurrenciesAddTransaction = { ["gain"] = fromNextYear } });
        _world.Play(0.1);

        Assert.Equal(7, _world.GetBalance("Coin"));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Loot_on_the_ground_waits_for_a_hero_who_comes_by(bool isIsland)
    {
        _world.IsIsland = isIsland;
        // Nine units away is too far to pick anything up.
        _world.Hero.Transform.LocalPosition = new(9, 0, 0);
        _world.CurrencyFlights.DropLootInGround(_world.Amount("Wood", 10), new(0, 0, 0), shouldStack: false, maxInDrop: 4);
        _world.Play(5);
        // The hero starts with 3 wood. The 10 on the ground lie in four items, as many as
        // maxInDrop allows, and aren't his yet.
        Assert.Equal(3, _world.GetBalance("Wood"));
        Assert.Equal(4, _world.VisibleItemCount);

        // Loot isn't picked up by a hero who stands still.
        _world.Hero.Transform.LocalPosition = new(0, 0, 0);
        _world.Play(1);
        Assert.Equal(3, _world.GetBalance("Wood"));

        // Only the speed changes, not the position: the loot is within reach already and now gets
        // picked up, 3 + 10 = 13.
        _world.Hero.CurrentNormalizedSpeed = 1;
        _world.Play(1);
        Assert.Equal(13, _world.GetBalance("Wood"));
        Assert.Equal(0, _world.VisibleItemCount);
    }

    /// <summary>
    /// Off the island the 7 coins are kept. On the island they are lost after a defeat, since they
    /// can be won again, unless the loot is unique or the battle was won.
    /// </summary>
    [Theory]
    [InlineData(false, false, false, 7)]
    [InlineData(true, false, false, 0)]
    [InlineData(true, true, false, 7)]
    [InlineData(true, false, true, 7)]
    public void Loot_that_the_player_leaves_behind_is_his_unless_he_can_win_it_again(bool isIsland, bool isUnique, bool isWon,
        int coins)
    {
        _world.IsIsland = isIsland;
        _world.Hero.Transform.LocalPosition = new(9, 0, 0);
        _world.CurrencyFlights.DropLootInGround(_world.Amount("Coin", 7), new(0, 0, 0), shouldStack: false, maxInDrop: 4,
            isUnique: isUnique);
        _world.Container.Signals.Fire(new SignalBattleComplete(isWon));
        _world.Play(9);
        // Nothing is credited in this run, not even after nine seconds. What the player keeps
        // shows up only after the next load.
        Assert.Equal(0, _world.GetBalance("Coin"));

        // The record goes through its saved form, so only what is really written out can be
        // credited afterwards.
        _world.Load(JsonConvert.DeserializeObject<GameDataVo>(_world.Record.ToJson()));
        _world.Play(0.1);
        Assert.Equal(coins, _world.GetBalance("Coin"));
    }

    [Fact]
    public void After_a_won_battle_everything_flies_to_the_hero()
    {
        // Far beyond any reach on foot, so the wood can arrive only by flying to him: 3 + 2 = 5.
        _world.Hero.Transform.LocalPosition = new(500, 0, 0);
        _world.IsBattleWon = true;
        _world.CurrencyFlights.DropOnTheGround(_world.Amount("Wood", 2), new(0, 0, 0), shouldStack: false);
        _world.Play(3);

        Assert.Equal(5, _world.GetBalance("Wood"));
    }

    [Fact]
    public void Nothing_flies_before_the_face_of_the_hero()
    {
        _world.Loop.Module<MainCamera>().Show(new(0, 4.5f, -12), Rotations.Euler(15, 0, 0), 35);
        var view = _world.Loop.Module<MainCamera>().View;
        // A point at the height of the face and one 0.45 to its side are projected, which gives
        // the size of the face on the screen as a radius.
        var face = view.WorldToScreen(new(0, 1.3f, 0));
        var faceRadius = view.WorldToScreen(new(0.45f, 1.3f, 0)).X - face.X;

        // Items fly to the hero and away from him in all directions.
        for (var turn = 0; turn < 360; turn += 30)
        {
            // Twelve places, 30 degrees apart, on a circle of 2.5 around the hero.
            var place = Vector3.Transform(new(0, 0, 2.5f), Rotations.Euler(0, turn, 0));
            _world.CurrencyFlights.PlayerMainAddCurrency(_world.Amount("Wood", 3), place + Vector3.UnitY,
                _world.Hero.Transform);
            _world.CurrencyFlights.SpendGradualResources(new Price("Wood"), _world.Amount("Wood", 3), place,
                _world.Hero.Transform, onLanded: null, complete: null, useSpeed: false);
        }

        // Gathers the faults of all frames instead of stopping at the first, so a failure shows
        // the frame and both positions.
        var faults = new HashSet<string>();
        for (var frame = 0; frame < 60; frame++)
        {
            // Sixty steps of a thirtieth of a second cover two seconds, with a check after each.
            _world.Play(1 / 30.0);
            foreach (var item in _world.Loop.Stage.FindAll<LootAnimation>())
            {
                // The position of the view is checked, because that is where the item is drawn; it
                // may differ from the transform that follows the flight.
                var onScreen = view.WorldToScreen(item.View.Position);
                var distance = Vector2.Distance(new(onScreen.X, onScreen.Y), new(face.X, face.Y));
                // A smaller depth means nearer to the camera. Items behind the face may cross it
                // on the screen.
                if (onScreen.Z < face.Z && distance < faceRadius)
                    faults.Add($"{frame}: {item.View.Position} instead of {item.Transform.Position}");
            }
        }

        Assert.Empty(faults);
    }

    [Fact]
    public void Items_are_used_again()
    {
        Harvest();
        // Items that have landed are inactive, so they have to be included. The second harvest
        // must find enough of them and leave the list unchanged.
        var items = _world.Loop.Stage.FindAll<LootAnimation>(withInactive: true);
        Harvest();
        Assert.Equal(items, _world.Loop.Stage.FindAll<LootAnimation>(withInactive: true));

        void Harvest()
        {
            _world.CurrencyFlights.PlayerMainAddCurrency(_world.Amount("Wood", 8), new(5, 1, 0), _world.Hero.Transform);
            // Three seconds let the items land, so that they are free again before the next
            // harvest.
            _world.Play(3);
        }
    }

    /// <summary>A price that goods can fly to.</summary>
    private sealed class Price(string id) : ICurrencyWallet
    {
        /// <summary>
        /// Zero throughout, and the progress methods below do nothing: the tests follow payments
        /// through the callbacks and not through the wallet.
        /// </summary>
        public long Remaining => 0;

        public Tween? SpendCurrencyTween { get; set; }

        public string CurrencyId => id;

        /// <summary>
        /// The flights need counters that keep what is written to them, so these two are real
        /// properties, as is the tween.
        /// </summary>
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
