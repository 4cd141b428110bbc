/*
 * Clicks on trigger zones and on what belongs to them, and checks which zone the hero is sent to
 * and what happens there. Some tests read ClickToMove's target right after the click; others let
 * him walk and look at his distance, his goods, the level of a building or an open window.
 * Buildings are raised to the needed level first, and messages are closed before the click. The
 * hero is then moved to a viewpoint and given time, because HomePlayer.Zone yields a world
 * position whose place on the screen depends on the camera.
 */
using Game.Controls;
using Game.Missions;
using Game.Trade;
using Game.UiViews;
using Game.Units;
using Game.World;

namespace Content.Tests.Play;

/// <summary>Clicks on trigger zones, prices and the signs above them.</summary>
public sealed class ClickOnZoneTests : ClickTest
{
    /// <summary>The price has moved aside and is shown close to the zone where the apples lie.</summary>
    [Fact]
    public void A_click_on_a_trigger_zone_beside_a_price_means_the_zone()
    {
        var orchard = Player.Building("BuildingOrchard1");
        Player.RiseTo(2);
        Player.MeetLessons();
        Player.RunInFrame(() => orchard.LevelUp(setLevel: 1));
        Player.Play(30);
        Player.CloseAllMessages();

        var apples = HomePlayer.Zone(orchard, "Collect zone");
        Player.WalkTo(apples);
        Player.Play(1);
        Player.WalkTo(HomePlayer.Zone(orchard, "Upgrade zone") - new Vector3(0, 0, 2.2f));
        Player.Play(1);

        Player.ClickAt(apples);
        Player.Play(0.1);
        // Reads the decision after 0.1 seconds instead of the arrival, so a path that merely
        // crosses the zone cannot pass for a click on it.
        Assert.Equal(apples, Player.GetService<ClickToMove>().Target);
    }

    /// <summary>A click slightly beside these objects is enough.</summary>
    [Theory]
    [InlineData("customer", "Goods zone")]
    [InlineData("awning", "Goods zone")]
    [InlineData("coins", "Collect zone")]
    [InlineData("rim of the coins", "Collect zone")]
    [InlineData("mark", "Goods zone")]
    public void A_click_on_any_part_of_a_stall_leads_to_the_trigger_zone_that_it_belongs_to(string thing, string mark)
    {
        var stall = Player.Building("BuildingStall1");
        Player.RunInFrame(() => stall.LevelUp());
        // The delivered wood gives the stall something to sell, and the wait below lasts until
        // coins lie there and a customer has come.
        Player.Give("Wood", 60);
        Player.DeliverTo(HomePlayer.Zone(stall, "Goods zone"));
        var coins = stall.Entity.BuildingCollectionZone.Data.StockZone!;
        Player.WaitUntil(() => !coins.IsEmpty && Player.Customers > 0, atMost: 60);

        Player.WalkTo(stall.Transform.Position + new Vector3(0, 0, -9));
        // The apples are handed over when he is already 9 away from the stall. Given earlier, they
        // could be sold at the goods zone before the click.
        Player.Give("Apple", 5);
        Player.CloseMessagesFor(1.5);
        // Customers come and go, so the one seen before the walk may have left. The position of a
        // customer is read right after this wait.
        Player.WaitUntil(() => Player.Customers > 0, atMost: 30);

        var position = thing switch
        {
            "customer" => stall.Object.GetAllInChildren<CharacterFormation>().SelectMany(static queue => queue.Character)
                .First().Transform.Position + new Vector3(0, 1, 0),
            "awning" => stall.Transform.Position + new Vector3(0, 3, 0),
            "mark" => HomePlayer.Zone(stall, mark),
            "rim of the coins" => coins.Transform.Position - new Vector3(1.1f, 0, 0),
            _ => coins.StockFormation!.LootAnimations[0].Transform.Position,
        };

        // The click misses the computed point by 6 units of the screen to the right, which must
        // not matter.
        Player.Input.Click(Player.ToScreen(position) + new Vector2(6, 0));
        Player.Play(6);
        Assert.True(Player.DistanceTo(HomePlayer.Zone(stall, mark)) < 1, Player.Situation);
        // The apples tell the two zones apart independently of the distance: at the goods zone all
        // 5 are sold, at the zone of the coins he keeps them.
        Assert.Equal(mark == "Goods zone" ? 0 : 5, Player["Apple"]);
    }

    [Fact]
    public void A_click_on_a_ring_means_the_ring_even_if_a_neighbour_walks_in_front_of_it()
    {
        var ring = HomePlayer.Zone(Player.Building("BuildingStall1"), "Build zone");
        Player.WalkTo(ring + new Vector3(4, 0, -3));
        Player.Play(2);
        var neighbour = Player.All<CharacterView>()
            .First(static person => person is { IsBot: true, Object.IsActiveInHierarchy: true });
        // Puts the neighbour 0.6 nearer to the viewer than the centre of the ring, where he can
        // catch a click meant for it.
        Player.RunInFrame(() => neighbour.Transform.Position = ring - new Vector3(0, 0, 0.6f));

        Player.ClickAt(ring);
        Player.Play(4);
        Assert.InRange(Player.DistanceTo(ring), 0, 1);
    }

    /// <summary>From a distance, the trigger zones of the stall almost overlap on the screen.</summary>
    [Fact]
    public void A_click_on_the_price_of_a_stall_leads_past_the_trigger_zone_in_front_of_it()
    {
        var stall = Player.Building("BuildingStall1");
        Player.RunInFrame(() => stall.LevelUp());
        Player.CloseMessagesFor(8);
        var price = HomePlayer.Zone(stall, "Upgrade zone");
        // Standing 24.5 in front of the price makes the zones appear close together, and puts the
        // goods zone on his way.
        Player.WalkTo(price + new Vector3(1.6f, 0, -24.5f));
        Player.Play(2);

        Player.ClickAt(price);
        Player.Play(12);
        Assert.True(Player.DistanceTo(price) < 0.5f, Player.Situation);
    }

    [Fact]
    public void A_click_just_beside_the_price_of_a_mission_leads_to_the_price()
    {
        var stall = Player.Building("BuildingStall1");
        Player.BeginMission(MissionTypes.BuildBuildingX, "BuildingStall1");
        Player.Read("Build: Market Stall");
        // He needs the price in his stock, because the test ends when the stall has actually been
        // built and not when he arrives.
        Player.GivePriceOf(stall);
        var price = HomePlayer.Zone(stall, "Build zone");
        Player.WalkTo(price + new Vector3(4, 0, -4));
        Player.Play(1.5);

        // This is 1.6 to the side of the centre of the price. Stopping at the clicked ground would
        // not pay for anything, so the stall would stay at level 0.
        Player.ClickAt(price + new Vector3(1.6f, 0, 0));
        Player.WaitUntil(() => stall.Level == 1, atMost: 20);
    }

    [Fact]
    public void A_click_on_the_barracks_opens_their_window_if_the_mission_is_to_upgrade_them()
    {
        var barracks = Player.Building("BuildingBarracks1");
        Player.RiseTo(2);
        Player.RunInFrame(() =>
        {
            // Otherwise, the player would have to upgrade the stall first.
            Player.Building("BuildingStall1").LevelUp(setLevel: 2);
            // Raised by one level so that the barracks stand there and the mission can ask for an
            // upgrade instead of the first build.
            barracks.LevelUp();
        });
        Player.GivePriceOf(barracks);
        Player.BeginMission(MissionTypes.UpgradeBuildingXToLevelY, "BuildingBarracks1");
        Player.CloseMessagesFor(8);
        Player.WalkTo(barracks.Transform.Position + new Vector3(4, 0, -7));
        Player.Play(1.5);

        Player.ClickAt(barracks.Transform.Position + 2 * Vector3.UnitY);
        Player.WaitForScreen<UiBarracksUpgradeView>(atMost: 8);
    }

    /// <param name="aside">Clicked position on the ground, relative to the centre of the trigger zone.</param>
    [Theory]
    [InlineData(1.1f, -0.1f)]
    [InlineData(-1.1f, -0.1f)]
    [InlineData(0, -1.7f)]
    public void A_hero_who_is_sent_to_the_ground_beside_a_stall_zone_sells_nothing(float aside, float beyond)
    {
        var stall = Player.Building("BuildingStall1");
        Player.RunInFrame(() => stall.LevelUp());
        Player.CloseMessagesFor(8);
        Player.Give("Apple", 5);
        var position = HomePlayer.Zone(stall, "Goods zone") + new Vector3(aside, 0, beyond);
        Player.WalkTo(position + new Vector3(4, 0, -4));
        Player.Play(1.5);

        Player.ClickAt(position);
        Player.Play(6);
        // Both checks are needed. He starts about 5.7 away with his apples, so a hero who ignored
        // the click would pass the second one alone.
        Assert.True(Player.DistanceTo(position) < 1.2f, Player.Situation);
        Assert.Equal(5, Player["Apple"]);
    }

    /// <summary>The sign opens after the first click, so the others hit the sign.</summary>
    [Fact]
    public void Several_clicks_on_a_stall_zone_lead_to_it()
    {
        var stall = Player.Building("BuildingStall1");
        Player.RunInFrame(() => stall.LevelUp());
        Player.CloseMessagesFor(8);
        Player.Give("Apple", 5);
        var position = HomePlayer.Zone(stall, "Goods zone");

        Player.WalkTo(position + new Vector3(4, 0, -4));
        Player.Play(1.5);
        // Computed once and reused, like a player who keeps the pointer still. The clicks follow
        // 0.2 seconds apart, so the later ones hit whatever the picture shows there by then.
        var click = Player.ToScreen(position);
        for (var i = 0; i < 3; i++)
        {
            Player.Input.Click(click);
            Player.Play(0.2);
        }

        // Selling the apples proves that he has entered the zone; a later click that sent him
        // elsewhere would leave them unsold.
        Player.WaitUntil(() => Player["Apple"] == 0, atMost: 10);
    }

    [Fact]
    public void A_hero_who_is_sent_to_a_plot_pays_nothing_there()
    {
        var stall = Player.Building("BuildingStall1");
        // He must be able to pay, or an unchanged amount of wood would prove nothing. The amount
        // is therefore read after this gift.
        Player.GivePriceOf(stall);
        var wood = Player["Wood"];
        var position = stall.Transform.Position;
        Player.WalkTo(position + new Vector3(5, 0, -6));
        Player.Play(1.5);

        Player.ClickAt(position);
        Player.Play(6);
        // From a start about 7.8 away, less than 5 shows that he obeyed the click.
        Assert.True(Player.DistanceTo(position) < 5, Player.Situation);
        Assert.Equal(wood, Player["Wood"]);
    }

    /// <summary>The sign is drawn on top of everything behind it.</summary>
    [Fact]
    public void A_click_on_the_sign_of_a_full_pile_leads_to_the_pile_and_not_to_what_lies_behind_the_sign()
    {
        var orchard = Player.Building("BuildingOrchard1");
        Player.RunInFrame(() => orchard.LevelUp());
        Player.CloseMessagesFor(8);
        var pile = orchard.Entity.BuildingCollectionZone.Data;
        var position = pile.CollectTriggerZone!.Transform.Position;
        Player.WalkTo(position + new Vector3(-2, 0, -3));

        // The sign is a component on the parent of the warning view. Single throws if there are
        // none or several, so the click cannot silently go to another sign.
        var board = pile.UiBuildingFullWarningView!.Object.Parent!.Components.OfType<IWorldSign>().Single();
        // The bounds stay empty until the sign is shown, which takes as long as the pile needs to
        // fill up; hence the long limit.
        Player.WaitUntil(() => !board.Bounds.IsEmpty, atMost: 300);
        // The coin shares its place on the screen with the middle of the sign, so a click that
        // ignored the sign would choose the coin.
        LayCoin(board.Bounds.Center);

        Player.Input.Click(board.Bounds.Center);
        Player.Play(0.1);
        Assert.Equal(position, Player.GetService<ClickToMove>().Target);
    }

    [Theory]
    [InlineData("BuildingBarracks1", "Upgrade zone")]
    [InlineData("BuildingWeaponsmith", "Hero upgrades")]
    public void A_click_on_the_zone_in_which_the_hero_stands_opens_its_closed_window_again(string building, string name)
    {
        Player.Building(building).LevelUp(setLevel: 1);
        Player.CloseMessagesFor(20);
        var zone = HomePlayer.Zone(Player.Building(building), name);
        var windows = Loop.Module<FocusNavigator>();
        Player.WalkTo(zone);
        // Entering the zone opens the window for the first time. This has to happen before Escape
        // can close it.
        Player.WaitUntil(() => windows.NeedsAnswer, atMost: 5);
        Player.Play(1);

        Player.Input.Tap(Key.Escape);
        Player.WaitUntil(() => !windows.HasWindow, atMost: 5);
        Player.Play(1);
        // He is still standing in the zone, so he cannot enter it anew; the click itself has to
        // bring the window back.
        Player.ClickAt(zone);
        Player.WaitUntil(() => windows.NeedsAnswer, atMost: 2);
    }

    /// <summary>The zone is visible past the corner of the roof, so the click means the zone and not the stall.</summary>
    [Fact]
    public void A_click_on_a_trigger_zone_behind_a_stall_leads_around_the_stall()
    {
        var stall = Player.Building("BuildingStall1");
        var house = Player.Building("BuildingHouse1");
        Player.RunInFrame(() => stall.LevelUp());
        Player.CloseMessagesFor(5);
        // Puts him there directly, in front of the stall and to its left, from where the zone of
        // the house shows past the roof.
        Player.RunInFrame(() => Player.Hero.Transform.Position = stall.Transform.Position + new Vector3(-5, 0, -7));
        Player.Play(1.5);
        var mark = HomePlayer.Zone(house, "Upgrade zone");

        Player.ClickAt(mark);
        Player.Play(9);
        // The stall stands in the straight way to the zone, so coming within 1 of it means that he
        // found a way around.
        Assert.True(Player.DistanceTo(mark) < 1);
    }

    [Fact]
    public void At_the_edge_of_the_screen_a_click_on_the_visible_part_of_a_price_is_enough()
    {
        var mark = Loop.Stage.FindObject("BuildingHouse1")!.Find("Upgrade zone")!.Transform.Position;
        var view = Player.View;
        // Moves him back by 0.25 at a time, which lets the price slide down the picture until its
        // centre is just below the lower edge. The view is read again after each walk, as the
        // condition would otherwise judge an old picture. Reaching 8 ends the test with a failure
        // instead of an endless loop.
        for (var away = 2.5f; view.WorldToScreen(mark).Y > -1; away += 0.25f)
        {
            Assert.True(away < 8, "All of it stays in the picture");
            Player.WalkTo(mark + new Vector3(3.5f, 0, away));
            Player.Play(1.5);
            view = Player.View;
        }

        // The centre is out of the picture now, so the click goes 4 above the lower edge, where
        // part of the price can still be seen.
        Player.Input.Click(new Vector2(view.WorldToScreen(mark).X, 4));
        Player.Play(3);
        Assert.True(Player.DistanceTo(mark) < 1, Player.Situation);
    }
}
