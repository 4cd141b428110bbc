using Game.Daily;
using Game.Online;
using Game.Rewards;
using Game.Tables;
using Game.Ui;
using R3;
using Utils;

namespace Game.UiViews;

/// <summary>The page with the daily rewards.</summary>
public sealed class DailyRewardsTab(
    UiDailyActivityView window,
    IDailyRewardController calendar,
    ILootCollectionsProvider lootCollections,
    RewardElements elements,
    ClaimedRewards claimed,
    ChestPreviews previews,
    GameData gameData,
    SignalBus signalBus,
    ILocalizationProvider localization)
{
    /// <summary>Length of the progress bar in days. The last chest is one day before its end.</summary>
    private const float ProgressBarDays = 7;

    /// <summary>
    /// The reward of each day. It is generated once, so that its amounts don't grow while the player looks at it.
    /// </summary>
    private readonly Dictionary<int, RewardsListItem> _dayRewards = [];

    /// <summary>Content of the chests by their day, which is also generated once.</summary>
    private readonly Dictionary<int, RewardsListItem> _chestRewards = [];

    /// <summary>The day that is displayed, and whether its reward was claimed already.</summary>
    private (int Day, bool IsClaimed) _shown;

    private UiTabDailyRewardView View => window.UiTabDailyRewardView;

    public void Rebuild()
    {
        ShowDailyRewardItems();
        ShowDailyRewardChests();
        _shown = (calendar.GetCurrentDay(), calendar.HasLeftTime(out _));
        UpdateTimer();
    }

    /// <summary>Called every second.</summary>
    public void UpdateTimer()
    {
        var hasLeftTime = calendar.HasLeftTime(out var remainingTime);
        if (_shown != (calendar.GetCurrentDay(), hasLeftTime) && !claimed.IsShowing)
        {
            Rebuild();
            return;
        }

        View.TimerRoot.Active = hasLeftTime;
        View.TextCaptionTimer.Value = $"{localization.Get("ui_dailyReward_nextRewardIn")} {remainingTime.ToCountdown()}";
    }

    private void ShowDailyRewardItems()
    {
        var rewardIds = calendar.GetItemsByDayNumber();
        var (firstDay, lastDay) = calendar.GetActualDays();
        View.TextCaptionDayCounter.Value = ((long)calendar.GetCurrentDay()).ToFormatNumber();
        for (var day = firstDay; day <= lastDay; day++)
        {
            var isLast = day == lastDay;
            var frame = isLast ? View.Day7DailyRewardDayFrameView : View.ArrayDailyRewardDayFrames[day - firstDay];
            frame.Id = rewardIds.GetValueOrDefault(day, "");
            frame.Day = day;
            frame.TextCaptionDay.Value = localization.Get("ui_dailyReward_day", day);
            frame.RewardsListItem = lootCollections.GetOrCreateGenerateRewardList(day,
                calendar.GetRewardListWithCollectionById(frame.Id), _dayRewards);

            ShowDailyRewardItemState(frame);
            ShowDailyItemReward(frame);
        }
    }

    private void ShowDailyRewardItemState(UiDailyRewardDayFrameView frame)
    {
        var today = calendar.GetCurrentDay();
        var isReady = frame.Day == today && !calendar.HasLeftTime(out _);
        frame.ReadyShineRoot.Active = isReady;
        frame.StateReady.Active = isReady;
        if (isReady)
            frame.PlayReady();
        frame.ButtonSelect.Interactable = isReady;
        frame.ButtonSelect.Object.Active = isReady;
        frame.StateCollected.Active = frame.Day <= today && !isReady;
        frame.StateRegular.Active = frame.Day > today;

        // Removes the subscription of the previous update.
        frame.Object.Lifetime.Clear();
        frame.ButtonSelect.Clicked.Subscribe(_ => Claim(frame)).EndWith(frame.Object);
    }

    private void ShowDailyItemReward(UiDailyRewardDayFrameView frame)
    {
        if (frame.SlotRewardCommonView is not { } slot)
        {
            elements.Show(View.CollectionSlotRewardCommon7Day, frame.RewardsListItem,
                frame.StateCollected.Active ? 0 : UiTabDailyRewardView.MaxRewardCountIn7Day);
            return;
        }

        slot.Object.Active = !frame.StateCollected.Active;
        if (elements.Of(frame.RewardsListItem).FirstOrDefault() is { Id: not null } element)
            slot.SetRewardDayFrame(element, gameData);
    }

    private void Claim(UiDailyRewardDayFrameView frame)
    {
        if (!frame.ButtonSelect.Interactable)
            return;

        frame.ButtonSelect.Interactable = false;
        calendar.ApplyDailyReward(frame.Id, frame.RewardsListItem);
        signalBus.Report(" daily_reward_claim", ("day", frame.Day));
        ShowDailyRewardItemState(frame);
        ShowDailyItemReward(frame);
        claimed.Show(frame.RewardsListItem, frame.PlayButtonPress);
    }

    private void ShowDailyRewardChests()
    {
        var chests = View.CollectionDailyRewardChests;
        chests.Clear();
        var (firstDay, _) = calendar.GetActualDays();
        var today = calendar.GetCurrentDay();
        var offset = firstDay % 2 == 0 ? 2 : 1;
        View.SliderProgress.Fill = (today - firstDay + offset) / ProgressBarDays;
        foreach (var (day, id, index) in calendar.GetChests())
        {
            var chest = chests.AddItem();
            chest.Id = id;
            chest.Day = day;
            chest.Index = index;
            chest.TextDayCount.Value = $"{day}";

            var wasOpened = calendar.GetChestApplyRewardDay() == day;
            chest.SetState(isReady: day == today && !wasOpened, isOpen: day < today || wasOpened);
            chest.StandAt((day - firstDay + offset) / ProgressBarDays);

            chest.RewardsListItem = lootCollections.GetOrCreateGenerateRewardList(day,
                calendar.GetRewardListWithCollectionById(chest.Id), _chestRewards);
            elements.Show(chest.UiChestRewardsPopUpView.CollectionSlotRewardCommon, chest.RewardsListItem);
            previews.Listen(chest);
            chest.ButtonSelect.Clicked.Subscribe(_ => Open(chest)).EndWith(chest.Object);
        }
    }

    private void Open(UiDailyRewardChestView chest)
    {
        if (!chest.StateReady.Active)
            return;

        calendar.ApplyDailyRewardChest(chest.Id, chest.RewardsListItem, chest.Index);
        signalBus.Report(" daily_reward_chest_claim", ("day", chest.Day));
        chest.SetState(isReady: false, isOpen: true);
        claimed.Show(chest.RewardsListItem, chest.PlayButtonPress);
    }
}
