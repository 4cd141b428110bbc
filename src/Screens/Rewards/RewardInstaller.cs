/*
 * Ties the popups for missing goods and for chests to their presenters.
 */
namespace Game.UiViews;

public sealed class RewardInstaller : ScreenInstaller
{
    public override void InstallBindings()
    {
        Bind<UiPopupNotEnoughRwView, UiPopupNotEnoughRwViewPresenter>();
        Bind<UiChestReward, UiChestRewardPresenter>();
    }
}
