/*
 * Closes the game at awkward moments and checks that payments, rewards, goods and announcements
 * are neither lost nor doubled. A test brings the game to such a moment, calls StartAgain and
 * compares with what it read before. StartAgain disposes the player and makes a new one on the
 * same folder, so buildings and services must be fetched from _player again afterwards. Many tests
 * start twice: the first time shows that something is kept, the second that it doesn't come again.
 */
using Game.App;
using Game.Buffs;
using Game.Buildings;
using Game.Daily;
using Game.Goods;
using Game.Harvest;
using Game.Missions;
using Game.Rewards;
using Game.Saves;
using Game.Tables;
using Game.Ui;
using Game.UiViews;
using R3;

namespace Content.Tests.Play;

/// <summary>After closing the game at an awkward moment, the player finds everything as he left it.</summary>
public sealed class StartingAgainTests : IDisposable
{
    private readonly string _folder = Directory.CreateTempSubdirectory("holm-").FullName;
    private HomePlayer _player;

    public StartingAgainTests() => _player = Start(_folder);

    public void Dispose()
    {
        _player.Dispose();
        Directory.Delete(_folder, recursive: true);
    }

    [Theory]
    [InlineData("BuildingStall1")]
    [InlineData("BuildingLumberHut")]
    public void Each_level_costs_its_price_however_often_the_game_is_closed_meanwhile(string id)
    {
        // A castle that is restored at this level doesn't announce what it has unlocked.
        _player.Building("Castle").RestoreState(new BuildingVo { Level = 2 });
        _player.Building("Castle").LevelUp(setLevel: 4);
        _player.Building("BuildingStall1").LevelUp();
        foreach (var currency in new[] { "RegularCoins", "Wood", "Stone" })
            _player.Give(currency, 1000);
        _player.Play(15);
        _player.CloseAllMessages();
        // The loop begins at the building's present level and ends when it has reached 3, so one
        // that stands at level 1 goes through two rounds and an unbuilt one through three.
        for (var level = _player.Building(id).Level; level < 3; level++)
        {
            // Level 0 is paid with the building price. The upgrade prices are looked up under the
            // level that is being left, not the one to reach.
            var prices = level == 0
                ? _player.Building(id).BuildingData.PricesBuild
                : _player.Building(id).UpgradeData!.GetDataForLevel(level).UpgradePrices;
            var before = prices.Select(price => _player[price.Id]).ToArray();
            _player.Pay(_player.Building(id));
            // The game is closed as soon as one of the currencies has gone down, which is in the
            // middle of the payment.
            _player.WaitUntil(() => prices.Zip(before).Any(price => _player[price.First.Id] < price.Second), atMost: 4);
            StartAgain();
            Assert.Equal(level, _player.Building(id).Level);
            // The level hasn't risen, but the part that was paid must not have come back either.
            Assert.NotEqual(before, prices.Select(price => _player[price.Id]));
            Pay(id, level + 1);
            // Both parts of the payment together have to make exactly one price for each currency.
            Assert.Equal(before.Zip(prices, static (owned, price) => owned - price.Amount), prices.Select(price => _player[price.Id]));

            // What was paid for this level must not count for the next one.
            StartAgain();
        }
    }

    [Fact]
    public void An_upgrade_that_was_paid_behind_the_window_of_a_new_level_waits_for_it_and_stays_paid()
    {
        _player.Building("BuildingStall1").LevelUp();
        _player.Give("RegularCoins", 1000);
        _player.Give("Wood", 100);
        _player.CloseMessagesFor(15);
        _player.Give("Xp", 60);
        _player.WaitForScreen<UiLevelUpView>(atMost: 10);
        _player.Pay(_player.Building("BuildingStall1"));
        _player.Play(10);
        var coins = _player["RegularCoins"];
        // The coins are gone but the level is still 1, because the window of the new level is
        // open. This is the state in which the game is closed.
        Assert.Equal((true, 1), (coins < 1000, _player.Building("BuildingStall1").Level));

        StartAgain();
        _player.WaitUntil(() => _player.Building("BuildingStall1").Level == 2, atMost: 20);
        // The upgrade is finished from what was paid before, without another coin.
        Assert.Equal(coins, _player["RegularCoins"]);
    }

    [Fact]
    public void Customers_take_goods_from_the_market_hall_and_pay_at_the_desk_before_and_after()
    {
        _player.RiseTo(7);
        _player.MeetLessons();
        _player.Building("BuildingCashier").LevelUp();
        _player.Building("BuildingMarketHall").LevelUp();
        _player.Give("Plank", 150);
        _player.Play(10);
        _player.DeliverTo(HomePlayer.Zone(_player.Building("BuildingMarketHall"), "Goods zone"));
        _player.WaitUntil(() => _player["Plank"] == 0, atMost: 20);
        Sell();
        var left = OnCounters();
        StartAgain();
        // Customers may take goods before the game is closed, so there may be fewer on the
        // counters, but not more and not none.
        Assert.InRange(OnCounters(), 1, left);
        Sell();
        Assert.NotNull(_player.Building("BuildingCashier").Entity.Cashier.Data.GetAvailableCharacterFormations()[0].Seller);

        // The building is fetched at each call, since StartAgain replaces the player and
        // everything that belongs to him.
        long OnCounters() => _player.Building("BuildingMarketHall").Entity.Counter.Data.Stock.Sum;

        void Sell()
        {
            var goods = OnCounters();
            var coins = _player["RegularCoins"];
            var pile = _player.Building("BuildingCashier").Entity.BuildingCollectionZone.Data;
            // The steps follow the way of a sale: goods leave the counter, coins appear on the
            // pile, and the hero fetches them. The order of the waits tells at which step a sale
            // stops.
            _player.WaitUntil(() => OnCounters() < goods, atMost: 60);
            _player.WaitUntil(() => pile.StockZone!.StockFormation!.GetSumCurrencyAmountsFromLootAnimations() > 0, atMost: 60);
            _player.WalkTo(pile.CollectTriggerZone!.Transform.Position);
            _player.WaitUntil(() => _player["RegularCoins"] > coins, atMost: 10);
        }
    }

    [Theory]
    [InlineData(1)]
    [InlineData(3)]
    public void A_building_level_gives_its_experience_even_if_the_game_is_closed_during_its_message(int level)
    {
        var scales = _player.Building("BuildingScales");
        var gains = scales.BuildingData.AddCurrencyOnBuild;
        // Level 1 is reached by construction and gives the gains of building. For a higher level,
        // the scales are first set to the one below, whose upgrade data holds the gains.
        if (level == 1)
        {
            _player.RunInFrame(() => _player.FinishConstruction(scales));
        }
        else
        {
            scales.LevelUp(setLevel: level - 1);
            gains = scales.UpgradeData!.GetDataForLevel(level - 1).AddCurrencyOnUpgrade;
            _player.RunInFrame(() => _player.StartUpgrade(scales));
        }

        _player.WaitForScreen<UiBuildingAccentView>();
        var promised = gains.Sum(static gain => gain.Id == "Xp" ? gain.Amount : 0);
        // The experience has to be there after the first start and must be the same after the
        // second, which would show a gain that is given twice.
        for (var start = 1; start <= 2; start++)
        {
            StartAgain();

            // The message about a new building comes again until the player has closed it.
            if (level == 1 && start == 1)
                _player.Press<UiBuildingAccentView>(static card => card.ButtonCloseBack);
            _player.Play(10);
            Assert.Equal(promised, _player["Xp"]);
        }
    }

    [Fact]
    public void What_was_paid_for_an_upgrade_comes_back_if_a_window_sells_it_now()
    {
        var desk = _player.Building("BuildingCashier");
        desk.LevelUp();
        // The 20 bricks are written straight into the game data as a part payment, because this
        // desk no longer takes payments at such a zone.
        _player.GetService<IGameDataController>().CurrentGameData.LevelVo.UpgradeZoneAccumulated[desk.Guid] =
            new() { ["Brick"] = 20 };
        // The two words only make the loop run twice. After the second start there must still be
        // 20 bricks, not 40.
        foreach (var _ in new[] { "once", "and not again" })
        {
            StartAgain();
            _player.Play(8);
            Assert.Equal(20, _player["Brick"]);
        }
    }

    [Theory]
    [InlineData("BuildingFisher")]
    [InlineData("BuildingMarketHall")]
    public void A_finished_building_that_was_not_shown_yet_is_not_built_again(string id)
    {
        _player.Building("Castle").LevelUp(setLevel: 7);
        _player.Building("BuildingCashier").LevelUp();
        _player.GetService<Introductions>().Add(_player.Building(id));
        // The signal is fired while the introduction is still pending, which leaves the building
        // finished but not yet shown when the game closes.
        _player.GetService<SignalBus>().Fire(new SignalBuildingBuildPrepare(_player.Building(id)));
        StartAgain();
        // The wait ends with either result, the right level or a zone that asks for the price
        // again. The next line tells which it was.
        _player.WaitUntil(() => _player.Building(id).Level == 1 || HasPrice(id), atMost: 15);
        Assert.False(HasPrice(id));
    }

    [Fact]
    public void The_kitchen_is_built_even_if_the_game_is_closed_just_after_its_technology_was_learned()
    {
        _player.RiseTo(7);
        _player.MeetLessons();
        _player.RunInFrame(() => new InstantUpgrades(_player).Learn("tech_kitchen"));
        _player.Play(1);
        // The technology is known but the building hasn't begun. Closing the game here must not
        // leave the kitchen without its construction.
        Assert.False(_player.Building("BuildingKitchen").HasBuildProcess);
        for (var start = 1; start <= 2; start++)
        {
            StartAgain();
            Assert.True(_player.Building("BuildingKitchen").HasBuildProcess);
            // A kitchen that comes from a technology has no price, so the zone must stay hidden
            // for the whole 20 seconds.
            Assert.False(_player.Until(() => HasPrice("BuildingKitchen"), 20));
        }

        _player.WaitUntil(() => _player.Building("BuildingKitchen").Level == 1, atMost: 200);
    }

    [Fact]
    public void The_goods_from_a_bursting_cart_are_kept_if_the_game_is_closed_at_once()
    {
        _player.Deserve(5);
        _player.CloseMessagesFor(80);
        _player.WalkTo(_player.PositionOf("Cart zone"));
        // Size and kind of the load are read before the button is pressed, as the cart is gone
        // afterwards.
        var load = _player.Building("BuildingCart").Entity.RwCard.Data.RewardByLevel!;
        var before = _player[load.Id];
        _player.Press<UiRewardedResourcesButtonView>(static offer => offer.Button, atMost: 5);
        // No time is played after the press, so the goods can't have reached the hero in the
        // ordinary way.
        StartAgain();
        Assert.Equal(before + load.Amount, _player[load.Id]);
        Assert.False(_player.Has("Cart zone"));
    }

    [Fact]
    public void Goods_that_were_on_their_way_when_the_game_was_closed_count_for_missions_and_wishes()
    {
        _player.RunInFrame(() => _player.Building("BuildingStall2").LevelUp(setLevel: 1));
        _player.RunInFrame(() => _player.BeginMission(MissionTypes.GetXResOfTypeYTutorial, "Wood"));
        var goods = _player.GetService<ICurrencyController>();
        // The transactions are added without playing on, so they are still open when the game
        // closes. The 2 wood must appear as 2/6 in the mission, and the coins as progress of a
        // wish.
        goods.AddTransaction(new CurrencyAmount(goods.CurrencyData["RegularCoins"], 100));
        goods.AddTransaction(new CurrencyAmount(goods.CurrencyData["Wood"], 2));
        StartAgain();
        _player.WaitUntil(() => _player.Screen<UiMissionActiveView>()?.TextProgress.Value == "2/6", atMost: 20);
        Assert.Contains(_player.GetService<IDailyMissionsController>().GetMissions(),
            static wish => wish.MissionData.ParamY == "RegularCoins" && wish.GetProgressValue() > 0);
    }

    [Fact]
    public void Apples_that_were_flying_to_the_hero_when_the_game_was_closed_count_for_his_mission()
    {
        _player.Building("BuildingOrchard1").LevelUp(setLevel: 1);
        _player.Play(30);
        _player.BeginMission(MissionTypes.GetXResOfTypeYFromZ, "Apple");
        var mission = _player.GetService<IMissionsController>().GetCurrentMissionIndex();
        _player.WalkTo(HomePlayer.Zone(_player.Building("BuildingOrchard1"), "Collect zone"));
        // The first apple that counts is the sign that others may be in the air.
        _player.WaitUntil(() => _player["Apple"] > 0, atMost: 5);
        StartAgain();
        // A higher index means that the mission was fulfilled with the apples that were on their
        // way.
        _player.WaitUntil(() => _player.GetService<IMissionsController>().GetCurrentMissionIndex() > mission, atMost: 10);
    }

    [Fact]
    public void Construction_continues_even_if_the_clock_was_set_back()
    {
        _player.Building("Castle").RestoreState(new BuildingVo { Level = 5 });
        _player.Building("BuildingStall1").LevelUp(setLevel: 3);
        // He has no coins but those of one exact price. Zero at the end shows that the upgrade was
        // paid once and nothing was given back.
        _player.Spend("RegularCoins");
        _player.GivePriceOf(_player.Building("BuildingStall1"));
        _player.Play(10);
        _player.CloseAllMessages();
        _player.Pay(_player.Building("BuildingStall1"));
        Assert.True(_player.Until(() => _player.Building("BuildingStall1").HasUpgradeProcess, 20), "nobody builds");

        // Each start has the same date, so the clock is set back.
        StartAgain();
        // The level must not rise too early either: after 60 seconds it is still 3, and within 40
        // more it has to be 4.
        _player.Play(60);
        Assert.Equal(3, _player.Building("BuildingStall1").Level);
        Assert.True(_player.Until(() => _player.Building("BuildingStall1").Level == 4, 40), "the work never ends");
        Assert.Equal((0, 0), (_player["RegularCoins"], _player["Plank"]));
    }

    [Fact]
    public void The_castle_rises_once_for_a_level_that_was_not_celebrated_yet()
    {
        _player.Give("Xp", 130);
        StartAgain();
        // The 130 experience points bring two levels, so two windows have to be closed before the
        // castle stands at level 3.
        for (var popup = 0; popup < 2; popup++)
        {
            _player.WaitForScreen<UiLevelUpView>();
            _player.Press<UiLevelUpView>(static view => view.ButtonNoThanks, atMost: 5);
            _player.Play(1);
        }

        // The lessons at the castle, which it offers from its second level on.
        _player.WaitForScreen<UiNewFeatureView>();
        Assert.Equal(3, _player.Building("Castle").Level);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void The_camera_shows_what_a_level_unlocks_that_was_reached_on_an_island(bool startsAgain)
    {
        _player.Sail();
        _player.Give("Xp", 60);
        _player.Play(1);
        // There are two ways home, closing the game on the island or sailing back. The new level
        // has to be celebrated at home in both cases.
        if (startsAgain)
            StartAgain();
        else
            _player.RunInFrame(() => _player.GetService<ISceneController>().LoadGameLevel());
        _player.WaitForScreen<UiLevelUpView>(atMost: 30);
        var flights = 0;
        // The flights are counted from the moment when the window is open, so earlier moves of the
        // camera don't count.
        _player.GetService<ICameraHighlightController>().OnMoveCameraStart.Subscribe(_ => flights++);
        _player.CloseMessagesFor(20);

        // To the castle, and to the plot of the Quarry Hut.
        Assert.Equal((2, 2), (flights, _player.Building("Castle").Level));
    }

    [Theory]
    [InlineData(0.4)]
    [InlineData(3)]
    public void A_plot_that_a_new_level_unlocks_is_shown_whenever_the_player_leaves(double seconds)
    {
        _player.Give("Xp", 60);
        _player.Press<UiLevelUpView>(static popup => popup.ButtonNoThanks, atMost: 10);
        _player.Play(seconds);
        var plot = _player.Building("BuildingQuarryHut").Entity.BuildTrigger.Data.BuildTriggerZone!.Transform.Position;
        // The operands are evaluated from left to right, so the first start has to show the plot
        // and the second must not show it again.
        Assert.Equal((true, false), (StartAgainAndSee(plot), StartAgainAndSee(plot)));
    }

    [Fact]
    public void New_windows_are_introduced_after_all_new_levels()
    {
        _player.RunInFrame(() => _player.FinishConstruction(_player.Building("BuildingStall2")));
        _player.Deserve(4);
        StartAgain();
        // The window is looked for first and so isn't closed by this line. Otherwise CloseMessage
        // clears away whatever is open, and the false after it keeps the wait going.
        _player.WaitUntil(() => _player.Screen<UiNewFeatureView>() is not null || (_player.CloseMessage() && false), atMost: 90);
        Assert.Equal(4, _player.Building("Castle").Level);
    }

    [Theory]
    [InlineData("BuildingStall2", "The trader", "Wishes of the day")]
    // Its card is still open when the player leaves.
    [InlineData("BuildingPorters", "The post")]
    public void Each_window_that_a_building_unlocks_is_introduced_once_although_the_player_leaves(string id,
        params string[] windows)
    {
        var introduced = new List<string>();
        _player.RunInFrame(() => _player.FinishConstruction(_player.Building(id)));
        _player.Play(0.5);
        // There is one start for each expected window, and the game is closed again while that
        // window is open. The next start must therefore bring another one.
        foreach (var _ in windows)
        {
            StartAgain();
            _player.WaitUntil(() => _player.Screen<UiNewFeatureView>() is not null || (_player.CloseMessage() && false),
                atMost: 20);
            introduced.Add(_player.Screen<UiNewFeatureView>()!.Caption.Value);
        }

        // The captions are sorted before comparing, because the order of introduction doesn't
        // matter. Those in the test data have to be in sorted order too.
        Assert.Equal(windows, introduced.Order());
        StartAgain();
        Assert.False(_player.Until(() => _player.Screen<UiNewFeatureView>() is not null, 20));
    }

    [Fact]
    public void The_player_is_asked_for_a_rating_once_even_if_he_leaves_before_the_question()
    {
        _player.RunInFrame(() => _player.FinishConstruction(_player.Building("BuildingMarketHall")));
        _player.Press<UiBuildingAccentView>(static card => card.ButtonCloseBack, atMost: 10);
        StartAgain();
        _player.WaitForScreen<UiRateUsView>();
        // The question is on the screen but unanswered when the game closes. Having been shown, it
        // counts as asked.
        StartAgain();
        Assert.False(_player.Until(() => _player.Screen<UiRateUsView>() is not null, 10));
    }

    [Fact]
    public void A_harvest_boost_goes_on_where_it_was_left()
    {
        _player.Play(1);
        _player.GetService<IBuffService>().AddEffect(EBuffType.IncreaseObjectDamage);
        _player.Play(40);
        StartAgain();
        _player.Play(2);
        // The boost has been running for over 40 seconds, and the factor of 3 must still apply
        // after the start.
        Assert.Equal(3, _player.GetService<AttributeContext>().PlayerEntity!.ObjectDamage.Mul);
        _player.Play(50);
        // After 50 more seconds it has to be over, as the time before the start counts as well.
        Assert.False(_player.GetService<IBuffService>().HasEffect(EBuffType.IncreaseObjectDamage));
    }

    /// <summary>
    /// The moments lie before, during and after the reward's way to the player, so saving has to be
    /// right at each of them.
    /// </summary>
    [Theory]
    [InlineData(0.1)]
    [InlineData(0.5)]
    [InlineData(0.9)]
    [InlineData(1.4)]
    public void A_reward_is_given_once_whenever_the_player_leaves(double seconds)
    {
        _player.Play(2);
        var before = _player["RegularCoins"];
        _player.Give("Xp", 45);
        Assert.True(_player.Until(() => _player.Screen<UiLevelUpView>() is not null, 10), "no popup");
        _player.Press<UiLevelUpView>(static popup => popup.ButtonNoThanks);
        _player.Play(seconds);
        StartAgain();

        // If the game was closed too early, the celebration comes again.
        if (_player.Until(() => _player.Screen<UiLevelUpView>() is not null, 5))
            _player.Press<UiLevelUpView>(static popup => popup.ButtonNoThanks);
        _player.Play(6);
        // However often the celebration was shown, the reward of 80 coins is there exactly once.
        Assert.Equal(before + 80, _player["RegularCoins"]);
    }

    [Fact]
    public void Nothing_is_lost_or_doubled_between_hero_stall_customers_and_pile()
    {
        _player.Building("BuildingStall1").LevelUp();
        _player.Give("Wood", 40);
        var worth = Worth();
        var coins = _player["RegularCoins"];
        for (var moment = 0; moment < 9; moment++)
        {
            var stall = _player.Building("BuildingStall1").Entity;
            // Of three moments, two are spent at the counter, where wood is handed over, and the
            // third at the pile, where coins are collected.
            var zone = moment % 3 == 2
                ? stall.BuildingCollectionZone.Data.CollectTriggerZone
                : stall.TradeTent.Data.CollectTriggerZone;
            _player.WalkTo(zone!.Transform.Position);

            // Customers are only served while the hero is there.
            var left = stall.TradeTent.Data.Stock.Sum;
            // At the counter the condition holds at once. At the pile he waits up to 20 seconds
            // for a sale, so that there are coins on their way.
            _player.Until(() => moment % 3 < 2 || stall.TradeTent.Data.Stock.Sum < left, atMost: 20);
            // The remainder applies to the product, before 0.4 is added. Moment 6 gives 0.4 + 2.22
            // = 2.62 seconds and moment 7 gives 0.4 + 0.29 = 0.69, so the game is closed at a
            // different point in each round.
            _player.Play(0.4 + moment * 0.37 % 2.3);
            StartAgain();
            Assert.Equal(worth, Worth());
        }

        // The sum would also stay the same if nothing was sold, so the coins must have grown.
        Assert.True(_player["RegularCoins"] > coins, "nobody has bought anything");

        // Returns the value of everything in coins. A piece of wood sells for two.
        long Worth()
        {
            // Coins with the hero and on the pile count once, wood with him and on the counter
            // twice. Selling one piece takes 2 from the counter and adds 2 to the pile, which
            // leaves the sum as it was.
            var stall = _player.Building("BuildingStall1").Entity;
            return _player["RegularCoins"]
                + stall.BuildingCollectionZone.Data.StockZone!.StockFormation!.GetSumCurrencyAmountsFromLootAnimations()
                + 2 * (_player["Wood"] + stall.TradeTent.Data.Stock.Sum);
        }
    }

    [Fact]
    public void Wool_is_carried_from_the_shepherd_to_the_weaver_and_none_is_lost_on_the_way()
    {
        _player.Building("BuildingShepherd").LevelUp();
        _player.Building("BuildingWeaver").LevelUp();
        _player.Play(60);
        _player.CloseAllMessages();
        _player.WalkTo(HomePlayer.Zone(_player.Building("BuildingShepherd"), "Collect zone"));
        // The game is closed while he carries wool. The amount and the visible stack on him have
        // to be restored together.
        _player.WaitUntil(() => _player.Hero.Stack.Count > 2, atMost: 10);
        _player.Play(0.1);
        var wool = _player["Wool"];
        StartAgain();
        Assert.Equal(wool, _player["Wool"]);
        Assert.NotEmpty(_player.Hero.Stack);

        _player.DeliverTo(HomePlayer.Zone(_player.Building("BuildingWeaver"), "Material"));
        _player.WaitUntil(() => _player["Wool"] == 0, atMost: 10);
        Assert.Empty(_player.Hero.Stack);
        // The hero's wool is gone, so it must have arrived as material in the workshop.
        Assert.True(_player.Building("BuildingWeaver").Entity.ResourceConverter.Data.Stock["Wool"].AccumulatedProgressAmount > 0);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void The_hero_picks_up_the_wool_that_he_has_shorn_and_none_is_lost_if_he_does_not(bool picksUp)
    {
        _player.RunInFrame(() => _player.Equip("Scissors_Normal"));
        var sheep = _player.All<InteractiveObject>().First(static one => one.Object.Name == "Sheep");
        sheep.Transform.Position = _player.Hero.Transform.Position + new Vector3(0, 0, -6);
        // The amount is read before the shearing, since the sheep's state changes with it.
        var wool = sheep.CollectedCurrency!.Amount;
        _player.WalkTo(sheep.Transform.Position + new Vector3(0, 0, 1.6f));
        _player.RunInFrame(() => sheep.ApplyDamage(sheep.Health, _player.Hero, isBaseTarget: true));
        Assert.Equal(0, _player["Wool"]);
        // He walks around the sheep at a distance of 1.6, one radian further each time. Twelve
        // steps make almost two rounds, so he passes the wool wherever it has fallen.
        for (var i = 0; i < 12 && picksUp; i++)
            _player.WalkTo(sheep.Transform.Position + 1.6f * new Vector3(MathF.Sin(i), 0, MathF.Cos(i)));
        Assert.Equal(picksUp ? wool : 0, _player["Wool"]);
        StartAgain();
        _player.Play(1);
        // Wool that was left on the ground is credited by the new start, and wool already picked
        // up isn't added again.
        Assert.Equal(wool, _player["Wool"]);
    }

    [Theory]
    [InlineData(0.3)]
    [InlineData(1.2)]
    [InlineData(2)]
    [InlineData(3)]
    public void A_missions_reward_is_given_once_whenever_the_player_leaves(double seconds)
    {
        var before = _player["RegularCoins"];
        _player.WalkToPickup("PickupAxe");
        // Taking the axe fulfils the mission. The seconds played from here decide how far the
        // reward has come when the game closes.
        Assert.True(_player.Until(() => !_player.Has("PickupAxe"), 4), "the axe stays in its stump");
        _player.Play(seconds);
        StartAgain();
        _player.Play(12);
        Assert.Equal("Collect: Wood", _player.Task);
        Assert.Equal(before + 5, _player["RegularCoins"]);
    }

    [Fact]
    public void An_island_is_taken_and_rewarded_once_even_if_the_game_is_closed_on_the_result_screen()
    {
        _player.Sail();
        _player.TakeIsland();
        _player.Play(1);
        // The coins are read on the result screen, before the island's reward of 60 has been
        // added.
        var coins = _player["RegularCoins"];
        for (var start = 1; start <= 2; start++)
        {
            StartAgain();
            // The first start adds the 60 coins and moves on to the next level index. The second
            // must change neither.
            Assert.Equal((1, coins + 60), (_player.GetService<ISceneController>().CurrentLevelIndex, _player["RegularCoins"]));
        }
    }

    [Fact]
    public void Invalid_values_in_an_edited_saved_game_do_no_harm()
    {
        _player.Building("BuildingStall1").LevelUp();
        _player.Play(1);
        var record = _player.GetService<IGameDataController>().CurrentGameData;
        // Each of these values lies outside what the game itself would reach: negative indices and
        // levels, a castle at level 0, and an upgrade that nobody began.
        record.MissionIndex = -3;
        record.LevelVo.BuildingVo[_player.Building("Castle").Guid].Level = 0;
        record.MainPlayerUpgrades = [new() { Level = -1 }];
        record.LevelVo.BuildingsUpgradeProcessStart[_player.Building("BuildingHouse4").Guid] = record.UtcTime;
        // Two amounts of the highest possible value overflow when they are added, so the sum has
        // to be limited on loading or collecting.
        record.LevelVo.CollectionStockZone[_player.Building("BuildingStall1").Guid] =
            [CurrencyAmount.OfId("RegularCoins", long.MaxValue), CurrencyAmount.OfId("RegularCoins", long.MaxValue)];
        _player.GetService<IGameDataDao>().SaveImmediate(record);
        StartAgain();
        Assert.Equal("Take the axe", _player.Task);
        // The castle's saved level of 0 is raised to 1, the lowest at which it can stand.
        Assert.Equal(1, _player.Building("Castle").Level);
        _player.WalkTo(HomePlayer.Zone(_player.Building("BuildingStall1"), "Collect zone"));
        // He still receives coins from the pile, which a sum that had turned negative wouldn't
        // give him.
        _player.WaitUntil(() => _player["RegularCoins"] > 1000, atMost: 10);
    }

    [Theory]
    [InlineData(MissionTypes.AttackXTimes, "1", "Sail to an island", "Segle zu einer Insel", "RegularCoins", 30)]
    [InlineData(MissionTypes.GetXResOfTypeY, "Stone", "Collect: Stone", "Sammle: Stein", "RegularCoins", 30)]
    public void A_reward_says_what_it_is_for_and_comes_once_though_the_player_leaves(string type, string subject, string task,
        string german, string currency, int amount)
    {
        _player.RunInFrame(() => _player.BeginMission(type, subject));
        _player.WaitUntil(() => _player.Task == task, atMost: 5);
        var before = _player[currency];
        // The mission is completed directly, so the test depends on the reward and its window, not
        // on how the task is done.
        _player.RunInFrame(_player.GetService<IMissionsController>().CurrentMission!.Complete);
        _player.WaitForScreen<UiMissionDoneView>();
        Assert.Equal(task, _player.Screen<UiMissionDoneView>()!.TextCaption.Value);
        // The language changes while the window is open, and its caption has to follow without
        // being opened again.
        _player.RunInFrame(() => _player.GetService<ILocalizationProvider>().ChangeLanguage("German"));
        Assert.Equal(german, _player.Screen<UiMissionDoneView>()!.TextCaption.Value);

        // Meanwhile the player has closed the window of his new level. The next mission must still start only once.
        _player.RunInFrame(() => _player.GetService<SignalBus>().Fire<SignalUpgradeCastleLevelUpRawComplete>());
        // The signal must not start the next mission as long as the reward of this one is still
        // being shown.
        Assert.True(_player.GetService<IMissionsController>().CurrentMission!.IsComplete);
        StartAgain();
        _player.WaitUntil(() => _player.GetService<IMissionsController>().CurrentMission is { IsComplete: false }, atMost: 9);
        // The reward comes once, although the game was closed before its window was.
        Assert.Equal(before + amount, _player[currency]);
    }

    [Fact]
    public void A_saved_game_that_cannot_be_read_is_kept_and_the_player_is_told_that_a_new_one_begins()
    {
        // Errors are expected here and would only clutter the console.
        Log.ToConsole = false;
        // The game is closed before its files are overwritten, as it could otherwise replace them
        // with valid ones.
        _player.Dispose();
        foreach (var file in Directory.GetFiles(_folder))
            File.WriteAllText(file, "Nobody can read this");
        _player = Start(_folder);
        Assert.Contains(_folder, _player.Screen<UiNotificationOk>()!.TextDescription.Value);
        _player.Press<UiNotificationOk>(static note => note.ButtonOk);
        _player.Play(6);
        // The unreadable content must be found unchanged under another name, although the new game
        // has been running for six seconds and may have saved.
        Assert.Equal("Nobody can read this", File.ReadAllText(Path.Combine(_folder, "gamedata.bin13.damaged")));
    }

    [Fact]
    public void What_a_building_unlocks_is_presented_although_it_was_finished_while_the_player_was_away()
    {
        var stall = _player.Building("BuildingStall2");
        _player.RunInFrame(() => _player.StartConstruction(stall));
        var starts = _player.GetService<IGameDataController>().CurrentGameData.LevelVo.BuildingsBuildProcessStart;
        // The start is moved back by one hour, as if the player had been away so long. By the next
        // start the construction is over.
        starts[stall.Guid] = starts[stall.Guid].AddHours(-1);
        _player.Give("Wood", 1);
        StartAgain();
        _player.WaitForScreen<UiNewFeatureView>();
    }

    [Fact]
    public void A_warning_is_shown_as_long_as_the_game_cannot_be_saved()
    {
        Log.ToConsole = false;
        // A file has this path, so no folder can be made there and saving fails until the file is
        // deleted.
        var blocked = Path.Combine(_folder, "blocked");
        File.WriteAllText(blocked, "A file where the folder should be");
        _player.Dispose();
        _player = Start(blocked);
        _player.Give("Wood", 1);
        _player.WaitForScreen<UiSaveErrorView>();
        _player.Play(0.1);
        var warning = _player.Screen<UiSaveErrorView>()!.TextError;
        var hint = _player.Screen<UiJoystickTutorialView>()!.Body;
        // An empty overlap means that both texts can be read at the same time.
        Assert.True(warning.Rect.WorldBounds.Overlap(hint.WorldBounds).IsEmpty, "it covers the first hint");
        File.Delete(blocked);
        _player.WaitUntilClosed<UiSaveErrorView>();
    }

    /// <summary>
    /// The zone that takes the building price is active only while there is something to pay, so
    /// its state stands for the price.
    /// </summary>
    private bool HasPrice(string id) => _player.Building(id).Entity.BuildTrigger.Data.BuildTriggerZone!.Object.Active;

    private void StartAgain()
    {
        _player.Dispose();
        _player = Start(_folder);
    }

    /// <summary>Returns whether the camera has visited the place before the player can act.</summary>
    private bool StartAgainAndSee(Vector3 position)
    {
        _player.Dispose();
        var loop = NewLoop(_folder);
        var isSeen = false;
        // The timer is set on the loop before the player gets it, so frames that run while he is
        // being created are watched too. One frame near the place is enough, and only X is
        // compared, because the camera keeps its distance in Z.
        loop.Timers.EveryFrame(() => isSeen |= MathF.Abs(_player.View.Position.X - position.X) < 1);
        _player = new HomePlayer(loop);
        return isSeen;
    }

    private void Pay(string id, int level)
    {
        _player.Pay(_player.Building(id));
        Assert.True(_player.Until(() => _player.Building(id).Level == level, 30), $"{id} doesn't rise to {level}");
        // He steps three units before the zone, so that he doesn't go on paying for the next
        // level.
        _player.WalkTo(HomePlayer.Zone(_player.Building(id), "Upgrade zone") + new Vector3(0, 0, -3));
    }

    private static HomePlayer Start(string folder) => new(NewLoop(folder));

    private static GameLoop NewLoop(string folder)
    {
        // The date is fixed, so a new start sets the clock back to where the first one began.
        var loop = new GameLoop(new DateTime(2030, 1, 1, 0, 0, 0, DateTimeKind.Utc));
        loop.Module<DataFolder>().Path = folder;
        return loop;
    }
}
