/*
 * Binds the views of the HUD to their presenters, along with the helpers that place things on the
 * screen and hide the HUD.
 */
using Game.Ui;

namespace Game.UiViews;

public sealed class HudInstaller : ScreenInstaller
{
    public override void InstallBindings()
    {
        Bind<UiCastleProgressView, UiCastleProgressViewPresenter>();
        Bind<UiBottomButtonsView, UiBottomButtonsViewPresenter>();
        Bind<UiSettingsOpenView, UiSettingsOpenViewPresenter>();
        Bind<UiBuffIconView, UiBuffIconPresenter>();
        Bind<UiFxView, UiFxViewPresenter>(CanvasName.FX);
        Container.Bind<WorldToScreenPlacer>();
        // Eager, because HudHider acts through its own Tick and offers no method that others would
        // call.
        Container.Bind<HudHider>().Eager();
    }
}
