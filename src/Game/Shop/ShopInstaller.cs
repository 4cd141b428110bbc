/*
 * Registers the shop's services in the container, with the store chosen by the settings.
 */
using Game.Online;

namespace Game.Shop;

/// <summary>Binds the services of the shop.</summary>
public sealed class ShopInstaller : Installer
{
    /// <summary>
    /// Has to be injected before InstallBindings runs, which reads it.
    /// </summary>
    [Inject]
    private readonly ServiceSettings _settings = null!;

    public override void InstallBindings()
    {
        // Only one of the two is bound, so the simulated payment windows appear only with
        // HasSamples.
        Container.Bind(_settings.HasSamples ? typeof(SampleStore) : typeof(LocalStore));
        Container.Bind<ShopChestController>().Eager();
        Container.Bind<ChestOpening>();
        Container.Bind<CoinSales>();
        Container.Bind<IconsService>();
        Container.Bind<PurchaseController>().Eager();
    }
}
