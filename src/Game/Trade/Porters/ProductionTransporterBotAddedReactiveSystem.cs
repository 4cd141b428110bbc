using Game.Buildings;
using Game.Units;

namespace Game.Trade;

/// <summary>Spawns the porters who live in lodges.</summary>
public sealed class ProductionTransporterBotAddedReactiveSystem(GameContext gameContext, SignalBus signalBus,
    ICharactersController charactersController)
    : WorkerSpawnSystem(gameContext, GameMatcher.ProductionResourcesTransportBot, signalBus, charactersController)
{
    protected override (BotCreatorBase Home, Template<CharacterView>? Worker, Transform? Door)? GetHome(GameEntity entity)
    {
        var lodge = entity.ProductionResourcesTransportBot.Data;
        return (lodge, lodge.Character, lodge.SpawnPoint);
    }

    protected override void AssignWork(GameEntity entity, CharacterView worker)
    {
        var lodge = entity.ProductionResourcesTransportBot.Data;

        // Porters work while this is true. Those who are hired for a limited time don't start before they are paid.
        worker.SetCanBattle(!entity.HasRwBotHiring);
        worker.Entity.CharacterResourceTransporter.Data
            .SetAvailableZones(lodge.CollectionZones, lodge.TradeTents, lodge.ResourceConverter, lodge.Counters);
    }
}
