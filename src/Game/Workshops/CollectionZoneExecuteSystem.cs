using Game.Goods;
using Game.Online;
using Game.Units;
using R3;

namespace Game.Workshops;

public interface ICollectionZoneExecuteSystem
{
    Observable<GameEntity> OnCollectFromStockComplete { get; }

    Observable<GameEntity> OnStockZoneFull { get; }

    void SetActivateTriggerZone(GameEntity entity);

    void SetDeactivateTriggerZone(GameEntity entity);
}

/// <summary>Moves piles to the hero while he stands at them, and shows which ones are full.</summary>
public sealed class CollectionZoneExecuteSystem(
    GameContext context,
    SignalBus signalBus,
    ICurrencyController currencyController,
    CurrencyFlights flights,
    ICharactersController charactersController,
    IAdController adController)
    : ICollectionZoneExecuteSystem, IUpdateSystem
{
    private readonly Group<GameEntity> _zones = context.GetGroup(
        GameMatcher.AllOf(GameMatcher.BuildingView, GameMatcher.BuildingCollectionZone).NoneOf(GameMatcher.Destroyed));
    private readonly Dictionary<GameEntity, int> _flyingItems = [];
    private readonly Subject<GameEntity> _onCollectFromStockComplete = new();
    private readonly Subject<GameEntity> _onStockZoneFull = new();

    public Observable<GameEntity> OnCollectFromStockComplete => _onCollectFromStockComplete;

    public Observable<GameEntity> OnStockZoneFull => _onStockZoneFull;

    public void SetActivateTriggerZone(GameEntity entity) =>
        entity.BuildingCollectionZone.Data.LastActiveEntity = entity;

    /// <summary>Stops the collection. Goods that are already flying still arrive, and the others stay on the pile.</summary>
    public void SetDeactivateTriggerZone(GameEntity entity)
    {
        var zone = entity.BuildingCollectionZone.Data;
        zone.LastActiveEntity = null;
        if (zone.CollectTriggerZone is not { DropInPlayerSequence: { } running } trigger)
            return;

        running.Kill();
        trigger.Open(running);
        trigger.DropInPlayerSequence = null;
        if (_flyingItems.GetValueOrDefault(entity) == 0)
            EndCollection(entity);
    }

    public void Update()
    {
        using var _ = _zones.GetEntities(out var entities);
        foreach (var entity in entities)
        {
            var zone = entity.BuildingCollectionZone.Data;
            if (entity.BuildingView.BuildingView.Level == 0 || zone.StockZone?.StockFormation is not { } pile)
                continue;

            // If the hero came during an upgrade, the collection starts when that is finished.
            if (zone.LastActiveEntity is not null && !entity.BuildingView.BuildingView.HasUpgradeProcess
                && zone.CollectTriggerZone is { CurrencyTween: null, DropInPlayerSequence: null }
                && charactersController.PlayerMain is { } hero && hero.Exists()
                && pile.LootAnimations.Any(static item => !item.IsComing))
            {
                CollectToPlayer(entity, zone, pile, hero);
            }

            CheckShowFullWarning(entity, zone, pile);
        }
    }

    private void CollectToPlayer(GameEntity entity, OcCollectionZone zone, StockFormation pile, CharacterView hero)
    {
        var trigger = zone.CollectTriggerZone!;
        if (!zone.IsCollectedByWarehouse && pile.LootAnimations[0].CurrencyAmount?.Currency?.ShouldPlayerStack == true)
        {
            if (hero.CanStack())
                hero.DropLootFromStockZone(null, trigger, zone.StockZone!, () => EndCollection(entity), zone.CollectCurrency);
            else
                hero.ShowMaxStackIndicator();
            return;
        }

        trigger.DropInPlayerSequence = flights.GetSetCurrencyLootListByZone(trigger,
            [.. pile.LootAnimations.Where(static item => !item.IsComing)], playSound: false, start: item =>
            {
                item.SetTarget(hero.Transform);
                item.Drop(isSpend: true);
                item.SetBlockDestroy(false);
                item.SetNeedShowResourceIndicator(true);
                currencyController.AddTransaction(item.CurrencyAmount!);
                zone.CollectCurrency(item.CurrencyAmount!);
                pile.Take(item);
                _flyingItems[entity] = _flyingItems.GetValueOrDefault(entity) + 1;
            }, onLanded: item =>
            {
                currencyController.CompleteTransaction(item.CurrencyAmount!);

                // The hero left before the last goods arrived.
                if (--_flyingItems[entity] == 0 && trigger.DropInPlayerSequence is null)
                    EndCollection(entity);
            }, complete: () =>
            {
                if (trigger.DropInPlayerSequence is not null)
                    EndCollection(entity);
            });
    }

    private void EndCollection(GameEntity entity)
    {
        entity.BuildingCollectionZone.Data.CollectTriggerZone?.DropInPlayerSequence = null;
        _onCollectFromStockComplete.OnNext(entity);
        signalBus.Fire(new SignalShowInterstitial(AdPlacement.AdInterstitialEventResourceCollected));
        if (!adController.HasEventDelayCollectAvailable)
            return;

        var isMarket = entity is { HasProductionCurrency: true, HasResourceConverter: false } || entity.HasTradeTent
            || entity.HasCashier;
        signalBus.Fire(new SignalShowInterstitial(isMarket
            ? AdPlacement.AdInterstitialEventMarketGoldCollectDelay
            : AdPlacement.AdInterstitialEventResourceCollectDelay));
    }

    private void CheckShowFullWarning(GameEntity entity, OcCollectionZone zone, StockFormation pile)
    {
        var building = entity.BuildingView.BuildingView;
        var isFull = !building.HasUpgradeProcess
            && pile.GetSumCurrencyAmountsFromLootAnimations() >= zone.MaxResourceAmount(building.Level);
        if (!building.HasUpgradeProcess && zone.IsFull != isFull)
        {
            zone.IsFull = isFull;
            if (isFull)
                _onStockZoneFull.OnNext(entity);
        }

        if (zone.UiBuildingFullWarningView is { } warning && warning.Object.Active != isFull)
            warning.Object.Active = isFull;
    }
}
