/*
 * Registers the popup for shortening a waiting time and the one for missing currency.
 */
namespace Game.UiViews;

public sealed class SpeedUpInstaller : ScreenInstaller
{
    public override void InstallBindings()
    {
        Bind<UiTimerSpeedUpPopupView, UiTimerSpeedUpPopupViewPresenter>();
        Bind<UiOfferNotEnoughView, UiOfferNotEnoughViewPresenter>();
    }
}
