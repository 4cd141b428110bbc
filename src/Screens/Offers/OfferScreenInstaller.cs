/*
 * Registers the offer button and popup screens, with the OfferSales that both presenters receive.
 */
namespace Game.UiViews;

public sealed class OfferScreenInstaller : ScreenInstaller
{
    public override void InstallBindings()
    {
        Container.Bind<OfferSales>();
        Bind<UiOfferIconsView, UiOfferIconsPresenter>();
        Bind<UiOfferPopupContainerView, UiOfferPopupContainerPresenter>();
    }
}
