using Engine.Composition;
using Game.Goods;
using Game.Guide;
using Game.Rewards;
using Game.Tables;
using Game.Trade;
using Game.Workshops;

namespace Game.Buildings;

/// <summary>Buildings: what keeps them locked, how they are paid for, what they make and sell.</summary>
public sealed class BuildingInstaller : Installer
{
    public override void InstallBindings()
    {
        Container.Bind<BuildingsProvider>().Eager();
        Container.Bind<BuildingsController>().Eager();
        Container.Bind<UpgradeBuildingController>().Eager();
        Container.Bind<BuildingActionController>().Eager();
        Container.Bind<BuildingArrowNavigationController>().Eager();
        Container.Bind<UpgradeProvider>().Eager();
        Container.Bind<UnlockBuildingRuleMatcher>();
        foreach (var rule in Kinds.ClassesOf<IUnlockBuildingRule>())
            Container.Bind(rule);
        Container.Bind<BuildingUnlocker>();
        Container.Bind<BuildingProgress>();
        Container.Bind<BuildingRewards>();
        Container.Bind<CastleExpandShow>();
        Container.Bind<HeroDelivery>();
        Container.Bind<TaskGoods>();
        Container.Bind<StockRecords>();
        Container.Bind<CarrierDelivery>();
        Container.Bind<ShopSigns>();
        Container.Bind<RequiredLevelSigns>();
        // Builds and upgrades keep their money and their time apart.
        Container.Bind<ZonePayments>().Transient();
        Container.Bind<ConstructionTimer>().Transient();
        Container.Bind<PriceHelp>();
        Container.Bind<BuildCompletion>();
        Container.Bind<BuildingAnalytics>();
        Container.Bind<LevelPurchase>();
        Container.Bind<RatingRequests>().Eager();
        Container.Bind<WorkshopSpeed>();
        Container.Bind<RecipesService>();
        Container.Bind<Crafting>();
        Container.Bind<WarehouseCollection>();
        Container.Bind<StandardRwChestHandler>();
        Container.Bind<HarvestBoostRwChestHandler>();
        Container.Bind<ProductionSigns>();
        Container.Bind<UpgradeQueue>();
        Container.Bind<ShelfLayout>();
        Container.Bind<TraderOrders>();
        Container.Bind<CounterOrders>();
    }
}
