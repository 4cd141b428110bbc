namespace Game.Goods;

/// <summary>What the player owns, and how it flies, lies about and is carried.</summary>
public sealed class GoodsInstaller : Installer
{
    public override void InstallBindings()
    {
        Container.Bind<GoodsUnderway>();
        Container.Bind<CurrencyController>().Eager();
        Container.Bind<CurrencyFlights>();
        Container.Bind<CounterFlights>();
        Container.Bind<LootWorld>();
        Container.Bind<LootAnimationFactory>().Eager();
        Container.Bind<HeroDelivery>();
        Container.Bind<TakingZones>();
        Container.Bind<SpareGoods>();
        Container.Bind<TaskGoods>();
    }
}
