namespace Game.Goods;

/// <summary>Bindings for the player's currencies, and for the loot items that represent them in the level.</summary>
public sealed class GoodsInstaller : Installer
{
    public override void InstallBindings()
    {
        Container.Bind<GoodsInTransit>();
        Container.Bind<CurrencyController>().Eager();
        Container.Bind<CurrencyFlights>();
        Container.Bind<CounterFlights>();
        Container.Bind<LootWorld>();
        Container.Bind<LootAnimationFactory>().Eager();
        Container.Bind<HeroDelivery>();
        Container.Bind<DeliveryOptions>();
        Container.Bind<GoodsForTask>();
        Container.Bind<HeroCargo>().Eager();
    }
}
