/*
 * Pairs the missions view with the presenter that drives it.
 */
namespace Game.UiViews;

public sealed class MissionScreenInstaller : ScreenInstaller
{
    public override void InstallBindings() => Bind<UiMissionsView, UiMissionsViewPresenter>();
}
