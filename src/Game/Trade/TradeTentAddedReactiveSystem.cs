/*
 * Supplies the shared goods-collecting base class with what is specific to market stalls: their
 * data, player zones, prices and upcoming goods. The overrides keep no state of their own; prices
 * and goods are looked up by the building's current level on each call, so an upgrade shows in the
 * next call.
 */
using Game.Buildings;
using Game.Goods;
using Game.Tables;
using Game.Units;
using Game.Workshops;

namespace Game.Trade;

/// <inheritdoc cref="ITradeTentAddedReactiveSystem"/>
public sealed class TradeTentAddedReactiveSystem(
    GameContext gameContext,
    ICurrencyController currencyController,
    StockSaving stockSaving,
    HeroDelivery heroDelivery,
    CarrierDelivery carrierDelivery,
    ShopDisplay shopDisplay,
    IUpgradeBuildingXCapacityPlusY capacityUpgrades)
    : ACurrencyGroupCollectSystem(gameContext, GameMatcher.TradeTent, stockSaving, heroDelivery, carrierDelivery,
        shopDisplay, currencyController, capacityUpgrades),
    ITradeTentAddedReactiveSystem
{
    public void DropFromCharacterStack(OcTradeTent tradeTent, CharacterView character, UiStorageErrorView? uiStorageErrorView) =>
        DropFromCharacterStack(tradeTent.Entity, character, uiStorageErrorView);

    protected override ICurrencyGroupDataProvider GetShop(GameEntity entity) => entity.TradeTent.Data;

    protected override void ShowZones(GameEntity entity, bool isVisible)
    {
        entity.TradeTent.Data.TradeTriggerZonePlayerLeader?.Object.Active = isVisible;
        entity.TradeTent.Data.TradeTriggerZonePlayer?.Object.Active = isVisible;
    }

    protected override long GetPrice(GameEntity entity, string currencyId)
    {
        var level = entity.Building.Level;
        var rows = entity.TradeTent.Data.GetResourceLevelDataAvailableByLevel(level);
        // Gives 0 if the goods aren't sold at this level or their row has no price, whereas
        // TraderOrders counts a missing price as 1.
        return rows?.FirstOrDefault(row => row.Currency.Id == currencyId)?.CurrencyAmount?.Amount ?? 0;
    }

    protected override IEnumerable<CurrencyData> GetWantedNext(GameEntity entity)
    {
        var tent = entity.TradeTent.Data;
        var level = entity.Building.Level;
        var currentRows = tent.GetResourceLevelDataAvailableByLevel(level) ?? [];
        var nextRows = tent.GetDataByNextBuildingLevel(level + 1)?.ResourceLevelData ?? [];
        // If the current rows hold A and the next ones A and B, only B remains, provided
        // HasCurrency accepts it. The query is lazy, so that check runs during enumeration.
        return nextRows.Select(static row => row.Currency).Where(currency =>
            CurrencyController.HasCurrency(currency.Id) && currentRows.All(row => row.Currency.Id != currency.Id));
    }
}
