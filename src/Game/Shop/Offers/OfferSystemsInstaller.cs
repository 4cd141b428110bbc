namespace Game.Shop;

/// <summary>The life of an offer, step by step.</summary>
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
