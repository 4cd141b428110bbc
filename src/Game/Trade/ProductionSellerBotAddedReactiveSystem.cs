/*
 * Adapts the base system to houses with ProductionSellerBot: the overrides find them, derive
 * residents from the level and give a bot the stalls and cashiers of its house.
 */
using Game.Buildings;
using Game.Units;

namespace Game.Trade;

/// <summary>Spawns the sellers of shops.</summary>
public sealed class ProductionSellerBotAddedReactiveSystem(GameContext gameContext, SignalBus signalBus,
    ICharactersController charactersController, IBuildingsProvider buildingsProvider)
    : AProductionCustomersSystem(gameContext, GameMatcher.ProductionSellerBot, signalBus, charactersController)
{
    protected override ListLease<GameEntity> GetHouses(out List<GameEntity> houses) =>
        buildingsProvider.GetProductionSellerBot(out houses);

    protected override BotCreatorBase GetHouse(GameEntity entity) => entity.ProductionSellerBot.Data;

    /// <summary>
    /// Takes the rows from the start of the list: level 2 gives the first two, level 0 an empty set
    /// rather than null.
    /// </summary>
    protected override CharacterSpawnLevelData GetResidents(GameEntity entity, int level) =>
        new([.. entity.ProductionSellerBot.Data.LevelData.Take(level)]);

    protected override void AssignShops(GameEntity entity, CharacterView bot, Transform home)
    {
        var house = entity.ProductionSellerBot.Data;
        bot.Entity.CharacterSeller.Data.OnBotCreate(house.TradeTents, house.Cashiers);
    }
}
