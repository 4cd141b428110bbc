/*
 * Covers the harbour: the wool that waits ashore, the offer at the pier, the sea map, the
 * departure and the way home. Most tests walk to the journey zone, where an offer appears whose
 * button opens the map, and the map's own button starts the journey. Others open the map or change
 * saved values directly, to reach one state without the way there. Waits have limits, because
 * windows and scenes need several frames to appear.
 */
using Game.App;
using Game.Battle;
using Game.Equipment;
using Game.Missions;
using Game.Saves;
using Game.Tables;
using Game.Ui;
using Game.UiViews;
using Game.Units;
using Game.World;

namespace Content.Tests.Play;

public sealed class HarbourTests
{
    /// <summary>At a high frame rate, at which the wool used to fly away.</summary>
    [Fact]
    public void Wool_stays_ashore_when_the_hero_goes_to_his_ship_and_waits_for_him()
    {
        using var player = new HomePlayer { FramesPerSecond = 240 };
        var ship = player.PositionOf("Journey");
        var street = player.PositionOf("Left ashore") + new Vector3(2, 0, 4);

        player.WalkTo(street);
        player.RunInFrame(() => player.LoadHero("Wool", 9));
        // Gives the wool time to land on his back, as the stack is counted exactly from here on.
        player.Play(2);

        // Messages that present a building hide the hero for a moment.
        player.RunInFrame(() => player.GetService<ICharactersController>().ShowPlayerMain(false));
        player.Play(1);
        player.RunInFrame(() => player.GetService<ICharactersController>().ShowPlayerMain(true));
        Assert.Equal(9, player.Hero.Stack.Count);

        // The stack changes between 0 at the ship and 9 in the street, while the balance stays at
        // 9. Wool that waits ashore therefore still belongs to the player.
        foreach (var (position, onBack) in new[] { (ship, 0), (street, 9), (ship, 0) })
        {
            player.WalkTo(position);
            player.Play(3);
            Assert.Equal(onBack, player.Hero.Stack.Count);
            Assert.Equal(9, player["Wool"]);
        }

        // Some of the wool was still flying to his back.
        player.RunInFrame(() => player.LoadHero("Wool", 2));
        player.Play(3);
        Assert.Empty(player.Hero.Stack);
        Assert.Equal(11, player["Wool"]);

        // With another skin he still carries the wool, and finds no more on the shore.
        player.RunInFrame(() => player.GetService<ISkinsController>().ApplySkin("Knight"));
        player.WalkTo(street);
        player.Play(2);
        // The 9 pieces from before and the 2 that were loaded at the ship come back together. A
        // pile left behind by the old skin would raise the number, and a forgotten one would lower
        // it.
        Assert.Equal(11, player.Hero.Stack.Count);
    }

    [Fact]
    public void Wool_that_is_flying_to_the_hud_is_not_doubled_by_a_change_of_skin()
    {
        using var player = new HomePlayer();
        player.Play(2);

        // From this level on, goods are sold in a window, and not by standing there.
        player.Building("BuildingScales").LevelUp(setLevel: 3);
        player.Play(6);
        player.CloseAllMessages();
        player.RunInFrame(() => player.LoadHero("Wool", 12));
        player.Play(2);

        player.WalkTo(HomePlayer.Zone(player.Building("BuildingScales"), "Market"));
        // A smaller stack shows that wool has left his back. The skin has to change right now,
        // while pieces are between the hero and the hud.
        Assert.True(player.Until(() => player.Hero.Stack.Count < 12, 4), "he keeps it");

        player.RunInFrame(() => player.GetService<ISkinsController>().ApplySkin("Knight"));
        player.Play(5);
        Assert.Equal(12, player["Wool"]);
    }

    [Fact]
    public void The_porters_unload_at_the_old_quay_and_the_hero_comes_home_to_the_harbour()
    {
        using var player = new HomePlayer();
        // The coins of a new game are the measure for the end of the test: the journey home must
        // neither add to them nor take any.
        Assert.Equal(5, player["RegularCoins"]);

        // The levels and the index of the island are set within the callback, so the checks after
        // Sail see what has been carried through the journey.
        player.Sail(() =>
        {
            player.Building("BuildingPorters").LevelUp(setLevel: 3);
            player.Building("BuildingFisher").LevelUp(setLevel: 1);
            var travel = player.GetService<ISceneController>();
            travel.SetCurrentLevelIndex(travel.GetSceneOrder().ToList().IndexOf("island_07"));
        });
        Assert.Equal(3, player.Building("BuildingPorters").Level);

        player.RunInFrame(() => player.GetService<ISceneController>().LoadGameLevel());
        player.WaitUntil(() => player.Has("Journey zone"), atMost: 30);
        player.Play(8);
        // The hero has to come ashore near the pier, and not at the place where a new game begins.
        Assert.True(player.DistanceTo(player.PositionOf("Journey zone")) < 8);
        Assert.Equal(5, player["RegularCoins"]);
    }

    [Fact]
    public void The_sea_map_can_be_opened_again_without_moving_the_hero()
    {
        using var player = new HomePlayer();
        player.WalkTo(player.PositionOf("Journey zone"));
        // He stays in the zone all the time. The second round therefore succeeds only if the offer
        // returns without his leaving and entering again.
        for (var i = 0; i < 2; i++)
        {
            player.Press<UiBattleActivateView>(static offer => offer.ButtonBattleActivateTravel, atMost: 5);
            player.Press<UiBattleActivateMapView>(static map => map.ButtonClose, atMost: 5);
            // The offer must not be back immediately after the map has closed. It returns later,
            // within the five seconds that the next press allows.
            player.Play(0.5);
            Assert.Null(player.Screen<UiBattleActivateView>());
        }

        // The offer would appear in front of another window.
        player.Press<UiSettingsOpenView>(static hud => hud.ButtonSettings);
        // Four seconds would be enough for the offer to return, if the open settings didn't hold
        // it back.
        player.Play(4);
        Assert.Null(player.Screen<UiBattleActivateView>());

        player.Press<UiSettingsView>(static window => window.ButtonClose);
        player.Press<UiBattleActivateView>(static offer => offer.ButtonBattleActivateTravel, atMost: 5);
        player.Press<UiBattleActivateMapView>(static map => map.ButtonClose, atMost: 5);
        // Single also makes sure that there is exactly one such zone, so the glow is read from the
        // right one.
        var zone = player.All<TriggerZone>().Single(static zone => zone.Object.Name == "Journey zone");

        player.WalkTo(zone.Transform.Position + new Vector3(0, 0, 6));
        player.Play(1);
        // An alpha of zero means that the zone no longer shines once he has left it.
        Assert.Equal(0, zone.MeshRenderer!.Glow.A);
    }

    [Fact]
    public void The_text_of_a_lesson_returns_after_a_look_at_the_sea_map()
    {
        using var player = new HomePlayer();
        player.RunInFrame(() => player.BeginMission(MissionTypes.GetXResOfTypeY, "Stone"));
        player.WaitForScreen<UiHintSimpleNotificationView>(atMost: 15);
        // Opens the map through its presenter, so that the hero needn't walk and the mission with
        // its hint stays as it is.
        player.RunInFrame(player.GetService<UiBattleActivateMapViewPresenter>().Open);
        player.WaitUntilClosed<UiHintSimpleNotificationView>(atMost: 5);

        player.Press<UiBattleActivateMapView>(static map => map.ButtonClose, atMost: 5);
        player.WaitForScreen<UiHintSimpleNotificationView>(atMost: 3);
    }

    [Fact]
    public void A_level_that_is_reached_at_the_sea_map_is_celebrated_when_the_player_has_come_home()
    {
        using var player = new HomePlayer();
        player.WalkTo(player.PositionOf("Journey zone"));
        player.Press<UiBattleActivateView>(static offer => offer.ButtonBattleActivateTravel, atMost: 5);
        player.WaitForScreen<UiBattleActivateMapView>(atMost: 5);
        // The experience arrives while the map is open. The celebration has to wait through
        // departure, battle island and return, and must not be forgotten on the way.
        player.Deserve(2);
        player.Play(2);

        player.Press<UiBattleActivateMapView>(static map => map.ButtonBattleActivateMap);
        player.Play(2);
        // The ship is leaving now, and the level window would cover it.
        Assert.Null(player.Screen<UiLevelUpView>());

        // The battle zone exists only on the other island, so it tells that the journey is over
        // before the way home is started.
        player.WaitUntil(() => player.Has("Battle zone"), atMost: 30);
        player.RunInFrame(() => player.GetService<ISceneController>().LoadGameLevel());
        player.WaitForScreen<UiLevelUpView>(atMost: 30);
    }

    [Fact]
    public void Extra_clicks_while_the_sea_map_opens_do_not_start_the_journey()
    {
        using var player = new HomePlayer();
        player.WalkTo(player.PositionOf("Journey zone"));
        player.WaitForScreen<UiBattleActivateView>(atMost: 5);
        player.Play(1);
        // The position is taken once, before the offer disappears. The later clicks hit whatever
        // lies at that point by then.
        var position = ScriptedInput.PositionOf(player.Screen<UiBattleActivateView>()!.ButtonBattleActivateTravel);
        // Five clicks, 0.4 seconds apart, cover the two seconds in which the map opens. If one of
        // them reached the button that starts the journey, the map would be gone.
        for (var click = 0; click < 5; click++)
        {
            player.Input.Click(position);
            player.Play(0.4);
        }

        Assert.NotNull(player.Screen<UiBattleActivateMapView>());
    }

    /// <summary>The map must not open by itself, as it would be under the player's next click.</summary>
    [Fact]
    public void A_click_on_the_ship_leads_to_the_pier_and_the_next_ones_into_battle()
    {
        using var player = new HomePlayer();

        // Closer to land, the ship is below the screen. It appears a moment after its position has come into view.
        player.WalkTo(player.PositionOf("Journey zone") + new Vector3(0, 0, -10));
        player.Play(5);

        // Aims one unit above the ship's origin, and the click has to make the hero walk to the
        // pier, where the offer appears.
        player.ClickAt(player.All<JourneyShip>()[0].Transform.Position + Vector3.UnitY);
        player.WaitForScreen<UiBattleActivateView>(atMost: 8);
        player.Play(2);
        // Two seconds on the pier bring no map. It takes the player's own press on the offer.
        Assert.Null(player.Screen<UiBattleActivateMapView>());

        player.Press<UiBattleActivateView>(static offer => offer.ButtonBattleActivateTravel);
        player.Press<UiBattleActivateMapView>(static map => map.ButtonBattleActivateMap, atMost: 8);
        player.WaitUntil(() => player.Has("Battle zone"), atMost: 30);
        player.Play(8);

        player.ClickAt(player.PositionOf("Battle zone"));
        player.Press<UiBattleActivateView>(static offer => offer.ButtonBattleActivateBattle, atMost: 8);
        player.WaitUntil(() => player.GetService<ICharactersController>().HasBattleBegun, atMost: 2);
    }

    [Fact]
    public void A_player_without_soldiers_is_warned_before_he_sails()
    {
        using var player = new HomePlayer();
        player.WalkTo(player.PositionOf("Journey zone"));
        player.Press<UiBattleActivateView>(static offer => offer.ButtonBattleActivateTravel, atMost: 5);
        player.WaitForScreen<UiBattleActivateMapView>(atMost: 5);
        // This part of the map carries the warning, and a new player has no soldiers yet.
        Assert.True(player.Screen<UiBattleActivateMapView>()!.RootAlone.IsActiveInHierarchy);

        // The warned player must still be able to turn back.
        player.Press<UiBattleActivateMapView>(static map => map.ButtonClose, atMost: 5);
        player.WaitUntilClosed<UiBattleActivateMapView>(atMost: 3);
    }

    /// <summary>
    /// The first case is the weak army. The other two each raise a single value, the hero's damage
    /// from 14 to 90 or the barracks from level 1 to 3, and either is enough to change the text.
    /// The warning thus depends on hero and soldiers together.
    /// </summary>
    [Theory]
    [InlineData(1, 14, "too strong")]
    [InlineData(1, 90, "Two islanders")]
    [InlineData(3, 14, "Two islanders")]
    public void The_map_warns_a_player_whose_whole_army_is_too_weak_for_the_next_island(int barracks, float harm, string words)
    {
        using var player = new HomePlayer();
        // Chooses the island before the map opens, as the text is about the next one.
        player.GetService<ISceneController>().SetCurrentLevelIndex(2);
        player.RunInFrame(() => player.Building("BuildingBarracks1").LevelUp(barracks));
        player.RunInFrame(() => player.Hero.SetUpgradeSequenceType(EUpgradeSequenceType.Damage, harm));
        // A minute lets the barracks fill up, so that the whole army is compared and not a part of
        // it.
        player.Play(60);

        player.WalkTo(player.PositionOf("Journey zone"));
        player.Press<UiBattleActivateView>(static offer => offer.ButtonBattleActivateTravel, atMost: 5);
        player.WaitForScreen<UiBattleActivateMapView>(atMost: 5);
        Assert.Contains(words, player.Screen<UiBattleActivateMapView>()!.TextStory.Value);
    }

    [Fact]
    public void A_beaten_player_is_advised_to_improve_what_he_can()
    {
        using var player = new HomePlayer();
        var advice = player.GetService<ArmyAdvice>();
        var savedGame = player.GetService<IGameDataController>().CurrentGameData;
        var level = savedGame.PlayerLevel;
        // At the highest level there is nothing left to reach, and with nothing else to improve,
        // only the general advice remains.
        savedGame.PlayerLevel = player.GetService<GameData>().playerMaxLevel;
        Assert.Equal("Come back with all your soldiers!", advice.Text);

        // From here on, each step adds a possible improvement and keeps the earlier ones. The text
        // changes each time, which shows the order of preference: barracks before equipment, and
        // equipment before the next level.
        savedGame.PlayerLevel = level;
        Assert.Equal("Reach the next level at home and come back!", advice.Text);

        player.RunInFrame(() => player.Equip("Helmet_Epic"));
        Assert.Equal("Improve your equipment and come back!", advice.Text);

        player.RunInFrame(() =>
        {
            player.Building("Castle").LevelUp(setLevel: 2);
            player.Building("BuildingBarracks1").LevelUp();
        });
        player.Play(1);
        Assert.Equal("Upgrade the Militia Barracks and come back!", advice.Text);
    }

    [Fact]
    public void The_hero_wears_his_helmet_from_the_first_frame_of_the_map()
    {
        using var player = new HomePlayer();
        player.RunInFrame(() => player.Equip("Helmet_Epic"));
        // Opens the map from within the loop, so that the test can go on frame by frame and catch
        // the first one that shows it.
        player.Loop.Timers.NextFrame(() => player.GetService<UiMap2DViewPresenter>().Open(0));
        while (player.Shown<UiMap2DView>() is null)
            player.Loop.RunFrame(0.02);
        var ship = player.Screen<UiMap2DView>()!.Ship.Object.GetAllInChildren<Image>()
            .First(static image => image.Picture is ModelPicture);
        var first = ship.Picture;
        player.Play(0.5);
        // Compares the object and not its looks: if the helmet were put on a frame later, a new
        // picture would have replaced the first one.
        Assert.Same(first, ship.Picture);
    }

    [Fact]
    public void Each_island_can_be_centred_on_the_sea_map_with_its_neighbours_fully_visible()
    {
        using var player = new HomePlayer();
        player.WalkTo(player.PositionOf("Journey zone"));
        player.Press<UiBattleActivateView>(static offer => offer.ButtonBattleActivateTravel, atMost: 5);
        player.WaitForScreen<UiBattleActivateMapView>(atMost: 5);

        var map = player.Screen<UiMap2DView>()!;
        var islands = map.RootBackgrounds.GetAllInChildren<UiMapCastleView>()
            .Select(static island => (RectTransform)island.Transform).ToList();
        // Positions are in world units but sizes are in the map's own units, so the scale is
        // needed to compare them.
        var middle = map.Transform.Position.X;
        var unit = map.Transform.WorldScale.X;
        // The greatest distance from the middle at which an island is still whole. With a map 1000
        // wide, islands 200 wide and a scale of 1, it is 400.
        var free = (((RectTransform)map.Transform).Size.X - islands[0].Size.X) / 2 * unit;

        Assert.Equal(40, islands.Count);

        for (var i = 0; i < islands.Count; i++)
        {
            map.ScrollRect.ScrollToCenter(islands[i]);
            // The first and last islands must reach the middle too, so the content needs enough
            // room at both ends.
            Assert.Equal(middle, islands[i].Position.X, 1f);
            // Takes the island and its neighbours: for i = 5 these are 4, 5 and 6. For i = 0,
            // Skip(-1) skips nothing and leaves 0 and 1, and at the end Take stops at the last
            // island.
            foreach (var other in islands.Take(i + 2).Skip(i - 1))
                Assert.True(MathF.Abs(other.Position.X - middle) < free, $"beside island {i + 1} one is cut off");
        }
    }

    /// <summary>Trees that grow back may change the ground at any time.</summary>
    [Fact]
    public void Neither_new_ground_nor_a_new_building_or_plot_disturbs_the_departure()
    {
        using var player = new HomePlayer();
        player.WalkTo(player.PositionOf("Journey zone"));

        // It unlocks a plot, which the camera would visit soon.
        player.RunInFrame(() => player.Building("BuildingStall1").LevelUp(setLevel: 1));
        player.Press<UiBattleActivateView>(static offer => offer.ButtonBattleActivateTravel, atMost: 5);
        player.Press<UiBattleActivateMapView>(static map => map.ButtonBattleActivateMap, atMost: 5);
        player.Play(1);
        // The local position is relative to the ship he sits on, so it stays the same while the
        // ship moves and changes only if something shifts him on board.
        var seat = player.Hero.Transform.LocalPosition;

        // Renews the ground at once and announces it, so that everything that reacts to new ground
        // does so during the departure.
        player.RunInFrame(() => player.GetService<INavMeshController>().UpdateNavMeshNow(fireSignal: true));

        // The card of a new building would cover the departure.
        player.RunInFrame(() => player.FinishConstruction(player.Building("BuildingScales")));
        player.Play(0.5);

        Assert.Equal(seat, player.Hero.Transform.LocalPosition);
        Assert.Null(player.Screen<UiBuildingAccentView>());
        // Following the leader would be blocked if the camera had gone off to show the new plot or
        // building.
        Assert.False(player.GetService<ITargetCameraController>().IsBlockFollowToLeader, "the camera isn't at the ship");
    }

    [Fact]
    public void Home_goes_on_without_errors_while_the_ship_casts_off()
    {
        using var player = new HomePlayer();
        player.Read("Take the axe");
        // Hides the whole interface in the middle of a mission, while home keeps running.
        player.RunInFrame(() => player.GetService<SignalBus>().Fire(new SignalHideAllUi(UiPresenter: null)));

        // A worker moves in, which completes the mission.
        player.RunInFrame(() => player.Building("BuildingLumberHut").LevelUp());
        player.WalkToPickup("PickupAxe");
        // No assertion follows: the test fails only if one of its calls throws. Twelve seconds
        // leave time for what the finished mission sets off while the interface is hidden.
        player.Play(12);
    }
}
