namespace Game.UiViews;

public sealed class BuildingScreenInstaller : ScreenInstaller
{
    public override void InstallBindings()
    {
        Bind<UiButtonsUpgradeView, UiButtonsUpgradeViewPresenter>();
        Container.Bind<SourceVisits>();
        Bind<UiCraftView, UiCraftViewPresenter>();
        Bind<UiLevelUpView, UiLevelUpViewPresenter>();
    }
}
