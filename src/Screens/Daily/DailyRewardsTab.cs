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
    IDailyRewardController dailyRewardController,
    ILootCollectionsProvider lootCollectionsProvider,
    RewardElements rewardElements,
    ClaimedRewards claimedRewards,
    ChestPreviews chestPreviews,
    GameData gameData,
    SignalBus signalBus,
    ILocalizationProvider localizationProvider)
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
    private (int Day, bool IsClaimed) _shownDay;

    private UiTabDailyRewardView View => window.UiTabDailyRewardView;

    public void Rebuild()
    {
        ShowDailyRewardItems();
        ShowDailyRewardChests();
        _shownDay = (dailyRewardController.GetCurrentDay(), dailyRewardController.HasLeftTime(out _));
        UpdateTimer();
    }

    /// <summary>Called every second.</summary>
    public void UpdateTimer()
    {
        var hasLeftTime = dailyRewardController.HasLeftTime(out var remainingTime);
        if (_shownDay != (dailyRewardController.GetCurrentDay(), hasLeftTime) && !claimedRewards.IsShowing)
        {
            Rebuild();
            return;
        }

        View.TimerRoot.Active = hasLeftTime;
        var timerCaption = localizationProvider.Get("ui_dailyReward_nextRewardIn");
        View.TextCaptionTimer.Value = $"{timerCaption} {remainingTime.ToCountdown()}";
    }

    private void ShowDailyRewardItems()
    {
        var rewardIds = dailyRewardController.GetItemsByDayNumber();
        var (firstDay, lastDay) = dailyRewardController.GetActualDays();
        View.TextCaptionDayCounter.Value = ((long)dailyRewardController.GetCurrentDay()).ToFormatNumber();
        for (var day = firstDay; day <= lastDay; day++)
        {
            var isLast = day == lastDay;
            var frame = isLast ? View.Day7DailyRewardDayFrameView : View.ArrayDailyRewardDayFrames[day - firstDay];
            frame.Id = rewardIds.GetValueOrDefault(day, "");
            frame.Day = day;
            frame.TextCaptionDay.Value = localizationProvider.Get("ui_dailyReward_day", day);
            frame.RewardsListItem = lootCollectionsProvider.GetOrCreateGenerateRewardList(day,
                dailyRewardController.GetRewardListWithCollectionById(frame.Id), _dayRewards);

            ShowDailyRewardItemState(frame);
            ShowDailyItemReward(frame);
        }
    }

    private void ShowDailyRewardItemState(UiDailyRewardDayFrameView frame)
    {
        var today = dailyRewardController.GetCurrentDay();
        var isReady = frame.Day == today && !dailyRewardController.HasLeftTime(out _);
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
            var maxCount = frame.StateCollected.Active ? 0 : UiTabDailyRewardView.MaxRewardCountIn7Day;
            rewardElements.Show(View.CollectionSlotRewardCommon7Day, frame.RewardsListItem, maxCount);
            return;
        }

        slot.Object.Active = !frame.StateCollected.Active;

        // If the reward is empty, this is a default element without an id.
        var firstElement = rewardElements.GetElements(frame.RewardsListItem).FirstOrDefault();
        if (firstElement.Id is not null)
            slot.SetRewardDayFrame(firstElement, gameData);
    }

    private void Claim(UiDailyRewardDayFrameView frame)
    {
        if (!frame.ButtonSelect.Interactable)
            return;

        frame.ButtonSelect.Interactable = false;
        dailyRewardController.ApplyDailyReward(frame.Id, frame.RewardsListItem);

        // Analytics expects the space at the beginning of the name.
        signalBus.Report(" daily_reward_claim", ("day", frame.Day));
        ShowDailyRewardItemState(frame);
        ShowDailyItemReward(frame);
        claimedRewards.Show(frame.RewardsListItem, frame.PlayButtonPress);
    }

    private void ShowDailyRewardChests()
    {
        var chests = View.CollectionDailyRewardChests;
        chests.Clear();
        var (firstDay, _) = dailyRewardController.GetActualDays();
        var today = dailyRewardController.GetCurrentDay();

        // There are chests on even days. The offset gives them the same positions on the bar in each week, whether it begins
        // with an even or an odd day.
        var offset = firstDay % 2 == 0 ? 2 : 1;
        View.SliderProgress.Fill = (today - firstDay + offset) / ProgressBarDays;
        foreach (var (day, id, index) in dailyRewardController.GetChests())
        {
            var chest = chests.AddItem();
            chest.Id = id;
            chest.Day = day;
            chest.Index = index;
            chest.TextDayCount.Value = $"{day}";

            var wasOpened = dailyRewardController.GetChestApplyRewardDay() == day;
            chest.SetState(isReady: day == today && !wasOpened, isOpen: day < today || wasOpened);
            chest.SetProgressPosition((day - firstDay + offset) / ProgressBarDays);

            chest.RewardsListItem = lootCollectionsProvider.GetOrCreateGenerateRewardList(day,
                dailyRewardController.GetRewardListWithCollectionById(chest.Id), _chestRewards);
            rewardElements.Show(chest.UiChestRewardsPopUpView.CollectionSlotRewardCommon, chest.RewardsListItem);
            chestPreviews.Listen(chest);
            chest.ButtonSelect.Clicked.Subscribe(_ => Open(chest)).EndWith(chest.Object);
        }
    }

    private void Open(UiDailyRewardChestView chest)
    {
        if (!chest.StateReady.Active)
            return;

        dailyRewardController.ApplyDailyRewardChest(chest.Id, chest.RewardsListItem, chest.Index);

        // Analytics expects the space at the beginning of the name.
        signalBus.Report(" daily_reward_chest_claim", ("day", chest.Day));
        chest.SetState(isReady: false, isOpen: true);
        claimedRewards.Show(chest.RewardsListItem, chest.PlayButtonPress);
    }
}
