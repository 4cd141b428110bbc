/*
 * Registers one popup view together with the presenter that drives it.
 */
namespace Game.UiViews;

public sealed class NotEnoughInstaller : ScreenInstaller
{
    public override void InstallBindings() => Bind<UiPopupNotEnoughRwView, UiPopupNotEnoughRwViewPresenter>();
}
