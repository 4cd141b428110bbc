/*
 * Plays through the daily rewards and daily missions in a simulated home. Raising BuildingPorters
 * to level 1 unlocks the rewards and BuildingStall2 the missions, after which a test either
 * follows the introduction with MeetNewFeature or opens the window through its presenter. Where
 * the set of daily missions depends on the state of the game, that state is prepared first and
 * Reset is called afterwards, because Reset draws the missions from what it finds. Each test has
 * its own player, so nothing carries over.
 */
using Game.Daily;
using Game.Equipment;
using Game.Missions;
using Game.Saves;
using Game.UiViews;

namespace Content.Tests.Play;

public sealed class DailyPlayTests
{
    [Fact]
    public void The_porters_unlock_daily_rewards_and_the_second_stall_unlocks_daily_missions()
    {
        using var player = new HomePlayer();
        player.Play(2);
        Assert.Null(player.Screen<UiDailyRewardsButtonView>());

        player.Building("BuildingPorters").LevelUp(setLevel: 1);
        player.MeetNewFeature();
        player.WaitForScreen<UiDailyActivityView>();
        // Read before the reward is claimed, since the check below compares against it.
        var coins = player["RegularCoins"];

        player.Press<UiDailyActivityView>(static window => window.UiTabDailyRewardView.ArrayDailyRewardDayFrames[0].ButtonSelect);
        player.Press<UiCharItemReceivedInfoView>(static received => received.ButtonClose, atMost: 5);
        Assert.True(player["RegularCoins"] > coins, "the first day gives no coins");

        player.Press<UiDailyActivityView>(static window => window.ButtonClose);
        player.WaitUntilClosed<UiDailyActivityView>();

        player.Building("BuildingStall2").LevelUp(setLevel: 1);

        // The building unlocks the shop, too.
        player.MeetNewFeature();
        player.Press<UiShopView>(static window => window.ButtonClose, atMost: 5);
        // The stall introduces two features in turn. The shop has to be closed before the daily
        // missions can be met.
        player.MeetNewFeature();
        player.WaitForScreen<UiTabDailyMissionView>();
        player.Press<UiDailyActivityView>(static window =>
            window.UiTabDailyMissionView.CollectionDailyMissionItems.GetItems()[0].ButtonClaim);
        Assert.True(player.Until(() => player.Shown<UiTabDailyMissionView>()?.TextPointsCounter.Value == "10", 5),
            "the task of being here gives no points");

        // The window stays open while the coins arrive, so the task must become ready without
        // being opened anew.
        player.Give("RegularCoins", 100_000);
        Assert.True(player.Until(() => Task(player.Screen<UiDailyActivityView>()!, "RegularCoins").StateReady.Active, 2),
            "the coins that come in count only when the window is opened again");

        // The position before the press is the reference. Any movement after the window has closed
        // counts as the game leading the player to the wood.
        var camera = player.Camera;
        player.Press<UiDailyActivityView>(static window => Task(window, "Wood").Choice);
        player.Press<UiDailyActivityView>(static window => Task(window, "Wood").ButtonGo);
        player.WaitUntilClosed<UiDailyActivityView>();
        Assert.True(player.Until(() => player.Camera != camera, 5), "nobody shows him the wood");

        // Finds a daily mission by the goods it is about. First throws if today's missions contain
        // none for them.
        static UiDailyMissionItem Task(UiDailyActivityView window, string goods) =>
            window.UiTabDailyMissionView.CollectionDailyMissionItems.GetItems()
                .First(item => item.Mission.MissionData.ParamY == goods);
    }

    [Fact]
    public void The_button_appears_when_it_is_introduced_also_if_both_features_are_unlocked_at_once()
    {
        using var player = new HomePlayer();
        player.Building("BuildingPorters").LevelUp(setLevel: 1);
        player.Building("BuildingStall2").LevelUp(setLevel: 1);
        player.WaitForScreen<UiNewFeatureView>();
        // The button already exists at this point but is hidden while the news window is open. It
        // becomes visible once that is closed and the hand points the way.
        Assert.False(player.Screen<UiDailyRewardsButtonView>()!.Visual.Active);

        player.Press<UiNewFeatureView>(static news => news.ButtonClose);
        player.WaitForScreen<UiAccentHandView>();
        Assert.True(player.Screen<UiDailyRewardsButtonView>()!.Visual.Active);
    }

    [Fact]
    public void A_building_that_unlocks_daily_missions_does_not_turn_the_page_of_the_open_window()
    {
        using var player = new HomePlayer();
        player.Building("BuildingPorters").LevelUp(setLevel: 1);
        player.MeetNewFeature();
        player.WaitForScreen<UiTabDailyRewardView>();
        player.Building("BuildingStall2").LevelUp(setLevel: 1);
        // Leaves time for the second unlock to take effect. The rewards page must still be the one
        // on show.
        player.Play(5);
        Assert.NotNull(player.Shown<UiTabDailyRewardView>());
    }

    [Fact]
    public void The_next_reward_can_be_claimed_after_the_popup_of_the_last_one_was_open_overnight()
    {
        using var player = new HomePlayer();
        player.Building("BuildingPorters").LevelUp(setLevel: 1);
        player.MeetNewFeature();
        player.WaitForScreen<UiDailyActivityView>();
        // The popup of day 0 stays open for 86,400 seconds and is closed on the next day. The
        // second round then has to be able to claim frame 1.
        for (var day = 0; day < 2; day++)
        {
            player.Press<UiDailyActivityView>(window => window.UiTabDailyRewardView.ArrayDailyRewardDayFrames[day].ButtonSelect);
            player.WaitForScreen<UiCharItemReceivedInfoView>();
            player.Sleep(TimeSpan.FromDays(1).TotalSeconds);
            player.Press<UiCharItemReceivedInfoView>(static received => received.ButtonClose, atMost: 5);
        }
    }

    [Fact]
    public void The_chests_of_a_new_day_are_filled_anew()
    {
        using var player = new HomePlayer();
        player.RunInFrame(() => player.Building("BuildingStall2").LevelUp(setLevel: 1));
        player.RunInFrame(player.GetService<IUiDailyActivityViewPresenter>().Open);
        player.WaitForScreen<UiTabDailyMissionView>();
        var yesterday = Chest();
        // Checks first that the list object survives ordinary play. Otherwise a different object
        // after the reset would prove nothing.
        player.Play(2);
        Assert.Same(yesterday, Chest());

        player.Sleep(TimeSpan.FromDays(1).TotalSeconds);
        player.RunInFrame(player.GetService<IDailyMissionsController>().Reset);
        Assert.NotSame(yesterday, Chest());

        // Looks the chest up again at each call and returns its list as an object, because the
        // test compares identity and not content.
        object Chest() => player.Shown<UiTabDailyMissionView>()!.CollectionDailyRewardChests.GetItems()[0].RewardsListItem;
    }

    [Fact]
    public void A_second_press_closes_the_preview_of_a_chest_with_the_pointer_and_with_a_key()
    {
        using var player = new HomePlayer();
        player.RunInFrame(() => player.Building("BuildingStall2").LevelUp(setLevel: 1));
        player.RunInFrame(player.GetService<IUiDailyActivityViewPresenter>().Open);
        player.WaitForScreen<UiTabDailyMissionView>();
        var chest = player.Shown<UiTabDailyMissionView>()!.CollectionDailyRewardChests.GetItems()[^1];
        PressTwice(() => player.Press<UiDailyActivityView>(_ => chest.ButtonSelect));
        // Enter acts on the focused control, so Tab is pressed until the focus has reached the
        // chest.
        while (chest.Loop.Module<FocusNavigator>().Focused != chest.ButtonSelect)
            Tap(Key.Tab);
        PressTwice(() => Tap(Key.Enter));

        void PressTwice(Action press)
        {
            // The first press must open the preview and the second must close it. The preview is
            // closed at the end, so the round with the key starts from the same state as the one
            // with the pointer.
            foreach (var isShown in new[] { true, false })
            {
                press();
                player.Play(1);
                Assert.Equal(isShown, chest.UiChestRewardsPopUpView.Object.Active);
            }
        }

        void Tap(Key key)
        {
            player.Input.Tap(key);
            player.Play(0.2);
        }
    }

    [Fact]
    public void Goods_from_a_battle_count_for_the_mission_but_not_for_daily_missions()
    {
        using var player = new HomePlayer();
        // Set before the missions are created, so that both kinds could take the goods into
        // account. The normal mission starts at 9 of 15, while the daily ones must stay at 0.
        player.GetService<IGameDataController>().CurrentGameData.LastRewardCurrenciesInBattleForMissions =
            new() { ["Stone"] = 9, ["Wood"] = 9 };
        var tasks = player.GetService<IDailyMissionsController>();
        player.RunInFrame(tasks.Reset);
        player.RunInFrame(() => player.BeginMission(MissionTypes.GetXResOfTypeY, "Stone"));
        Assert.Equal("9/15", player.GetService<IMissionsController>().CurrentMission!.GetProgressBarText());
        Assert.All(tasks.GetMissions(), static task => Assert.Equal(0, task.GetProgressValue()));
    }

    [Fact]
    public void A_merge_is_only_asked_for_if_the_player_has_three_identical_items()
    {
        using var player = new HomePlayer();
        var tasks = player.GetService<IDailyMissionsController>();
        var items = player.GetService<IInventoryItemsProvider>();
        // Two swords are one short of a merge, so no such task may be offered. With the third one,
        // the next Reset must include it.
        player.RunInFrame(() => items.AddItem("Sword_Normal", 2));
        player.RunInFrame(tasks.Reset);
        Assert.Null(Merge());

        player.RunInFrame(() => items.AddItem("Sword_Normal", 1));
        player.RunInFrame(tasks.Reset);
        Assert.False(Merge()!.IsComplete);

        // Passes the ids of all available items, which works because the three swords are the
        // whole inventory here. No Reset follows, as the existing task has to notice the merge
        // itself.
        player.RunInFrame(() => items.Merge("Sword_Normal", [.. items.GetAvailableItems().Select(static item => item.Guid)]));
        Assert.True(Merge()!.IsComplete);

        Mission? Merge() => tasks.GetMissions()
            .FirstOrDefault(static task => task.MissionData.MissionType == MissionTypes.MergeEquipmentXTimes);
    }

    [Fact]
    public void Goods_that_an_island_lacks_do_not_count_as_collected_today()
    {
        using var player = new HomePlayer(first: "island_03");
        // Turns the daily missions on directly, since no building is raised in this test to unlock
        // them.
        player.GetService<IGameDataController>().CurrentGameData.DailyMissionsActive = true;
        var tasks = player.GetService<IDailyMissionsController>();
        player.RunInFrame(tasks.Reset);
        // Looks just at the tasks for collecting goods. None may be complete right after the
        // reset, and the mission data in the message tells which one was.
        Assert.All(tasks.GetMissions().Where(static task => task.MissionData.MissionType == MissionTypes.GetXResOfTypeY),
            static task => Assert.False(task.IsComplete, $"{task.MissionData}"));
    }
}
