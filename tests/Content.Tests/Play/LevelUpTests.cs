/*
 * Plays the home scene to check what happens when the player reaches a new level: the popup, the
 * growth of the castle, the camera, and what has to wait meanwhile. Each test has its own
 * HomePlayer and raises the level with Xp or Deserve. It then waits for UiLevelUpView and usually
 * closes it with ButtonNoThanks, since much of what is checked, such as the camera and the next
 * task, only follows after that.
 */
using Game.Goods;
using Game.Guide;
using Game.Missions;
using Game.Rewards;
using Game.Ui;
using Game.UiViews;
using Game.World;

namespace Content.Tests.Play;

public sealed class LevelUpTests
{
    [Fact]
    public void New_levels_are_celebrated_one_after_the_other_and_raise_the_castle()
    {
        using var player = new HomePlayer();
        var castle = player.Building("Castle");
        Assert.Equal(1, castle.Level);

        // Enough for two levels at once: 60 already suffice for level 2 in other tests. The popups
        // must still come one by one, 2 before 3.
        player.Give("Xp", 130);
        player.WaitUntil(() => player.Screen<UiLevelUpView>() is { TextLevel.Value: "2" }, 10);
        player.Press<UiLevelUpView>(static popup => popup.ButtonNoThanks);

        player.WaitUntil(() => player.Screen<UiLevelUpView>() is { TextLevel.Value: "3" }, 10);
        player.Press<UiLevelUpView>(static popup => popup.ButtonNoThanks);

        player.WaitUntilClosed<UiLevelUpView>();
        // Gives the castle time to follow from level 1 to 3 after the last popup.
        player.Play(20);
        Assert.Equal(3, castle.Level);
        Assert.Equal("Take the axe", player.Task);
    }

    [Fact]
    public void The_next_task_comes_after_all_new_levels()
    {
        using var player = new HomePlayer();
        player.Play(2);
        player.RunInFrame(() => player.GetService<IMissionsController>().CurrentMission!.Complete());
        player.WaitForScreen<UiMissionDoneView>(atMost: 5);
        // The levels are earned while the window of the finished mission is still up, so both
        // compete with the next task.
        player.Deserve(3);
        foreach (var level in new[] { "2", "3" })
        {
            player.WaitUntil(() => player.Screen<UiLevelUpView>()?.TextLevel.Value == level, atMost: 20);
            // Checked at both popups, so a task that slips in between the two levels fails the
            // test.
            Assert.Null(player.Task);
            player.Press<UiLevelUpView>(static popup => popup.ButtonNoThanks);
            player.WaitUntilClosed<UiLevelUpView>();
        }

        player.WaitUntil(() => player.Task is not null, atMost: 20);
    }

    [Fact]
    public void The_camera_shows_the_upgrade_of_the_castle_wherever_the_hero_is()
    {
        using var player = new HomePlayer();
        var castle = player.Building("Castle");

        // The hero walks away first; otherwise a camera that simply follows him might show the
        // castle anyway.
        player.WalkTo(new(-18, 0, -14));
        player.Give("Xp", 60);
        player.Press<UiLevelUpView>(static popup => popup.ButtonNoThanks, atMost: 10);
        player.WaitUntil(() => castle.Level == 2, 5);
        player.Play(1);
        Assert.InRange(player.Camera.X - castle.Transform.Position.X, -1, 1);
    }

    [Fact]
    public void The_camera_shows_a_new_chest_when_the_window_of_a_new_level_is_closed()
    {
        using var player = new HomePlayer();
        // Both happen in one frame, so the chest and the new level ask for attention together.
        player.RunInFrame(() =>
        {
            player.Deserve(2);
            player.Building("BuildingSawmill").LevelUp(setLevel: 1);
        });
        player.WaitForScreen<UiLevelUpView>(atMost: 10);
        player.Play(1);
        // While the popup is open, the camera must still follow the hero.
        Assert.False(player.GetService<ITargetCameraController>().IsBlockFollowToLeader);

        player.Press<UiLevelUpView>(static popup => popup.ButtonNoThanks);
        var chest = player.All<OcRwChest>()[0].ActivateTriggerZone!;
        player.WaitUntil(() => chest.Object.IsActiveInHierarchy, atMost: 20);
    }

    [Fact]
    public void A_new_level_waits_for_a_window_that_was_closed_to_show_something_nearby()
    {
        using var player = new HomePlayer();
        // Standing at a source of wood makes the visit below a short one.
        player.WalkTo(player.GetService<IResourceTargetProvider>().GetResourceTransformForCurrency("Wood")!.Position);
        player.RunInFrame(() => player.GetService<IUiShopViewPresenter>().Open());
        player.Deserve(2);
        player.Play(1);
        // Show closes the shop for a moment. This gap, with no window open, is where the new level
        // could wrongly push in.
        player.RunInFrame(() => player.GetService<SourceVisits>().Show(
            new(player.GetService<ICurrencyController>().GetCurrencyDataById("Wood"), 9)));
        Assert.Null(player.Screen<UiShopView>());

        player.WaitUntil(() => player.Screen<UiShopView>() is not null, atMost: 5);
        // The shop is back first, and the popup appears only after the player closes it himself.
        Assert.Null(player.Screen<UiLevelUpView>());

        player.Press<UiShopView>(static shop => shop.ButtonClose);
        player.WaitForScreen<UiLevelUpView>(atMost: 2);
    }

    [Fact]
    public void The_button_for_a_journey_waits_until_the_new_level_was_celebrated()
    {
        using var player = new HomePlayer();
        player.Give("Xp", 60);
        player.WaitForScreen<UiLevelUpView>(atMost: 10);
        player.WalkTo(player.PositionOf("Journey zone"));
        player.Play(2);
        Assert.False(player.CanPress(player.Screen<UiBattleActivateView>()!.ButtonBattleActivateTravel));

        player.Press<UiLevelUpView>(static popup => popup.ButtonNoThanks);

        // The camera shows the castle.
        player.Play(3);
        Assert.False(player.CanPress(player.Screen<UiBattleActivateView>()!.ButtonBattleActivateTravel));

        // Press waits until the button can be pressed, which may take up to 20 seconds.
        player.Press<UiBattleActivateView>(static offer => offer.ButtonBattleActivateTravel, atMost: 20);
    }

    [Fact]
    public void A_player_who_walks_on_can_still_choose_the_reward_of_his_new_level()
    {
        using var player = new HomePlayer();
        var start = player.Hero.Transform.Position;
        player.Give("Xp", 60);
        player.WaitForScreen<UiLevelUpView>(atMost: 10);
        // Read once the popup is open, so any later gain can only be the reward.
        var coins = player["RegularCoins"];
        player.Play(0.5);

        // The way is about 2.8 units long, more than the 1.5 that GoTo tolerates, so the hero
        // really has to walk.
        GoTo(start + new Vector3(-2, 0, -2));
        player.Play(3);
        GoTo(start);
        player.Play(1);
        // Clicks on the ground beside the popup must not choose a reward.
        Assert.Equal(coins, player["RegularCoins"]);

        // Tab and Enter choose the reward by keyboard, which must still work after the walk.
        player.Input.Tap(Key.Tab);
        player.Play(0.2);
        player.Input.Tap(Key.Enter);
        player.WaitUntil(() => player["RegularCoins"] > coins, atMost: 10);

        void GoTo(Vector3 position)
        {
            player.ClickAt(position);
            player.WaitUntil(() => player.DistanceTo(position) < 1.5f, atMost: 10);
        }
    }
}
