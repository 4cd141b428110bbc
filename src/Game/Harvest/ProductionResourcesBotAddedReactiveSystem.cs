/*
 * Tells the base class which worker a hut gets and where, and gives the spawned worker its harvest
 * job. GetHome returns null as long as the hut has no collection zone or nothing to collect.
 * AssignWork then hands over the hut and its zone.
 */
using Game.Buildings;
using Game.Units;

namespace Game.Harvest;

/// <summary>Spawns the workers that harvest resources, as soon as there are any around their building.</summary>
public sealed class ProductionResourcesBotAddedReactiveSystem(GameContext gameContext, SignalBus signalBus,
    ICharactersController charactersController)
    : WorkerSpawnSystem(gameContext, GameMatcher.ProductionResourcesBot, signalBus, charactersController)
{
    protected override (BotCreatorBase Home, Template<CharacterView>? Worker, Transform? Door)? GetHome(GameEntity entity)
    {
        var hut = entity.ProductionResourcesBot.Data;
        // The resources come as a list of lists: [[], []] still counts as nothing to do, while a
        // single resource in one of them is enough.
        if (hut.CollectionZone is null || !hut.GetCollectedResources().Any(static place => place.Count > 0))
            return null;

        return (hut, hut.Character, hut.SpawnPoint);
    }

    protected override void AssignWork(GameEntity entity, CharacterView worker)
    {
        var hut = entity.ProductionResourcesBot.Data;
        // GetHome returns no home without a zone, which is what the "!" relies on.
        worker.Entity.CharacterResourceHarvest.Data.SetData(hut, hut.CollectionZone!);
    }
}
