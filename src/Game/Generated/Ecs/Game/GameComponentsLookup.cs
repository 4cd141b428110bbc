// Written by tools/EcsGen from components.txt: change it there.
#nullable enable
using Game.Battle;
using Game.Components.Buildings;
using Game.Components.Characters;
using Game.Entities;
using Game.Harvest;
using Game.Trade;
using Game.Units;
using Game.World;

/// <summary>
/// Gives each component class of the game context a fixed integer slot and keeps the tables that
/// lead from a slot to its name and class and from a class back to its slot. GameEntity passes the
/// constants to its base to store and fetch components, and GameContext hands both arrays to its
/// own base. The constants and the arrays are parallel: position n must describe the same component
/// in each. ComponentTypeToIndex is computed from the type array, and GetComponentIndex answers
/// from it.
/// </summary>
public static class GameComponentsLookup
{
    /// <summary>
    /// Slots start at 0 and run without gaps, because they are positions in the arrays below. Being
    /// constants, they are compiled into the code that uses them, so after a renumbering dependent
    /// assemblies must be rebuilt.
    /// </summary>
    public const int Ballista = 0;
    public const int BuildingAttack = 1;
    public const int BuildingCharacterLevel = 2;
    public const int BuildingCharacterUpgrade = 3;
    public const int BuildingCollectionZone = 4;
    public const int BuildingInfo = 5;
    /// <summary>
    /// The class in this slot is BuildingSquadRepair itself, without the Component suffix, as
    /// position 6 of ComponentTypes shows.
    /// </summary>
    public const int BuildingSquadRepair = 6;
    public const int BuildingTarget = 7;
    public const int BuildingView = 8;
    public const int BuildingWeaponSelector = 9;
    public const int BuildTrigger = 10;
    public const int Cashier = 11;
    public const int Castle = 12;
    public const int CastleExpandMain = 13;
    public const int CastleMainLevel = 14;
    public const int Counter = 15;
    public const int ForgeZone = 16;
    public const int HireRecruits = 17;
    public const int InteractiveObjectExtendProcess = 18;
    public const int OpenIsland = 19;
    public const int OverrideInteractiveObjects = 20;
    public const int ProduceZone = 21;
    /// <summary>
    /// This slot and 23 sit among the building slots, though their classes are not declared with
    /// the others in BuildingsComponents.
    /// </summary>
    public const int ProductionAdvancedCharacter = 22;
    public const int ProductionCharacter = 23;
    public const int ProductionCounterTraderBot = 24;
    public const int ProductionCurrency = 25;
    public const int ProductionResourcesBot = 26;
    public const int ProductionResourcesTransportBot = 27;
    public const int ProductionSellerBot = 28;
    public const int ProductionTraderBot = 29;
    public const int ResourceConverter = 30;
    public const int ResourceExchanger = 31;
    public const int ResourceRecipes = 32;
    public const int ResourcesDestroyByLevelUp = 33;
    public const int ResourcesDispose = 34;
    public const int RwBotHiring = 35;
    public const int RwCard = 36;
    public const int RwChest = 37;
    public const int RwWeapon = 38;
    public const int SetBotAllowedResourcesFromBuildingLevel = 39;
    public const int SetBotDamageFromBuildingLevel = 40;
    public const int SetBotPurchaseMultFromBuildingLevel = 41;
    public const int TownHall = 42;
    public const int TradeTent = 43;
    public const int UnitUpgrade = 44;
    public const int UnlockBuildingByDestroyResources = 45;
    public const int UnlockByCastleLevelUp = 46;
    public const int UpgradeByCastleLevelUp = 47;
    public const int UpgradeTrigger = 48;
    public const int Warehouse = 49;
    public const int WeaponTarget = 50;
    /// <summary>
    /// Slots 51 to 57 hold the character components, in the order in which their classes are
    /// declared.
    /// </summary>
    public const int CharacterCounterTrader = 51;
    public const int CharacterResourceHarvest = 52;
    public const int CharacterResourceTransporter = 53;
    public const int CharacterSeller = 54;
    public const int CharacterTrader = 55;
    public const int CharacterView = 56;
    public const int CharacterWeaponSelect = 57;
    /// <summary>
    /// A flag: GameEntity exposes it as the bool IsPlayer and stores one shared PlayerComponent
    /// here. GameContext finds the player through the Player matcher.
    /// </summary>
    public const int Player = 58;
    public const int Transform = 59;
    public const int UiViews = 60;
    public const int VfxContainer = 61;
    public const int DestroyWhenPlayerStayTime = 62;
    public const int DropItemOnDestroy = 63;
    public const int DynamicCameraZone = 64;
    public const int GiveItemOnDestroy = 65;
    public const int SaveDestroyedMapGuid = 66;
    public const int CurrenciesExchange = 67;
    /// <summary>
    /// Also a flag. The system in GameCleanup works on the group matched by Destroyed, so setting
    /// it marks an entity for destruction.
    /// </summary>
    public const int Destroyed = 68;
    /// <summary>
    /// Paired with the class BotCanvasParent, the second in the type table without the Component
    /// suffix.
    /// </summary>
    public const int BotCanvasParent = 69;
    /// <summary>
    /// Keeps the subscribers for Destroyed in a slot apart from the flag, so an entity can have
    /// listeners before it is marked.
    /// </summary>
    public const int GameDestroyedListener = 70;

    /// <summary>
    /// One more than the highest slot, 70, and equal to the length of both arrays. It is a literal
    /// and does not follow them, so a new component must raise it too.
    /// </summary>
    public const int TotalComponents = 71;

    /// <summary>
    /// Position equals slot: ForgeZone is 16 and ComponentNames[16] is its name. The strings are
    /// literals, so the compiler does not tie them to the constants, and an entry out of place
    /// would label a slot with another component's name.
    /// </summary>
    public static readonly string[] ComponentNames =
    [
        "Ballista",
        "BuildingAttack",
        "BuildingCharacterLevel",
        "BuildingCharacterUpgrade",
        "BuildingCollectionZone",
        "BuildingInfo",
        "BuildingSquadRepair",
        "BuildingTarget",
        "BuildingView",
        "BuildingWeaponSelector",
        "BuildTrigger",
        "Cashier",
        "Castle",
        "CastleExpandMain",
        "CastleMainLevel",
        "Counter",
        "ForgeZone",
        "HireRecruits",
        "InteractiveObjectExtendProcess",
        "OpenIsland",
        "OverrideInteractiveObjects",
        "ProduceZone",
        "ProductionAdvancedCharacter",
        "ProductionCharacter",
        "ProductionCounterTraderBot",
        "ProductionCurrency",
        "ProductionResourcesBot",
        "ProductionResourcesTransportBot",
        "ProductionSellerBot",
        "ProductionTraderBot",
        "ResourceConverter",
        "ResourceExchanger",
        "ResourceRecipes",
        "ResourcesDestroyByLevelUp",
        "ResourcesDispose",
        "RwBotHiring",
        "RwCard",
        "RwChest",
        "RwWeapon",
        "SetBotAllowedResourcesFromBuildingLevel",
        "SetBotDamageFromBuildingLevel",
        "SetBotPurchaseMultFromBuildingLevel",
        "TownHall",
        "TradeTent",
        "UnitUpgrade",
        "UnlockBuildingByDestroyResources",
        "UnlockByCastleLevelUp",
        "UpgradeByCastleLevelUp",
        "UpgradeTrigger",
        "Warehouse",
        "WeaponTarget",
        "CharacterCounterTrader",
        "CharacterResourceHarvest",
        "CharacterResourceTransporter",
        "CharacterSeller",
        "CharacterTrader",
        "CharacterView",
        "CharacterWeaponSelect",
        "Player",
        "Transform",
        "UiViews",
        "VfxContainer",
        "DestroyWhenPlayerStayTime",
        "DropItemOnDestroy",
        "DynamicCameraZone",
        "GiveItemOnDestroy",
        "SaveDestroyedMapGuid",
        "CurrenciesExchange",
        "Destroyed",
        "BotCanvasParent",
        "GameDestroyedListener",
    ];

    /// <summary>
    /// Same order as the names: ComponentTypes[16] is ForgeZoneComponent. GetComponentIndex relies
    /// on these positions while GameEntity uses the constants, so two swapped entries would make
    /// them disagree about where a component lives. A class may be listed only once, because it
    /// becomes a dictionary key.
    /// </summary>
    public static readonly Type[] ComponentTypes =
    [
        typeof(BallistaComponent),
        typeof(BuildingAttackComponent),
        typeof(BuildingCharacterLevelComponent),
        typeof(BuildingCharacterUpgradeComponent),
        typeof(BuildingCollectionZoneComponent),
        typeof(BuildingInfoComponent),
        typeof(BuildingSquadRepair),
        typeof(BuildingTargetComponent),
        typeof(BuildingViewComponent),
        typeof(BuildingWeaponSelectorComponent),
        typeof(BuildTriggerComponent),
        typeof(CashierComponent),
        typeof(CastleComponent),
        typeof(CastleExpandMainComponent),
        typeof(CastleMainLevelComponent),
        typeof(CounterComponent),
        typeof(ForgeZoneComponent),
        typeof(HireRecruitsComponent),
        typeof(InteractiveObjectExtendProcessComponent),
        typeof(OpenIslandComponent),
        typeof(OverrideInteractiveObjectsComponent),
        typeof(ProduceZoneComponent),
        typeof(ProductionAdvancedCharacterComponent),
        typeof(ProductionCharacterComponent),
        typeof(ProductionCounterTraderBotComponent),
        typeof(ProductionCurrencyComponent),
        typeof(ProductionResourcesBotComponent),
        typeof(ProductionResourcesTransportBotComponent),
        typeof(ProductionSellerBotComponent),
        typeof(ProductionTraderBotComponent),
        typeof(ResourceConverterComponent),
        typeof(ResourceExchangerComponent),
        typeof(ResourceRecipesComponent),
        typeof(ResourcesDestroyByLevelUpComponent),
        typeof(ResourcesDisposeComponent),
        typeof(RwBotHiringComponent),
        typeof(RwCardComponent),
        typeof(RwChestComponent),
        typeof(RwWeaponComponent),
        typeof(SetBotAllowedResourcesFromBuildingLevelComponent),
        typeof(SetBotDamageFromBuildingLevelComponent),
        typeof(SetBotPurchaseMultFromBuildingLevelComponent),
        typeof(TownHallComponent),
        typeof(TradeTentComponent),
        typeof(UnitUpgradeComponent),
        typeof(UnlockBuildingByDestroyResourcesComponent),
        typeof(UnlockByCastleLevelUpComponent),
        typeof(UpgradeByCastleLevelUpComponent),
        typeof(UpgradeTriggerComponent),
        typeof(WarehouseComponent),
        typeof(WeaponTargetComponent),
        typeof(CharacterCounterTraderComponent),
        typeof(CharacterResourceHarvestComponent),
        typeof(CharacterResourceTransporterComponent),
        typeof(CharacterSellerComponent),
        typeof(CharacterTraderComponent),
        typeof(CharacterViewComponent),
        typeof(CharacterWeaponSelectComponent),
        typeof(PlayerComponent),
        typeof(TransformComponent),
        typeof(UiViewsComponent),
        typeof(VfxContainerComponent),
        typeof(DestroyWhenPlayerStayTimeComponent),
        typeof(DropItemOnDestroyComponent),
        typeof(DynamicCameraZoneComponent),
        typeof(GiveItemOnDestroyComponent),
        typeof(SaveDestroyedMapGuidComponent),
        typeof(CurrenciesExchangeComponent),
        typeof(DestroyedComponent),
        typeof(BotCanvasParent),
        typeof(GameDestroyedListenerComponent),
    ];

    /// <summary>
    /// Index() pairs each class with its position, so ForgeZoneComponent leads to 16. Static fields
    /// are initialised in textual order, so this one must stay below ComponentTypes; above it, it
    /// would read null and throw. A class listed twice makes ToDictionary throw, which fails the
    /// whole type's initialisation. The key is the exact class: a derived class is not found and
    /// gives -1.
    /// </summary>
    public static readonly Dictionary<Type, int> ComponentTypeToIndex =
        ComponentTypes.Index().ToDictionary(entry => entry.Item, entry => entry.Index);

    /// <returns>-1 if the class is no component of this context.</returns>
    public static int GetComponentIndex(Type type) => ComponentTypeToIndex.GetValueOrDefault(type, -1);

    /// <inheritdoc cref="GetComponentIndex(Type)"/>
    public static int GetComponentIndex(object component) => GetComponentIndex(component.GetType());
}
