using Engine.Composition;

namespace Game.Shop;

/// <summary>What can be had in the shop.</summary>
public sealed class ShopInstaller : Installer
{
    public override void InstallBindings()
    {
        Container.Bind<ShopChestController>().Eager();
        Container.Bind<ChestOpening>();
        Container.Bind<CoinSales>();
        Container.Bind<IconsService>();
        Container.Bind<PurchaseController>().Eager();
    }
}
