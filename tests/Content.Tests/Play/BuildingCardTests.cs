/*
 * Checks the card with which a finished building introduces itself, and its order among other
 * things that want the player's attention: gifts, windows, news, camera flights to plots and the
 * celebration of landmarks. Constructions are mostly ended directly with FinishConstruction, and
 * the card UiBuildingAccentView is closed by ButtonCloseBack or Escape. Where the camera matters,
 * its position is noted beforehand: more than 10 units away means that it shows something, less
 * than 1 that it has returned. Many tests end with a short walk, which proves that the hero is
 * free again.
 */
using Game.App;
using Game.Buildings;
using Game.Goods;
using Game.Rewards;
using Game.Saves;
using Game.UiViews;
using Game.World;
using R3;

namespace Content.Tests.Play;

public sealed class BuildingCardTests
{
    [Fact]
    public void A_building_that_brings_something_new_introduces_itself_until_the_player_continues()
    {
        using var player = new HomePlayer();
        player.Give("RegularCoins", 1000);
        player.Give("Stone", 100);
        player.RiseTo(3);
        // Lessons from rising to level 3 are finished first, so that the card is the next thing to
        // appear.
        player.MeetLessons();
        player.Play(10);
        var scales = player.Building("BuildingScales");

        player.Pay(scales);
        player.WaitForScreen<UiBuildingAccentView>(atMost: 30);
        Assert.Equal("Town Scales", player.Screen<UiBuildingAccentView>()!.TextCaption.Value);

        player.Play(15);
        // After 15 seconds the card's own fog is still in force, so the card doesn't close by
        // itself.
        Assert.Equal(player.Screen<UiBuildingAccentView>()!.FogEnd, player.Loop.Module<Daylight>().FogEnd, 0.1f);

        // The key is held for a tenth of a second, so that its pressing and its release fall into
        // different frames.
        player.Input.Hold(Key.Escape);
        player.Play(0.1);
        player.Input.LetGo(Key.Escape);
        player.WaitUntilClosed<UiBuildingAccentView>(atMost: 5);
        player.Play(1);
        Assert.True(player.Hero.Object.IsActiveInHierarchy, "the hero is still hidden");
        // The card draws the fog close, and closing it has to restore the far one as well as the
        // hero.
        Assert.True(player.Loop.Module<Daylight>().FogEnd > 100, "the fog has stayed");
    }

    [Fact]
    public void A_building_introduces_itself_when_the_player_has_looked_at_his_gift()
    {
        using var player = new HomePlayer();
        // An empty reward is enough here, since what matters is just that a gift window is open
        // when the kitchen is finished.
        player.RunInFrame(() => player.GetService<IUiCharItemReceivedInfoViewPresenter>()
            .OpenRewardsListItem(new RewardsListItem(), close: null));
        player.RunInFrame(() => player.FinishConstruction(player.Building("BuildingKitchen")));
        player.Play(5);
        // The card has to wait for the gift. It isn't lost, though, as the last wait shows.
        Assert.Null(player.Screen<UiBuildingAccentView>());

        player.Press<UiCharItemReceivedInfoView>(static gift => gift.ButtonClose);
        player.WaitForScreen<UiBuildingAccentView>(atMost: 10);
    }

    [Fact]
    public void Buildings_that_are_ready_in_the_same_moment_introduce_themselves_one_after_the_other()
    {
        using var player = new HomePlayer();
        string[] ready = ["BuildingKitchen", "BuildingWarehouse"];
        // Both are finished within one frame, so neither card can be open yet when the second one
        // is requested.
        player.RunInFrame(() =>
        {
            foreach (var id in ready)
                player.FinishConstruction(player.Building(id));
        });
        // The names come in the order of the ids above, so the cards have to keep the order of
        // completion.
        foreach (var name in new[] { "Kitchen", "Warehouse" })
        {
            player.WaitForScreen<UiBuildingAccentView>(atMost: 10);
            Assert.Equal(name, player.Screen<UiBuildingAccentView>()!.TextCaption.Value);
            player.Press<UiBuildingAccentView>(static card => card.ButtonCloseBack);
        }

        player.WaitUntilClosed<UiBuildingAccentView>(atMost: 5);
        player.Play(15);
        player.CloseAllMessages();
        Assert.True(player.Hero.Object.IsActiveInHierarchy, "the hero is still hidden");
        // WalkTo reports whether he arrived. A forgotten lock on his movement would make it false,
        // and Situation then explains the failure.
        Assert.True(player.WalkTo(player.Hero.Transform.Position + new Vector3(2, 0, 0)), player.Situation);
    }

    [Fact]
    public void A_building_that_was_finished_in_the_players_absence_leads_him_only_to_new_plots()
    {
        using var player = new HomePlayer();
        player.RiseTo(4);
        player.CloseMessagesFor(20);
        // The id is fetched before the level is loaded again, because the building found now
        // belongs to the old scene.
        var mill = player.Building("BuildingSawmill").Guid;
        player.RunInFrame(() =>
        {
            var home = player.GetService<IGameDataController>().CurrentGameData.LevelVo;
            // A construction start is written into the saved data and the level is loaded again,
            // which makes the mill complete on arrival instead of before the player's eyes.
            home.BuildingsBuildProcessStart[mill] = new DateTime(2029, 1, 1, 0, 0, 0, DateTimeKind.Utc);
            player.GetService<ISceneController>().LoadGameLevel();
        });
        player.WaitForScreen<UiBuildingAccentView>(atMost: 30);

        var visits = 0;
        // Counting begins while the card is still open, so the flights that follow its closing are
        // included and those before it aren't.
        player.GetService<ICameraHighlightController>().OnMoveCameraStart.Subscribe(_ => visits++);
        player.Press<UiBuildingAccentView>(static card => card.ButtonCloseBack, atMost: 5);
        player.CloseMessagesFor(5);

        // The Porters' Lodge and the Great Market Stall need the sawmill, and its chest is new.
        Assert.Equal(3, visits);
        // The quarry hut's plot is open too, but it isn't among the three visits: it doesn't
        // depend on the mill, so it isn't new to him.
        Assert.True(player.Building("BuildingQuarryHut").Object.Find("Build zone")!.IsActiveInHierarchy);
    }

    [Fact]
    public void The_card_of_the_cash_desk_says_how_far_the_castle_has_to_be_and_then_sells_the_next_level()
    {
        using var player = new HomePlayer();
        var desk = player.Building("BuildingCashier");
        desk.LevelUp(setLevel: 1);
        player.Play(1);
        var position = HomePlayer.Zone(desk, "Upgrade zone");

        player.WalkTo(position);
        player.WaitForScreen<UiButtonsUpgradeView>(atMost: 5);
        var card = player.Screen<UiButtonsUpgradeView>()!;
        // The castle is below level 8, so the card shows the requirement and its button is locked,
        // while the gain of the next level can already be read.
        Assert.True(card.MaxLevel.Active);
        Assert.Equal("Needs level", card.TextNeed.Value);
        Assert.Equal("8", card.TextLevelNumber.Value);
        Assert.Equal("More room: +60", card.TextGain.Value);
        Assert.False(card.ButtonUpgrade.Interactable);

        // It doesn't cover what the camera shows.
        player.RunInFrame(() => player.GetService<SourceVisits>().Show(
            new(player.GetService<ICurrencyController>().GetCurrencyDataById("Wood"), 9)));
        player.Play(0.5);
        // The card stays open but is fully transparent. If it had no FadeGroup, the value would be
        // null and the check would fail.
        Assert.Equal(0, card.Body.Object.Get<FadeGroup>()?.Alpha);

        // Four units are far enough to leave the zone, which closes the card.
        player.WalkTo(position - 4 * Vector3.UnitZ);
        player.WaitUntilClosed<UiButtonsUpgradeView>(atMost: 5);
        player.Building("Castle").LevelUp(setLevel: 8);
        player.CloseMessagesFor(25);
        // The purse is emptied before the exact price is given, so the final 0 proves that
        // precisely this price was taken.
        player.Spend("RegularCoins");
        player.GivePriceOf(desk);

        player.WalkTo(position);
        player.Press<UiButtonsUpgradeView>(static shown => shown.ButtonUpgrade, atMost: 5);
        player.WaitUntil(() => desk.Level == 2, atMost: 5);
        Assert.Equal(0, player["RegularCoins"]);
    }

    [Fact]
    public void The_card_of_the_cash_desk_sells_as_soon_as_the_castle_and_the_coins_suffice()
    {
        using var player = new HomePlayer();
        var desk = player.Building("BuildingCashier");
        desk.LevelUp(setLevel: 1);
        player.Play(1);

        player.WalkTo(HomePlayer.Zone(desk, "Upgrade zone"));
        player.WaitForScreen<UiButtonsUpgradeView>(atMost: 5);

        // In contrast to the test above the hero stays in the zone, so the open card has to notice
        // the castle's new level and then the coins.
        player.Building("Castle").LevelUp(setLevel: 8);
        player.CloseMessagesFor(25);
        // The requirement disappears with the castle's level alone, before he can afford the
        // upgrade.
        Assert.False(player.Screen<UiButtonsUpgradeView>()!.MaxLevel.Active);

        player.GivePriceOf(desk);
        player.Press<UiButtonsUpgradeView>(static card => card.ButtonUpgrade, atMost: 5);
        player.WaitUntil(() => desk.Level == 2, atMost: 5);
    }

    [Fact]
    public void The_player_is_asked_how_he_likes_the_game_when_the_market_hall_has_introduced_itself()
    {
        using var player = new HomePlayer();
        var hall = player.Building("BuildingMarketHall");
        player.RunInFrame(() => player.FinishConstruction(hall));
        // The question is awaited after the card has been closed, as both want the screen for
        // themselves.
        player.Press<UiBuildingAccentView>(static card => card.ButtonCloseBack, atMost: 10);
        player.WaitForScreen<UiRateUsView>(atMost: 10);
    }

    [Theory]
    [InlineData("BuildingWeaponsmith", "Hero upgrades")]
    [InlineData("BuildingBarracks1", "Upgrade zone")]
    public void A_closed_window_stays_closed_after_the_card_of_a_new_building_until_the_hero_comes_again(string id, string name)
    {
        using var player = new HomePlayer();
        player.Building(id).LevelUp(setLevel: 1);
        player.CloseMessagesFor(20);
        var zone = HomePlayer.Zone(player.Building(id), name);
        var windows = player.Loop.Module<FocusNavigator>();

        player.WalkTo(zone);
        // NeedsAnswer tells that the zone has opened its window, and HasWindow below that none is
        // left after Escape.
        player.WaitUntil(() => windows.NeedsAnswer, atMost: 5);
        player.Input.Hold(Key.Escape);
        player.Play(0.1);
        player.Input.LetGo(Key.Escape);
        player.WaitUntil(() => !windows.HasWindow, atMost: 5);

        // The hero still stands in the zone. When the card closes, the zone could take him for a
        // newcomer and open its window again.
        player.RunInFrame(() => player.FinishConstruction(player.Building("BuildingKitchen")));
        player.Press<UiBuildingAccentView>(static card => card.ButtonCloseBack, atMost: 5);
        player.Play(2);
        Assert.False(windows.HasWindow);

        // Going 4 units away and back is a real new visit, for which the window has to open once
        // more.
        player.WalkTo(zone - 4 * Vector3.UnitZ);
        player.WalkTo(zone);
        player.WaitUntil(() => windows.NeedsAnswer, atMost: 5);
    }

    [Fact]
    public void After_the_card_of_a_new_building_the_price_of_its_next_level_waits_until_the_hero_comes_again()
    {
        using var player = new HomePlayer();
        player.Building("Castle").LevelUp(setLevel: 8);
        player.CloseMessagesFor(25);
        player.Give("RegularCoins", 1000);
        var scales = player.Building("BuildingScales");
        // The balance is noted before the building is finished, so that any payment afterwards
        // shows up as a difference.
        var coins = player["RegularCoins"];
        var position = HomePlayer.Zone(scales, "Upgrade zone");

        // He stands where the upgrade zone will be before the building exists, so he is inside it
        // from its first moment without having walked in.
        player.WalkTo(position);
        player.RunInFrame(() => player.FinishConstruction(scales));
        player.Play(1);
        player.Press<UiBuildingAccentView>(static card => card.ButtonCloseBack);
        player.Play(5);
        // He has 1000 coins or more and 5 seconds to pay, so an unchanged balance means that the
        // zone isn't collecting.
        Assert.Equal(coins, player["RegularCoins"]);

        player.WalkTo(position - 4 * Vector3.UnitZ);
        player.WalkTo(position);
        // A falling balance is enough, since payment has begun then. The full price needn't be
        // reached.
        player.WaitUntil(() => player["RegularCoins"] < coins, atMost: 5);
    }

    [Theory]
    [InlineData("BuildingHouse4")]
    [InlineData("BuildingMarketHall")]
    public void A_landmark_is_shown_from_a_distance_while_it_is_built(string id)
    {
        using var player = new HomePlayer();
        var house = player.Building(id);
        var before = player.Camera;
        // The signal starts the construction directly, without payment, so the camera is the only
        // thing that moves.
        player.RunInFrame(() => player.GetService<SignalBus>().Fire(new SignalBuildingBuildPrepare(house)));
        player.WaitUntil(() => Vector3.Distance(player.Camera, before) > 10, atMost: 6);
        player.WaitUntil(() => house.Level == 1, atMost: 14);
        player.CloseMessagesFor(10);
        player.WaitUntil(() => Vector3.Distance(player.Camera, before) < 1, atMost: 8);

        player.RunInFrame(() => player.StartUpgrade(house));
        // Both conditions have to hold in the same moment: the new level must be reached while the
        // camera is still away, so that the player sees it.
        player.WaitUntil(() => house.Level == 2 && Vector3.Distance(player.Camera, before) > 10, atMost: 6);
        player.WaitUntil(() => Vector3.Distance(player.Camera, before) < 1, atMost: 10);
        player.CloseAllMessages();
        Assert.True(player.WalkTo(player.Hero.Transform.Position + new Vector3(2, 0, 0)), player.Situation);
    }

    [Fact]
    public void A_landmark_waits_with_its_celebration_until_the_card_of_another_building_is_closed()
    {
        using var player = new HomePlayer();
        var hall = player.Building("BuildingMarketHall");
        var before = player.Camera;
        hall.LevelUp(setLevel: 1);
        player.CloseMessagesFor(10);
        // The upgrade of the landmark and the other building's card are set off in one frame, so
        // they compete for the camera.
        player.RunInFrame(() =>
        {
            player.StartUpgrade(hall);
            player.FinishConstruction(player.Building("BuildingKitchen"));
        });
        player.Play(8);

        player.Press<UiBuildingAccentView>(static card => card.ButtonCloseBack);
        player.WaitUntilClosed<UiBuildingAccentView>(atMost: 5);
        player.Play(2);
        // Ten seconds after the upgrade began the camera is still away, 2 of them after the card
        // was closed. So the celebration didn't run unseen behind the card.
        Assert.True(Vector3.Distance(player.Camera, before) > 10, "the player hasn't seen the market hall");

        player.WaitUntil(() => Vector3.Distance(player.Camera, before) < 1, atMost: 10);
    }

    [Fact]
    public void The_camera_shows_a_plot_a_landmark_and_the_card_of_a_building_one_after_the_other()
    {
        using var player = new HomePlayer();
        var hall = player.Building("BuildingMarketHall");
        hall.LevelUp(setLevel: 1);
        player.CloseMessagesFor(10);

        // Three requests follow at intervals of 2 seconds: the plot, the landmark and the card.
        // Each comes while the one before may still be shown.
        player.RunInFrame(() => player.GetService<ICameraHighlightController>()
            .AddInQueue(player.Building("BuildingQuarryHut"), moveToBuildingComplete: null, moveToPlayerComplete: null));
        player.Play(2);
        player.RunInFrame(() => player.StartUpgrade(hall));
        player.Play(2);
        player.RunInFrame(() => player.FinishConstruction(player.Building("BuildingKitchen")));
        player.Play(1);
        // A second after the kitchen is finished the card must still be waiting for the camera's
        // earlier errands.
        Assert.Null(player.Screen<UiBuildingAccentView>());

        player.Press<UiBuildingAccentView>(static card => card.ButtonCloseBack, atMost: 10);
        player.CloseMessagesFor(10);
        Assert.True(player.WalkTo(player.Hero.Transform.Position + new Vector3(2, 0, 0)), player.Situation);
    }

    [Fact]
    public void New_buildings_plots_and_levels_are_shown_when_the_player_has_closed_his_window()
    {
        using var player = new HomePlayer();
        var flights = 0;
        // Counts the starts of camera flights, so a flight that is already over by the time of a
        // check is noticed as well.
        player.GetService<ICameraHighlightController>().OnMoveCameraStart.Subscribe(_ => flights++);

        player.Press<UiSettingsOpenView>(static hud => hud.ButtonSettings);
        // The experience for a new level, a new building and a card are all caused behind the open
        // settings, where nothing may react to them yet.
        player.Give("Xp", 60);
        player.RunInFrame(() => player.Building("BuildingStall1").LevelUp(setLevel: 1));
        player.RunInFrame(() => player.FinishConstruction(player.Building("BuildingKitchen")));
        player.Play(5);
        Assert.Equal(0, flights);

        player.Press<UiSettingsView>(static window => window.ButtonClose);
        // After the settings are closed the order is fixed: first the card, then a flight of the
        // camera, then the new level.
        player.Press<UiBuildingAccentView>(static card => card.ButtonCloseBack, atMost: 2);
        player.WaitUntil(() => flights > 0, atMost: 5);
        player.WaitForScreen<UiLevelUpView>();
    }

    [Fact]
    public void The_camera_does_not_show_a_new_plot_behind_a_window_that_the_player_has_opened_just_before()
    {
        using var player = new HomePlayer();
        var camera = player.GetService<ITargetCameraController>();
        player.RunInFrame(() => player.Building("BuildingStall1").LevelUp(setLevel: 1));
        // One second after the stall is built the flight to the new plot is pending but hasn't
        // begun, so the settings open just before it.
        player.Play(1);

        player.Press<UiSettingsOpenView>(static hud => hud.ButtonSettings);
        player.Play(5);
        // The flag is true while the camera has left the hero, so false means that the flight is
        // held back.
        Assert.False(camera.IsBlockFollowToLeader);

        player.Press<UiSettingsView>(static window => window.ButtonClose);
        // The postponed flight has to start soon after the window has closed. It mustn't be
        // dropped.
        player.WaitUntil(() => camera.IsBlockFollowToLeader, atMost: 2);
    }

    [Fact]
    public void The_camera_shows_the_ship_when_the_first_barracks_are_built()
    {
        using var player = new HomePlayer();
        var barracks = player.Building("BuildingBarracks1");
        player.RunInFrame(() => player.StartConstruction(barracks));
        // The position is noted right after the construction has started, before the camera has
        // had time to fly away.
        var before = player.Camera;
        var ship = player.PositionOf("Journey");
        // The camera has to be past the ship's Z in the same moment in which the barracks are
        // complete, so arriving there later doesn't count.
        player.WaitUntil(() => player.Camera.Z < ship.Z && barracks.Level == 1, atMost: 6);
        // News about the barracks would cover the ship, so they have to wait until the camera is
        // back.
        Assert.Null(player.Screen<UiNewFeatureView>());

        player.WaitUntil(() => Vector3.Distance(player.Camera, before) < 1, atMost: 6);
        player.CloseAllMessages();
        Assert.True(player.WalkTo(player.Hero.Transform.Position + new Vector3(2, 0, 0)), player.Situation);
    }
}
