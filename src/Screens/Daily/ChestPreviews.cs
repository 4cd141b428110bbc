using R3;

namespace Game.UiViews;

/// <summary>Shows the content of a closed chest while its button is selected, and hides it at the second click.</summary>
public sealed class ChestPreviews(UiDailyActivityView window)
{
    private UiDailyRewardChestView? _shown;

    public void Begin() => window.Loop.Timers.EveryFrame(() =>
    {
        if (_shown is not null && window.Loop.Module<Pointers>().Selected != _shown.ButtonSelect.Object)
            Hide();
    }).EndWith(window);

    public void Listen(UiDailyRewardChestView chest)
    {
        chest.UiChestRewardsPopUpView.Object.Active = false;
        chest.ButtonSelect.Clicked.Subscribe(_ =>
        {
            var wasShown = _shown == chest;
            Hide();
            if (!chest.StateClose.Active || wasShown)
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
