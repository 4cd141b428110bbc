/*
 * Applies the shelf handling of ACurrencyGroupCollectSystem to entities that match
 * GameMatcher.Counter. The base class reaches each counter's shelves and goods through GetShop,
 * while the public DropFromCharacterStack only unwraps the counter's entity and passes it to the
 * inherited overload.
 */
using Game.Buildings;
using Game.Goods;
using Game.Units;
using Game.Workshops;

namespace Game.Trade;

/// <inheritdoc cref="ICounterAddedReactiveSystem"/>
public sealed class CounterAddedReactiveSystem(
    GameContext gameContext,
    StockSaving stockSaving,
    HeroDelivery heroDelivery,
    CarrierDelivery carrierDelivery,
    ShopDisplay shopDisplay,
    ICurrencyController currencyController,
    IUpgradeBuildingXCapacityPlusY capacityUpgrades)
    : ACurrencyGroupCollectSystem(gameContext, GameMatcher.Counter, stockSaving, heroDelivery, carrierDelivery,
        shopDisplay, currencyController, capacityUpgrades),
    ICounterAddedReactiveSystem
{
    public void DropFromCharacterStack(OcCounter counter, CharacterView character, UiStorageErrorView? uiStorageErrorView) =>
        DropFromCharacterStack(counter.Entity, character, uiStorageErrorView);

    protected override ICurrencyGroupDataProvider GetShop(GameEntity entity) => entity.Counter.Data;
}
