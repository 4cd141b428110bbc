namespace Game.Shop;

/// <summary>Binds the systems for special offers, in the order of an offer's life cycle.</summary>
public sealed class OfferSystemsInstaller : Installer
{
    public override void InstallBindings()
    {
        Container.Bind<LoadOffersSystem>();
        Container.Bind<RestorePurchasedOffersSystem>();
        Container.Bind<CreateOfferCommandSystem>();
        Container.Bind<ActiveOffersSystem>();
        Container.Bind<InactiveOffersWithLowPrioritySystem>();
        Container.Bind<ShowOfferSystem>();
        Container.Bind<ClosedOfferSystem>();
        Container.Bind<OfferTimerSystem>();
        Container.Bind<PurchasedOfferSystem>();
        Container.Bind<DestroyedOfferSystem>();
    }
}
