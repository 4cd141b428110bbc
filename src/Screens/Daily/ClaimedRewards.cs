using Game.Equipment;
using Game.Rewards;

namespace Game.UiViews;

/// <summary>Shows what was claimed, one bundle after the other.</summary>
public sealed class ClaimedRewards(UiDailyActivityView window, IUiCharItemReceivedInfoViewPresenter received)
{
    private readonly Queue<RewardsListItem> _rewardQueue = [];

    /// <summary>Something is being shown, or about to be.</summary>
    public bool IsShowing { get; private set; }

    public void Show(RewardsListItem bundle)
    {
        if (IsShowing)
        {
            _rewardQueue.Enqueue(bundle);
            return;
        }

        IsShowing = true;
        window.Loop.Timers.AfterUnscaled(UiDailyActivityView.DelayShowItemReceivedInfo,
            () => received.OpenRewardsListItem(bundle, ShowNext)).EndWith(window);
    }

    private void ShowNext()
    {
        IsShowing = false;
        if (_rewardQueue.TryDequeue(out var next))
            Show(next);
    }
}
