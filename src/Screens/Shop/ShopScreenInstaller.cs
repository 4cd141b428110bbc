/*
 * Registers the shop's view with its presenter, and the classes that fill its offers, packs,
 * chests and coins.
 */
namespace Game.UiViews;

public sealed class ShopScreenInstaller : ScreenInstaller
{
    public override void InstallBindings()
    {
        Container.Bind<OffersShopIconViewHandler>();
        Container.Bind<ShopPacks>();
        Container.Bind<ShopChests>();
        Container.Bind<ShopCoins>();
        Bind<UiShopView, UiShopViewPresenter>();
    }
}
