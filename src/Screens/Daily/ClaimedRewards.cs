using Game.Rewards;

namespace Game.UiViews;

/// <summary>Shows claimed rewards in a popup, one after the other.</summary>
public sealed class ClaimedRewards(UiDailyActivityView window, IUiCharItemReceivedInfoViewPresenter receivedItemsPopup)
{
    private readonly Queue<RewardsListItem> _rewardQueue = [];

    /// <summary>Whether a reward is being shown or is about to be.</summary>
    public bool IsShowing { get; private set; }

    /// <param name="playPress">
    /// Plays the animation of the chest or day that contains the reward, and then calls its argument.
    /// </param>
    public void Show(RewardsListItem rewards, Action<Action> playPress)
    {
        if (IsShowing)
        {
            _rewardQueue.Enqueue(rewards);
            return;
        }

        IsShowing = true;
        playPress(() => OpenPopup(rewards));
    }

    private void OpenPopup(RewardsListItem rewards)
    {
        window.Loop.Timers.AfterUnscaled(UiDailyActivityView.DelayShowItemReceivedInfo,
            () => receivedItemsPopup.OpenRewardsListItem(rewards, ShowNext)).EndWith(window);
    }

    private void ShowNext()
    {
        IsShowing = _rewardQueue.TryDequeue(out var nextRewards);
        if (nextRewards is not null)
            OpenPopup(nextRewards);
    }
}
