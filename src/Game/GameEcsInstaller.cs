using Game.Battle;
using Game.Buffs;
using Game.Buildings;
using Game.Entities;
using Game.Harvest;
using Game.Rewards;
using Game.Shop;
using Game.Trade;
using Game.Upgrades;
using Game.Workshops;
using Game.World;

namespace Game;

/// <summary>
/// Binds the entity contexts of a level and its systems, grouped by feature. Systems run in the order of their bindings. The
/// order only matters to those that declare it with <see cref="RunsAfterAttribute"/>.
/// </summary>
public sealed class GameEcsInstaller : Installer
{
    public override void InstallBindings()
    {
        var contexts = Contexts.CreateSharedInstance();
        Container.Bind(contexts.Attribute);
        Container.Bind(contexts.Buff);
        Container.Bind(contexts.Game);
        Container.Bind(contexts.Offer);
        BindSystems(contexts);
        BindGeneratedSystems();
        Container.Bind(contexts).OnlyFor<MainBootstrap>();
        Container.Bind<MainBootstrap>().Eager();
        Container.Bind<GameCommandBuffer>();
    }

    private void BindSystems(Contexts contexts)
    {
        Container.Bind<ComponentDisposeSystem<GameEntity>>().With(contexts.Game);
        Container.Bind<ComponentDisposeSystem<OfferEntity>>().With(contexts.Offer);
        Container.Bind<ViewsAddedReactiveSystem>();

        // Removes objects that the player has destroyed earlier. It is first, so that they don't get an entity, which
        // missions would choose as a target.
        Container.Bind<ClearSaveDestroyedMapGuidSystem>();
        Container.Bind<WorldObjectInitializeSystem>();
        Container.Bind<DynamicCameraZoneSystem>();

        Container.Bind<UpgradeTriggerZoneInitializeSystem>();
        Container.Bind<BuildTriggerZoneAddedReactiveSystem>();
        Container.Bind<UpgradeTriggerZoneAddedReactiveSystem>();

        Container.Bind<TownHallAddedReactiveSystem>();
        Container.Bind<BuildingCharacterUpgradeAddedReactiveSystem>();
        Container.Bind<UnitUpgradeAddedReactiveSystem>();

        Container.Bind<RwBotHiringAddedReactiveSystem>();
        Container.Bind<RwCardAddedReactiveSystem>();
        Container.Bind<RwChestAddedReactiveSystem>();

        Container.Bind<ProductionCurrencyAddedReactiveSystem>();
        Container.Bind<ResourceRecipesAddedReactiveSystem>();
        Container.Bind<ProductionTransporterBotAddedReactiveSystem>();
        Container.Bind<CollectionZoneAddedReactiveSystem>();
        Container.Bind<WarehouseAddedReactiveSystem>();
        Container.Bind<ProductionCurrencyExecuteSystem>();
        Container.Bind<ResourceRecipesExecuteSystem>();
        Container.Bind<CollectionZoneExecuteSystem>();

        Container.Bind<ProductionTradeBotAddedReactiveSystem>();
        Container.Bind<ProductionCounterTradeBotSystem>();
        Container.Bind<ProductionSellerBotAddedReactiveSystem>();
        Container.Bind<TradeTentAddedReactiveSystem>();
        Container.Bind<ResourcesDisposeAddedReactiveSystem>();
        Container.Bind<CurrenciesExchangeSystem>();
        Container.Bind<ResourceExchangerAddedReactiveSystem>();
        Container.Bind<CounterAddedReactiveSystem>();

        Container.Bind<ProductionResourcesBotAddedReactiveSystem>();
        Container.Bind<UnlockBuildingByDestroyResourcesSystem>();
        Container.Bind<DestroyWhenPlayerStayTimeSystem>();
        Container.Bind<OverrideInteractiveObjectsAddedReactiveSystem>();
        Container.Bind<ResourcesDestroyByLevelUpAddedReactiveSystem>();
        Container.Bind<CharacterResourceHarvestBotExecuteSystem>();
        Container.Bind<DropItemOnDestroySystem>();
        Container.Bind<GiveItemOnDestroySystem>();
        Container.Bind<SaveDestroyedMapGuidSystem>();

        Container.Bind<ProduceZoneAddedReactiveSystem>();
        Container.Bind<ForgeZoneAddedReactiveSystem>();
        Container.Bind<BuildTargetAddedReactiveSystem>();
        Container.Bind<ProductionCharacterAddedReactiveSystem>();
        Container.Bind<ProductionAdvanceCharacterAddedReactiveSystem>();
        Container.Bind<BallistaAddedReactiveSystem>();
        Container.Bind<HireRecruitsAddedReactiveSystem>();
        Container.Bind<RwWeaponAddedReactiveSystem>();
        Container.Bind<ProductionCharacterExecuteSystem>();
        Container.Bind<ProductionAdvanceCharacterExecuteSystem>();
        Container.Bind<BuildingAttackExecuteSystem>();
        Container.Bind<BallistaExecuteSystem>();
        Container.Bind<SquadRepairExecuteSystem>();
        Container.Bind<BuildTargetRemovedReactiveSystem>();

        Container.Bind<AttributeInitializeSystem>();
        contexts.Buff.IsSingleton = true;
        Container.Bind<ApplyBuffSystem>();
        Container.Bind<RunBuffSystem>();
        Container.Bind<RemoveBuffSystem>();
        Container.Bind<StoreBuffSystem>();

        Container.Install(new OfferSystemsInstaller());
    }

    private void BindGeneratedSystems()
    {
        Container.Bind<GameEventSystems>();
        Container.Bind<BuffEventSystems>();
        Container.Bind<OfferEventSystems>();
        Container.Bind<GameCleanupSystems>();
        Container.Bind<OfferCleanupSystems>();
        Container.Bind<BuffCleanupSystems>();
        Container.Bind<AttributeCleanupSystems>();
    }
}
