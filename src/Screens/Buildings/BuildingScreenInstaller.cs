namespace Game.UiViews;

public sealed class BuildingScreenInstaller : ScreenInstaller
{
    public override void InstallBindings()
    {
        Bind<UiButtonsUpgradeView, UiButtonsUpgradeViewPresenter>();
        Bind<UiBarracksUpgradeView, UiBarracksUpgradeViewPresenter>();
        Bind<UiLevelUpView, UiLevelUpViewPresenter>();
        Container.Bind<LevelPurchase>();
        Container.Bind<SquadPreview>();
    }
}
