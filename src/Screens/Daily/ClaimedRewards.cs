using Game.Rewards;

namespace Game.UiViews;

/// <summary>Shows claimed rewards in a popup, one after the other.</summary>
public sealed class ClaimedRewards(UiDailyActivityView window, IUiCharItemReceivedInfoViewPresenter received)
{
    private readonly Queue<RewardsListItem> _rewardQueue = [];

    /// <summary>Whether a reward is being shown or is about to be.</summary>
    public bool IsShowing { get; private set; }

    /// <param name="press">Plays the animation of the chest or day that contains the reward, and then calls its argument.</param>
    public void Show(RewardsListItem bundle, Action<Action> press)
    {
        if (IsShowing)
        {
            _rewardQueue.Enqueue(bundle);
            return;
        }

        IsShowing = true;
        press(() => Show(bundle));
    }

    private void Show(RewardsListItem bundle) => window.Loop.Timers.AfterUnscaled(
        UiDailyActivityView.DelayShowItemReceivedInfo, () => received.OpenRewardsListItem(bundle, ShowNext)).EndWith(window);

    private void ShowNext()
    {
        IsShowing = _rewardQueue.TryDequeue(out var next);
        if (next is not null)
            Show(next);
    }
}
