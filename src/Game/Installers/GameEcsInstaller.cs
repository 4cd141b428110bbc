/*
 * Binds the ECS contexts and the systems that work on them. InstallBindings creates the shared
 * contexts first and binds them one by one, then come the systems listed by hand, the event and
 * cleanup systems, and finally the bootstrap. Since the order of the Bind calls is the order of
 * execution, moving a line changes what a system finds when it runs. Systems that set up new
 * entities mostly stand before those that update them, and cleanup comes last.
 */
using Engine.Composition;
using Game.Ecs.Attribute;
using Game.Ecs.Buff;
using Game.EcsCore;
using Game.EcsCore.Systems;
using Game.Systems;
using Game.Systems.Ballista;
using Game.Systems.Buffs;
using Game.Systems.Buildings;
using Game.Systems.Combat;
using Game.Systems.Rewards;
using Game.Systems.WorldObjects;

namespace Game.Installers;

/// <summary>
/// The worlds of a level and their rules. The rules run in the order in which they stand here, and those that take the
/// description of the level or the saved game get them in this order.
/// </summary>
public sealed class GameEcsInstaller : Installer
{
    public override void InstallBindings()
    {
        // The bindings below all use this one instance, so that the systems and MainBootstrap work
        // on the same entities.
        var contexts = Contexts.CreateSharedInstance();
        Container.Bind(contexts.Attribute);
        Container.Bind(contexts.Buff);
        Container.Bind<BuffGroupUtils>();
        Container.Bind(contexts.Game);
        Container.Bind(contexts.Offer);
        BindSystems(contexts);
        // Has to stay after BindSystems, so that event and cleanup systems run when the other
        // systems have made their changes for the frame.
        BindGeneratedSystems();
        // The whole set is reserved for MainBootstrap. Other classes ask for the single context
        // they need.
        Container.Bind(contexts).OnlyFor<MainBootstrap>();
        Container.Bind<MainBootstrap>().Eager();
        Container.Bind<GameCommandBuffer>();
    }

    private void BindSystems(Contexts contexts)
    {
        // With passes the context that the system looks after, so the game and the offer context
        // each get their own instance.
        Container.Bind<ComponentDisposeSystem<GameEntity>>().With(contexts.Game);
        Container.Bind<ComponentDisposeSystem<OfferEntity>>().With(contexts.Offer);
        Container.Bind<ClearSaveDestroyedMapGuidSystem>();
        Container.Bind<WorldObjectInitializeSystem>();
        Container.Bind<UpgradeTriggerZoneInitializeSystem>();
        Container.Bind<BuildTriggerZoneAddedReactiveSystem>();
        Container.Bind<UpgradeTriggerZoneAddedReactiveSystem>();
        Container.Bind<BuildTargetAddedReactiveSystem>();
        Container.Bind<ProduceZoneAddedReactiveSystem>();
        Container.Bind<ProductionCharacterAddedReactiveSystem>();
        Container.Bind<ProductionAdvanceCharacterAddedReactiveSystem>();
        Container.Bind<HireRecruitsAddedReactiveSystem>();
        Container.Bind<RwWeaponAddedReactiveSystem>();
        Container.Bind<ForgeZoneAddedReactiveSystem>();
        Container.Bind<BallistaAddedReactiveSystem>();
        Container.Bind<ProductionResourcesBotAddedReactiveSystem>();
        Container.Bind<ProductionTradeBotAddedReactiveSystem>();
        Container.Bind<ProductionCounterTradeBotSystem>();
        Container.Bind<ProductionSellerBotAddedReactiveSystem>();
        Container.Bind<ProductionTransporterBotAddedReactiveSystem>();
        Container.Bind<TradeTentAddedReactiveSystem>();
        Container.Bind<CollectionZoneAddedReactiveSystem>();
        Container.Bind<ProductionCurrencyAddedReactiveSystem>();
        Container.Bind<ResourceRecipesAddedReactiveSystem>();
        Container.Bind<ResourcesDisposeAddedReactiveSystem>();
        Container.Bind<CounterAddedReactiveSystem>();
        Container.Bind<CurrenciesExchangeSystem>();
        Container.Bind<WarehouseAddedReactiveSystem>();
        Container.Bind<RwBotHiringAddedReactiveSystem>();
        Container.Bind<RwCardAddedReactiveSystem>();
        Container.Bind<RwChestAddedReactiveSystem>();
        Container.Bind<UnlockBuildingByDestroyResourcesSystem>();
        // Has to stay before SaveDestroyedMapGuidSystem, which is declared to run after it and
        // needs to see the destroyed entities in the same frame.
        Container.Bind<DestroyWhenPlayerStayTimeSystem>();
        // Execute systems follow the Added system of the same feature where there is one, for
        // example CollectionZoneExecuteSystem after CollectionZoneAddedReactiveSystem. That way a
        // new entity is connected before its first update.
        Container.Bind<ProductionCurrencyExecuteSystem>();
        Container.Bind<CollectionZoneExecuteSystem>();
        Container.Bind<DynamicCameraZoneSystem>();
        Container.Bind<AttributeInitializeSystem>();
        Container.Bind<ViewsAddedReactiveSystem>();
        Container.Bind<OverrideInteractiveObjectsAddedReactiveSystem>();
        Container.Bind<ResourcesDestroyByLevelUpAddedReactiveSystem>();
        Container.Bind<ProductionCharacterExecuteSystem>();
        Container.Bind<ProductionAdvanceCharacterExecuteSystem>();
        Container.Bind<SquadRepairExecuteSystem>();
        Container.Bind<BallistaExecuteSystem>();
        Container.Bind<BuildingAttackExecuteSystem>();
        Container.Bind<CharacterResourceHarvestBotExecuteSystem>();
        Container.Bind<ResourceRecipesExecuteSystem>();
        Container.Bind<DropItemOnDestroySystem>();
        Container.Bind<GiveItemOnDestroySystem>();
        // The position of this call counts as well: the offer systems take their place between
        // GiveItemOnDestroySystem and SaveDestroyedMapGuidSystem.
        Container.Install(new OfferSystemsInstaller());
        // Stands this late so that it also catches entities which the systems above have destroyed
        // in this frame. They are removed at its end, and their guids with them.
        Container.Bind<SaveDestroyedMapGuidSystem>();
        Container.Bind<BuildTargetRemovedReactiveSystem>();
        // A buff that begins in this frame also runs in it, and one that ends is undone at once.
        contexts.Buff.IsSingleton = true;
        Container.Bind<ApplyBuffSystem>();
        Container.Bind<RunBuffSystem>();
        Container.Bind<RemoveBuffSystem>();
        // Comes after the removal, so that buffs which ended in this frame are already gone when
        // it runs.
        Container.Bind<StoreBuffSystem>();
    }

    private void BindGeneratedSystems()
    {
        // Events come before cleanup, so that listeners hear of a change before the entities or
        // components concerned are removed. The attribute context has only a cleanup system here.
        Container.Bind<GameEventSystems>();
        Container.Bind<BuffEventSystems>();
        Container.Bind<OfferEventSystems>();
        Container.Bind<GameCleanupSystems>();
        Container.Bind<OfferCleanupSystems>();
        Container.Bind<BuffCleanupSystems>();
        Container.Bind<AttributeCleanupSystems>();
    }
}
