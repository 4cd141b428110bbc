using Game.Entities;

namespace Game.Buildings;

/// <summary>
/// Finds the buildings of the level. Methods that return a single one return null if there is none. Lists come from a pool,
/// and have to be returned to it: <c>using var _ = provider.GetAllBuildings(out var buildings);</c>
/// </summary>
public interface IBuildingsProvider
{
    ListLease<GameEntity> GetAllBuildings(out List<GameEntity> entities);

    BuildingView? GetTownHall();

    BuildingView? GetCastleExpandMain();

    GameEntity? GetTownHallEntity();

    GameEntity? GetMarketEntity();

    GameEntity? GetCharacterUpgradeEntity();

    GameEntity? GetUnitUpgradeEntity();

    GameEntity? GetCharacterLevelEntity();

    GameEntity? GetWarehouseEntity();

    GameEntity? GetHireRecruit();

    GameEntity? GetRwWeapon();

    ListLease<GameEntity> GetBuildTriggerEntities(out List<GameEntity> entities);

    ListLease<GameEntity> GetUpgradeTriggerEntities(out List<GameEntity> entities);

    ListLease<GameEntity> GetProductionsCharacter(out List<GameEntity> entities);

    ListLease<GameEntity> GetProductionsAdvanceCharacter(out List<GameEntity> entities);

    ListLease<GameEntity> GetProductionBots(out List<GameEntity> entities);

    ListLease<GameEntity> GetProductionResourcesBot(out List<GameEntity> entities);

    ListLease<GameEntity> GetProductionTradeBot(out List<GameEntity> entities);

    ListLease<GameEntity> GetProductionCounterTradeBot(out List<GameEntity> entities);

    ListLease<GameEntity> GetProductionSellerBot(out List<GameEntity> entities);

    ListLease<GameEntity> GetProductionTransporterBot(out List<GameEntity> entities);

    ListLease<GameEntity> GetProduceZones(out List<GameEntity> entities);

    ListLease<GameEntity> GetAttackBuildings(out List<GameEntity> entities);

    ListLease<GameEntity> GetBallista(out List<GameEntity> entities);

    GameEntity? GetBallista();

    ListLease<GameEntity> GetOpenIslands(out List<GameEntity> entities);

    /// <summary>The open island with the highest sort order.</summary>
    OcOpenIsland? GetActiveOpenIsland();

    ListLease<GameEntity> GetCastles(out List<GameEntity> entities);

    /// <param name="guid">The guid of its <see cref="MapGuid"/>.</param>
    BuildingView? GetBuildingViewByGuid(string guid);

    BuildingView? GetBuildingViewById(string id);

    GameEntity? GetBuildingEntityByTemplateName(string name);

    GameEntity? GetBuildingEntityByBuildingDataId(string id);

    ListLease<GameEntity> GetSquadRepairBuildings(out List<GameEntity> entities);

    ListLease<GameEntity> GetUpgradeByCastleLevelUp(out List<GameEntity> entities);

    ListLease<GameEntity> GetUnlockByCastleLevelUp(out List<GameEntity> entities);

    ListLease<GameEntity> GetCollectionZones(out List<GameEntity> entities);

    ListLease<GameEntity> GetRwChests(out List<GameEntity> entities);

    GameEntity? GetRwChestHarvestBoost();

    GameEntity? GetTradeTent();

    /// <summary>The cashier with the most money.</summary>
    GameEntity? GetCashier();

    ListLease<GameEntity> GetGiveItemOnDestroy(out List<GameEntity> entities);

    ListLease<GameEntity> GetProductionCurrencies(out List<GameEntity> entities);

    ListLease<GameEntity> GetResourceRecipes(out List<GameEntity> entities);

    GameEntity? GetCurrenciesExchange();

    ListLease<GameEntity> GetSetBotDamageFromBuildingLevel(out List<GameEntity> entities);

    ListLease<GameEntity> GetSetBotAllowedResourcesFromBuildingLevel(out List<GameEntity> entities);

    ListLease<GameEntity> GetSetBotPurchaseMultFromBuildingLevel(out List<GameEntity> entities);

    /// <summary>Returns the nearest building that gives experience when it is built or upgraded.</summary>
    /// <param name="isLastBuild">Whether it has to be built, not upgraded. Also true if there is no such building.</param>
    GameEntity? GetNearestBuildOrUpgradeBuilding(Vector3 targetPosition, out bool isLastBuild);
}
