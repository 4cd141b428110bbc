/*
 * Advances production in all buildings that make goods. In each frame, Update checks whether a
 * building can work, adds the scaled frame time to the time stored in its component, and puts a
 * product on the pile once the interval is reached. Subscribers learn about start, progress and
 * completion through three observables; using up the material is left to a subscriber of
 * OnProduceComplete. CanProduce and IsFull are also used by the signs and deliveries, so a change
 * to them affects more than the production itself.
 */
using Game.Goods;
using Game.Tables;
using R3;

namespace Game.Workshops;

/// <inheritdoc/>
public sealed class ProductionCurrencyExecuteSystem(
    GameContext gameContext,
    GameLoop loop,
    CurrencyFlights currencyFlights,
    ILootAnimationFactory lootAnimationFactory,
    WorkshopSpeed workshopSpeed)
    : IProductionCurrencyExecuteSystem, IUpdateSystem
{
    /// <summary>
    /// Destroyed entities are left out, so their components aren't touched during the update.
    /// </summary>
    private readonly Group<GameEntity> _producers = gameContext.GetGroup(GameMatcher.AllOf(GameMatcher.BuildingView,
        GameMatcher.ProductionCurrency, GameMatcher.BuildingCollectionZone).NoneOf(GameMatcher.Destroyed));
    private readonly Subject<GameEntity> _onProduceStart = new();
    private readonly Subject<GameEntity> _onProduceComplete = new();
    private readonly Subject<GameEntity> _onProduceUpdate = new();

    public Observable<GameEntity> OnProduceStart => _onProduceStart;

    public Observable<GameEntity> OnProduceComplete => _onProduceComplete;

    public Observable<GameEntity> OnProduceUpdate => _onProduceUpdate;

    public void Update()
    {
        foreach (var entity in _producers)
        {
            var isSpedUp = CheckSpeedMultiplier(entity, out var remainingSeconds, out var multiplier);
            if (entity.HasResourceConverter)
            {
                // A speed-up that is still running isn't shown while the pile is full, because
                // nothing is being made then.
                entity.ResourceConverter.Data.UiCurrencyConverterView?.ShowStateMegaSpeed(isSpedUp && !IsFull(entity),
                    remainingSeconds);
            }

            if (CanProduce(entity, checkResourceConverter: true))
                Work(entity, loop.Clock.Delta * multiplier);
        }
    }

    /// <summary>
    /// Requires a built level, no upgrade in progress, a known product and space on the pile. A
    /// kitchen without an active craft has no product and so stays idle. The material is only
    /// checked on request and only for workshops; it must suffice for at least one product.
    /// </summary>
    public bool CanProduce(GameEntity entity, bool checkResourceConverter)
    {
        var building = entity.Building;
        if (building.Level <= 0 || building.HasUpgradeProcess)
            return false;

        if (entity.ProductionCurrency.Data.ProduceValue(building.Level) is null || IsFull(entity))
            return false;

        return !checkResourceConverter || !entity.HasResourceConverter || WorkshopInput.CountProducts(entity) > 0;
    }

    public bool HasProduceProcess(GameEntity entity) => entity.ProductionCurrency.Data.HasProduceProcess;

    public bool IsFull(GameEntity entity)
    {
        var production = entity.ProductionCurrency.Data;
        // Without a formation there is nothing to count, so the building never counts as full
        // here.
        if (production.CollectionZone.StockZone?.StockFormation is not { } pile)
            return false;

        // Compares amounts and not the number of pieces, since a piece can represent any amount.
        var amount = pile.GetSumCurrencyAmountsFromLootAnimations();
        // Any amount below the maximum still leaves room for a whole product, so the last one can
        // go beyond it: at 28 of 30, a product of 5 can bring the pile to 33.
        return amount >= production.MaxResourceAmount(entity.Building.Level);
    }

    public float GetProduceInterval(GameEntity entity) =>
        entity.ProductionCurrency.Data.ProduceInterval(entity.Building.Level);

    public void Produce(GameEntity entity, int count)
    {
        var hasProduced = false;
        for (var i = 0; i < count; i++)
        {
            if (ProduceOne(entity))
                hasProduced = true;
        }

        // Cleared even if nothing could be placed, and before the event, so subscribers already
        // see the process as finished. The next call of Work then raises OnProduceStart again.
        entity.ProductionCurrency.Data.HasProduceProcess = false;

        // If there was no space for the product, no material is used.
        if (hasProduced)
            _onProduceComplete.OnNext(entity);
    }

    public long GetAvailableProduceCount(GameEntity entity) => WorkshopInput.CountProducts(entity);

    public void AddSpeedMultiplier(GameEntity entity) => workshopSpeed.Begin(entity.Building.Guid);

    public bool HasSpeedMultiplier(GameEntity entity) => workshopSpeed.HasStart(entity.Building.Guid);

    public bool CheckSpeedMultiplier(GameEntity entity, out int leftTime, out float speedMultiplier) =>
        workshopSpeed.TryGetMultiplier(entity.Building.Guid, out leftTime, out speedMultiplier);

    /// <summary>
    /// Expects that CanProduce has just returned true. If production is interrupted, the
    /// accumulated time stays in the component, and work resumes where it stopped.
    /// </summary>
    private void Work(GameEntity entity, float seconds)
    {
        var production = entity.ProductionCurrency;
        if (!production.Data.HasProduceProcess)
        {
            production.Data.HasProduceProcess = true;
            _onProduceStart.OnNext(entity);
        }

        production.AccumulatedTime += seconds;
        // Raised before the time is reset, so the signs get to show a completed interval. With an
        // interval of 2 seconds, 1.9 plus a frame of 0.2 is reported as 2.1.
        _onProduceUpdate.OnNext(entity);
        if (production.AccumulatedTime < GetProduceInterval(entity))
            return;

        // Time beyond the interval is dropped, so a long frame doesn't speed up the next product.
        production.AccumulatedTime = 0;
        Produce(entity, 1);
    }

    /// <summary>
    /// Returns whether a product was placed. The product, the stock zone and the pile are checked
    /// before an item is created, so an early exit leaves nothing to clean up.
    /// </summary>
    private bool ProduceOne(GameEntity entity)
    {
        var production = entity.ProductionCurrency.Data;
        var level = entity.Building.Level;
        var zone = production.CollectionZone;
        if (production.ProduceValue(level) is not { Currency: { } currency } value || !zone.StockZone.Exists()
            || zone.StockZone.StockFormation is not { } pile)
        {
            return false;
        }

        var item = lootAnimationFactory.Create(currency);
        item.SetCurrencyAmount(new CurrencyAmount(currency, value.Amount));
        // The item already exists when the pile is asked for a slot. If there is none, it has to
        // be destroyed, or it would remain in the scene without a place.
        if (pile.Receive(item, production.MaxVisualAmount(level)) is not { } slot)
        {
            item.DestroyProcess();
            return false;
        }

        // Falls back to the collection zone and then to the building itself. The item is placed
        // there before the flight begins, so that it starts from the right point.
        var spawnPoint = production.SpawnPointProduct ?? zone.CollectTriggerZone?.Transform ?? production.Transform;
        item.Transform.Position = spawnPoint.Position;
        item.Transform.Forward = spawnPoint.Forward;
        currencyFlights.DropCurrencyLoot(item, slot.Indicator, playSound: false, StockFormation.PutInSlot);
        return true;
    }
}
