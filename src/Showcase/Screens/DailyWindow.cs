/*
 * Fills the window of daily activities with sample gifts, tasks and chests. Both tabs are filled
 * in either exhibit; areTasks only picks the caption and the tab that is visible. The state of a
 * gift follows from comparing its day with Today, that of a task from its fraction and its claimed
 * flag. FillChest and CreateReward serve both tabs.
 */
using Game.Rewards;
using Game.Tables;
using Game.Ui;
using Game.UiViews;

namespace Showcase.Screens;

/// <summary>Daily tasks in all states.</summary>
public sealed class DailyTasksWindow() : DailyWindow(areTasks: true);

/// <summary>The gifts of a week in all states.</summary>
public sealed class DailyGiftsWindow() : DailyWindow(areTasks: false);

public abstract class DailyWindow(bool areTasks) : ScreenExhibit<UiDailyActivityView>
{
    /// <summary>Day of the week, from 1 to 7. Its gift can be claimed.</summary>
    private const int Today = 3;

    /// <summary>
    /// One gift for each of the days 1 to 6, so index i belongs to day i + 1. Day 7 has several
    /// gifts and is filled separately. The first two entries also serve as the contents of each
    /// chest.
    /// </summary>
    private static readonly (string Id, long Count)[] Gifts =
    [
        (GameData.REGULAR_COINS, 100), ("Gem", 3), ("KeySilver", 1), (GameData.TOKEN, 8), ("Tickets", 1),
        (GameData.REGULAR_COINS, 300),
    ];

    /// <summary>
    /// Text and Subject are text keys, and an empty Subject means that there is none. Progress is
    /// only displayed, while Fraction drives the bar and decides whether the task is done, so the
    /// two must be kept in step by hand: "140/200" goes with 0.7.
    /// </summary>
    private static readonly (string Icon, string Text, string Subject, string Progress, float Fraction, int Points,
        bool IsClaimed)[] Tasks =
    [
        ("Wood", "mission_get", "currency_caption_Wood", "100/100", 1, 15, false),
        ("Castle", "mission_launch", "", "1/1", 1, 10, false),
        (GameData.REGULAR_COINS, "mission_get", "currency_caption_RegularCoins", "140/200", 0.7f, 15, false),
        ("EnemyRaider", "mission_defeat", "", "4/15", 0.27f, 15, false),
        ("Sword_Normal", "mission_win", "", "0/1", 0, 20, false),
        ("Armor_Normal", "mission_equipment", "", "0/1", 0, 15, false),
        ("ChestWood", "mission_chests_1", "", "0/1", 0, 10, false),
        ("BallistaBolt", "mission_ballista", "", "0/2", 0, 15, false),
        ("Upgrade", "mission_merge", "", "0/1", 0, 15, false),
        ("pf_ui_icon_star_xp_outlined", "mission_complete", "", "2/2", 1, 10, true),
    ];

    protected override void Fill(UiDailyActivityView view)
    {
        FillGifts(view.UiTabDailyRewardView);
        FillTasks(view.UiTabDailyMissionView);
        view.TextCaption.Value = Samples.Text(areTasks ? "feature_dailymissions" : "feature_dailyreward");
        // A tab is recognised by the type of its view. Toggle and content get the same value, so
        // the selected tab is also the visible one.
        foreach (var tab in view.ToggleGroup.GetAllInChildren<ToggleState>())
        {
            var isTaskTab = tab.View is UiTabDailyMissionView;
            tab.Toggle.IsOn = isTaskTab == areTasks;
            tab.View.Object.Active = isTaskTab == areTasks;
        }
    }

    private void FillGifts(UiTabDailyRewardView view)
    {
        view.TextCaptionDayCounter.Value = $"{Today}";
        view.TextCaptionTimer.Value = $"{Samples.Text("ui_dailyReward_nextRewardIn")} 5:12:40";
        // The division needs the float: with whole numbers, 3 / 7 would be 0 and the bar empty.
        view.SliderProgress.Fill = Today / 7f;
        for (var i = 0; i < Gifts.Length; i++)
        {
            var frame = view.ArrayDailyRewardDayFrames[i];
            ShowDay(frame, i + 1);
            // Days 1 and 2 are already collected and hide their reward, while days 3 to 6 show it.
            // The slot must exist in each of these six frames.
            frame.SlotRewardCommonView!.Object.Active = i + 1 >= Today;
            frame.SlotRewardCommonView.SetRewardDayFrame(CreateReward(Gifts[i]), GameData);
        }

        ShowDay(view.Day7DailyRewardDayFrameView, 7);
        foreach (var gift in (ReadOnlySpan<(string, long)>)[("KeyGold", 1), ("Gem", 10), (GameData.REGULAR_COINS, 500)])
            view.CollectionSlotRewardCommon7Day.AddItem().SetRewardDayFrame(CreateReward(gift), GameData);
        // The chests belong to days 2, 4 and 6 and sit at 2/7, 4/7 and 6/7 of the bar. Only the
        // first is open, as its day has passed.
        for (var i = 1; i <= 3; i++)
            FillChest(view.CollectionDailyRewardChests.AddItem(), $"{2 * i}", 2 * i / 7f, isReady: false, isOpen: i == 1);
    }

    /// <summary>
    /// The three comparisons exclude each other, so exactly one state is active for a day, and only
    /// day 3 has its button.
    /// </summary>
    private static void ShowDay(UiDailyRewardDayFrameView frame, int day)
    {
        frame.TextCaptionDay.Value = Samples.Text("ui_dailyReward_day", day);
        frame.StateCollected.Active = day < Today;
        frame.StateReady.Active = day == Today;
        frame.StateRegular.Active = day > Today;
        frame.ButtonSelect.Object.Active = day == Today;
        frame.ReadyShineRoot.Active = day == Today;
    }

    private void FillTasks(UiTabDailyMissionView view)
    {
        view.TextPointsCounter.Value = "45";
        view.SliderChestsProgress.Fill = 0.45f;
        view.TextCaptionTimer.Value = $"{Samples.Text("ui_dailyMission_refresh_timer")} 5:12:40";
        // The bar ends at 100 points, so a chest's place is its points divided by 100. With 45
        // points, only the chest at 30 has been reached and is ready.
        foreach (var points in (ReadOnlySpan<int>)[30, 60, 100])
        {
            FillChest(view.CollectionDailyRewardChests.AddItem(), $"{points}", points / 100f, isReady: points == 30,
                isOpen: false);
        }

        foreach (var task in Tasks)
        {
            var item = view.CollectionDailyMissionItems.AddItem();
            item.Icon.Picture = GameData.GetIcon(task.Icon);
            var subject = task.Subject.Length > 0 ? Samples.Text(task.Subject) : "";
            item.TextMission.Value = Samples.Text(task.Text, subject);
            item.TextProgress.Value = task.Progress;
            item.SliderProgress.Fill = task.Fraction;
            item.TextCaptionRewardMission.Value = $"{task.Points}";
            // A fraction of 1 counts as done. Three tasks reach it, and the last of them is also
            // marked as claimed.
            item.SetState(task.Fraction >= 1, task.IsClaimed);
        }

        // Selects the sixth task, so it has to run after the loop and needs at least six tasks.
        view.CollectionDailyMissionItems.GetItems()[5].Choice.IsOn = true;
    }

    private void FillChest(UiDailyRewardChestView chest, string number, float fraction, bool isReady, bool isOpen)
    {
        chest.TextDayCount.Value = number;
        chest.SetState(isReady, isOpen);
        chest.SetProgressPosition(fraction);
        // Compares the displayed number, so only the middle chest of the tasks shows its contents;
        // the gift chests are numbered 2, 4 and 6 and never match.
        chest.UiChestRewardsPopUpView.Object.Active = number == "60";
        foreach (var gift in Gifts.Take(2))
            chest.UiChestRewardsPopUpView.CollectionSlotRewardCommon.AddItem().SetRewardDayFrame(CreateReward(gift), GameData);
    }

    /// <summary>
    /// If no currency data is found for the id, the reward is created without an icon.
    /// </summary>
    private RewardElementExtendData CreateReward((string Id, long Count) gift) =>
        new(ERewardsType.Currency, gift.Id, GameData.GetCurrencyData(gift.Id)?.Icon, gift.Count);
}
