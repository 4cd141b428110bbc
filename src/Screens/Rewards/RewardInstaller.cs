namespace Game.UiViews;

public sealed class RewardInstaller : ScreenInstaller
{
    public override void InstallBindings()
    {
        Bind<UiPopupNotEnoughRwView, UiPopupNotEnoughRwViewPresenter>();
        Bind<UiChestReward, UiChestRewardPresenter>();
        Container.Bind<UiOfferGoods>();
        Bind<UiOfferResourcesButtonView, UiOfferResourcesButtonViewPresenter>();
        Bind<UiAdWarningView, UiAdWarningPresenter>();
    }
}
