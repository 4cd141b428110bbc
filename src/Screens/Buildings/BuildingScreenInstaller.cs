namespace Game.UiViews;

public sealed class BuildingScreenInstaller : ScreenInstaller
{
    public override void InstallBindings()
    {
        Bind<UiButtonsUpgradeView, UiButtonsUpgradeViewPresenter>();
        Bind<UiLevelUpView, UiLevelUpViewPresenter>();
    }
}
