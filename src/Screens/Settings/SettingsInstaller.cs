namespace Game.UiViews;

public sealed class SettingsInstaller : ScreenInstaller
{
    public override void InstallBindings()
    {
        Bind<UiSettingsView, UiSettingsViewPresenter>();
        Container.Bind<PopulationViewHandler>();
    }
}
