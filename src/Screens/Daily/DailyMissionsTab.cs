/*
 * Fills the daily missions page and handles its buttons: claiming a mission, opening a chest and
 * going to a mission's target. Rebuild creates the cards and chests, and Update then refreshes the
 * cards and the timer in place. A claim goes to the missions controller first, and the points and
 * chests are drawn again afterwards, because a higher total can make a chest ready. Opened chests
 * pass their rewards to ClaimedRewards for display, while OnLeave tells the subscriber to close
 * the window.
 */
using Game.Daily;
using Game.Effects;
using Game.Missions;
using Game.Online;
using Game.Rewards;
using Game.Tables;
using Game.Ui;
using R3;
using Utils;

namespace Game.UiViews;

/// <summary>The page with the daily missions.</summary>
public sealed class DailyMissionsTab(
    UiDailyActivityView window,
    IDailyMissionsController dailyMissionsController,
    ILootCollectionsProvider lootCollectionsProvider,
    RewardElements rewardElements,
    ClaimedRewards claimedRewards,
    ChestPreviews chestPreviews,
    UiFxViewPresenter fx,
    GameData gameData,
    SignalBus signalBus,
    ILocalizationProvider localizationProvider)
{
    /// <summary>
    /// Handed to the loot provider together with the reward number, so that a chest that is drawn
    /// again can get the list it already had.
    /// </summary>
    private readonly Dictionary<int, RewardsListItem> _chestRewards = [];
    private readonly Subject<Unit> _onLeave = new();

    /// <summary>Raised when the window has to close because the player wants to be led to a mission's target.</summary>
    public Observable<Unit> OnLeave => _onLeave;

    private UiTabDailyMissionView View => window.UiTabDailyMissionView;

    /// <summary>
    /// ShowMissions creates the cards without captions, progress or state. These come from Update,
    /// which therefore has to run after it.
    /// </summary>
    public void Rebuild()
    {
        ShowMissions();
        ShowMissionChests();
        ShowPoints(isAnimated: false);
        Update();
    }

    /// <summary>
    /// Updates the progress of the missions. It is called every second, since it can change while the window is open.
    /// </summary>
    public void Update()
    {
        foreach (var item in View.CollectionDailyMissionItems.GetItems())
            ShowState(item);
        // This call also sets the remaining time that the caption below needs.
        View.TimerRoot.Active = dailyMissionsController.HasLeftTime(out var remainingTime);

        var timerCaption = localizationProvider.Get("ui_dailyMission_refresh_timer");
        View.TextCaptionTimer.Value = $"{timerCaption} {remainingTime.ToCountdown()}";
    }

    /// <summary>Lists the missions: those with a reward to claim first, the completed ones last.</summary>
    private void ShowMissions()
    {
        var list = View.CollectionDailyMissionItems;
        list.Clear();
        foreach (var mission in dailyMissionsController.GetMissions().OrderBy(GetSortOrder))
        {
            var item = list.AddItem();
            item.Mission = mission;
            item.Icon.Picture = gameData.GetIcon(mission.MissionData.IconID);
            item.ButtonClaim.Clicked.Subscribe(_ => Claim(item)).EndWith(item.Object);

            // With the keyboard, the whole card is selected before the button on it.
            item.Choice.Clicked.Subscribe(_ => item.ButtonClaim.Confirm()).EndWith(item.Object);
            item.ButtonGo.Clicked.Subscribe(_ => GoToTarget(item)).EndWith(item.Object);
        }

        // Selects the first card, if there is one, which is a mission with a reward to claim
        // whenever such a mission exists.
        if (list.GetItems() is [var firstItem, ..])
            firstItem.Choice.IsOn = true;
    }

    /// <summary>
    /// Gives 0 for a completed mission whose reward is still waiting, 1 for an unfinished one and 2
    /// for a claimed one. OrderBy is stable, so missions with the same number keep the controller's
    /// order.
    /// </summary>
    private static int GetSortOrder(Mission mission)
    {
        if (!mission.IsComplete)
            return 1;

        return mission.IsClaim() ? 2 : 0;
    }

    private static void ShowState(UiDailyMissionItem item)
    {
        var mission = item.Mission;
        item.TextMission.Value = mission.GetCaption();
        item.TextProgress.Value = mission.GetProgressBarText();
        item.SliderProgress.Fill = mission.GetProgressBarValue();
        item.SliderProgress.Object.Active = mission.HasSteps;

        item.TextCaptionRewardMission.Value = mission.GetPoints().ToFormatNumber();
        item.ButtonGo.Object.Active = mission.CanShowTarget && !mission.IsComplete;
        item.SetState(mission.IsComplete, mission.IsClaim());
    }

    private void Claim(UiDailyMissionItem item)
    {
        // The button is disabled at the first click, so a repeated one can't claim the reward
        // twice.
        if (!item.ButtonClaim.Interactable)
            return;

        item.ButtonClaim.Interactable = false;
        var mission = item.Mission;
        // The mission is marked before ShowState runs below, which reads this mark to draw the
        // card as claimed.
        mission.SetClaim(true);

        // Analytics expects the space at the beginning of the name.
        signalBus.Report(" daily_missions_claim", ("mission_type", mission.MissionData.MissionType));
        dailyMissionsController.Claim(mission);

        item.PlayClaimAnimation();
        ShowPointsFly(mission, item);
        ShowState(item);
    }

    private void ShowPointsFly(Mission mission, UiDailyMissionItem item)
    {
        // Without a reward there is nothing to fly, so the points and chests are refreshed at once
        // instead of through the animation's callback.
        if (mission.GetReward() is not { } points)
        {
            ShowMissionsPointsReward();
            return;
        }

        // Not the icon of their currency, since the player doesn't get any of it.
        fx.ShowCollectAdvanceAnimation(points.Amount, gameData.GetIcon("Flower"), item.RewardMissionRoot, View.PointsFlyTarget,
            ShowMissionsPointsReward, () =>
            {
                View.PlayAnimationResourceFlyComplete();
                signalBus.Fire(new SignalPlaySoundFx(points.Currency?.SoundGetCurrency));
            });

        void ShowMissionsPointsReward()
        {
            ShowPoints(isAnimated: true);
            ShowMissionChests();
        }
    }

    private void ShowPoints(bool isAnimated)
    {
        View.TextPointsCounter.Value = ((long)dailyMissionsController.GetAccumulatedPoints()).ToFormatNumber();
        // The total can exceed the goal, so the bar is capped at full: a progress of 1.3 becomes
        // 1.
        var progress = Math.Min(1, dailyMissionsController.GetProgress());
        if (isAnimated)
            View.SliderChestsProgress.FillTo(progress, 1);
        else
            View.SliderChestsProgress.Fill = progress;
    }

    /// <summary>
    /// Creates all chests anew, which also happens after a claim. The click handlers are tied to
    /// the chest objects, so each new chest needs its own.
    /// </summary>
    private void ShowMissionChests()
    {
        var chests = View.CollectionDailyRewardChests;
        chests.Clear();
        var chestSequence = dailyMissionsController.GetChestsSequenceWithPoint();
        foreach (var (index, (id, points)) in chestSequence.Index())
        {
            // A chest without rewards is left out, but the index still counts it. The others thus
            // keep their positions in the sequence, by which the controller knows whether they
            // were opened.
            if (dailyMissionsController.GetRewardListWithCollectionById(id) is not { } rewards)
                continue;

            var chest = chests.AddItem();
            chest.Id = id;
            chest.Index = index;
            chest.Points = points;
            chest.TextDayCount.Value = ((long)points).ToFormatNumber();

            var wasOpened = dailyMissionsController.HasApplyMissionRewardChest(chest.Index);
            // An opened chest is never ready, even though the points still suffice.
            var isReady = !wasOpened && dailyMissionsController.GetAccumulatedPoints() >= points;
            chest.SetState(isReady, isOpen: wasOpened);
            // Places the chest along the bar relative to the most expensive one: with a maximum of
            // 100, a chest for 20 points sits at 0.2. The cast keeps the division from dropping
            // the fraction.
            chest.SetProgressPosition((float)points / chestSequence.Max(static other => other.Points));

            // Each chest of each day has its own number, which determines its content.
            var rewardNumber = dailyMissionsController.Day * chestSequence.Count + index;
            // With 5 chests a day, day 3 uses the numbers 15 to 19 and day 4 begins at 20, so days
            // don't overlap as long as the number of chests stays the same.
            chest.RewardsListItem =
                lootCollectionsProvider.GetOrCreateGenerateRewardList(rewardNumber, rewards, _chestRewards);
            rewardElements.Show(chest.UiChestRewardsPopUpView.CollectionSlotRewardCommon, chest.RewardsListItem);
            chestPreviews.Listen(chest);
            // Two handlers share this button: the preview opens only while StateClose is active,
            // and Open acts only while StateReady is.
            chest.ButtonSelect.Clicked.Subscribe(_ => Open(chest)).EndWith(chest.Object);
        }
    }

    private void Open(UiDailyRewardChestView chest)
    {
        if (!chest.StateReady.Active)
            return;

        // The state changes before the reward is applied, so that another click no longer finds
        // the chest ready.
        chest.SetState(isReady: false, isOpen: true);
        dailyMissionsController.ApplyMissionRewardChest(chest.Id, chest.RewardsListItem, chest.Index);

        // Analytics expects the space at the beginning of the name.
        signalBus.Report(" daily_missions_chest_claim", ("points", chest.Points));
        // The reward has already been applied, so this only displays it. If another one is being
        // shown, it waits in the queue and its press animation is skipped.
        claimedRewards.Show(chest.RewardsListItem, chest.PlayButtonPress);
    }

    private void GoToTarget(UiDailyMissionItem item)
    {
        if (!item.ButtonGo.Interactable)
            return;

        // Prevents a second flight to the target from further clicks.
        item.ButtonGo.Interactable = false;
        var mission = item.Mission;
        mission.ShowIndicator(true);
        // The indicator stays on during the flight and is turned off by the callback. Leaving is
        // announced last, when the flight has already been requested.
        mission.FlyToTarget(() => mission.ShowIndicator(false));
        _onLeave.OnNext(Unit.Default);
    }
}
