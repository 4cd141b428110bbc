/*
 * Adapts the base system to houses whose entity has ProductionTraderBot. The overrides are
 * independent lookups on the entity or the provider, except the last, which writes to the bot's
 * own entity.
 */
using Game.Buildings;
using Game.Units;

namespace Game.Trade;

/// <summary>Spawns the customers of the market stalls.</summary>
public sealed class ProductionTradeBotAddedReactiveSystem(GameContext gameContext, SignalBus signalBus,
    ICharactersController charactersController, IBuildingsProvider buildingsProvider)
    : AProductionCustomersSystem(gameContext, GameMatcher.ProductionTraderBot, signalBus, charactersController)
{
    protected override ListLease<GameEntity> GetHouses(out List<GameEntity> houses) =>
        buildingsProvider.GetProductionTradeBot(out houses);

    protected override BotCreatorBase GetHouse(GameEntity entity) => entity.ProductionTraderBot.Data;

    protected override CharacterSpawnLevelData? GetResidents(GameEntity entity, int level) =>
        entity.ProductionTraderBot.Data.GetProductionTraderBotLevelData(level);

    protected override void AssignShops(GameEntity entity, CharacterView bot, Transform home)
    {
        var house = entity.ProductionTraderBot.Data;
        // The trader gets the house data itself besides its stalls, so both must come from the
        // same house entity.
        bot.Entity.CharacterTrader.Data.SetData(house, home, house.TradeTents);
    }
}
