using Game.Goods;
using Game.Units;

namespace Game.Harvest;

/// <summary>Drops currencies on the ground when an entity is destroyed.</summary>
// Has to run in the same frame, because destroyed entities are removed at its end.
[RunsAfter(typeof(DestroyWhenPlayerStayTimeSystem))]
public sealed class DropItemOnDestroySystem(GameContext gameContext, CurrencyFlights currencyFlights,
    ICharactersController charactersController, Random random) : ReactiveSystem<GameEntity>(gameContext)
{
    protected override Collector<GameEntity> GetTrigger(Context<GameEntity> context) =>
        context.CreateCollector(GameMatcher.Destroyed);

    protected override bool Filter(GameEntity entity) =>
        entity is { IsDestroyed: true, HasDropItemOnDestroy: true, HasTransform: true };

    protected override void Execute(List<GameEntity> entities)
    {
        var hero = charactersController.PlayerMain;
        foreach (var entity in entities)
        {
            var drop = entity.DropItemOnDestroy.Values;
            foreach (var currency in drop.Currencies)
            {
                var position = entity.Transform.Value.Position + drop.SpawnOffset
                    + new Vector3(random.NextSingle(), 0, random.NextSingle()) * drop.RandomRadius;
                var shouldStack = currency.Currency?.ShouldPlayerStack == true;

                // The owner is the unit that will carry the items. It has no effect on items that aren't carried.
                var owner = drop.MaxInDrop > 0 || shouldStack ? hero : null;
                currencyFlights.DropLootInGround(currency, position, shouldStack, Math.Max(1, drop.MaxInDrop), owner,
                    isUnique: entity.HasSaveDestroyedMapGuid);
            }
        }
    }
}
