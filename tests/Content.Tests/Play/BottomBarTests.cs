/*
 * Checks how new buttons of the bottom bar are introduced and how the bar gets along with
 * missions, clicks in the world and the camera. The usual path starts with a building's new level:
 * UiNewFeatureView brings the news, closing it brings UiAccentHandView, a hand at the button, and
 * pressing the hand opens the button's window. Missions cut across this path, as they highlight a
 * button through its HandIndicator and hold the hand back. Most waits have generous limits because
 * news appear some time after the level has changed.
 */
using Game.Buildings;
using Game.Equipment;
using Game.Missions;
using Game.UiViews;
using Zindle.Animator;

namespace Content.Tests.Play;

public sealed class BottomBarTests
{
    [Fact]
    public void A_building_that_unlocks_two_windows_introduces_one_after_the_other()
    {
        using var player = new HomePlayer();
        player.Building("BuildingStall2").LevelUp(setLevel: 1);
        player.WaitForScreen<UiNewFeatureView>();
        // While keys aren't captured the hero can still be steered, so neither the news nor the
        // hint may claim them.
        Assert.False(GameLoop.Current.Module<FocusNavigator>().CapturesKeys, "news hold him");

        player.Press<UiNewFeatureView>(static news => news.ButtonClose, atMost: 20);
        player.WaitForScreen<UiAccentHandView>();
        player.Play(8);
        Assert.False(GameLoop.Current.Module<FocusNavigator>().CapturesKeys, "a hint holds him");
        // After 8 seconds the hand is still there, but its caption has gone.
        Assert.False(player.Screen<UiAccentHandView>()!.Caption.Object.IsActiveInHierarchy, "its text still hides the world");

        // Pressing the hand counts as pressing the button below it, so the shop opens. The second
        // feature has to wait until that window is closed.
        player.Press<UiAccentHandView>(static hand => hand.ButtonClose);
        player.WaitForScreen<UiShopView>();
        player.Press<UiShopView>(static window => window.ButtonClose, atMost: 5);
        player.MeetNewFeature();
        player.WaitForScreen<UiDailyActivityView>();
    }

    [Fact]
    public void Shift_Tab_goes_through_all_buttons_on_the_screen()
    {
        using var player = new HomePlayer();
        player.CloseMessagesFor(3);
        var selection = GameLoop.Current.Module<FocusNavigator>();
        var selected = new HashSet<Selectable?>();

        // Shift stays down for the whole round, so each tap of Tab moves the focus backwards.
        player.Input.Hold(Key.Shift);
        do
        {
            player.Input.Tap(Key.Tab);
            player.Play(1);
        }
        while (selected.Add(selection.Focused));
        Assert.DoesNotContain(null, selected);
        Assert.Contains(player.Screen<UiSettingsOpenView>()!.ButtonSettings, selected);
    }

    [Fact]
    public void A_click_beside_news_or_a_hint_about_a_button_means_the_world()
    {
        using var player = new HomePlayer();
        player.Building("Castle").LevelUp();
        player.WaitForScreen<UiNewFeatureView>(atMost: 60);
        // The hero's arrival proves that the click went through to the ground. The same click
        // dismisses the news, after which the hint follows.
        ClickAt(new Vector3(-3, 0, 1));
        player.WaitForScreen<UiAccentHandView>();
        ClickAt(new Vector3(3, 0, -1));
        // A click beside the hint mustn't be taken for one on its button.
        Assert.Null(player.Screen<UiUpgradesCastleView>());

        // The caption belongs to the hint, so a click on it does open the window of the button.
        player.Input.Click(ScriptedInput.PositionOf(player.Screen<UiAccentHandView>()!.Caption));
        player.WaitForScreen<UiUpgradesCastleView>(atMost: 3);

        void ClickAt(Vector3 offset)
        {
            player.Play(1);
            // The goal is taken from the hero's place after the pause, so that it lies at the
            // given offset even if he was still moving before.
            var goal = player.Hero.Transform.Position + offset;
            player.ClickAt(goal);
            player.WaitUntil(() => player.DistanceTo(goal) < 1, atMost: 3);
        }
    }

    [Fact]
    public void A_hint_stays_at_its_button_when_the_size_of_the_screen_changes()
    {
        using var player = new HomePlayer();
        player.Building("Castle").LevelUp();

        player.Press<UiNewFeatureView>(static news => news.ButtonClose, atMost: 60);
        player.WaitForScreen<UiAccentHandView>();
        // The size changes while the hint is already shown, so it has to follow its button instead
        // of being placed once. The two centres may differ by 1 at most.
        GameLoop.Current.Module<Screen>().Set(new Vector2(1000, 700), density: 1);
        player.Play(0.5);
        Assert.InRange(Vector2.Distance(ScriptedInput.PositionOf(player.Screen<UiBottomButtonsView>()!.ButtonCastle.Button),
            ScriptedInput.PositionOf(player.Screen<UiAccentHandView>()!.ButtonClose)), 0, 1);
    }

    [Fact]
    public void News_and_a_hint_about_a_button_are_hidden_while_the_camera_shows_something()
    {
        using var player = new HomePlayer();
        player.Building("BuildingPorters").LevelUp(setLevel: 1);
        player.WaitForScreen<UiNewFeatureView>(atMost: 60);
        ShowStall();
        // The window still exists during the camera's flight, hence the non-null Screen, but it
        // can't be pressed.
        Assert.False(player.CanPress(player.Screen<UiNewFeatureView>()!.ButtonClose));

        // The limit of 10 seconds leaves the camera time to return, for the button can't be
        // pressed before.
        player.Press<UiNewFeatureView>(static news => news.ButtonClose, atMost: 10);
        player.WaitForScreen<UiAccentHandView>();
        ShowStall();
        Assert.False(player.CanPress(player.Screen<UiAccentHandView>()!.ButtonClose));

        player.Press<UiAccentHandView>(static hand => hand.ButtonClose, atMost: 10);

        void ShowStall()
        {
            player.RunInFrame(() => player.GetService<ICameraHighlightController>()
                .MoveCameraToTarget(player.Building("BuildingStall1").Transform));
            // Half a second is enough for the flight to have begun and too short for it to be
            // over.
            player.Play(0.5);
        }
    }

    [Fact]
    public void News_that_the_player_ignores_make_way_for_the_next()
    {
        using var player = new HomePlayer();
        player.Building("BuildingStall2").LevelUp(setLevel: 1);

        player.Press<UiNewFeatureView>(static news => news.ButtonClose, atMost: 20);
        player.WaitForScreen<UiAccentHandView>();
        // Nobody touches the hand here. The next news must come by itself, and the shop must stay
        // closed, because a hint that expires isn't a press.
        player.WaitForScreen<UiNewFeatureView>(atMost: 60);
        Assert.Null(player.Screen<UiShopView>());
    }

    [Fact]
    public void A_click_on_the_tower_above_the_button_of_the_technologies_opens_their_window()
    {
        using var player = new HomePlayer();
        player.Building("Castle").LevelUp();
        player.MeetLessons();
        player.Play(2);
        var button = player.Screen<UiBottomButtonsView>()!.ButtonCastle.Button;

        // The point lies 23 above the middle of the button, where the picture of the tower sticks
        // out.
        player.Input.Click(ScriptedInput.PositionOf(button) + new Vector2(0, 23));
        player.WaitForScreen<UiUpgradesCastleView>(atMost: 3);
    }

    [Fact]
    public void The_weaponsmith_serves_him_after_the_news_during_which_he_has_come()
    {
        using var player = new HomePlayer();
        var smithy = player.Building("BuildingWeaponsmith");
        player.RunInFrame(() => smithy.LevelUp());
        player.CloseMessagesFor(5);
        player.RunInFrame(() => player.Building("Castle").LevelUp());
        // The news must be open before the hero enters the zone, so that the smith's window is due
        // while something else is shown.
        player.WaitForScreen<UiNewFeatureView>(atMost: 60);
        player.WalkTo(smithy.Entity.BuildingCharacterUpgrade.Data.ActivateTriggerZone!.Transform.Position);
        player.Play(1);

        // The card of a new building hides him for a moment.
        player.RunInFrame(() => player.GetService<IBuildTriggerZoneAddedReactiveSystem>()
            .BuildNow(player.Building("BuildingScales").Entity));
        player.Press<UiBuildingAccentView>(static card => card.ButtonCloseBack, atMost: 5);
        player.Press<UiNewFeatureView>(static news => news.ButtonClose, atMost: 5);
        // The hero hasn't left the zone since, so the window has to open late without his coming
        // again.
        player.WaitForScreen<UiUpgradesSkillsView>(atMost: 5);
    }

    [Fact]
    public void A_window_that_is_opened_on_the_way_to_the_weaponsmith_is_not_replaced_by_hers()
    {
        using var player = new HomePlayer();
        player.Building("Castle").LevelUp();
        // The castle's news and hints are dealt with beforehand, otherwise they could get in the
        // way of the button pressed below.
        player.MeetLessons();
        var smithy = player.Building("BuildingWeaponsmith");
        player.RunInFrame(() => smithy.LevelUp());
        player.CloseMessagesFor(5);
        var mark = smithy.Entity.BuildingCharacterUpgrade.Data.ActivateTriggerZone!.Transform.Position;
        // The start 7 units away leaves a stretch of the way on which a window can be opened.
        player.WalkTo(mark + new Vector3(-7, 0, 0));

        player.ClickAt(mark);
        // At less than 3 units he is close but still walking, as the click has set the zone itself
        // as his goal.
        player.WaitUntil(() => player.DistanceTo(mark) < 3, atMost: 5);
        player.Press<UiBottomButtonsView>(static bar => bar.ButtonCastle.Button);
        // In these 5 seconds he could reach the zone, and the smith's window would replace the
        // castle's if nothing held it back.
        player.Play(5);
        Assert.NotNull(player.Screen<UiUpgradesCastleView>());
        Assert.Null(player.Screen<UiUpgradesSkillsView>());
    }

    [Fact]
    public void No_trigger_zone_beside_the_hero_stays_below_the_bottom_bar()
    {
        using var player = new HomePlayer();
        var hut = player.Building("BuildingLumberHut");
        player.RunInFrame(() => hut.LevelUp());
        player.CloseMessagesFor(8);

        player.WalkTo(new Vector3(-13.8f, 0, -11.6f));
        player.Play(8);
        var view = player.View;
        // Both coordinates are divided by the width of the screen, so they are comparable at any
        // resolution, and Y grows upwards.
        var seen = view.WorldToScreen(HomePlayer.Zone(hut, "Collect zone")) / view.ScreenSize.X;
        // Only the lower right corner is forbidden: on a screen 1000 wide the zone fails if X is
        // at least 900 and Y at most 80.
        Assert.True(seen.X < 0.9f || seen.Y > 0.08f, $"it is seen at {seen}");
    }

    [Fact]
    public void Only_the_button_that_the_mission_needs_is_highlighted_when_there_is_a_new_one()
    {
        using var player = new HomePlayer();
        player.Building("BuildingWeaponsmith").LevelUp();
        // The coins make the upgrade affordable, so the mission can be done at once and its button
        // is highlighted.
        player.Give("RegularCoins", 1000);
        BeginTraining();
        player.CloseMessagesFor(5);
        var highlight = player.Screen<UiBottomButtonsView>()!.ButtonTools.HandIndicator;
        // The castle's level adds a new button, whose hand would now compete with the highlight of
        // the running mission.
        player.Building("Castle").LevelUp();

        player.Press<UiNewFeatureView>(static news => news.ButtonClose, atMost: 60);
        player.Play(5);
        Assert.Null(player.Screen<UiAccentHandView>());
        Assert.True(highlight.Object.IsActiveInHierarchy, "the highlight is gone");

        // This mission needs no button of the bar, so the hand that was held back may appear now.
        player.RunInFrame(() => player.BeginMission(MissionTypes.GetLevelX));
        player.WaitForScreen<UiAccentHandView>();
        // Starting the training again must remove a hand that is already shown, not just prevent a
        // new one.
        BeginTraining();
        player.WaitUntilClosed<UiAccentHandView>(atMost: 10);
        Assert.True(highlight.Object.IsActiveInHierarchy, "it isn't highlighted again");

        // Shared by both halves of the test, so that the highlight is lost and regained under the
        // same mission.
        void BeginTraining() => player.RunInFrame(() => player.BeginMission(MissionTypes.UpgradeSkillXToLevelY, "Damage"));
    }

    [Fact]
    public void No_hand_points_at_a_new_button_that_the_player_has_already_used_during_his_task()
    {
        using var player = new HomePlayer();
        player.Building("BuildingWeaponsmith").LevelUp();
        player.Give("RegularCoins", 1000);
        player.RunInFrame(() => player.BeginMission(MissionTypes.UpgradeSkillXToLevelY, "Damage"));
        player.CloseMessagesFor(5);
        player.Building("Castle").LevelUp();

        player.Press<UiNewFeatureView>(static news => news.ButtonClose, atMost: 60);
        // He finds the button himself while the training still holds the hand back. That makes the
        // hint needless.
        player.Press<UiBottomButtonsView>(static bar => bar.ButtonCastle.Button, atMost: 5);
        player.Press<UiUpgradesCastleView>(static window => window.ButtonClose, atMost: 5);
        // A change to this mission is the moment at which a postponed hand would come up, so its
        // absence means that it was dropped.
        player.RunInFrame(() => player.BeginMission(MissionTypes.GetLevelX));
        player.Play(5);
        Assert.Null(player.Screen<UiAccentHandView>());
    }

    [Fact]
    public void A_button_of_the_bottom_bar_stays_animated_while_coins_arrive()
    {
        using var player = new HomePlayer();
        player.Building("BuildingWeaponsmith").LevelUp();
        player.Give("RegularCoins", 1000);
        player.RunInFrame(() => player.BeginMission(MissionTypes.UpgradeSkillXToLevelY, "Damage"));
        player.WaitUntil(() => FindAccentAnimator() is not null, atMost: 20);
        // The elapsed time of the clip serves as the witness: an animation that is restarted by
        // arriving coins would fall back towards 0.
        var before = FindAccentAnimator()!.CurrentClipElapsedTimeS;
        for (var i = 0; i < 5; i++)
        {
            player.Give("RegularCoins", 1);
            player.Play(0.05);
        }

        // Five rounds of 0.05 seconds make 0.25, so an undisturbed clip has advanced by about that
        // much.
        Assert.InRange(FindAccentAnimator()!.CurrentClipElapsedTimeS - before, 0.2f, 0.4f);

        // Looks the animator up afresh each time and gives null while no button plays the "accent"
        // clip.
        ZindleAnimator? FindAccentAnimator() => player.All<UiActivityButtonView>().Select(static button => button.ZindleAnimator)
            .FirstOrDefault(static animator => animator.CurrentClipKey == "accent");
    }

    [Fact]
    public void The_inventory_button_is_highlighted_while_the_current_mission_can_be_done_there()
    {
        using var player = new HomePlayer();
        player.Play(2);
        player.Building("BuildingBarracks1").LevelUp(setLevel: 1);
        player.RunInFrame(() => player.BeginMission(MissionTypes.UpgradeEquipmentXTimes));
        player.Play(3);
        // The mission alone isn't enough: without an item that can be upgraded there is nothing to
        // do in the inventory.
        Assert.False(IsHighlighted());

        var inventory = player.GetService<IInventoryItemsProvider>();
        player.RunInFrame(() => inventory.AddItem("Sword_Normal", 1));
        // The price is read from the provider and paid out exactly, so the test doesn't depend on
        // its amounts.
        foreach (var price in inventory.GetPriceUpgrade("Sword_Normal", 1))
            player.Give(price.Id, price.Amount);
        Assert.True(player.Until(IsHighlighted, 3), "nothing calls him to his equipment");

        // The upgrade uses up what was given for it and advances the mission, after which the
        // highlight must go out.
        player.RunInFrame(() => inventory.Upgrade(inventory.GetAvailableItems()[0].Guid, fireEvents: true));
        Assert.True(player.Until(() => !IsHighlighted(), 3), "it calls him for nothing");

        bool IsHighlighted() => player.Screen<UiBottomButtonsView>()!.ButtonInventory.HandIndicator.Object.IsActiveInHierarchy;
    }
}
