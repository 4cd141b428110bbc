/*
 * Registers the settings window, the choice of saved games on the overlay canvas, and the helpers
 * for exits and population.
 */
using Game.Ui;

namespace Game.UiViews;

public sealed class SettingsInstaller : ScreenInstaller
{
    public override void InstallBindings()
    {
        Bind<UiSettingsView, UiSettingsViewPresenter>();
        Bind<UiChooseSaveView, UiChooseSaveViewPresenter>(CanvasName.UI_OVERLAY);
        Container.Bind<SettingsExits>();
        Container.Bind<PopulationViewHandler>();
    }
}
