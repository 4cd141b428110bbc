// Written by tools/EcsGen from components.txt: change it there.
#nullable enable
using Engine.Cameras;
using Engine.Entities;
using Engine.Physics;
using Engine.Scenes;
using Game.Battle;
using Game.Buildings;
using Game.Components.Buildings;
using Game.Components.Characters;
using Game.Effects;
using Game.Entities;
using Game.Equipment;
using Game.Harvest;
using Game.Rewards;
using Game.Trade;
using Game.Ui;
using Game.Units;
using Game.Upgrades;
using Game.Workshops;
using Game.World;

public sealed class GameEntity(EntityId id) : Entity(id), IDestroyedEntity
{
    public static readonly DestroyedComponent DestroyedComponent = new();
    public static readonly PlayerComponent PlayerComponent = new();

    public BallistaComponent Ballista =>
        (BallistaComponent)GetComponent(GameComponentsLookup.Ballista);

    public bool HasBallista => HasComponent(GameComponentsLookup.Ballista);

    public void AddBallista(OcBallista newData)
    {
        var component = CreateComponent<BallistaComponent>(GameComponentsLookup.Ballista);
        component.Data = newData;
        AddComponent(GameComponentsLookup.Ballista, component);
    }

    public BuildingAttackComponent BuildingAttack =>
        (BuildingAttackComponent)GetComponent(GameComponentsLookup.BuildingAttack);

    public bool HasBuildingAttack => HasComponent(GameComponentsLookup.BuildingAttack);

    public void AddBuildingAttack(OcBuildingAttack newData, float newAttackTimer)
    {
        var component = CreateComponent<BuildingAttackComponent>(GameComponentsLookup.BuildingAttack);
        component.Data = newData;
        component.AttackTimer = newAttackTimer;
        AddComponent(GameComponentsLookup.BuildingAttack, component);
    }

    public BuildingCharacterLevelComponent BuildingCharacterLevel =>
        (BuildingCharacterLevelComponent)GetComponent(GameComponentsLookup.BuildingCharacterLevel);

    public bool HasBuildingCharacterLevel => HasComponent(GameComponentsLookup.BuildingCharacterLevel);

    public void AddBuildingCharacterLevel(OcBuildingCharacterLevel newData)
    {
        var component = CreateComponent<BuildingCharacterLevelComponent>(GameComponentsLookup.BuildingCharacterLevel);
        component.Data = newData;
        AddComponent(GameComponentsLookup.BuildingCharacterLevel, component);
    }

    public BuildingCharacterUpgradeComponent BuildingCharacterUpgrade =>
        (BuildingCharacterUpgradeComponent)GetComponent(GameComponentsLookup.BuildingCharacterUpgrade);

    public bool HasBuildingCharacterUpgrade => HasComponent(GameComponentsLookup.BuildingCharacterUpgrade);

    public void AddBuildingCharacterUpgrade(OcCharacterUpgrade newData)
    {
        var component = CreateComponent<BuildingCharacterUpgradeComponent>(GameComponentsLookup.BuildingCharacterUpgrade);
        component.Data = newData;
        AddComponent(GameComponentsLookup.BuildingCharacterUpgrade, component);
    }

    public BuildingCollectionZoneComponent BuildingCollectionZone =>
        (BuildingCollectionZoneComponent)GetComponent(GameComponentsLookup.BuildingCollectionZone);

    public bool HasBuildingCollectionZone => HasComponent(GameComponentsLookup.BuildingCollectionZone);

    public void AddBuildingCollectionZone(OcCollectionZone newData)
    {
        var component = CreateComponent<BuildingCollectionZoneComponent>(GameComponentsLookup.BuildingCollectionZone);
        component.Data = newData;
        AddComponent(GameComponentsLookup.BuildingCollectionZone, component);
    }

    public BuildingInfoComponent BuildingInfo =>
        (BuildingInfoComponent)GetComponent(GameComponentsLookup.BuildingInfo);

    public bool HasBuildingInfo => HasComponent(GameComponentsLookup.BuildingInfo);

    public void AddBuildingInfo(OcBuildingInfo newData)
    {
        var component = CreateComponent<BuildingInfoComponent>(GameComponentsLookup.BuildingInfo);
        component.Data = newData;
        AddComponent(GameComponentsLookup.BuildingInfo, component);
    }

    public BuildingSquadRepair BuildingSquadRepair =>
        (BuildingSquadRepair)GetComponent(GameComponentsLookup.BuildingSquadRepair);

    public bool HasBuildingSquadRepair => HasComponent(GameComponentsLookup.BuildingSquadRepair);

    public void AddBuildingSquadRepair(OcSquadRepair newData)
    {
        var component = CreateComponent<BuildingSquadRepair>(GameComponentsLookup.BuildingSquadRepair);
        component.Data = newData;
        AddComponent(GameComponentsLookup.BuildingSquadRepair, component);
    }

    public BuildingTargetComponent BuildingTarget =>
        (BuildingTargetComponent)GetComponent(GameComponentsLookup.BuildingTarget);

    public bool HasBuildingTarget => HasComponent(GameComponentsLookup.BuildingTarget);

    public void AddBuildingTarget(OcBuildingTarget newData)
    {
        var component = CreateComponent<BuildingTargetComponent>(GameComponentsLookup.BuildingTarget);
        component.Data = newData;
        AddComponent(GameComponentsLookup.BuildingTarget, component);
    }

    public BuildingViewComponent BuildingView =>
        (BuildingViewComponent)GetComponent(GameComponentsLookup.BuildingView);

    public bool HasBuildingView => HasComponent(GameComponentsLookup.BuildingView);

    public void AddBuildingView(BuildingView newBuildingView)
    {
        var component = CreateComponent<BuildingViewComponent>(GameComponentsLookup.BuildingView);
        component.BuildingView = newBuildingView;
        AddComponent(GameComponentsLookup.BuildingView, component);
    }

    public BuildingWeaponSelectorComponent BuildingWeaponSelector =>
        (BuildingWeaponSelectorComponent)GetComponent(GameComponentsLookup.BuildingWeaponSelector);

    public bool HasBuildingWeaponSelector => HasComponent(GameComponentsLookup.BuildingWeaponSelector);

    public void AddBuildingWeaponSelector(OcWeaponSelector newData)
    {
        var component = CreateComponent<BuildingWeaponSelectorComponent>(GameComponentsLookup.BuildingWeaponSelector);
        component.Data = newData;
        AddComponent(GameComponentsLookup.BuildingWeaponSelector, component);
    }

    public BuildTriggerComponent BuildTrigger =>
        (BuildTriggerComponent)GetComponent(GameComponentsLookup.BuildTrigger);

    public bool HasBuildTrigger => HasComponent(GameComponentsLookup.BuildTrigger);

    public void AddBuildTrigger(OcBuildTrigger newData)
    {
        var component = CreateComponent<BuildTriggerComponent>(GameComponentsLookup.BuildTrigger);
        component.Data = newData;
        AddComponent(GameComponentsLookup.BuildTrigger, component);
    }

    public CashierComponent Cashier =>
        (CashierComponent)GetComponent(GameComponentsLookup.Cashier);

    public bool HasCashier => HasComponent(GameComponentsLookup.Cashier);

    public void AddCashier(OcCashier newData)
    {
        var component = CreateComponent<CashierComponent>(GameComponentsLookup.Cashier);
        component.Data = newData;
        AddComponent(GameComponentsLookup.Cashier, component);
    }

    public CastleComponent Castle =>
        (CastleComponent)GetComponent(GameComponentsLookup.Castle);

    public bool HasCastle => HasComponent(GameComponentsLookup.Castle);

    public void AddCastle(OcCastle newData)
    {
        var component = CreateComponent<CastleComponent>(GameComponentsLookup.Castle);
        component.Data = newData;
        AddComponent(GameComponentsLookup.Castle, component);
    }

    public CastleExpandMainComponent CastleExpandMain =>
        (CastleExpandMainComponent)GetComponent(GameComponentsLookup.CastleExpandMain);

    public bool HasCastleExpandMain => HasComponent(GameComponentsLookup.CastleExpandMain);

    public void AddCastleExpandMain(OcCastleExpandMain newData)
    {
        var component = CreateComponent<CastleExpandMainComponent>(GameComponentsLookup.CastleExpandMain);
        component.Data = newData;
        AddComponent(GameComponentsLookup.CastleExpandMain, component);
    }

    public CastleMainLevelComponent CastleMainLevel =>
        (CastleMainLevelComponent)GetComponent(GameComponentsLookup.CastleMainLevel);

    public bool HasCastleMainLevel => HasComponent(GameComponentsLookup.CastleMainLevel);

    public void AddCastleMainLevel(OcCastleMainLevel newData)
    {
        var component = CreateComponent<CastleMainLevelComponent>(GameComponentsLookup.CastleMainLevel);
        component.Data = newData;
        AddComponent(GameComponentsLookup.CastleMainLevel, component);
    }

    public CounterComponent Counter =>
        (CounterComponent)GetComponent(GameComponentsLookup.Counter);

    public bool HasCounter => HasComponent(GameComponentsLookup.Counter);

    public void AddCounter(OcCounter newData)
    {
        var component = CreateComponent<CounterComponent>(GameComponentsLookup.Counter);
        component.Data = newData;
        AddComponent(GameComponentsLookup.Counter, component);
    }

    public ForgeZoneComponent ForgeZone =>
        (ForgeZoneComponent)GetComponent(GameComponentsLookup.ForgeZone);

    public bool HasForgeZone => HasComponent(GameComponentsLookup.ForgeZone);

    public void AddForgeZone(OcForgeZone newData, bool newCanProduce)
    {
        var component = CreateComponent<ForgeZoneComponent>(GameComponentsLookup.ForgeZone);
        component.Data = newData;
        component.CanProduce = newCanProduce;
        AddComponent(GameComponentsLookup.ForgeZone, component);
    }

    public HireRecruitsComponent HireRecruits =>
        (HireRecruitsComponent)GetComponent(GameComponentsLookup.HireRecruits);

    public bool HasHireRecruits => HasComponent(GameComponentsLookup.HireRecruits);

    public void AddHireRecruits(OcHireRecruits newData)
    {
        var component = CreateComponent<HireRecruitsComponent>(GameComponentsLookup.HireRecruits);
        component.Data = newData;
        AddComponent(GameComponentsLookup.HireRecruits, component);
    }

    public InteractiveObjectExtendProcessComponent InteractiveObjectExtendProcess =>
        (InteractiveObjectExtendProcessComponent)GetComponent(GameComponentsLookup.InteractiveObjectExtendProcess);

    public bool HasInteractiveObjectExtendProcess => HasComponent(GameComponentsLookup.InteractiveObjectExtendProcess);

    public void AddInteractiveObjectExtendProcess(InteractiveObjectExtendProcess newData)
    {
        var component = CreateComponent<InteractiveObjectExtendProcessComponent>(GameComponentsLookup.InteractiveObjectExtendProcess);
        component.Data = newData;
        AddComponent(GameComponentsLookup.InteractiveObjectExtendProcess, component);
    }

    public OpenIslandComponent OpenIsland =>
        (OpenIslandComponent)GetComponent(GameComponentsLookup.OpenIsland);

    public bool HasOpenIsland => HasComponent(GameComponentsLookup.OpenIsland);

    public void AddOpenIsland(OcOpenIsland newData)
    {
        var component = CreateComponent<OpenIslandComponent>(GameComponentsLookup.OpenIsland);
        component.Data = newData;
        AddComponent(GameComponentsLookup.OpenIsland, component);
    }

    public OverrideInteractiveObjectsComponent OverrideInteractiveObjects =>
        (OverrideInteractiveObjectsComponent)GetComponent(GameComponentsLookup.OverrideInteractiveObjects);

    public bool HasOverrideInteractiveObjects => HasComponent(GameComponentsLookup.OverrideInteractiveObjects);

    public void AddOverrideInteractiveObjects(OcOverrideInteractiveObjects newData)
    {
        var component = CreateComponent<OverrideInteractiveObjectsComponent>(GameComponentsLookup.OverrideInteractiveObjects);
        component.Data = newData;
        AddComponent(GameComponentsLookup.OverrideInteractiveObjects, component);
    }

    public ProduceZoneComponent ProduceZone =>
        (ProduceZoneComponent)GetComponent(GameComponentsLookup.ProduceZone);

    public bool HasProduceZone => HasComponent(GameComponentsLookup.ProduceZone);

    public void AddProduceZone(OcProduce newData)
    {
        var component = CreateComponent<ProduceZoneComponent>(GameComponentsLookup.ProduceZone);
        component.Data = newData;
        AddComponent(GameComponentsLookup.ProduceZone, component);
    }

    public ProductionAdvancedCharacterComponent ProductionAdvancedCharacter =>
        (ProductionAdvancedCharacterComponent)GetComponent(GameComponentsLookup.ProductionAdvancedCharacter);

    public bool HasProductionAdvancedCharacter => HasComponent(GameComponentsLookup.ProductionAdvancedCharacter);

    public void AddProductionAdvancedCharacter(OcProductionAdvancedCharacter newData, int newQueueProduction, bool newCanProduce, bool newIsInProduceProcess, float newProductionTimer)
    {
        var component = CreateComponent<ProductionAdvancedCharacterComponent>(GameComponentsLookup.ProductionAdvancedCharacter);
        component.Data = newData;
        component.QueueProduction = newQueueProduction;
        component.CanProduce = newCanProduce;
        component.IsInProduceProcess = newIsInProduceProcess;
        component.ProductionTimer = newProductionTimer;
        AddComponent(GameComponentsLookup.ProductionAdvancedCharacter, component);
    }

    public ProductionCharacterComponent ProductionCharacter =>
        (ProductionCharacterComponent)GetComponent(GameComponentsLookup.ProductionCharacter);

    public bool HasProductionCharacter => HasComponent(GameComponentsLookup.ProductionCharacter);

    public void AddProductionCharacter(OcProductionCharacter newData, int newQueueProduction, bool newCanProduce, bool newIsInProduceProcess, float newProductionTimer)
    {
        var component = CreateComponent<ProductionCharacterComponent>(GameComponentsLookup.ProductionCharacter);
        component.Data = newData;
        component.QueueProduction = newQueueProduction;
        component.CanProduce = newCanProduce;
        component.IsInProduceProcess = newIsInProduceProcess;
        component.ProductionTimer = newProductionTimer;
        AddComponent(GameComponentsLookup.ProductionCharacter, component);
    }

    public ProductionCounterTraderBotComponent ProductionCounterTraderBot =>
        (ProductionCounterTraderBotComponent)GetComponent(GameComponentsLookup.ProductionCounterTraderBot);

    public bool HasProductionCounterTraderBot => HasComponent(GameComponentsLookup.ProductionCounterTraderBot);

    public void AddProductionCounterTraderBot(OcProductionCounterTraderBot newData)
    {
        var component = CreateComponent<ProductionCounterTraderBotComponent>(GameComponentsLookup.ProductionCounterTraderBot);
        component.Data = newData;
        AddComponent(GameComponentsLookup.ProductionCounterTraderBot, component);
    }

    public ProductionCurrencyComponent ProductionCurrency =>
        (ProductionCurrencyComponent)GetComponent(GameComponentsLookup.ProductionCurrency);

    public bool HasProductionCurrency => HasComponent(GameComponentsLookup.ProductionCurrency);

    public void AddProductionCurrency(OcProductionCurrency newData, float newAccumulatedTime, Collider? newCollider)
    {
        var component = CreateComponent<ProductionCurrencyComponent>(GameComponentsLookup.ProductionCurrency);
        component.Data = newData;
        component.AccumulatedTime = newAccumulatedTime;
        component.Collider = newCollider;
        AddComponent(GameComponentsLookup.ProductionCurrency, component);
    }

    public ProductionResourcesBotComponent ProductionResourcesBot =>
        (ProductionResourcesBotComponent)GetComponent(GameComponentsLookup.ProductionResourcesBot);

    public bool HasProductionResourcesBot => HasComponent(GameComponentsLookup.ProductionResourcesBot);

    public void AddProductionResourcesBot(OcProductionResourcesBot newData)
    {
        var component = CreateComponent<ProductionResourcesBotComponent>(GameComponentsLookup.ProductionResourcesBot);
        component.Data = newData;
        AddComponent(GameComponentsLookup.ProductionResourcesBot, component);
    }

    public ProductionResourcesTransportBotComponent ProductionResourcesTransportBot =>
        (ProductionResourcesTransportBotComponent)GetComponent(GameComponentsLookup.ProductionResourcesTransportBot);

    public bool HasProductionResourcesTransportBot => HasComponent(GameComponentsLookup.ProductionResourcesTransportBot);

    public void AddProductionResourcesTransportBot(OcProductionTransporterBot newData)
    {
        var component = CreateComponent<ProductionResourcesTransportBotComponent>(GameComponentsLookup.ProductionResourcesTransportBot);
        component.Data = newData;
        AddComponent(GameComponentsLookup.ProductionResourcesTransportBot, component);
    }

    public ProductionSellerBotComponent ProductionSellerBot =>
        (ProductionSellerBotComponent)GetComponent(GameComponentsLookup.ProductionSellerBot);

    public bool HasProductionSellerBot => HasComponent(GameComponentsLookup.ProductionSellerBot);

    public void AddProductionSellerBot(OcProductionSellerBot newData)
    {
        var component = CreateComponent<ProductionSellerBotComponent>(GameComponentsLookup.ProductionSellerBot);
        component.Data = newData;
        AddComponent(GameComponentsLookup.ProductionSellerBot, component);
    }

    public ProductionTraderBotComponent ProductionTraderBot =>
        (ProductionTraderBotComponent)GetComponent(GameComponentsLookup.ProductionTraderBot);

    public bool HasProductionTraderBot => HasComponent(GameComponentsLookup.ProductionTraderBot);

    public void AddProductionTraderBot(OcProductionTraderBot newData)
    {
        var component = CreateComponent<ProductionTraderBotComponent>(GameComponentsLookup.ProductionTraderBot);
        component.Data = newData;
        AddComponent(GameComponentsLookup.ProductionTraderBot, component);
    }

    public ResourceConverterComponent ResourceConverter =>
        (ResourceConverterComponent)GetComponent(GameComponentsLookup.ResourceConverter);

    public bool HasResourceConverter => HasComponent(GameComponentsLookup.ResourceConverter);

    public void AddResourceConverter(OcResourceConverter newData)
    {
        var component = CreateComponent<ResourceConverterComponent>(GameComponentsLookup.ResourceConverter);
        component.Data = newData;
        AddComponent(GameComponentsLookup.ResourceConverter, component);
    }

    public ResourceExchangerComponent ResourceExchanger =>
        (ResourceExchangerComponent)GetComponent(GameComponentsLookup.ResourceExchanger);

    public bool HasResourceExchanger => HasComponent(GameComponentsLookup.ResourceExchanger);

    public void AddResourceExchanger(OcResourceExchanger newData)
    {
        var component = CreateComponent<ResourceExchangerComponent>(GameComponentsLookup.ResourceExchanger);
        component.Data = newData;
        AddComponent(GameComponentsLookup.ResourceExchanger, component);
    }

    public ResourceRecipesComponent ResourceRecipes =>
        (ResourceRecipesComponent)GetComponent(GameComponentsLookup.ResourceRecipes);

    public bool HasResourceRecipes => HasComponent(GameComponentsLookup.ResourceRecipes);

    public void AddResourceRecipes(OcResourceRecipes newData)
    {
        var component = CreateComponent<ResourceRecipesComponent>(GameComponentsLookup.ResourceRecipes);
        component.Data = newData;
        AddComponent(GameComponentsLookup.ResourceRecipes, component);
    }

    public ResourcesDestroyByLevelUpComponent ResourcesDestroyByLevelUp =>
        (ResourcesDestroyByLevelUpComponent)GetComponent(GameComponentsLookup.ResourcesDestroyByLevelUp);

    public bool HasResourcesDestroyByLevelUp => HasComponent(GameComponentsLookup.ResourcesDestroyByLevelUp);

    public void AddResourcesDestroyByLevelUp(OcResourcesDestroyByLevelUp newData)
    {
        var component = CreateComponent<ResourcesDestroyByLevelUpComponent>(GameComponentsLookup.ResourcesDestroyByLevelUp);
        component.Data = newData;
        AddComponent(GameComponentsLookup.ResourcesDestroyByLevelUp, component);
    }

    public ResourcesDisposeComponent ResourcesDispose =>
        (ResourcesDisposeComponent)GetComponent(GameComponentsLookup.ResourcesDispose);

    public bool HasResourcesDispose => HasComponent(GameComponentsLookup.ResourcesDispose);

    public void AddResourcesDispose(OcResourcesDispose newData)
    {
        var component = CreateComponent<ResourcesDisposeComponent>(GameComponentsLookup.ResourcesDispose);
        component.Data = newData;
        AddComponent(GameComponentsLookup.ResourcesDispose, component);
    }

    public RwBotHiringComponent RwBotHiring =>
        (RwBotHiringComponent)GetComponent(GameComponentsLookup.RwBotHiring);

    public bool HasRwBotHiring => HasComponent(GameComponentsLookup.RwBotHiring);

    public void AddRwBotHiring(OcRwBotHiring newData)
    {
        var component = CreateComponent<RwBotHiringComponent>(GameComponentsLookup.RwBotHiring);
        component.Data = newData;
        AddComponent(GameComponentsLookup.RwBotHiring, component);
    }

    public RwCardComponent RwCard =>
        (RwCardComponent)GetComponent(GameComponentsLookup.RwCard);

    public bool HasRwCard => HasComponent(GameComponentsLookup.RwCard);

    public void AddRwCard(OcRwCard newData)
    {
        var component = CreateComponent<RwCardComponent>(GameComponentsLookup.RwCard);
        component.Data = newData;
        AddComponent(GameComponentsLookup.RwCard, component);
    }

    public RwChestComponent RwChest =>
        (RwChestComponent)GetComponent(GameComponentsLookup.RwChest);

    public bool HasRwChest => HasComponent(GameComponentsLookup.RwChest);

    public void AddRwChest(OcRwChest newData)
    {
        var component = CreateComponent<RwChestComponent>(GameComponentsLookup.RwChest);
        component.Data = newData;
        AddComponent(GameComponentsLookup.RwChest, component);
    }

    public RwWeaponComponent RwWeapon =>
        (RwWeaponComponent)GetComponent(GameComponentsLookup.RwWeapon);

    public bool HasRwWeapon => HasComponent(GameComponentsLookup.RwWeapon);

    public void AddRwWeapon(OcRwWeapon newData)
    {
        var component = CreateComponent<RwWeaponComponent>(GameComponentsLookup.RwWeapon);
        component.Data = newData;
        AddComponent(GameComponentsLookup.RwWeapon, component);
    }

    public SetBotAllowedResourcesFromBuildingLevelComponent SetBotAllowedResourcesFromBuildingLevel =>
        (SetBotAllowedResourcesFromBuildingLevelComponent)GetComponent(GameComponentsLookup.SetBotAllowedResourcesFromBuildingLevel);

    public bool HasSetBotAllowedResourcesFromBuildingLevel => HasComponent(GameComponentsLookup.SetBotAllowedResourcesFromBuildingLevel);

    public void AddSetBotAllowedResourcesFromBuildingLevel(OcSetBotAllowedResourcesFromBuildingLevel newData)
    {
        var component = CreateComponent<SetBotAllowedResourcesFromBuildingLevelComponent>(GameComponentsLookup.SetBotAllowedResourcesFromBuildingLevel);
        component.Data = newData;
        AddComponent(GameComponentsLookup.SetBotAllowedResourcesFromBuildingLevel, component);
    }

    public SetBotDamageFromBuildingLevelComponent SetBotDamageFromBuildingLevel =>
        (SetBotDamageFromBuildingLevelComponent)GetComponent(GameComponentsLookup.SetBotDamageFromBuildingLevel);

    public bool HasSetBotDamageFromBuildingLevel => HasComponent(GameComponentsLookup.SetBotDamageFromBuildingLevel);

    public void AddSetBotDamageFromBuildingLevel(OcSetBotDamageFromBuildingLevel newData)
    {
        var component = CreateComponent<SetBotDamageFromBuildingLevelComponent>(GameComponentsLookup.SetBotDamageFromBuildingLevel);
        component.Data = newData;
        AddComponent(GameComponentsLookup.SetBotDamageFromBuildingLevel, component);
    }

    public SetBotPurchaseMultFromBuildingLevelComponent SetBotPurchaseMultFromBuildingLevel =>
        (SetBotPurchaseMultFromBuildingLevelComponent)GetComponent(GameComponentsLookup.SetBotPurchaseMultFromBuildingLevel);

    public bool HasSetBotPurchaseMultFromBuildingLevel => HasComponent(GameComponentsLookup.SetBotPurchaseMultFromBuildingLevel);

    public void AddSetBotPurchaseMultFromBuildingLevel(OcSetBotPurchaseMultFromBuildingLevel newData)
    {
        var component = CreateComponent<SetBotPurchaseMultFromBuildingLevelComponent>(GameComponentsLookup.SetBotPurchaseMultFromBuildingLevel);
        component.Data = newData;
        AddComponent(GameComponentsLookup.SetBotPurchaseMultFromBuildingLevel, component);
    }

    public TownHallComponent TownHall =>
        (TownHallComponent)GetComponent(GameComponentsLookup.TownHall);

    public bool HasTownHall => HasComponent(GameComponentsLookup.TownHall);

    public void AddTownHall(OcTownHall newData)
    {
        var component = CreateComponent<TownHallComponent>(GameComponentsLookup.TownHall);
        component.Data = newData;
        AddComponent(GameComponentsLookup.TownHall, component);
    }

    public TradeTentComponent TradeTent =>
        (TradeTentComponent)GetComponent(GameComponentsLookup.TradeTent);

    public bool HasTradeTent => HasComponent(GameComponentsLookup.TradeTent);

    public void AddTradeTent(OcTradeTent newData)
    {
        var component = CreateComponent<TradeTentComponent>(GameComponentsLookup.TradeTent);
        component.Data = newData;
        AddComponent(GameComponentsLookup.TradeTent, component);
    }

    public UnitUpgradeComponent UnitUpgrade =>
        (UnitUpgradeComponent)GetComponent(GameComponentsLookup.UnitUpgrade);

    public bool HasUnitUpgrade => HasComponent(GameComponentsLookup.UnitUpgrade);

    public void AddUnitUpgrade(OcUnitUpgrade newData)
    {
        var component = CreateComponent<UnitUpgradeComponent>(GameComponentsLookup.UnitUpgrade);
        component.Data = newData;
        AddComponent(GameComponentsLookup.UnitUpgrade, component);
    }

    public UnlockBuildingByDestroyResourcesComponent UnlockBuildingByDestroyResources =>
        (UnlockBuildingByDestroyResourcesComponent)GetComponent(GameComponentsLookup.UnlockBuildingByDestroyResources);

    public bool HasUnlockBuildingByDestroyResources => HasComponent(GameComponentsLookup.UnlockBuildingByDestroyResources);

    public void AddUnlockBuildingByDestroyResources(OcUnlockBuildingByDestroyResources newValue)
    {
        var component = CreateComponent<UnlockBuildingByDestroyResourcesComponent>(GameComponentsLookup.UnlockBuildingByDestroyResources);
        component.Value = newValue;
        AddComponent(GameComponentsLookup.UnlockBuildingByDestroyResources, component);
    }

    public UnlockByCastleLevelUpComponent UnlockByCastleLevelUp =>
        (UnlockByCastleLevelUpComponent)GetComponent(GameComponentsLookup.UnlockByCastleLevelUp);

    public bool HasUnlockByCastleLevelUp => HasComponent(GameComponentsLookup.UnlockByCastleLevelUp);

    public void AddUnlockByCastleLevelUp(OcUnlockByCastleLevelUp newData)
    {
        var component = CreateComponent<UnlockByCastleLevelUpComponent>(GameComponentsLookup.UnlockByCastleLevelUp);
        component.Data = newData;
        AddComponent(GameComponentsLookup.UnlockByCastleLevelUp, component);
    }

    public UpgradeByCastleLevelUpComponent UpgradeByCastleLevelUp =>
        (UpgradeByCastleLevelUpComponent)GetComponent(GameComponentsLookup.UpgradeByCastleLevelUp);

    public bool HasUpgradeByCastleLevelUp => HasComponent(GameComponentsLookup.UpgradeByCastleLevelUp);

    public void AddUpgradeByCastleLevelUp(OcUpgradeByCastleLevelUp newData)
    {
        var component = CreateComponent<UpgradeByCastleLevelUpComponent>(GameComponentsLookup.UpgradeByCastleLevelUp);
        component.Data = newData;
        AddComponent(GameComponentsLookup.UpgradeByCastleLevelUp, component);
    }

    public UpgradeTriggerComponent UpgradeTrigger =>
        (UpgradeTriggerComponent)GetComponent(GameComponentsLookup.UpgradeTrigger);

    public bool HasUpgradeTrigger => HasComponent(GameComponentsLookup.UpgradeTrigger);

    public void AddUpgradeTrigger(OcUpgradeTrigger newData)
    {
        var component = CreateComponent<UpgradeTriggerComponent>(GameComponentsLookup.UpgradeTrigger);
        component.Data = newData;
        AddComponent(GameComponentsLookup.UpgradeTrigger, component);
    }

    public WarehouseComponent Warehouse =>
        (WarehouseComponent)GetComponent(GameComponentsLookup.Warehouse);

    public bool HasWarehouse => HasComponent(GameComponentsLookup.Warehouse);

    public void AddWarehouse(OcWarehouse newData)
    {
        var component = CreateComponent<WarehouseComponent>(GameComponentsLookup.Warehouse);
        component.Data = newData;
        AddComponent(GameComponentsLookup.Warehouse, component);
    }

    public WeaponTargetComponent WeaponTarget =>
        (WeaponTargetComponent)GetComponent(GameComponentsLookup.WeaponTarget);

    public bool HasWeaponTarget => HasComponent(GameComponentsLookup.WeaponTarget);

    public void AddWeaponTarget(OcWeaponTarget newData)
    {
        var component = CreateComponent<WeaponTargetComponent>(GameComponentsLookup.WeaponTarget);
        component.Data = newData;
        AddComponent(GameComponentsLookup.WeaponTarget, component);
    }

    public CharacterCounterTraderComponent CharacterCounterTrader =>
        (CharacterCounterTraderComponent)GetComponent(GameComponentsLookup.CharacterCounterTrader);

    public bool HasCharacterCounterTrader => HasComponent(GameComponentsLookup.CharacterCounterTrader);

    public void AddCharacterCounterTrader(CcCounterTrader newData)
    {
        var component = CreateComponent<CharacterCounterTraderComponent>(GameComponentsLookup.CharacterCounterTrader);
        component.Data = newData;
        AddComponent(GameComponentsLookup.CharacterCounterTrader, component);
    }

    public CharacterResourceHarvestComponent CharacterResourceHarvest =>
        (CharacterResourceHarvestComponent)GetComponent(GameComponentsLookup.CharacterResourceHarvest);

    public bool HasCharacterResourceHarvest => HasComponent(GameComponentsLookup.CharacterResourceHarvest);

    public void AddCharacterResourceHarvest(CcResourceHarvest newData)
    {
        var component = CreateComponent<CharacterResourceHarvestComponent>(GameComponentsLookup.CharacterResourceHarvest);
        component.Data = newData;
        AddComponent(GameComponentsLookup.CharacterResourceHarvest, component);
    }

    public CharacterResourceTransporterComponent CharacterResourceTransporter =>
        (CharacterResourceTransporterComponent)GetComponent(GameComponentsLookup.CharacterResourceTransporter);

    public bool HasCharacterResourceTransporter => HasComponent(GameComponentsLookup.CharacterResourceTransporter);

    public void AddCharacterResourceTransporter(CcResourceTransporter newData)
    {
        var component = CreateComponent<CharacterResourceTransporterComponent>(GameComponentsLookup.CharacterResourceTransporter);
        component.Data = newData;
        AddComponent(GameComponentsLookup.CharacterResourceTransporter, component);
    }

    public CharacterSellerComponent CharacterSeller =>
        (CharacterSellerComponent)GetComponent(GameComponentsLookup.CharacterSeller);

    public bool HasCharacterSeller => HasComponent(GameComponentsLookup.CharacterSeller);

    public void AddCharacterSeller(CcSeller newData)
    {
        var component = CreateComponent<CharacterSellerComponent>(GameComponentsLookup.CharacterSeller);
        component.Data = newData;
        AddComponent(GameComponentsLookup.CharacterSeller, component);
    }

    public CharacterTraderComponent CharacterTrader =>
        (CharacterTraderComponent)GetComponent(GameComponentsLookup.CharacterTrader);

    public bool HasCharacterTrader => HasComponent(GameComponentsLookup.CharacterTrader);

    public void AddCharacterTrader(CcTrader newData)
    {
        var component = CreateComponent<CharacterTraderComponent>(GameComponentsLookup.CharacterTrader);
        component.Data = newData;
        AddComponent(GameComponentsLookup.CharacterTrader, component);
    }

    public CharacterViewComponent CharacterView =>
        (CharacterViewComponent)GetComponent(GameComponentsLookup.CharacterView);

    public bool HasCharacterView => HasComponent(GameComponentsLookup.CharacterView);

    public void AddCharacterView(CharacterView newValue)
    {
        var component = CreateComponent<CharacterViewComponent>(GameComponentsLookup.CharacterView);
        component.Value = newValue;
        AddComponent(GameComponentsLookup.CharacterView, component);
    }

    public CharacterWeaponSelectComponent CharacterWeaponSelect =>
        (CharacterWeaponSelectComponent)GetComponent(GameComponentsLookup.CharacterWeaponSelect);

    public bool HasCharacterWeaponSelect => HasComponent(GameComponentsLookup.CharacterWeaponSelect);

    public void AddCharacterWeaponSelect(CcWeaponSelector newData)
    {
        var component = CreateComponent<CharacterWeaponSelectComponent>(GameComponentsLookup.CharacterWeaponSelect);
        component.Data = newData;
        AddComponent(GameComponentsLookup.CharacterWeaponSelect, component);
    }

    public bool IsPlayer
    {
        get => HasComponent(GameComponentsLookup.Player);
        set => SetFlag(GameComponentsLookup.Player, value, PlayerComponent);
    }

    public TransformComponent Transform =>
        (TransformComponent)GetComponent(GameComponentsLookup.Transform);

    public bool HasTransform => HasComponent(GameComponentsLookup.Transform);

    public void AddTransform(Transform newValue)
    {
        var component = CreateComponent<TransformComponent>(GameComponentsLookup.Transform);
        component.Value = newValue;
        AddComponent(GameComponentsLookup.Transform, component);
    }

    public UiViewsComponent UiViews =>
        (UiViewsComponent)GetComponent(GameComponentsLookup.UiViews);

    public bool HasUiViews => HasComponent(GameComponentsLookup.UiViews);

    public void AddUiViews(List<UiView> newValue)
    {
        var component = CreateComponent<UiViewsComponent>(GameComponentsLookup.UiViews);
        component.Value = newValue;
        AddComponent(GameComponentsLookup.UiViews, component);
    }

    public VfxContainerComponent VfxContainer =>
        (VfxContainerComponent)GetComponent(GameComponentsLookup.VfxContainer);

    public bool HasVfxContainer => HasComponent(GameComponentsLookup.VfxContainer);

    public void AddVfxContainer(VfxContainerView newValue)
    {
        var component = CreateComponent<VfxContainerComponent>(GameComponentsLookup.VfxContainer);
        component.Value = newValue;
        AddComponent(GameComponentsLookup.VfxContainer, component);
    }

    public DestroyWhenPlayerStayTimeComponent DestroyWhenPlayerStayTime =>
        (DestroyWhenPlayerStayTimeComponent)GetComponent(GameComponentsLookup.DestroyWhenPlayerStayTime);

    public bool HasDestroyWhenPlayerStayTime => HasComponent(GameComponentsLookup.DestroyWhenPlayerStayTime);

    public void AddDestroyWhenPlayerStayTime(DestroyWhenPlayerStayTimeValues newValues)
    {
        var component = CreateComponent<DestroyWhenPlayerStayTimeComponent>(GameComponentsLookup.DestroyWhenPlayerStayTime);
        component.Values = newValues;
        AddComponent(GameComponentsLookup.DestroyWhenPlayerStayTime, component);
    }

    public DropItemOnDestroyComponent DropItemOnDestroy =>
        (DropItemOnDestroyComponent)GetComponent(GameComponentsLookup.DropItemOnDestroy);

    public bool HasDropItemOnDestroy => HasComponent(GameComponentsLookup.DropItemOnDestroy);

    public void AddDropItemOnDestroy(DropItemOnDestroyValues newValues)
    {
        var component = CreateComponent<DropItemOnDestroyComponent>(GameComponentsLookup.DropItemOnDestroy);
        component.Values = newValues;
        AddComponent(GameComponentsLookup.DropItemOnDestroy, component);
    }

    public DynamicCameraZoneComponent DynamicCameraZone =>
        (DynamicCameraZoneComponent)GetComponent(GameComponentsLookup.DynamicCameraZone);

    public bool HasDynamicCameraZone => HasComponent(GameComponentsLookup.DynamicCameraZone);

    public void AddDynamicCameraZone(TriggerZone newTriggerZone, VirtualCamera? newVirtualCamera)
    {
        var component = CreateComponent<DynamicCameraZoneComponent>(GameComponentsLookup.DynamicCameraZone);
        component.TriggerZone = newTriggerZone;
        component.VirtualCamera = newVirtualCamera;
        AddComponent(GameComponentsLookup.DynamicCameraZone, component);
    }

    public GiveItemOnDestroyComponent GiveItemOnDestroy =>
        (GiveItemOnDestroyComponent)GetComponent(GameComponentsLookup.GiveItemOnDestroy);

    public bool HasGiveItemOnDestroy => HasComponent(GameComponentsLookup.GiveItemOnDestroy);

    public void AddGiveItemOnDestroy(GiveItemOnDestroyValues newValues)
    {
        var component = CreateComponent<GiveItemOnDestroyComponent>(GameComponentsLookup.GiveItemOnDestroy);
        component.Values = newValues;
        AddComponent(GameComponentsLookup.GiveItemOnDestroy, component);
    }

    public SaveDestroyedMapGuidComponent SaveDestroyedMapGuid =>
        (SaveDestroyedMapGuidComponent)GetComponent(GameComponentsLookup.SaveDestroyedMapGuid);

    public bool HasSaveDestroyedMapGuid => HasComponent(GameComponentsLookup.SaveDestroyedMapGuid);

    public void AddSaveDestroyedMapGuid(SaveDestroyedMapGuidValues newValues)
    {
        var component = CreateComponent<SaveDestroyedMapGuidComponent>(GameComponentsLookup.SaveDestroyedMapGuid);
        component.Values = newValues;
        AddComponent(GameComponentsLookup.SaveDestroyedMapGuid, component);
    }

    public CurrenciesExchangeComponent CurrenciesExchange =>
        (CurrenciesExchangeComponent)GetComponent(GameComponentsLookup.CurrenciesExchange);

    public bool HasCurrenciesExchange => HasComponent(GameComponentsLookup.CurrenciesExchange);

    public void AddCurrenciesExchange(TriggerZone newTriggerZone)
    {
        var component = CreateComponent<CurrenciesExchangeComponent>(GameComponentsLookup.CurrenciesExchange);
        component.triggerZone = newTriggerZone;
        AddComponent(GameComponentsLookup.CurrenciesExchange, component);
    }

    public bool IsDestroyed
    {
        get => HasComponent(GameComponentsLookup.Destroyed);
        set => SetFlag(GameComponentsLookup.Destroyed, value, DestroyedComponent);
    }

    public BotCanvasParent BotCanvasParent =>
        (BotCanvasParent)GetComponent(GameComponentsLookup.BotCanvasParent);

    public bool HasBotCanvasParent => HasComponent(GameComponentsLookup.BotCanvasParent);

    public void AddBotCanvasParent(List<UiViewCanvasParent> newUiViewCanvasParents)
    {
        var component = CreateComponent<BotCanvasParent>(GameComponentsLookup.BotCanvasParent);
        component.UiViewCanvasParents = newUiViewCanvasParents;
        AddComponent(GameComponentsLookup.BotCanvasParent, component);
    }

    public GameDestroyedListenerComponent GameDestroyedListener =>
        (GameDestroyedListenerComponent)GetComponent(GameComponentsLookup.GameDestroyedListener);

    public bool HasGameDestroyedListener => HasComponent(GameComponentsLookup.GameDestroyedListener);

    public IDisposable SubscribeDestroyed(OnGameDestroyed value, bool invokeOnSubscribe)
    {
        var handle = Subscribe<GameDestroyedListenerComponent, OnGameDestroyed>(GameComponentsLookup.GameDestroyedListener, value, UnsubscribeDestroyed);
        if (invokeOnSubscribe && HasComponent(GameComponentsLookup.Destroyed))
            value(this);
        return handle;
    }

    public void UnsubscribeDestroyed(int creationIndex, OnGameDestroyed value) =>
        Unsubscribe(GameComponentsLookup.GameDestroyedListener, creationIndex, value);
}
