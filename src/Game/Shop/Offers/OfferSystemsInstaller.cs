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
        Container.Bind<RemoveWaitShowFromInactiveOfferSystem>();
        Container.Bind<ShowOfferSystem>();
        Container.Bind<RemoveNewFlagFromOfferSystem>();
        Container.Bind<OfferTimerSystem>();

        // The contents are given before the offer ends.
        Container.Bind<PurchasedOfferSystem>();
        Container.Bind<DestroyPurchasedOfferSystem>();
        Container.Bind<DestroyClosedOfferSystem>();
        Container.Bind<RemoveOfferStateSystem>();
        Container.Bind<ActiveOfferFromCategoryAfterDestroySystem>();
    }
}
