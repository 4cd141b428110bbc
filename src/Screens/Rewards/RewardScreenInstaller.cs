/*
 * Ties the reward popups, the button for timed offers and the advertisement warning to their
 * presenters. The popups for missing goods and for chests are also bound by RewardInstaller.
 */
namespace Game.UiViews;

public sealed class RewardScreenInstaller : ScreenInstaller
{
    public override void InstallBindings()
    {
        Bind<UiPopupNotEnoughRwView, UiPopupNotEnoughRwViewPresenter>();
        Bind<UiOfferResourcesButtonView, UiOfferResourcesButtonViewPresenter>();
        Bind<UiChestReward, UiChestRewardPresenter>();
        Bind<UiRwChestHarvestBoostView, UiRwChestHarvestBoostPresenter>();
        Bind<UiPorterOfferView, UiPorterOfferPresenter>();
        Bind<UiAdWarningView, UiAdWarningPresenter>();
    }
}
