/*
 * Registers the services for goods with the container, some of them marked Eager. LootStack and
 * LootMotion hold the state of a single unit or item, so they aren't bound here.
 */
using Engine.Composition;
using Game.Guide;
using Game.Harvest;
using Game.Rewards;
using Game.Trade;
using Game.Workshops;
using Game.World;

namespace Game.Goods;

/// <summary>Goods that lie about, fly and are counted.</summary>
public sealed class LootInstaller : Installer
{
    public override void InstallBindings()
    {
        Container.Bind<GoodsUnderway>();
        Container.Bind<CurrencyController>().Eager();
        Container.Bind<CurrencyFlights>();
        Container.Bind<CounterFlights>();
        // Its constructor also needs the pool, camera, character and battle services, which other
        // bindings have to supply.
        Container.Bind<LootWorld>();
        Container.Bind<LootAnimationFactory>().Eager();
        Container.Bind<CollectedResourceController>().Eager();
        Container.Bind<LootCollectionsProvider>();
        Container.Bind<SceneResourceController>().Eager();
        Container.Bind<ResourceTargetProvider>();
        Container.Bind<NextCoins>();
        Container.Bind<PiledGoods>();
        Container.Bind<MissingResourceOffers>();
        Container.Bind<ExchangeService>();
    }
}
