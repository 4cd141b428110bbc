/*
 * Fills the container of a level with what works on entities. InstallBindings makes one shared set
 * of contexts and binds its members, then BindSystems adds the hand-ordered systems and
 * BindGeneratedSystems the event and cleanup groups, and MainBootstrap and the command buffer come
 * last. The place of a binding is its place in the run, so moving a line can change behaviour
 * wherever a comment or an attribute relies on the order. One step acts at once instead of
 * binding: BindSystems marks the singleton entity in the buff context, so the contexts have to
 * exist by then.
 */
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
/// Binds the entity contexts of a level and its systems, which run in the order of their bindings. The order only matters to
/// those that declare it with <see cref="RunsAfterAttribute"/>, and where a comment says so.
/// </summary>
public sealed class GameEcsInstaller : Installer
{
    public override void InstallBindings()
    {
        var contexts = Contexts.CreateSharedInstance();
        // Each context is bound by its own type, so that a class can ask for just the one it works
        // on, as AttributeCleanupSystems does with AttributeContext.
        Container.Bind(contexts.Attribute);
        Container.Bind(contexts.Buff);
        Container.Bind(contexts.Game);
        Container.Bind(contexts.Offer);
        BindSystems(contexts);
        // Comes after BindSystems, so that the event groups stand behind the systems whose changes
        // they report.
        BindGeneratedSystems();
        // The whole set is only given to MainBootstrap. Other classes have to ask for a single
        // context.
        Container.Bind(contexts).OnlyFor<MainBootstrap>();
        Container.Bind<MainBootstrap>().Eager();
        Container.Bind<GameCommandBuffer>();
    }

    private void BindSystems(Contexts contexts)
    {
        // With hands each dispose system its context. Both precede the clearing step below, whose
        // being first is meant in relation to WorldObjectInitializeSystem.
        Container.Bind<ComponentDisposeSystem<GameEntity>>().With(contexts.Game);
        Container.Bind<ComponentDisposeSystem<OfferEntity>>().With(contexts.Offer);

        // Removes objects that the player has destroyed earlier. It is first, so that they don't get an entity, which
        // missions would choose as a target.
        Container.Bind<ClearSaveDestroyedMapGuidSystem>();
        // Has to stay behind ClearSaveDestroyedMapGuidSystem, or objects destroyed in an earlier
        // run would still get their entities.
        Container.Bind<WorldObjectInitializeSystem>();

        // Set up the objects that get a role.
        Container.Bind<RwBotHiringAddedReactiveSystem>();
        Container.Bind<UpgradeTriggerZoneInitializeSystem>();
        Container.Bind<ProduceZoneAddedReactiveSystem>();
        Container.Bind<ForgeZoneAddedReactiveSystem>();
        Container.Bind<BuildTriggerZoneAddedReactiveSystem>();
        Container.Bind<UpgradeTriggerZoneAddedReactiveSystem>();
        Container.Bind<BuildTargetAddedReactiveSystem>();
        Container.Bind<ProductionCurrencyAddedReactiveSystem>();
        Container.Bind<ResourceRecipesAddedReactiveSystem>();
        Container.Bind<ProductionCharacterAddedReactiveSystem>();
        Container.Bind<ProductionAdvanceCharacterAddedReactiveSystem>();
        Container.Bind<ProductionResourcesBotAddedReactiveSystem>();
        Container.Bind<ProductionTradeBotAddedReactiveSystem>();
        Container.Bind<ProductionCounterTradeBotSystem>();
        Container.Bind<ProductionSellerBotAddedReactiveSystem>();
        Container.Bind<ProductionTransporterBotAddedReactiveSystem>();
        Container.Bind<ResourceExchangerAddedReactiveSystem>();
        Container.Bind<BuildingCharacterUpgradeAddedReactiveSystem>();
        Container.Bind<TownHallAddedReactiveSystem>();
        Container.Bind<UnitUpgradeAddedReactiveSystem>();
        Container.Bind<BallistaAddedReactiveSystem>();
        Container.Bind<CollectionZoneAddedReactiveSystem>();
        Container.Bind<TradeTentAddedReactiveSystem>();
        Container.Bind<ResourcesDisposeAddedReactiveSystem>();
        Container.Bind<RwCardAddedReactiveSystem>();
        Container.Bind<RwChestAddedReactiveSystem>();
        Container.Bind<WarehouseAddedReactiveSystem>();
        Container.Bind<HireRecruitsAddedReactiveSystem>();
        Container.Bind<RwWeaponAddedReactiveSystem>();
        Container.Bind<UnlockBuildingByDestroyResourcesSystem>();
        Container.Bind<DestroyWhenPlayerStayTimeSystem>();
        Container.Bind<DynamicCameraZoneSystem>();
        Container.Bind<CurrenciesExchangeSystem>();
        Container.Bind<AttributeInitializeSystem>();
        Container.Bind<ViewsAddedReactiveSystem>();
        Container.Bind<OverrideInteractiveObjectsAddedReactiveSystem>();
        Container.Bind<CounterAddedReactiveSystem>();
        Container.Bind<ResourcesDestroyByLevelUpAddedReactiveSystem>();

        // Run in every frame.
        Container.Bind<ProductionCharacterExecuteSystem>();
        Container.Bind<ProductionAdvanceCharacterExecuteSystem>();
        Container.Bind<ProductionCurrencyExecuteSystem>();
        Container.Bind<BuildingAttackExecuteSystem>();
        Container.Bind<ResourceRecipesExecuteSystem>();
        Container.Bind<BallistaExecuteSystem>();
        Container.Bind<SquadRepairExecuteSystem>();
        Container.Bind<CollectionZoneExecuteSystem>();
        Container.Bind<CharacterResourceHarvestBotExecuteSystem>();

        // Objects that have been destroyed.
        Container.Bind<DropItemOnDestroySystem>();
        Container.Bind<GiveItemOnDestroySystem>();

        // Creates the entity that holds the listeners to all buffs.
        contexts.Buff.IsSingleton = true;

        // The entity with the listeners is there before any of these systems runs, since it is
        // made during installation.
        Container.Bind<ApplyBuffSystem>();
        Container.Bind<ExecuteBuffSystem>();
        Container.Bind<RemoveBuffSystem>();
        Container.Bind<StoreBuffSystem>();
        // The offer systems take their place in the order here, between the buff systems and the
        // two bindings below.
        Container.Install(new OfferSystemsInstaller());

        Container.Bind<SaveDestroyedMapGuidSystem>();
        Container.Bind<BuildTargetRemovedReactiveSystem>();
    }

    private void BindGeneratedSystems()
    {
        // Event groups stand ahead of cleanup groups. BuffCleanupSystems destroys the buffs marked
        // as destroyed, so listeners have to be told before that.
        Container.Bind<GameEventSystems>();
        Container.Bind<BuffEventSystems>();
        Container.Bind<OfferEventSystems>();
        Container.Bind<GameCleanupSystems>();
        Container.Bind<OfferCleanupSystems>();
        Container.Bind<BuffCleanupSystems>();
        Container.Bind<AttributeCleanupSystems>();
    }
}
