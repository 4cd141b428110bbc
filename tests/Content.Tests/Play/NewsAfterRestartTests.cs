/*
 * Closes the game at awkward moments and checks after the next start that a message, camera
 * flight, reward or boost is neither lost nor repeated. Player and StartAgain come from the base
 * class, and a restart continues from the same Folder with another game. Services, views and
 * buildings must therefore be fetched again from Player after it, while plain values such as coins
 * or positions stay usable. Several tests start a second time to prove that nothing comes twice.
 */
using Game.App;
using Game.Buffs;
using Game.Buildings;
using Game.Missions;
using Game.Saves;
using Game.Ui;
using Game.UiViews;
using R3;

namespace Content.Tests.Play;

/// <summary>Rewards and messages come once, even if the game is closed before the player has seen them.</summary>
public sealed class NewsAfterRestartTests : StartingAgainTest
{
    [Fact]
    public void The_castle_rises_once_for_a_level_that_was_not_celebrated_yet()
    {
        // This is enough for two levels at once, from 1 to 3, so two popups must follow after the
        // restart.
        Player.Give("Xp", 130);
        StartAgain();
        for (var popup = 0; popup < 2; popup++)
        {
            Player.WaitForScreen<UiLevelUpView>();
            Player.Press<UiLevelUpView>(static view => view.ButtonNoThanks, atMost: 5);
            Player.Play(1);
        }

        // The lessons at the castle, which it offers from its second level on.
        Player.WaitForScreen<UiNewFeatureView>();
        Assert.Equal(3, Player.Building("Castle").Level);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void The_camera_shows_what_a_level_unlocks_that_was_reached_on_an_island(bool startsAgain)
    {
        Player.Sail();
        Player.Give("Xp", 60);
        Player.Play(1);
        // Both ways lead home from the island, one through a restart and one within the running
        // game.
        if (startsAgain)
            StartAgain();
        else
            Player.RunInFrame(() => Player.GetService<ISceneController>().LoadGameLevel());
        Player.WaitForScreen<UiLevelUpView>(atMost: 30);
        var flights = 0;
        // Subscribed only after the return, because a restart replaces the controller. The popup
        // is still open at this point, so the flights that follow it are counted.
        Player.GetService<ICameraHighlightController>().OnMoveCameraStart.Subscribe(_ => flights++);
        Player.CloseMessagesFor(20);

        // To the castle, and to the plot of the Quarry Hut.
        Assert.Equal(2, flights);
        Assert.Equal(2, Player.Building("Castle").Level);
    }

    [Theory]
    [InlineData(0.4)]
    [InlineData(3)]
    public void A_plot_that_a_new_level_unlocks_is_shown_whenever_the_player_leaves(double seconds)
    {
        Player.Give("Xp", 60);
        Player.Press<UiLevelUpView>(static popup => popup.ButtonNoThanks, atMost: 10);
        Player.Play(seconds);
        var plot = Player.Building("BuildingQuarryHut").Entity.BuildTrigger.Data.BuildTriggerZone!.Transform.Position;
        // The first restart must show the plot, whether the player left 0.4 or 3 seconds after
        // closing the popup. The second must not show it again.
        Assert.True(StartAgainAndSee(plot));
        Assert.False(StartAgainAndSee(plot));
    }

    [Fact]
    public void New_windows_are_introduced_after_all_new_levels()
    {
        Player.RunInFrame(() => Player.FinishConstruction(Player.Building("BuildingStall2")));
        Player.Deserve(4);
        StartAgain();
        // Closes the level popups on the way to the introduction. The castle must already have
        // level 4 when it appears, so no level is left to celebrate.
        Player.CloseMessagesUntil<UiNewFeatureView>(atMost: 90);
        Assert.Equal(4, Player.Building("Castle").Level);
    }

    [Theory]
    [InlineData("BuildingStall2", "The trader", "Wishes of the day")]
    // Its card is still open when the player leaves.
    [InlineData("BuildingPorters", "The post")]
    public void Each_window_that_a_building_unlocks_is_introduced_once_although_the_player_leaves(string id,
        params string[] windows)
    {
        var introduced = new List<string>();
        Player.RunInFrame(() => Player.FinishConstruction(Player.Building(id)));
        Player.Play(0.5);
        // Restarts once for each window while the previous introduction is still open: having been
        // shown is enough, and it needn't be closed to count.
        foreach (var _ in windows)
        {
            StartAgain();
            Player.CloseMessagesUntil<UiNewFeatureView>(atMost: 20);
            introduced.Add(Player.Screen<UiNewFeatureView>()!.Caption.Value);
        }

        // The introductions are sorted before the comparison, so the order in which they appear is
        // free. The names in InlineData must be in sorted order for this.
        Assert.Equal(windows, introduced.Order());

        StartAgain();
        Assert.False(Player.Until(() => Player.Screen<UiNewFeatureView>() is not null, 20));
    }

    [Fact]
    public void The_player_is_asked_for_a_rating_once_even_if_he_leaves_before_the_question()
    {
        Player.RunInFrame(() => Player.FinishConstruction(Player.Building("BuildingMarketHall")));
        Player.Press<UiBuildingAccentView>(static card => card.ButtonCloseBack, atMost: 10);
        StartAgain();
        Player.WaitForScreen<UiRateUsView>();
        // The question is left unanswered, and still it must not be asked again.
        StartAgain();
        Assert.False(Player.Until(() => Player.Screen<UiRateUsView>() is not null, 10));
    }

    [Fact]
    public void A_harvest_boost_goes_on_where_it_was_left()
    {
        Player.Play(1);
        Player.GetService<IBuffService>().AddEffect(EBuffType.IncreaseObjectDamage);
        Player.Play(40);

        StartAgain();
        Player.Play(2);
        Assert.Equal(3, Player.GetService<AttributeContext>().PlayerEntity!.ObjectDamage.Mul);

        // Played time adds up across the restart: after 40 + 2 seconds the multiplier is still 3,
        // and after 92 the boost must be over.
        Player.Play(50);
        Assert.False(Player.GetService<IBuffService>().HasEffect(EBuffType.IncreaseObjectDamage));
    }

    [Theory]
    [InlineData(0.1)]
    [InlineData(0.5)]
    [InlineData(0.9)]
    [InlineData(1.4)]
    public void A_reward_is_given_once_whenever_the_player_leaves(double seconds)
    {
        Player.Play(2);
        var before = Player["RegularCoins"];
        Player.Give("Xp", 45);
        Assert.True(Player.Until(() => Player.Screen<UiLevelUpView>() is not null, 10), "no popup");

        Player.Press<UiLevelUpView>(static popup => popup.ButtonNoThanks);
        Player.Play(seconds);
        StartAgain();

        // If the game was closed too early, the celebration comes again.
        if (Player.Until(() => Player.Screen<UiLevelUpView>() is not null, 5))
            Player.Press<UiLevelUpView>(static popup => popup.ButtonNoThanks);
        Player.Play(6);
        // Exactly 80 must arrive, whether the reward was booked before the player left or by the
        // repeated popup. Two bookings would give 160.
        Assert.Equal(before + 80, Player["RegularCoins"]);
    }

    [Theory]
    [InlineData(0.3)]
    [InlineData(1.2)]
    [InlineData(2)]
    [InlineData(3)]
    public void A_missions_reward_is_given_once_whenever_the_player_leaves(double seconds)
    {
        var before = Player["RegularCoins"];
        Player.WalkToPickup("PickupAxe");
        Assert.True(Player.Until(() => !Player.Has("PickupAxe"), 4), "the axe stays in its stump");

        Player.Play(seconds);
        StartAgain();
        Player.Play(12);
        // The next task shows that the axe mission was not started again, and the exact 5 coins
        // show that it was paid once.
        Assert.Equal("Collect: Wood", Player.Task);
        Assert.Equal(before + 5, Player["RegularCoins"]);
    }

    [Fact]
    public void An_island_is_taken_and_rewarded_once_even_if_the_game_is_closed_on_the_result_screen()
    {
        Player.Sail();
        Player.TakeIsland();
        Player.Play(1);
        // Read on the result screen, before the reward is added. Both starts are compared with
        // this same value, so a second payment would show as 120 instead of 60.
        var coins = Player["RegularCoins"];
        for (var start = 1; start <= 2; start++)
        {
            StartAgain();
            Assert.Equal(1, Player.GetService<ISceneController>().CurrentLevelIndex);
            Assert.Equal(coins + 60, Player["RegularCoins"]);
        }
    }

    [Theory]
    [InlineData(MissionTypes.AttackXTimes, "1", "Sail to an island", "Segle zu einer Insel", "RegularCoins", 30)]
    [InlineData(MissionTypes.GetXResOfTypeY, "Stone", "Collect: Stone", "Sammle: Stein", "RegularCoins", 30)]
    public void A_reward_says_what_it_is_for_and_comes_once_though_the_player_leaves(string type, string subject, string task,
        string german, string currency, int amount)
    {
        Player.RunInFrame(() => Player.BeginMission(type, subject));
        Player.WaitUntil(() => Player.Task == task, atMost: 5);
        var before = Player[currency];
        Player.RunInFrame(Player.GetService<IMissionsController>().CurrentMission!.Complete);
        Player.WaitForScreen<UiMissionDoneView>();
        Assert.Equal(task, Player.Screen<UiMissionDoneView>()!.TextCaption.Value);

        Player.RunInFrame(() => Player.GetService<ILocalizationProvider>().ChangeLanguage("German"));
        // The caption must change while the view is open, so it can't be a text that was fixed
        // when the mission was completed.
        Assert.Equal(german, Player.Screen<UiMissionDoneView>()!.TextCaption.Value);

        // Meanwhile the player has closed the window of his new level. The next mission must still start only once.
        Player.RunInFrame(() => Player.GetService<SignalBus>().Fire<SignalUpgradeCastleLevelUpRawComplete>());
        // The signal must not move on to the next mission while the reward is pending, so the
        // current one is still the completed one.
        Assert.True(Player.GetService<IMissionsController>().CurrentMission!.IsComplete);

        StartAgain();
        // Waits for a mission that exists and is open, which means the reward is over. Only then
        // is the amount compared.
        Player.WaitUntil(() => Player.GetService<IMissionsController>().CurrentMission is { IsComplete: false }, atMost: 9);
        Assert.Equal(before + amount, Player[currency]);
    }

    [Fact]
    public void What_a_building_unlocks_is_presented_although_it_was_finished_while_the_player_was_away()
    {
        var stall = Player.Building("BuildingStall2");
        Player.RunInFrame(() => Player.StartConstruction(stall));
        var starts = Player.GetService<IGameDataController>().CurrentGameData.LevelVo.BuildingsBuildProcessStart;
        // Moves the stored start of the work back by an hour, so that the construction time has
        // run out by the next start.
        starts[stall.Guid] = starts[stall.Guid].AddHours(-1);
        Player.Give("Wood", 1);

        StartAgain();
        Player.WaitForScreen<UiNewFeatureView>();
    }

    /// <summary>Starts the game again, and returns whether the camera visits the position before the player can act.</summary>
    private bool StartAgainAndSee(Vector3 position)
    {
        Player.Dispose();
        var loop = NewLoop(Folder);
        var isSeen = false;
        // Must be registered before HomePlayer is created, because its constructor already plays
        // the start in which the camera flies. Only X is compared, as the camera views the plot
        // from a distance along the other axes.
        loop.Timers.EveryFrame(() => isSeen |= MathF.Abs(loop.Module<MainCamera>().View.Position.X - position.X) < 1);
        Player = new HomePlayer(loop);
        return isSeen;
    }
}
