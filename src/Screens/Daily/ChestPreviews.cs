/*
 * Keeps at most one chest preview open, the one in _shownChest. Begin starts a check in each frame
 * that hides it once its button loses the selection, and Listen has to be called for each new
 * chest button.
 */
using R3;

namespace Game.UiViews;

/// <summary>Shows the content of a closed chest while its button is selected, and hides it at the second click.</summary>
public sealed class ChestPreviews(UiDailyActivityView window)
{
    private UiDailyRewardChestView? _shownChest;

    public void Begin() => window.Loop.Timers.EveryFrame(() =>
    {
        if (_shownChest is not null && window.Loop.Module<Pointers>().Selected != _shownChest.ButtonSelect.Object)
            Hide();
    }).EndWith(window);

    public void Listen(UiDailyRewardChestView chest)
    {
        chest.UiChestRewardsPopUpView.Object.Active = false;
        chest.ButtonSelect.Clicked.Subscribe(_ =>
        {
            // Has to be read before Hide, which resets the field. Otherwise a second click would
            // open the preview again.
            var wasShown = _shownChest == chest;
            Hide();
            if (!chest.StateClose.Active || wasShown)
                return;

            _shownChest = chest;
            chest.Object.SetLastSibling();
            chest.UiChestRewardsPopUpView.ShowWithAnimation(true);
            chest.PlayButtonPress(complete: null);
        }).EndWith(chest.Object);
    }

    private void Hide()
    {
        _shownChest?.UiChestRewardsPopUpView.ShowWithAnimation(false);
        _shownChest = null;
    }
}
