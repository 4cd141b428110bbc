/*
 * Checks which target the arrow chooses for a mission, a lesson or a search for goods. Tests set
 * levels, coins, stock and piles directly, begin a mission and wait for its text, since the arrow
 * follows the state of the game. They then change one amount at a time and compare player.Arrow, a
 * world position or null, with the zones of buildings or the places of harvestable objects.
 * FillPile and FillTill prepare what lies ready for collection.
 */
using Game.App;
using Game.Buildings;
using Game.Goods;
using Game.Guide;
using Game.Harvest;
using Game.Missions;
using Game.Tables;
using Game.Trade;
using Game.UiViews;
using Game.World;

namespace Content.Tests.Play;

/// <summary>What the arrow of a mission leads to.</summary>
public sealed class ArrowTests
{
    [Fact]
    public void A_selling_mission_points_to_the_stall_and_to_the_source_of_the_goods_while_the_player_has_none()
    {
        using var player = new HomePlayer();
        var stall = player.Building("BuildingStall1");
        var orchard = player.Building("BuildingOrchard1");
        stall.LevelUp();
        orchard.LevelUp();
        player.Play(15);

        player.BeginMission(MissionTypes.SpendXResOfTypeYInZ, "Apple");
        player.Read("Sell or use: Apples");
        // The source may be anything that belongs to the orchard, so being within 8 units of it is
        // enough.
        Assert.True(Vector3.Distance(player.Arrow!.Value, orchard.Transform.Position) < 8, $"the arrow is at {player.Arrow}");

        player.Give("Apple", 6);
        Assert.Equal(HomePlayer.Zone(stall, "Goods zone"), player.Arrow);

        var shop = stall.Object.Get<OcTradeTent>()!;
        // Leaves room for exactly three apples: if 20 still fit, 17 are added. Of the six that the
        // hero carries, three then remain, and the arrow has to turn from the shelves to the till.
        shop.Stock.Add("Apple", shop.Stock.SpaceLeft.Single(static good => good.Id == "Apple").Amount - 3);
        FillTill(player, stall, 5000);
        player.DeliverTo(HomePlayer.Zone(stall, "Goods zone"));
        player.WaitUntil(() => player.Arrow == HomePlayer.Zone(stall, "Collect zone"), atMost: 10);
    }

    [Fact]
    public void A_mission_for_coins_points_to_the_stall_while_its_till_and_shelves_are_empty()
    {
        using var player = new HomePlayer();
        var stall = player.Building("BuildingStall1");
        player.RunInFrame(() => stall.LevelUp(setLevel: 1));
        player.BeginMission(MissionTypes.GetXResOfTypeY, "RegularCoins");
        player.Read("Collect more: Coins");
        // With nothing to sell and nothing in the till, the way to coins begins at something that
        // can be harvested.
        Assert.Contains(player.All<InteractiveObject>(), tree => tree.Transform.Position == player.Arrow);

        // Goods in the hero's hands are enough to change the target to the place where they are
        // sold.
        player.Give("Wood", 6);
        Assert.Equal(HomePlayer.Zone(stall, "Goods zone"), player.Arrow);
    }

    [Fact]
    public void The_search_for_coins_says_that_the_stall_is_empty()
    {
        using var player = new HomePlayer();
        player.RunInFrame(() => player.Building("BuildingStall1").LevelUp(setLevel: 1));
        player.BeginMission(MissionTypes.BuildBuildingX, "BuildingOrchard1");
        player.Read("Build: Little Orchard");
        player.CloseMessagesFor(5);
        // Without coins the price of the orchard can't be paid, so the list of missing resources
        // has an entry to press.
        player.Spend("RegularCoins");

        player.Press<UiMissionResourcesView>(static lack => lack.CollectionItemMissionResource.GetItems()[0].Button);
        player.Read("Your stall is empty. Bring something to sell.", atMost: 3);
    }

    [Fact]
    public void The_search_for_a_good_shows_the_next_step_to_it_even_during_a_lesson_or_where_the_hero_stands()
    {
        using var player = new HomePlayer();
        var stall = player.Building("BuildingStall1");
        var castle = player.Building("Castle");
        player.RunInFrame(() => castle.LevelUp(setLevel: 6));

        foreach (var building in new[] { stall, player.Building("BuildingKiln"), player.Building("BuildingShepherd") })
            player.RunInFrame(() => building.LevelUp(setLevel: 1));
        // With apples on its shelves the stall can earn coins, which makes its till the answer to
        // the search for coins below.
        stall.Object.Get<OcTradeTent>()!.Stock.Add("Apple", 9);

        player.BeginMission(MissionTypes.BuildBuildingX, "BuildingWeaver");
        player.Read("Build: Weaver's House");
        player.CloseMessagesFor(10);
        // Remembers where the mission itself leads. The search for bricks has to arrive at the
        // same next step.
        var stone = player.Arrow;
        // Moves the arrow to the castle first. Otherwise the comparison below would hold even if
        // the search did nothing.
        player.RunInFrame(() => player.ShowArrowTo(castle.Transform));

        // From a window.
        player.RunInFrame(() => player.GetService<SourceVisits>().Show(
            new(player.GetService<ICurrencyController>().GetCurrencyDataById("Brick"), 25)));
        player.Play(1);
        Assert.Equal(stone, player.Arrow);

        player.CloseMessagesFor(5);
        Search("Brick");
        Assert.Equal(stone, player.Arrow);

        // The camera keeps the hero in view, so the stall isn't in the middle of the screen.
        var till = HomePlayer.Zone(stall, "Collect zone");
        // From 11 units away the hero has to walk to the till; at 0 he already stands on it, and
        // the arrow must still be shown.
        foreach (var distance in (float[])[11, 0])
        {
            player.WalkTo(till + new Vector3(distance, 0, 0));
            player.CloseMessagesFor(5);
            Search("RegularCoins");
            Assert.Equal(till, player.Arrow);
            Assert.False(player.Loop.Module<ArrowPriority>().Visible!.VisibleBounds.IsEmpty, $"no arrow from {distance}");
        }

        // Presses the entry of one good in the list of missing resources. Single makes the test
        // fail if the good isn't listed exactly once. The second afterwards gives the arrow time
        // to change.
        void Search(string good)
        {
            player.Press<UiMissionResourcesView>(lack => lack.CollectionItemMissionResource.GetItems()
                .Single(item => item.UiCurrencyView.CurrencyId == good).Button);
            player.Play(1);
        }
    }

    /// <summary>The nearest trees are child objects of the lumber hut, but the camera shows them and not the hut.</summary>
    [Fact]
    public void The_tree_that_the_search_for_wood_shows_is_visible()
    {
        using var player = new HomePlayer();
        player.RunInFrame(() => player.Building("BuildingStall1").LevelUp());
        player.BeginMission(MissionTypes.BuildBuildingX, "BuildingLumberHut");
        player.Read("Build: Lumber Hut");
        player.CloseMessagesFor(5);

        // Paying what the player has leaves the rest of the price missing, which is what the
        // button then searches for.
        player.Pay(player.Building("BuildingLumberHut"));
        player.Press<UiMissionResourcesView>(static lack => lack.CollectionItemMissionResource.GetItems()[0].Button);
        player.Play(1);
        // Single also checks that the arrow is exactly at one harvestable object, not near it or
        // at a place that two of them share.
        var tree = player.All<InteractiveObject>().Single(tree => tree.Transform.Position == player.Arrow);
        Assert.Equal(1, tree.Object.GetInChildren<MeshRenderer>()!.Visibility);
    }

    [Fact]
    public void A_building_mission_points_to_the_plot_whose_price_disappears_once_it_is_built()
    {
        using var player = new HomePlayer();
        var stall = player.Building("BuildingStall1");
        var plot = HomePlayer.Zone(stall, "Build zone");
        player.BeginMission(MissionTypes.BuildBuildingX, "BuildingStall1");
        player.Read("Build: Market Stall");
        // The price can't be paid yet, so the plot would be the wrong place to send the player.
        Assert.NotEqual(plot, player.Arrow);

        player.GivePriceOf(stall);
        Assert.Equal(plot, player.Arrow);

        player.Pay(stall);
        player.WaitUntil(() => stall.Level == 1, atMost: 20);
        // A building may have several price signs. The one that is active after construction is
        // kept and observed below.
        var price = stall.Object.GetAllInChildren<CanvasBuild>().Single(static sign => sign.Object.IsActiveInHierarchy)
            .Get<FadeGroup>()!;
        player.Play(2);
        Assert.Equal(0, price.Alpha);

        // The sign is faded, not removed: when the hero comes back to 3 units from the plot, the
        // same FadeGroup has to return to full alpha.
        player.WalkTo(plot + new Vector3(0, 0, -3));
        player.WaitUntil(() => price.Alpha == 1, atMost: 5);
    }

    [Fact]
    public void The_arrow_leads_to_a_price_only_when_it_can_be_paid()
    {
        using var player = new HomePlayer();
        var stall = player.Building("BuildingStall1");
        var house = player.Building("BuildingHouse1");
        player.RunInFrame(() => stall.LevelUp(setLevel: 1));
        // Brings the purse to exactly 46, whatever the player began with: from 10 coins, 36 are
        // added. With the 14 in the till that makes 60, just enough for the upgrade.
        player.Give("RegularCoins", 46 - player["RegularCoins"]);
        FillTill(player, stall, 14);

        player.BeginMission(MissionTypes.UpgradeBuildingXToLevelY, "BuildingHouse1");
        player.Read("Upgrade: Gull Cottage, level 2");
        var till = HomePlayer.Zone(stall, "Collect zone");
        var price = HomePlayer.Zone(house, "Upgrade zone");
        Assert.Equal(till, player.Arrow);

        FillTill(player, stall, 0);
        // Now 59 coins and an empty till: one coin short, so the arrow must not lead to the price
        // yet. The next coin completes the 60.
        player.Give("RegularCoins", 13);
        Assert.NotEqual(price, player.Arrow);

        player.Give("RegularCoins", 1);
        Assert.Equal(price, player.Arrow);

        player.WalkTo(price);
        // Until returns whether the condition came true in time. Paying takes the purse below the
        // price again, and this must not send the arrow elsewhere.
        Assert.False(player.Until(() => player.Arrow != price, atMost: 1), "it leaves him while he pays");
    }

    [Fact]
    public void For_an_upgrade_that_is_paid_in_a_window_the_arrow_leads_to_everything_that_is_missing()
    {
        using var player = new HomePlayer();
        var stall = player.Building("BuildingStall1");
        var barracks = player.Building("BuildingBarracks1");
        player.RunInFrame(() => stall.LevelUp(setLevel: 2));
        player.RunInFrame(() => barracks.LevelUp(setLevel: 1));
        // Wood is provided so that coins are what is missing at first.
        player.Give("Wood", 60);

        player.BeginMission(MissionTypes.UpgradeBuildingXToLevelY, "BuildingBarracks1");
        player.Read("Upgrade: Militia Barracks, level 2");
        // Expects the same source that GoodsSearch finds, so the test doesn't depend on which
        // place that is.
        Assert.Equal(player.GetService<GoodsSearch>().Find("RegularCoins")!.Position, player.Arrow);

        player.Give("RegularCoins", 140);
        Assert.Equal(HomePlayer.Zone(barracks, "Upgrade zone"), player.Arrow);
    }

    [Fact]
    public void The_arrow_leads_past_all_tills_that_together_complete_a_price()
    {
        using var player = new HomePlayer();
        var stall = player.Building("BuildingStall1");
        var other = player.Building("BuildingStall2");
        player.RunInFrame(() => stall.LevelUp(setLevel: 1));
        player.RunInFrame(() => other.LevelUp(setLevel: 1));

        // The purse of 30 and the tills of 20 and 10 add up to the 60 of the upgrade, so neither
        // till may be left out. The larger one comes first.
        player.Give("RegularCoins", 30 - player["RegularCoins"]);
        FillTill(player, stall, 20);
        FillTill(player, other, 10);

        player.BeginMission(MissionTypes.UpgradeBuildingXToLevelY, "BuildingHouse1");
        player.Read("Upgrade: Gull Cottage, level 2");
        var first = HomePlayer.Zone(stall, "Collect zone");
        var second = HomePlayer.Zone(other, "Collect zone");
        Assert.Equal(first, player.Arrow);

        // On the way, the other till becomes the larger one.
        FillTill(player, other, 25);
        // The purse is now 31 and the tills hold 20 and 25. Even with the larger till it would be
        // 56, so both are still needed, and the arrow must not jump to the second while the hero
        // is on his way to the first.
        player.Give("RegularCoins", 1);
        var targets = new List<Vector3?>();
        foreach (var position in new[] { first, second })
        {
            player.WalkTo(position);
            // The condition never holds, so Until plays the full 4 seconds and serves to observe
            // the arrow throughout.
            player.Until(() =>
            {
                // Records changes only, so a target that stays is listed once. A missing arrow
                // before the first target isn't recorded, because the last entry of an empty list
                // is null as well.
                if (targets.LastOrDefault() != player.Arrow)
                    targets.Add(player.Arrow);
                return false;
            }, atMost: 4);
        }

        // The exact sequence matters: a detour, a return to the first till or a moment without an
        // arrow would add an entry.
        Assert.Equal([first, second, HomePlayer.Zone(player.Building("BuildingHouse1"), "Upgrade zone")], targets);
    }

    [Fact]
    public void The_arrow_leaves_the_trees_as_soon_as_a_pile_has_all_the_missing_wood()
    {
        using var player = new HomePlayer();
        var hut = player.Building("BuildingLumberHut");
        player.RunInFrame(() => hut.LevelUp(setLevel: 1));
        player.Give("Wood", 15);
        player.BeginMission(MissionTypes.BuildBuildingX, "BuildingBlacksmithUnlock");
        player.Read("Set up an anvil");
        player.Play(8);
        // The mission has to lead to the trees first, or the change below would prove nothing.
        Assert.Contains(player.All<InteractiveObject>(), tree => tree.Transform.Position == player.Arrow);

        // With the 15 in hand, the pile of 19 makes 34 wood. The arrow has to react within 2
        // seconds, without waiting for the hero to finish at the trees.
        FillPile(player, hut, "Wood", 19);
        player.WaitUntil(() => player.Arrow == HomePlayer.Zone(hut, "Collect zone"), atMost: 2);
    }

    [Fact]
    public void A_lesson_about_sheep_points_to_one_although_the_mission_is_to_build_a_hut()
    {
        using var player = new HomePlayer();
        player.RunInFrame(() => player.Building("Castle").LevelUp(setLevel: 4));
        player.CloseMessagesFor(10);
        player.BeginMission(MissionTypes.BuildBuildingX, "BuildingShepherd");
        player.Read("Your scissors shear sheep. Stand next to one.");
        // The place is compared with the sheep's current position, so the arrow has to be at the
        // animal itself and not at the plot of the mission.
        Assert.Contains(player.All<InteractiveObject>(),
            one => one.Object.Name == "Sheep" && one.Transform.Position == player.Arrow);
    }

    [Fact]
    public void A_mission_to_reach_a_level_does_not_point_to_a_building_that_needs_this_level()
    {
        using var player = new HomePlayer();
        var barracks = player.Building("BuildingBarracks1");
        player.Give("Wood", 12);
        barracks.LevelUp(setLevel: 1);

        // The hero stands right at the upgrade that must not be suggested, so nearness alone would
        // favour it.
        player.WalkTo(HomePlayer.Zone(barracks, "Upgrade zone"));
        player.BeginMission(MissionTypes.GetLevelX);
        player.Play(2);
        // A missing arrow would also differ from the zone, so its presence is checked separately.
        Assert.NotNull(player.Arrow);
        Assert.NotEqual(HomePlayer.Zone(barracks, "Upgrade zone"), player.Arrow);
    }

    [Fact]
    public void A_hero_who_waits_at_the_stall_before_its_lesson_begins_is_sent_for_wood()
    {
        using var player = new HomePlayer();
        var stall = player.Building("BuildingStall1");
        player.RunInFrame(() => stall.LevelUp(setLevel: 1));
        player.CloseMessagesFor(10);
        var ring = stall.Object.Get<OcTradeTent>()!.CollectTriggerZone!;

        player.WalkTo(ring.Transform.Position);
        // The hero has to be inside the ring before the mission begins; entering it later would be
        // a different case.
        player.WaitUntil(() => ring.IsActive, atMost: 5);
        player.BeginMission(MissionTypes.SpendXResOfTypeYInZTutorial, "Wood");
        player.Read("Sell or use: Wood");
        player.Read("Bring wood to the stall and stay on its golden ring to sell it.");
        player.Play(3);
        // The lesson names the ring, but without wood there is nothing to sell there. The arrow
        // has to exist and lead elsewhere.
        Assert.NotNull(player.Arrow);
        Assert.NotEqual(ring.Transform.Position, player.Arrow);
    }

    [Fact]
    public void Without_missions_the_arrow_leads_from_building_to_building()
    {
        using var player = new HomePlayer();
        // Missions are switched off before the level is loaded again, so that the new level starts
        // without them.
        player.GetService<GameData>().missionsEnable = false;
        player.GetService<ISceneController>().LoadGameLevel();
        player.Play(20);
        var first = player.Arrow;
        Assert.Equal(HomePlayer.Zone(player.Building("BuildingStall1"), "Build zone"), first);

        player.GivePriceOf(player.Building("BuildingStall1"));
        player.Pay(player.Building("BuildingStall1"));
        player.WaitUntil(() => player.Building("BuildingStall1").Level == 1, atMost: 20);
        // The arrow needs time to choose its next target after the building is finished.
        player.Play(15);
        Assert.NotNull(player.Arrow);
        Assert.NotEqual(first, player.Arrow);
    }

    [Fact]
    public void A_full_cash_desk_is_reported_at_the_market_hall_and_the_arrow_leads_to_it_when_nothing_can_be_sold()
    {
        using var player = new HomePlayer();
        var hall = player.Building("BuildingMarketHall");
        var desk = player.Building("BuildingCashier");
        player.RunInFrame(() => hall.LevelUp(setLevel: 1));
        player.RunInFrame(() => desk.LevelUp(setLevel: 1));
        player.Play(10);

        // The bricks on the counter and the coins in the desk together create the state in which
        // further sales are blocked, while the hero still carries 60 bricks.
        player.RunInFrame(() => hall.Object.Get<OcCounter>()!.Stock.Add("Brick", 160));
        FillTill(player, desk, 50_000);
        player.Give("Brick", 60);

        player.BeginMission(MissionTypes.SpendXResOfTypeYInZ, "Brick");
        player.Read("Sell or use: Bricks");

        // Puts the hero 6 units in front of the hall, since the message is expected there and not
        // at the desk.
        player.Put(new Vector2(hall.Transform.Position.X, hall.Transform.Position.Z - 6));
        player.Read("Cash desk full");
        Assert.Equal(HomePlayer.Zone(desk, "Collect zone"), player.Arrow);

        FillTill(player, desk, 0);
        player.Play(1);
        // The text object may stay in the scene, so only an active one counts as a message that is
        // still shown.
        Assert.DoesNotContain(player.All<Text>(),
            static text => text.Value == "Cash desk full" && text.Object.IsActiveInHierarchy);
    }

    /// <summary>
    /// A till is treated as a pile of coins, so the amount replaces what is in it and 0 empties it.
    /// </summary>
    private static void FillTill(HomePlayer player, BuildingView stall, int coins) =>
        FillPile(player, stall, "RegularCoins", coins);

    /// <summary>
    /// Sets the pile inside a frame of the loop, so that the game can react to the new amount as it
    /// does during play.
    /// </summary>
    private static void FillPile(HomePlayer player, BuildingView building, string good, int amount) => player.RunInFrame(() =>
        player.SetPile(building, good, amount));
}
