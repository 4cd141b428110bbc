/*
 * Registers the handlers of both market pages and pairs the two exchange views with their
 * presenters.
 */
namespace Game.UiViews;

public sealed class ExchangeInstaller : ScreenInstaller
{
    public override void InstallBindings()
    {
        Container.Bind<SellExchangeTabViewHandler>();
        Container.Bind<BuyExchangeTabViewHandler>();
        Bind<UiExchangeView, UIExchangePresenter>();
        Bind<UiExchangePopupView, UiExchangePopupPresenter>();
    }
}
