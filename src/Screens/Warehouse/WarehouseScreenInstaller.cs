/*
 * Pairs each of the two rewarded-keeps views with its presenter when the screen installs its
 * bindings.
 */
namespace Game.UiViews;

public sealed class WarehouseScreenInstaller : ScreenInstaller
{
    public override void InstallBindings()
    {
        Bind<UiRewardedKeepsButtonView, UiRewardedKeepsButtonViewPresenter>();
        Bind<UiRewardedKeepsView, UiRewardedKeepsViewPresenter>();
    }
}
