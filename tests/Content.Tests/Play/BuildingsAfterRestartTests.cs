/*
 * Drives the home island through a simulated player and closes the game at awkward moments, to
 * check that payments, experience and construction are neither lost nor counted twice. A test
 * prepares levels and currencies, brings the game to the moment in question, calls StartAgain, and
 * compares levels and balances with what was noted before. Buildings are looked up by id again
 * after a restart instead of being kept in a variable. HasPrice tells whether a building still
 * asks for payment, and Pay completes an upgrade and leaves its zone.
 */
using Game.Buildings;
using Game.Saves;
using Game.UiViews;
using R3;

namespace Content.Tests.Play;

/// <summary>After closing the game at an awkward moment, the player finds his buildings as he left them.</summary>
public sealed class BuildingsAfterRestartTests : StartingAgainTest
{
    [Theory]
    [InlineData("BuildingStall1")]
    [InlineData("BuildingLumberHut")]
    public void Each_level_costs_its_price_however_often_the_game_is_closed_meanwhile(string id)
    {
        // A castle that is restored at this level doesn't announce what it has unlocked.
        Player.Building("Castle").RestoreState(new BuildingVo { Level = 2 });
        Player.Building("Castle").LevelUp(setLevel: 4);
        Player.Building("BuildingStall1").LevelUp();
        foreach (var currency in new[] { "RegularCoins", "Wood", "Stone" })
            Player.Give(currency, 1000);
        Player.Play(15);
        Player.CloseAllMessages();

        // The loop begins at the level the building has now: the stall, raised once above, goes
        // from 1 to 2 and from 2 to 3.
        for (var level = Player.Building(id).Level; level < 3; level++)
        {
            // Prices are read again in each round, before paying, because they belong to the
            // current level.
            var prices = HomePlayer.PricesOf(Player.Building(id));
            // ToArray fixes the balances now. A lazy query would read the later balances and
            // compare them with themselves.
            var before = prices.Select(price => Player[price.Id]).ToArray();

            Player.Pay(Player.Building(id));
            // Stops as soon as one currency has dropped, which is in the middle of the payment, so
            // the restart meets a partly paid level.
            Player.WaitUntil(() => prices.Zip(before).Any(price => Player[price.First.Id] < price.Second), atMost: 4);
            StartAgain();
            Assert.Equal(level, Player.Building(id).Level);
            // The balance must still differ after the restart, so the part already paid has been
            // saved.
            Assert.NotEqual(before, prices.Select(price => Player[price.Id]));

            Pay(id, level + 1);
            // Both payments together must equal the price. With 1000 owned and a price of 30, 970
            // must remain, whether 1 or 29 were paid before the restart.
            Assert.Equal(before.Zip(prices, static (owned, price) => owned - price.Amount),
                prices.Select(price => Player[price.Id]));

            // What was paid for this level must not count for the next one.
            StartAgain();
        }
    }

    [Fact]
    public void An_upgrade_that_was_paid_behind_the_window_of_a_new_level_waits_for_it_and_stays_paid()
    {
        Player.Building("BuildingStall1").LevelUp();
        Player.Give("RegularCoins", 1000);
        Player.Give("Wood", 100);
        Player.CloseMessagesFor(15);

        // This experience is what opens the window of the new level, which then stays open during
        // the payment.
        Player.Give("Xp", 60);
        Player.WaitForScreen<UiLevelUpView>(atMost: 10);
        Player.Pay(Player.Building("BuildingStall1"));
        // Ten seconds in which the upgrade could happen: the coins are gone, yet the level must
        // stay 1 as long as the window is open.
        Player.Play(10);
        var coins = Player["RegularCoins"];
        Assert.True(coins < 1000);
        Assert.Equal(1, Player.Building("BuildingStall1").Level);

        StartAgain();
        Player.WaitUntil(() => Player.Building("BuildingStall1").Level == 2, atMost: 20);
        // An unchanged balance after the rise to level 2 excludes both a second payment and a
        // refund.
        Assert.Equal(coins, Player["RegularCoins"]);
    }

    [Theory]
    [InlineData(1)]
    [InlineData(3)]
    public void A_building_level_gives_its_experience_even_if_the_game_is_closed_during_its_message(int level)
    {
        var scales = Player.Building("BuildingScales");
        var gains = scales.BuildingData.AddCurrencyOnBuild;
        // A first level is constructed and a later one is an upgrade; they start differently and
        // take their gains from different tables.
        if (level == 1)
        {
            Player.RunInFrame(() => Player.FinishConstruction(scales));
        }
        else
        {
            scales.LevelUp(setLevel: level - 1);
            // The table is indexed by the level that is left: for a rise to 3, the building is put
            // at level 2 and the gains are those of entry 2.
            gains = scales.UpgradeData!.GetDataForLevel(level - 1).AddCurrencyOnUpgrade;
            Player.RunInFrame(() => Player.StartUpgrade(scales));
        }

        Player.WaitForScreen<UiBuildingAccentView>();
        var promised = gains.Sum(static gain => gain.Id == "Xp" ? gain.Amount : 0);
        // The first start shows that the experience arrives although its message was cut off, the
        // second that it isn't given again.
        for (var start = 1; start <= 2; start++)
        {
            StartAgain();

            // The message about a new building comes again until the player has closed it.
            if (level == 1 && start == 1)
                Player.Press<UiBuildingAccentView>(static card => card.ButtonCloseBack);
            Player.Play(10);
            // The comparison is exact, so the preparation above must not leave experience of its
            // own.
            Assert.Equal(promised, Player["Xp"]);
        }
    }

    [Fact]
    public void What_was_paid_for_an_upgrade_comes_back_if_a_window_sells_it_now()
    {
        var desk = Player.Building("BuildingCashier");
        desk.LevelUp();
        // Writes a part payment of 20 bricks straight into the saved data, under the building's
        // Guid, as if the player had paid it in the zone.
        Player.GetService<IGameDataController>().CurrentGameData.LevelVo.UpgradeZoneAccumulated[desk.Guid] =
            new() { ["Brick"] = 20 };
        foreach (var _ in new[] { "once", "and not again" })
        {
            StartAgain();
            Player.Play(8);
            // A refund that is repeated at the second start would show here as 40.
            Assert.Equal(20, Player["Brick"]);
        }
    }

    [Theory]
    [InlineData("BuildingFisher")]
    [InlineData("BuildingMarketHall")]
    public void A_finished_building_that_was_not_shown_yet_is_not_built_again(string id)
    {
        Player.Building("Castle").LevelUp(setLevel: 7);
        Player.Building("BuildingCashier").LevelUp();
        Player.GetService<Introductions>().Add(Player.Building(id));
        // The restart follows at once, without a frame played in between, so the building is
        // announced but not yet shown.
        Player.GetService<SignalBus>().Fire(new SignalBuildingBuildPrepare(Player.Building(id)));

        StartAgain();
        // Waits for either outcome, so a building that asks for its price again fails at the
        // assertion below and not by running out of time.
        Player.WaitUntil(() => Player.Building(id).Level == 1 || HasPrice(id), atMost: 15);
        Assert.False(HasPrice(id));
    }

    [Fact]
    public void The_kitchen_is_built_even_if_the_game_is_closed_just_after_its_technology_was_learned()
    {
        Player.RiseTo(7);
        Player.MeetLessons();
        Player.RunInFrame(() => new InstantUpgrades(Player).Learn("tech_kitchen"));
        Player.Play(1);
        // Makes sure that the game is closed before construction has begun; otherwise the restart
        // would only continue a running process.
        Assert.False(Player.Building("BuildingKitchen").HasBuildProcess);

        for (var start = 1; start <= 2; start++)
        {
            StartAgain();
            Assert.True(Player.Building("BuildingKitchen").HasBuildProcess);
            // Until returns false if the condition doesn't come true in time, so no price may
            // appear during these 20 seconds.
            Assert.False(Player.Until(() => HasPrice("BuildingKitchen"), 20));
        }

        Player.WaitUntil(() => Player.Building("BuildingKitchen").Level == 1, atMost: 200);
    }

    [Fact]
    public void Construction_continues_even_if_the_clock_was_set_back()
    {
        Player.Building("Castle").RestoreState(new BuildingVo { Level = 5 });
        Player.Building("BuildingStall1").LevelUp(setLevel: 3);
        Player.Spend("RegularCoins");
        // The player owns exactly the price, so the zero balances at the end prove that nothing
        // was refunded.
        Player.GivePriceOf(Player.Building("BuildingStall1"));
        Player.Play(10);
        Player.CloseAllMessages();

        Player.Pay(Player.Building("BuildingStall1"));
        Assert.True(Player.Until(() => Player.Building("BuildingStall1").HasUpgradeProcess, 20), "nobody builds");

        // Each start has the same date, so the clock is set back.
        StartAgain();
        // After 60 seconds the work must still be unfinished, and 40 more must complete it: the
        // restart neither skips nor freezes the remaining time.
        Player.Play(60);
        Assert.Equal(3, Player.Building("BuildingStall1").Level);
        Assert.True(Player.Until(() => Player.Building("BuildingStall1").Level == 4, 40), "the work never ends");
        Assert.Equal(0, Player["RegularCoins"]);
        Assert.Equal(0, Player["Plank"]);
    }

    /// <summary>
    /// The building must have a build trigger zone, otherwise this throws.
    /// </summary>
    private bool HasPrice(string id) => Player.Building(id).Entity.BuildTrigger.Data.BuildTriggerZone!.Object.Active;

    private void Pay(string id, int level)
    {
        Player.Pay(Player.Building(id));
        Assert.True(Player.Until(() => Player.Building(id).Level == level, 30), $"{id} doesn't rise to {level}");
        // Steps 3 units off the zone, so the hero doesn't stand on it when the next round notes
        // its balances.
        Player.WalkTo(HomePlayer.Zone(Player.Building(id), "Upgrade zone") + new Vector3(0, 0, -3));
    }
}
