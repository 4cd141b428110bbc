/*
 * Ties buildings with a counter to the shop handling inherited from ACurrencyGroupCollectSystem.
 * The collector and the filter choose the entities, and ShopOf supplies the counter's data as the
 * shop to work on.
 */
using Engine.Entities;
using Game.Controllers.Buildings;
using Game.Models.Character;
using Game.Models.Technologies;
using Game.ObjectComponents.Buildings;
using Game.UiViews;

namespace Game.Systems.Buildings;

/// <inheritdoc cref="ICounterAddedReactiveSystem"/>
public sealed class CounterAddedReactiveSystem(GameContext context, StockRecords records, HeroDelivery delivery,
    CarrierDelivery carriers, ShopSigns signs, IUpgradeBuildingXCapacityPlusY technologies)
    : ACurrencyGroupCollectSystem(context, records, delivery, carriers, signs, technologies), ICounterAddedReactiveSystem
{
    /// <summary>
    /// Passes the counter's entity to the inherited overload, which takes an entity instead of a
    /// counter.
    /// </summary>
    public void DropFromCharacterStack(OcCounter counter, CharacterView character, UiStorageErrorView? uiStorageErrorView) =>
        DropFromCharacterStack(counter.Entity, character, uiStorageErrorView);

    protected override Collector<GameEntity> GetTrigger(Context<GameEntity> context) =>
        context.CreateCollector(GameMatcher.Counter);

    /// <summary>
    /// ShopOf reads the counter without a check, so entities lacking one must be dropped here.
    /// </summary>
    protected override bool Filter(GameEntity entity) =>
        entity is { HasCounter: true, HasBuildingView: true, IsDestroyed: false };

    protected override ICurrencyGroupDataProvider ShopOf(GameEntity entity) => entity.Counter.Data;
}
