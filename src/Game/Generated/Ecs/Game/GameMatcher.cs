// Written by tools/EcsGen from components.txt: change it there.
#nullable enable
using Engine.Entities;

/// <summary>
/// Supplies ready matchers for single game components, plus helpers that combine several into one.
/// Each property is built during type initialization from the GameComponentsLookup index of the
/// same name, by way of Of, which also hands over the component names. Later reads return that
/// stored instance. AllOf and AnyOf store nothing here: they forward their arguments to the
/// engine's Matcher on every call, so the class holds no state that changes after it is
/// initialized.
/// </summary>
public static class GameMatcher
{
    /// <summary>
    /// The initializer runs once and the property has no setter, so every caller shares this one
    /// instance. It reads nothing else from this class, which leaves the order of the properties
    /// free. An exception in any of these initializers would surface as a
    /// TypeInitializationException and make the whole class unusable.
    /// </summary>
    public static Matcher<GameEntity> Ballista { get; } = Of(GameComponentsLookup.Ballista);

    public static Matcher<GameEntity> BotCanvasParent { get; } = Of(GameComponentsLookup.BotCanvasParent);

    public static Matcher<GameEntity> BuildingAttack { get; } = Of(GameComponentsLookup.BuildingAttack);

    public static Matcher<GameEntity> BuildingCharacterLevel { get; } = Of(GameComponentsLookup.BuildingCharacterLevel);

    public static Matcher<GameEntity> BuildingCharacterUpgrade { get; } = Of(GameComponentsLookup.BuildingCharacterUpgrade);

    public static Matcher<GameEntity> BuildingCollectionZone { get; } = Of(GameComponentsLookup.BuildingCollectionZone);

    public static Matcher<GameEntity> BuildingInfo { get; } = Of(GameComponentsLookup.BuildingInfo);

    public static Matcher<GameEntity> BuildingSquadRepair { get; } = Of(GameComponentsLookup.BuildingSquadRepair);

    public static Matcher<GameEntity> BuildingTarget { get; } = Of(GameComponentsLookup.BuildingTarget);

    public static Matcher<GameEntity> BuildingView { get; } = Of(GameComponentsLookup.BuildingView);

    public static Matcher<GameEntity> BuildingWeaponSelector { get; } = Of(GameComponentsLookup.BuildingWeaponSelector);

    public static Matcher<GameEntity> BuildTrigger { get; } = Of(GameComponentsLookup.BuildTrigger);

    public static Matcher<GameEntity> Cashier { get; } = Of(GameComponentsLookup.Cashier);

    public static Matcher<GameEntity> Castle { get; } = Of(GameComponentsLookup.Castle);

    public static Matcher<GameEntity> CastleExpandMain { get; } = Of(GameComponentsLookup.CastleExpandMain);

    public static Matcher<GameEntity> CastleMainLevel { get; } = Of(GameComponentsLookup.CastleMainLevel);

    public static Matcher<GameEntity> CharacterCounterTrader { get; } = Of(GameComponentsLookup.CharacterCounterTrader);

    public static Matcher<GameEntity> CharacterResourceHarvest { get; } = Of(GameComponentsLookup.CharacterResourceHarvest);

    public static Matcher<GameEntity> CharacterResourceTransporter { get; } = Of(GameComponentsLookup.CharacterResourceTransporter);

    public static Matcher<GameEntity> CharacterSeller { get; } = Of(GameComponentsLookup.CharacterSeller);

    public static Matcher<GameEntity> CharacterTrader { get; } = Of(GameComponentsLookup.CharacterTrader);

    public static Matcher<GameEntity> CharacterView { get; } = Of(GameComponentsLookup.CharacterView);

    public static Matcher<GameEntity> CharacterWeaponSelect { get; } = Of(GameComponentsLookup.CharacterWeaponSelect);

    public static Matcher<GameEntity> Counter { get; } = Of(GameComponentsLookup.Counter);

    public static Matcher<GameEntity> CurrenciesExchange { get; } = Of(GameComponentsLookup.CurrenciesExchange);

    /// <summary>
    /// Uses the index that GameDestroyedEventSystem watches for additions, so an entity that starts
    /// to fit this matcher is also one whose listeners are due to be told.
    /// </summary>
    public static Matcher<GameEntity> Destroyed { get; } = Of(GameComponentsLookup.Destroyed);

    /// <summary>
    /// Separate from Destroyed despite the shared prefix, since the two are built from different
    /// indices. It follows Destroyed because the properties are sorted by name without regard to
    /// case: e comes before w, although a capital W has the lower character code. BuildTrigger
    /// comes after the Building names for the same reason.
    /// </summary>
    public static Matcher<GameEntity> DestroyWhenPlayerStayTime { get; } = Of(GameComponentsLookup.DestroyWhenPlayerStayTime);

    public static Matcher<GameEntity> DropItemOnDestroy { get; } = Of(GameComponentsLookup.DropItemOnDestroy);

    public static Matcher<GameEntity> DynamicCameraZone { get; } = Of(GameComponentsLookup.DynamicCameraZone);

    public static Matcher<GameEntity> ForgeZone { get; } = Of(GameComponentsLookup.ForgeZone);

    /// <summary>
    /// Selects by the component that holds the OnGameDestroyed handlers, not by Destroyed itself.
    /// An entity can carry the listener while it is still alive, so combine this with Destroyed, as
    /// in AllOf(GameDestroyedListener, Destroyed), to require both.
    /// </summary>
    public static Matcher<GameEntity> GameDestroyedListener { get; } = Of(GameComponentsLookup.GameDestroyedListener);

    public static Matcher<GameEntity> GiveItemOnDestroy { get; } = Of(GameComponentsLookup.GiveItemOnDestroy);

    public static Matcher<GameEntity> HireRecruits { get; } = Of(GameComponentsLookup.HireRecruits);

    public static Matcher<GameEntity> InteractiveObjectExtendProcess { get; } = Of(GameComponentsLookup.InteractiveObjectExtendProcess);

    public static Matcher<GameEntity> OpenIsland { get; } = Of(GameComponentsLookup.OpenIsland);

    public static Matcher<GameEntity> OverrideInteractiveObjects { get; } = Of(GameComponentsLookup.OverrideInteractiveObjects);

    public static Matcher<GameEntity> Player { get; } = Of(GameComponentsLookup.Player);

    public static Matcher<GameEntity> ProduceZone { get; } = Of(GameComponentsLookup.ProduceZone);

    public static Matcher<GameEntity> ProductionAdvancedCharacter { get; } = Of(GameComponentsLookup.ProductionAdvancedCharacter);

    public static Matcher<GameEntity> ProductionCharacter { get; } = Of(GameComponentsLookup.ProductionCharacter);

    public static Matcher<GameEntity> ProductionCounterTraderBot { get; } = Of(GameComponentsLookup.ProductionCounterTraderBot);

    public static Matcher<GameEntity> ProductionCurrency { get; } = Of(GameComponentsLookup.ProductionCurrency);

    public static Matcher<GameEntity> ProductionResourcesBot { get; } = Of(GameComponentsLookup.ProductionResourcesBot);

    public static Matcher<GameEntity> ProductionResourcesTransportBot { get; } = Of(GameComponentsLookup.ProductionResourcesTransportBot);

    public static Matcher<GameEntity> ProductionSellerBot { get; } = Of(GameComponentsLookup.ProductionSellerBot);

    public static Matcher<GameEntity> ProductionTraderBot { get; } = Of(GameComponentsLookup.ProductionTraderBot);

    public static Matcher<GameEntity> ResourceConverter { get; } = Of(GameComponentsLookup.ResourceConverter);

    public static Matcher<GameEntity> ResourceExchanger { get; } = Of(GameComponentsLookup.ResourceExchanger);

    public static Matcher<GameEntity> ResourceRecipes { get; } = Of(GameComponentsLookup.ResourceRecipes);

    public static Matcher<GameEntity> ResourcesDestroyByLevelUp { get; } = Of(GameComponentsLookup.ResourcesDestroyByLevelUp);

    public static Matcher<GameEntity> ResourcesDispose { get; } = Of(GameComponentsLookup.ResourcesDispose);

    public static Matcher<GameEntity> RwBotHiring { get; } = Of(GameComponentsLookup.RwBotHiring);

    public static Matcher<GameEntity> RwCard { get; } = Of(GameComponentsLookup.RwCard);

    public static Matcher<GameEntity> RwChest { get; } = Of(GameComponentsLookup.RwChest);

    public static Matcher<GameEntity> RwWeapon { get; } = Of(GameComponentsLookup.RwWeapon);

    public static Matcher<GameEntity> SaveDestroyedMapGuid { get; } = Of(GameComponentsLookup.SaveDestroyedMapGuid);

    public static Matcher<GameEntity> SetBotAllowedResourcesFromBuildingLevel { get; } = Of(GameComponentsLookup.SetBotAllowedResourcesFromBuildingLevel);

    public static Matcher<GameEntity> SetBotDamageFromBuildingLevel { get; } = Of(GameComponentsLookup.SetBotDamageFromBuildingLevel);

    public static Matcher<GameEntity> SetBotPurchaseMultFromBuildingLevel { get; } = Of(GameComponentsLookup.SetBotPurchaseMultFromBuildingLevel);

    public static Matcher<GameEntity> TownHall { get; } = Of(GameComponentsLookup.TownHall);

    public static Matcher<GameEntity> TradeTent { get; } = Of(GameComponentsLookup.TradeTent);

    public static Matcher<GameEntity> Transform { get; } = Of(GameComponentsLookup.Transform);

    public static Matcher<GameEntity> UiViews { get; } = Of(GameComponentsLookup.UiViews);

    public static Matcher<GameEntity> UnitUpgrade { get; } = Of(GameComponentsLookup.UnitUpgrade);

    public static Matcher<GameEntity> UnlockBuildingByDestroyResources { get; } = Of(GameComponentsLookup.UnlockBuildingByDestroyResources);

    public static Matcher<GameEntity> UnlockByCastleLevelUp { get; } = Of(GameComponentsLookup.UnlockByCastleLevelUp);

    public static Matcher<GameEntity> UpgradeByCastleLevelUp { get; } = Of(GameComponentsLookup.UpgradeByCastleLevelUp);

    public static Matcher<GameEntity> UpgradeTrigger { get; } = Of(GameComponentsLookup.UpgradeTrigger);

    public static Matcher<GameEntity> VfxContainer { get; } = Of(GameComponentsLookup.VfxContainer);

    public static Matcher<GameEntity> Warehouse { get; } = Of(GameComponentsLookup.Warehouse);

    public static Matcher<GameEntity> WeaponTarget { get; } = Of(GameComponentsLookup.WeaponTarget);

    /// <summary>
    /// Takes raw component indices, which must come from GameComponentsLookup. Only the indices are
    /// passed on, without the component names that Of supplies. Arguments listed one by one are
    /// packed into a new array on each call, so keep the result in a field if it is needed often.
    /// </summary>
    public static Matcher<GameEntity> AllOf(params int[] indices) => Matcher<GameEntity>.All(indices);

    /// <summary>
    /// Chosen by argument type: AllOf(Castle, Player) with the properties above binds here, while
    /// the same two names taken from GameComponentsLookup are ints and bind to the index overload.
    /// A call with no arguments fits both overloads equally well and does not compile.
    /// </summary>
    public static Matcher<GameEntity> AllOf(params Matcher<GameEntity>[] matchers) => Matcher<GameEntity>.All(matchers);

    /// <summary>
    /// Differs from AllOf in the engine method it forwards to: one of the listed components is
    /// enough, where AllOf requires them all. The indices must again be those of the game context.
    /// </summary>
    public static Matcher<GameEntity> AnyOf(params int[] indices) => Matcher<GameEntity>.Any(indices);

    /// <summary>
    /// Accepts the properties of this class directly, for example AnyOf(Cashier, Warehouse). The
    /// parameter type admits matchers for GameEntity and no other entity type, a check that plain
    /// int indices can't give.
    /// </summary>
    public static Matcher<GameEntity> AnyOf(params Matcher<GameEntity>[] matchers) => Matcher<GameEntity>.Any(matchers);

    /// <summary>
    /// Passes ComponentNames along with the index so that the matcher can relate the number to a
    /// name. The index must belong to the game context, and the compiler can't verify this:
    /// OfferComponentsLookup.Destroyed is 17 and would be accepted here, yet 17 is a position in
    /// the offer context's own numbering.
    /// </summary>
    private static Matcher<GameEntity> Of(int index) => Matcher<GameEntity>.Of(index, GameComponentsLookup.ComponentNames);
}
