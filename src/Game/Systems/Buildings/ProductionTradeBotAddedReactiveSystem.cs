/*
 * Fills the houses of customers up to the number listed for the building's level. Fill does this
 * for all houses at level start and for one house when its building's level changes. ExpectedBots
 * tells how many of the list were already requested, so repeated calls ask only for the rest. Each
 * bot that arrives is given its house, its home and the house's stalls before it is added to the
 * house.
 */
using Engine.Composition;
using Engine.Entities;
using Engine.Scenes;
using Game.Controllers.Characters;
using Game.Providers;
using Game.Signals;
using R3;

namespace Game.Systems.Buildings;

/// <summary>Customers of the stalls move in, as many as their house has room for.</summary>
public sealed class ProductionTradeBotAddedReactiveSystem(GameContext context, SignalBus signalBus,
    ICharactersController charactersController, IBuildingsProvider buildingsProvider)
    : ReactiveSystem<GameEntity>(context), IInitialize, IDisposable
{
    private IDisposable? _levelStart;

    public void Initialize() => _levelStart = signalBus.Subscribe<SignalLevelStart>(() =>
    {
        using var _ = buildingsProvider.GetProductionTradeBot(out var houses);
        houses.ForEach(Fill);
    });

    public void Dispose() => _levelStart?.Dispose();

    protected override Collector<GameEntity> GetTrigger(Context<GameEntity> context) =>
        context.CreateCollector(GameMatcher.ProductionTraderBot);

    protected override bool Filter(GameEntity entity) =>
        entity is { HasProductionTraderBot: true, HasBuildingView: true, IsDestroyed: false };

    protected override void Execute(List<GameEntity> entities)
    {
        foreach (var entity in entities)
        {
            var building = entity.BuildingView.BuildingView;
            // The subscription ends with the building.
            building.OnLevelChange.Subscribe(_ => Fill(entity)).EndWith(building);
        }
    }

    private void Fill(GameEntity entity)
    {
        var house = entity.ProductionTraderBot.Data;
        // A level without data counts as an empty list, so nobody is requested.
        var people = house.GetProductionTraderBotLevelData(entity.BuildingView.BuildingView.Level)?.CharacterSpawnData ?? [];
        // With three people listed and one expected, the second and third are requested; with
        // three expected, none.
        foreach (var one in people.Skip(house.ExpectedBots).ToArray())
        {
            // Raised before the request, so a level change that comes before the bot does not ask
            // for the same person twice.
            house.ExpectedBots++;
            // The same place serves for spawning and as the home handed to the trader; without a
            // spawn point it is the house itself.
            var home = one.SpawnPoint ?? house.Transform;
            charactersController.SpawnCharacterBot(one.Character.Sample.CharacterData!.Id, home, bot =>
            {
                if (bot is null)
                {
                    // A failed spawn no longer counts, which leaves room for another request at
                    // the next Fill.
                    house.ExpectedBots--;
                    return;
                }

                bot.Entity.CharacterTrader.Data.SetData(house, home, house.TradeTents);
                house.AddBot(bot);
            });
        }
    }
}
