/*
 * Adapts the base system to houses whose entity has ProductionCounterTraderBot, by supplying the
 * list of houses, their data, the residents for a level and the setup of a bot. It keeps no state
 * between calls.
 */
using Game.Buildings;
using Game.Units;

namespace Game.Trade;

/// <summary>Spawns the customers of the market hall.</summary>
public sealed class ProductionCounterTradeBotSystem(GameContext gameContext, SignalBus signalBus,
    ICharactersController charactersController, IBuildingsProvider buildingsProvider)
    : AProductionCustomersSystem(gameContext, GameMatcher.ProductionCounterTraderBot, signalBus, charactersController)
{
    protected override ListLease<GameEntity> GetHouses(out List<GameEntity> houses) =>
        buildingsProvider.GetProductionCounterTradeBot(out houses);

    protected override BotCreatorBase GetHouse(GameEntity entity) => entity.ProductionCounterTraderBot.Data;

    protected override CharacterSpawnLevelData? GetResidents(GameEntity entity, int level) =>
        entity.ProductionCounterTraderBot.Data.GetCharacterSpawnLevelData(level);

    protected override void AssignShops(GameEntity entity, CharacterView bot, Transform home)
    {
        var house = entity.ProductionCounterTraderBot.Data;
        // The component is on the bot's entity, while counters and cashiers come from the house's
        // entity.
        bot.Entity.CharacterCounterTrader.Data.SetData(home, house.Counters, house.Cashiers);
    }
}
