using Game.Buildings;
using Game.Goods;
using Game.Units;
using Game.Workshops;

namespace Game.Trade;

/// <inheritdoc cref="ICounterAddedReactiveSystem"/>
public sealed class CounterAddedReactiveSystem(
    GameContext context,
    StockSaving records,
    HeroDelivery delivery,
    CarrierDelivery carriers,
    ShopDisplay signs,
    ICurrencyController currencyController,
    IUpgradeBuildingXCapacityPlusY technologies)
    : ACurrencyGroupCollectSystem(context, GameMatcher.Counter, records, delivery, carriers, signs,
        currencyController, technologies),
    ICounterAddedReactiveSystem
{
    public void DropFromCharacterStack(OcCounter counter, CharacterView character, UiStorageErrorView? uiStorageErrorView) =>
        DropFromCharacterStack(counter.Entity, character, uiStorageErrorView);

    protected override ICurrencyGroupDataProvider GetShop(GameEntity entity) => entity.Counter.Data;
}
