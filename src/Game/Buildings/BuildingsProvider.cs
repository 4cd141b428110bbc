/*
 * Looks up buildings and related objects by the components on their entities. The groups are
 * created once with the provider, through Buildings or Objects, and each leaves out entities
 * marked as destroyed. Most getters hand out a group as a leased list or take its first entity,
 * while searches by GUID, ID or name scan the views in _buildings.
 * GetNearestBuildOrUpgradeBuilding adds rules of its own, and picks the closest building whose
 * construction or upgrade brings experience. DestroyAllBuildingViews is the one method that
 * changes entities, and by marking them it takes them out of the groups here.
 */
using Game.Tables;
using Game.Ui;
using Game.World;

namespace Game.Buildings;

/// <inheritdoc cref="IBuildingsProvider"/>
public sealed class BuildingsProvider(GameContext gameContext) : IBuildingsProvider
{
    /// <summary>
    /// Has each building that isn't destroyed, whatever its role. Find, the search for the nearest
    /// building and DestroyAllBuildingViews work on this group.
    /// </summary>
    private readonly Group<GameEntity> _buildings = Objects(gameContext, GameMatcher.BuildingView);
    /// <summary>
    /// One of the four components is enough to get in. Seller bots aren't among them and have a
    /// group of their own.
    /// </summary>
    private readonly Group<GameEntity> _productionBots = gameContext.GetGroup(GameMatcher.AllOf(GameMatcher.BuildingView)
        .AnyOf(GameMatcher.ProductionResourcesBot, GameMatcher.ProductionTraderBot,
            GameMatcher.ProductionCounterTraderBot, GameMatcher.ProductionResourcesTransportBot)
        .NoneOf(GameMatcher.Destroyed));
    /// <summary>
    /// Groups made with Buildings also require a BuildingView, so the Building of their entities
    /// can be read without a check.
    /// </summary>
    private readonly Group<GameEntity> _townHall = Buildings(gameContext, GameMatcher.TownHall);
    private readonly Group<GameEntity> _resourceExchanger = Buildings(gameContext, GameMatcher.ResourceExchanger);
    private readonly Group<GameEntity> _buildingCharacterUpgrade =
        Buildings(gameContext, GameMatcher.BuildingCharacterUpgrade);
    private readonly Group<GameEntity> _unitUpgrade = Buildings(gameContext, GameMatcher.UnitUpgrade);
    private readonly Group<GameEntity> _buildingCharacterLevel = Buildings(gameContext, GameMatcher.BuildingCharacterLevel);
    private readonly Group<GameEntity> _warehouse = Buildings(gameContext, GameMatcher.Warehouse);
    private readonly Group<GameEntity> _hireRecruits = Buildings(gameContext, GameMatcher.HireRecruits);
    private readonly Group<GameEntity> _rwWeapon = Buildings(gameContext, GameMatcher.RwWeapon);
    private readonly Group<GameEntity> _ballista = Buildings(gameContext, GameMatcher.Ballista);
    private readonly Group<GameEntity> _tradeTent = Buildings(gameContext, GameMatcher.TradeTent);
    private readonly Group<GameEntity> _cashier = Buildings(gameContext, GameMatcher.Cashier);
    private readonly Group<GameEntity> _buildTrigger = Buildings(gameContext, GameMatcher.BuildTrigger);
    private readonly Group<GameEntity> _upgradeTrigger = Buildings(gameContext, GameMatcher.UpgradeTrigger);
    private readonly Group<GameEntity> _productionCharacter = Buildings(gameContext, GameMatcher.ProductionCharacter);
    private readonly Group<GameEntity> _productionAdvancedCharacter =
        Buildings(gameContext, GameMatcher.ProductionAdvancedCharacter);
    private readonly Group<GameEntity> _productionResourcesBot = Buildings(gameContext, GameMatcher.ProductionResourcesBot);
    private readonly Group<GameEntity> _productionTraderBot = Buildings(gameContext, GameMatcher.ProductionTraderBot);
    private readonly Group<GameEntity> _productionCounterTraderBot =
        Buildings(gameContext, GameMatcher.ProductionCounterTraderBot);
    private readonly Group<GameEntity> _productionSellerBot = Buildings(gameContext, GameMatcher.ProductionSellerBot);
    private readonly Group<GameEntity> _productionResourcesTransportBot =
        Buildings(gameContext, GameMatcher.ProductionResourcesTransportBot);
    private readonly Group<GameEntity> _produceZone = Buildings(gameContext, GameMatcher.ProduceZone);
    private readonly Group<GameEntity> _buildingAttack = Buildings(gameContext, GameMatcher.BuildingAttack);
    private readonly Group<GameEntity> _openIsland = Buildings(gameContext, GameMatcher.OpenIsland);
    private readonly Group<GameEntity> _castle = Buildings(gameContext, GameMatcher.Castle);
    private readonly Group<GameEntity> _buildingSquadRepair = Buildings(gameContext, GameMatcher.BuildingSquadRepair);
    private readonly Group<GameEntity> _upgradeByCastleLevelUp = Buildings(gameContext, GameMatcher.UpgradeByCastleLevelUp);
    private readonly Group<GameEntity> _unlockByCastleLevelUp = Buildings(gameContext, GameMatcher.UnlockByCastleLevelUp);
    private readonly Group<GameEntity> _buildingCollectionZone = Buildings(gameContext, GameMatcher.BuildingCollectionZone);
    private readonly Group<GameEntity> _castleExpandMain = Buildings(gameContext, GameMatcher.CastleExpandMain);
    /// <summary>
    /// Groups made with Objects, from here on, don't require a BuildingView. Check that an entity
    /// has one before you read its Building.
    /// </summary>
    private readonly Group<GameEntity> _rwChest = Objects(gameContext, GameMatcher.RwChest);
    private readonly Group<GameEntity> _giveItemOnDestroy = Objects(gameContext, GameMatcher.GiveItemOnDestroy);
    private readonly Group<GameEntity> _productionCurrency = Objects(gameContext, GameMatcher.ProductionCurrency);
    private readonly Group<GameEntity> _resourceRecipes = Objects(gameContext, GameMatcher.ResourceRecipes);
    private readonly Group<GameEntity> _setBotDamageFromBuildingLevel =
        Objects(gameContext, GameMatcher.SetBotDamageFromBuildingLevel);
    private readonly Group<GameEntity> _setBotAllowedResourcesFromBuildingLevel =
        Objects(gameContext, GameMatcher.SetBotAllowedResourcesFromBuildingLevel);
    private readonly Group<GameEntity> _setBotPurchaseMultFromBuildingLevel =
        Objects(gameContext, GameMatcher.SetBotPurchaseMultFromBuildingLevel);
    private readonly Group<GameEntity> _currenciesExchange = Objects(gameContext, GameMatcher.CurrenciesExchange);

    public ListLease<GameEntity> GetAllBuildings(out List<GameEntity> entities) =>
        _buildings.GetEntities(out entities);

    /// <summary>
    /// Null if there is no town hall. If there were several, the order of the group would decide
    /// which one is returned.
    /// </summary>
    public BuildingView? GetTownHall() => First(_townHall)?.Building;

    public BuildingView? GetCastleExpandMain() => First(_castleExpandMain)?.Building;

    /// <summary>
    /// For callers that need other components of the town hall besides its view.
    /// </summary>
    public GameEntity? GetTownHallEntity() => First(_townHall);

    /// <summary>
    /// The market is recognised by its ResourceExchanger component, not by an ID or a name.
    /// </summary>
    public GameEntity? GetMarketEntity() => First(_resourceExchanger);

    public GameEntity? GetCharacterUpgradeEntity() => First(_buildingCharacterUpgrade);

    public GameEntity? GetUnitUpgradeEntity() => First(_unitUpgrade);

    public GameEntity? GetCharacterLevelEntity() => First(_buildingCharacterLevel);

    public GameEntity? GetWarehouseEntity() => First(_warehouse);

    public GameEntity? GetHireRecruit() => First(_hireRecruits);

    public GameEntity? GetRwWeapon() => First(_rwWeapon);

    /// <summary>
    /// Membership depends on components alone. The level, the lock and the state of the zone aren't
    /// considered, so callers have to check these themselves.
    /// </summary>
    public ListLease<GameEntity> GetBuildTriggerEntities(out List<GameEntity> entities) =>
        _buildTrigger.GetEntities(out entities);

    public ListLease<GameEntity> GetUpgradeTriggerEntities(out List<GameEntity> entities) =>
        _upgradeTrigger.GetEntities(out entities);

    public ListLease<GameEntity> GetProductionsCharacter(out List<GameEntity> entities) =>
        _productionCharacter.GetEntities(out entities);

    public ListLease<GameEntity> GetProductionsAdvanceCharacter(out List<GameEntity> entities) =>
        _productionAdvancedCharacter.GetEntities(out entities);

    /// <summary>
    /// A building with two of the bot components still appears once, since this is one group and
    /// not four lists joined together.
    /// </summary>
    public ListLease<GameEntity> GetProductionBots(out List<GameEntity> entities) =>
        _productionBots.GetEntities(out entities);

    public ListLease<GameEntity> GetProductionResourcesBot(out List<GameEntity> entities) =>
        _productionResourcesBot.GetEntities(out entities);

    public ListLease<GameEntity> GetProductionTradeBot(out List<GameEntity> entities) =>
        _productionTraderBot.GetEntities(out entities);

    public ListLease<GameEntity> GetProductionCounterTradeBot(out List<GameEntity> entities) =>
        _productionCounterTraderBot.GetEntities(out entities);

    /// <summary>
    /// These buildings are missing from GetProductionBots, so code that handles all production has
    /// to ask for both.
    /// </summary>
    public ListLease<GameEntity> GetProductionSellerBot(out List<GameEntity> entities) =>
        _productionSellerBot.GetEntities(out entities);

    public ListLease<GameEntity> GetProductionTransporterBot(out List<GameEntity> entities) =>
        _productionResourcesTransportBot.GetEntities(out entities);

    public ListLease<GameEntity> GetProduceZones(out List<GameEntity> entities) =>
        _produceZone.GetEntities(out entities);

    public ListLease<GameEntity> GetAttackBuildings(out List<GameEntity> entities) =>
        _buildingAttack.GetEntities(out entities);

    public ListLease<GameEntity> GetBallista(out List<GameEntity> entities) => _ballista.GetEntities(out entities);

    /// <summary>
    /// For callers that need just one ballista. The overload with a list gives them all.
    /// </summary>
    public GameEntity? GetBallista() => First(_ballista);

    public ListLease<GameEntity> GetOpenIslands(out List<GameEntity> entities) =>
        _openIsland.GetEntities(out entities);

    /// <summary>
    /// Picks the activated island with the highest SortOrder, or null if none is activated. With
    /// activated islands at 1 and 3 and an inactive one at 5, the result is the one at 3.
    /// </summary>
    public OcOpenIsland? GetActiveOpenIsland()
    {
        OcOpenIsland? activeIsland = null;
        foreach (var entity in _openIsland)
        {
            var island = entity.OpenIsland.Data;
            // The comparison is strict, so of two islands with an equal order the one met first
            // stays.
            if (island.IsActivate && (activeIsland is null || island.SortOrder > activeIsland.SortOrder))
                activeIsland = island;
        }

        return activeIsland;
    }

    public ListLease<GameEntity> GetCastles(out List<GameEntity> entities) => _castle.GetEntities(out entities);

    /// <summary>
    /// Compares the GUID of the view, which the save records also use as their key, and not the ID
    /// of the definition.
    /// </summary>
    public BuildingView? GetBuildingViewByGuid(string guid) =>
        Find(view => view.Guid == guid)?.Building;

    /// <summary>
    /// The ID belongs to the building definition. If several buildings share a definition, the
    /// first one in the group is returned.
    /// </summary>
    public BuildingView? GetBuildingViewById(string id) =>
        GetBuildingEntityByBuildingDataId(id)?.Building;

    /// <summary>
    /// Compares the name of the scene object exactly, including case, so renaming the object breaks
    /// the lookup.
    /// </summary>
    public GameEntity? GetBuildingEntityByTemplateName(string name) => Find(view => view.Object.Name == name);

    public GameEntity? GetBuildingEntityByBuildingDataId(string id) => Find(view => view.BuildingData.Id == id);

    public ListLease<GameEntity> GetSquadRepairBuildings(out List<GameEntity> entities) =>
        _buildingSquadRepair.GetEntities(out entities);

    public ListLease<GameEntity> GetUpgradeByCastleLevelUp(out List<GameEntity> entities) =>
        _upgradeByCastleLevelUp.GetEntities(out entities);

    public ListLease<GameEntity> GetUnlockByCastleLevelUp(out List<GameEntity> entities) =>
        _unlockByCastleLevelUp.GetEntities(out entities);

    public ListLease<GameEntity> GetCollectionZones(out List<GameEntity> entities) =>
        _buildingCollectionZone.GetEntities(out entities);

    public ListLease<GameEntity> GetRwChests(out List<GameEntity> entities) => _rwChest.GetEntities(out entities);

    /// <summary>
    /// Other chests have different feature types and are passed over. Null means that no chest
    /// gives this boost at the moment.
    /// </summary>
    public GameEntity? GetRwChestHarvestBoost()
    {
        foreach (var entity in _rwChest)
        {
            if (entity.RwChest.Data.FeatureType == EFeatureUnlockType.RwChestHarvestBoost)
                return entity;
        }

        return null;
    }

    public GameEntity? GetTradeTent() => First(_tradeTent);

    /// <summary>
    /// Unlike the other single lookups, this one chooses: the cashier with the most money wins, and
    /// an empty group gives null.
    /// </summary>
    public GameEntity? GetCashier() => _cashier.GetEntities().MaxBy(static cashier => cashier.Cashier.Data.Money);

    public ListLease<GameEntity> GetGiveItemOnDestroy(out List<GameEntity> entities) =>
        _giveItemOnDestroy.GetEntities(out entities);

    public ListLease<GameEntity> GetProductionCurrencies(out List<GameEntity> entities) =>
        _productionCurrency.GetEntities(out entities);

    public ListLease<GameEntity> GetResourceRecipes(out List<GameEntity> entities) =>
        _resourceRecipes.GetEntities(out entities);

    public GameEntity? GetCurrenciesExchange() => First(_currenciesExchange);

    public ListLease<GameEntity> GetSetBotDamageFromBuildingLevel(out List<GameEntity> entities) =>
        _setBotDamageFromBuildingLevel.GetEntities(out entities);

    public ListLease<GameEntity> GetSetBotAllowedResourcesFromBuildingLevel(out List<GameEntity> entities) =>
        _setBotAllowedResourcesFromBuildingLevel.GetEntities(out entities);

    public ListLease<GameEntity> GetSetBotPurchaseMultFromBuildingLevel(out List<GameEntity> entities) =>
        _setBotPurchaseMultFromBuildingLevel.GetEntities(out entities);

    /// <summary>
    /// Returns null if no building qualifies. In that case isLastBuild is true as well, so check
    /// the result before using the flag.
    /// </summary>
    public GameEntity? GetNearestBuildOrUpgradeBuilding(Vector3 targetPosition, out bool isLastBuild)
    {
        // Either way of bringing experience is enough. Squared distances sort like real ones and
        // save the square root: 3 and 4 become 9 and 16.
        var nearestEntity = _buildings.GetEntities()
            .Where(entity => BringsXpByUpgrade(entity) || BringsXpByBuild(entity))
            .MinBy(entity => Vector3.DistanceSquared(targetPosition, entity.Building.Transform.Position));
        // Level 0 means that the building isn't built yet, so the experience comes from its
        // construction and not from an upgrade.
        isLastBuild = nearestEntity?.Building.Level is null or 0;
        return nearestEntity;
    }

    public void DestroyAllBuildingViews()
    {
        // Goes over GetEntities and not over the group itself, because the flag set in the loop
        // excludes each entity from that group.
        foreach (var entity in _buildings.GetEntities())
            entity.IsDestroyed = true;
    }

    /// <summary>
    /// Requires both the view and the role, so an object that has the role component but is no
    /// building stays out.
    /// </summary>
    private static Group<GameEntity> Buildings(GameContext context, Matcher<GameEntity> role) =>
        context.GetGroup(GameMatcher.AllOf(GameMatcher.BuildingView, role).NoneOf(GameMatcher.Destroyed));

    /// <summary>For components that other objects than buildings can have, too.</summary>
    private static Group<GameEntity> Objects(GameContext context, Matcher<GameEntity> role) =>
        context.GetGroup(GameMatcher.AllOf(role).NoneOf(GameMatcher.Destroyed));

    /// <summary>
    /// Leaves the loop at the first entity, so nothing is copied or sorted. An empty group gives
    /// null.
    /// </summary>
    private static GameEntity? First(Group<GameEntity> group)
    {
        foreach (var entity in group)
            return entity;
        return null;
    }

    /// <summary>
    /// Whether the building can be upgraded now, and this gives experience. The required buildings are checked as well,
    /// since zones with a window are active even if some are missing.
    /// </summary>
    private bool BringsXpByUpgrade(GameEntity entity)
    {
        // The component is read only after the check that it exists. Automatic upgrades don't
        // count, as the player doesn't start them, and neither does a trigger whose zone is
        // missing or inactive.
        if (!entity.HasUpgradeTrigger || entity.UpgradeTrigger.Data is not { AutoUpgrade: false } trigger
            || !IsOpen(trigger.UpgradeTriggerZone))
        {
            return false;
        }

        var view = entity.Building;
        // The present level is the key of the next upgrade: a building at level 2 finds the data
        // for reaching level 3. Without upgrade data, or at the last level, the comparison with
        // true fails and the other checks are skipped.
        return view.UpgradeData?.HasDataForLevel(view.Level, out var upgrade) == true
            && GameData.HasXp(upgrade!.AddCurrencyOnUpgrade)
            && this.FindMissing(upgrade.RequiredBuildings) is null;
    }

    /// <summary>
    /// Here an active zone is enough, and the required buildings aren't looked at. Plots that build
    /// themselves are left out, like automatic upgrades.
    /// </summary>
    private static bool BringsXpByBuild(GameEntity entity) => entity.HasBuildTrigger
        && entity.BuildTrigger.Data is { AutoBuild: false } trigger
        && IsOpen(trigger.BuildTriggerZone)
        && GameData.HasXp(entity.Building.BuildingData.AddCurrencyOnBuild);

    /// <summary>
    /// An inactive parent closes the zone too, even if the zone's own object is switched on. A
    /// missing zone counts as closed.
    /// </summary>
    private static bool IsOpen(TriggerZone? zone) => zone is { Object.IsActiveInHierarchy: true };

    /// <summary>
    /// Goes through the buildings one by one and stops at the first match, so the cost grows with
    /// their number. Avoid calling it for many buildings in each frame.
    /// </summary>
    private GameEntity? Find(Func<BuildingView, bool> predicate)
    {
        foreach (var entity in _buildings)
        {
            if (predicate(entity.Building))
                return entity;
        }

        return null;
    }
}
