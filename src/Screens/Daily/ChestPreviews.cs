using R3;

namespace Game.UiViews;

/// <summary>Shows the content of a closed chest when it is clicked, and hides it at the next press anywhere.</summary>
public sealed class ChestPreviews(UiDailyActivityView window)
{
    private UiDailyRewardChestView? _shown;
    private UiDailyRewardChestView? _closedByThisPress;

    public void Begin() => window.Loop.Timers.EveryFrame(() =>
    {
        if (window.Loop.Module<Pointers>().PressesThisFrame == 0)
            return;
        _closedByThisPress = _shown;
        Hide();
    }).EndWith(window);

    public void Listen(UiDailyRewardChestView chest)
    {
        chest.UiChestRewardsPopUpView.Object.Active = false;
        chest.ButtonSelect.Clicked.Subscribe(_ =>
        {
            if (!chest.StateClose.Active || chest == _closedByThisPress)
                return;
            _shown = chest;
            chest.Object.SetLastSibling();
            chest.UiChestRewardsPopUpView.ShowWithAnimation(true);
            chest.PlayButtonPress(null);
        }).EndWith(chest.Object);
    }

    private void Hide()
    {
        _shown?.UiChestRewardsPopUpView.ShowWithAnimation(false);
        _shown = null;
    }
}
