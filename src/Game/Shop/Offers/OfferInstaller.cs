/*
 * Registers the saved states, helpers, product strategies and triggers with the container.
 */
using Game.Saves;

namespace Game.Shop;

/// <summary>Binds the services for special offers. Their systems are bound by <see cref="OfferSystemsInstaller"/>.</summary>
public sealed class OfferInstaller : Installer
{
    public override void InstallBindings()
    {
        Container.Bind<OffersState>();
        Container.Bind<PurchasesState>();
        Container.Bind<OfferUtils>();
        // Each strategy names the category it handles in its CategoryType.
        Container.Bind<CurrencyProductAccrueStrategy>();
        Container.Bind<ItemProductAccrueStrategy>();
        Container.Bind<SkinProductAccrueStrategy>();
        Container.Bind<LootCollectionProductAccrueStrategy>();
        Container.Bind<AccrueOfferService>();
        Container.Bind<OfferService>();
        Container.Bind<BuildingLevelOfferTrigger>().Eager();
        // This trigger works through the events it subscribes to in Initialize and has nothing for
        // others to call, so it can't wait until another class asks for it.
        Container.Bind<NoAdsShowFirstInterOfferTrigger>().Eager();
    }
}
