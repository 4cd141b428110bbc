/*
 * Requests one worker for each built hut that has a worker sample and a collection zone. Fill
 * makes that decision and is called from two sides: for all huts when the level starts, and for a
 * single hut when its building's level changes. ExpectedBots on the hut keeps the two from
 * doubling the worker.
 */
using Engine.Composition;
using Engine.Entities;
using Engine.Scenes;
using Game.Controllers.Characters;
using Game.Signals;
using R3;

namespace Game.Systems.Buildings;

/// <summary>A worker moves into his hut as soon as it stands.</summary>
public sealed class ProductionResourcesBotAddedReactiveSystem(GameContext context, SignalBus signalBus,
    ICharactersController charactersController) : ReactiveSystem<GameEntity>(context), IInitializeSystem
{
    private readonly Group<GameEntity> _huts = context.GetGroup(
        GameMatcher.AllOf(GameMatcher.BuildingView, GameMatcher.ProductionResourcesBot).NoneOf(GameMatcher.Destroyed));
    /// <summary>
    /// Holds back level changes that come before the level has started; the start signal then goes
    /// through the huts itself.
    /// </summary>
    private bool _isLevelStarted;

    public void Initialize() => signalBus.Subscribe<SignalLevelStart>(() =>
    {
        _isLevelStarted = true;
        foreach (var hut in _huts)
            Fill(hut);
    });

    protected override Collector<GameEntity> GetTrigger(Context<GameEntity> context) =>
        context.CreateCollector(GameMatcher.ProductionResourcesBot);

    protected override bool Filter(GameEntity entity) =>
        entity is { HasProductionResourcesBot: true, HasBuildingView: true, IsDestroyed: false };

    protected override void Execute(List<GameEntity> entities)
    {
        foreach (var entity in entities)
        {
            var building = entity.BuildingView.BuildingView;
            building.OnLevelChange.Subscribe(_ => Fill(entity)).EndWith(building);
        }
    }

    private void Fill(GameEntity entity)
    {
        var hut = entity.ProductionResourcesBot.Data;
        // A hut raised from level 1 to 2 comes here again, and its count of 1 stops a second
        // worker.
        if (!_isLevelStarted || entity.BuildingView.BuildingView.Level == 0 || hut.ExpectedBots > 0
            || hut is not { Character.Sample: { } worker, CollectionZone: { } pile })
            return;
        // Counted before the request, because the bot is handed over in a callback and Fill may be
        // called again before that.
        hut.ExpectedBots++;
        charactersController.SpawnCharacterBot(worker.CharacterDataId, hut.SpawnPoint ?? hut.Transform, bot =>
        {
            if (bot is null)
            {
                // Gives the place back, so the next level change can ask again.
                hut.ExpectedBots--;
                return;
            }

            bot.Entity.CharacterResourceHarvest.Data.SetData(hut, pile);
            hut.AddBot(bot);
        });
    }
}
