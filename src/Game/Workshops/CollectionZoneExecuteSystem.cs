/*
 * Runs the collection of goods from the piles at buildings. The trigger methods set or clear a
 * mark on the zone; Update looks at the zones in each frame and starts a collection where the mark
 * is set and nothing is moving yet. Goods go either onto the hero's back or straight to the
 * balance, and both ways finish in EndCollection, which frees the zone for the next round, tells
 * listeners and requests ads. Update also keeps track of which piles are full.
 */
using Game.Goods;
using Game.Online;
using Game.Units;
using R3;

namespace Game.Workshops;

public interface ICollectionZoneExecuteSystem
{
    /// <summary>
    /// Raised when a collection has ended, also if the hero left early; in that case it waits for
    /// the last flying item to land.
    /// </summary>
    Observable<GameEntity> OnCollectFromStockComplete { get; }

    Observable<GameEntity> OnStockZoneFull { get; }

    /// <summary>Starts to move the pile to the hero. While the building is being upgraded, this waits.</summary>
    void SetActivateTriggerZone(GameEntity entity);

    /// <summary>Stops the collection. Goods that are already flying still arrive, and the others stay on the pile.</summary>
    void SetDeactivateTriggerZone(GameEntity entity);
}

/// <summary>Moves piles to the hero while he stands at them, and shows which ones are full.</summary>
public sealed class CollectionZoneExecuteSystem(
    GameContext gameContext,
    SignalBus signalBus,
    ICurrencyController currencyController,
    CurrencyFlights currencyFlights,
    ICharactersController charactersController,
    IAdController adController)
    : ICollectionZoneExecuteSystem, IUpdateSystem
{
    private readonly Group<GameEntity> _zones = gameContext.GetGroup(
        GameMatcher.AllOf(GameMatcher.BuildingView, GameMatcher.BuildingCollectionZone).NoneOf(GameMatcher.Destroyed));
    /// <summary>
    /// Goods on their way to the balance, per building. Raised at take-off and lowered on landing,
    /// so that the end of an interrupted collection can be noticed.
    /// </summary>
    private readonly Dictionary<GameEntity, int> _flyingItemCounts = [];
    private readonly Subject<GameEntity> _onCollectFromStockComplete = new();
    private readonly Subject<GameEntity> _onStockZoneFull = new();

    public Observable<GameEntity> OnCollectFromStockComplete => _onCollectFromStockComplete;

    public Observable<GameEntity> OnStockZoneFull => _onStockZoneFull;

    /// <summary>
    /// The entity only serves as a mark that the zone is active. It stays set, so goods that reach
    /// the pile later are collected without a new activation.
    /// </summary>
    public void SetActivateTriggerZone(GameEntity entity) =>
        entity.BuildingCollectionZone.Data.LastActiveEntity = entity;

    public void SetDeactivateTriggerZone(GameEntity entity)
    {
        var zone = entity.BuildingCollectionZone.Data;
        zone.LastActiveEntity = null;
        if (zone.CollectTriggerZone is not { DropInPlayerSequence: { } sequence } trigger)
            return;

        sequence.Kill();
        trigger.ClearCurrencyTween(sequence);
        // A null sequence tells HandleLanding that the last landing has to end the collection, and
        // keeps Complete from doing so.
        trigger.DropInPlayerSequence = null;
        // Nothing is in the air, so no landing will end the collection.
        if (_flyingItemCounts.GetValueOrDefault(entity) == 0)
            EndCollection(entity);
    }

    public void Update()
    {
        using var _ = _zones.GetEntities(out var entities);
        foreach (var entity in entities)
        {
            var zone = entity.BuildingCollectionZone.Data;
            if (entity.Building.Level == 0 || zone.StockZone?.StockFormation is not { } pile)
                continue;

            // Items that are still flying to the pile don't count; with only such items, a
            // collection would start with nothing to move.
            if (CanStartCollection(entity, zone) && charactersController.PlayerMain is { } hero && hero.Exists()
                && pile.LootAnimations.Any(static item => !item.IsFlyingToStock))
            {
                CollectToPlayer(entity, zone, pile, hero);
            }

            CheckShowFullWarning(entity, zone, pile);
        }
    }

    /// <summary>
    /// Whether the hero stands at the pile or the warehouse collects it, and nothing is moving there. During an upgrade, the
    /// collection waits until that is finished.
    /// </summary>
    private static bool CanStartCollection(GameEntity entity, OcCollectionZone zone) =>
        zone.LastActiveEntity is not null && !entity.Building.HasUpgradeProcess
        && zone.CollectTriggerZone is { CurrencyTween: null, DropInPlayerSequence: null };

    private void CollectToPlayer(GameEntity entity, OcCollectionZone zone, StockFormation pile, CharacterView hero)
    {
        // The first item decides for the whole pile. Update has checked that there is one, so the
        // index is valid.
        var isCarried = !zone.IsCollectedByWarehouse
            && pile.LootAnimations[0].CurrencyAmount?.Currency?.ShouldPlayerStack == true;
        if (isCarried)
            CollectToStack(entity, zone, hero);
        else
            CollectToBalance(entity, zone, pile, hero);
    }

    /// <summary>Moves the goods to the hero's back, as many as he can carry.</summary>
    private void CollectToStack(GameEntity entity, OcCollectionZone zone, CharacterView hero)
    {
        // Nothing is started in this case, so it is tried again in each frame until he has space
        // or leaves.
        if (!hero.CanStack())
        {
            hero.ShowMaxStackIndicator();
            return;
        }

        hero.DropLootFromStockZone(requiredCurrencyAmount: null, zone.CollectTriggerZone!, zone.StockZone!,
            () => EndCollection(entity), zone.CollectCurrency);
    }

    /// <summary>Lets all goods fly to the hero, and adds them to the player's balance.</summary>
    private void CollectToBalance(GameEntity entity, OcCollectionZone zone, StockFormation pile, CharacterView hero)
    {
        var trigger = zone.CollectTriggerZone!;
        // Copied, since StartItem takes the items off the pile one by one.
        LootAnimation[] items = [.. pile.LootAnimations.Where(static item => !item.IsFlyingToStock)];
        trigger.DropInPlayerSequence = currencyFlights.GetSetCurrencyLootListByZone(trigger, items, playSound: false,
            StartItem, HandleLanding, Complete);

        void StartItem(LootAnimation item)
        {
            item.SetTarget(hero.Transform);
            item.Drop(isSpend: true);
            item.SetBlockDestroy(false);
            item.SetNeedShowResourceIndicator(true);
            // The transaction opened at take-off is completed in HandleLanding with the same
            // amount, so the two calls have to stay paired.
            currencyController.AddTransaction(item.CurrencyAmount!);
            zone.CollectCurrency(item.CurrencyAmount!);
            pile.Take(item);
            _flyingItemCounts[entity] = _flyingItemCounts.GetValueOrDefault(entity) + 1;
        }

        void HandleLanding(LootAnimation item)
        {
            currencyController.CompleteTransaction(item.CurrencyAmount!);
            _flyingItemCounts[entity]--;

            // The hero left before the last goods arrived.
            if (_flyingItemCounts[entity] == 0 && trigger.DropInPlayerSequence is null)
                EndCollection(entity);
        }

        void Complete()
        {
            // If the hero has left, the sequence is null and the end is handled elsewhere; without
            // this check, listeners could be told twice.
            if (trigger.DropInPlayerSequence is not null)
                EndCollection(entity);
        }
    }

    private void EndCollection(GameEntity entity)
    {
        // CanStartCollection needs this to be null. It is cleared before the event, so that
        // listeners already find the collection finished.
        entity.BuildingCollectionZone.Data.CollectTriggerZone?.DropInPlayerSequence = null;
        _onCollectFromStockComplete.OnNext(entity);
        signalBus.Fire(new SignalShowInterstitial(AdPlacement.AdInterstitialEventResourceCollected));
        if (!adController.HasEventDelayCollectAvailable)
            return;

        var isMarket = entity is { HasProductionCurrency: true, HasResourceConverter: false } || entity.HasTradeTent
            || entity.HasCashier;
        var placement = isMarket
            ? AdPlacement.AdInterstitialEventMarketGoldCollectDelay
            : AdPlacement.AdInterstitialEventResourceCollectDelay;
        signalBus.Fire(new SignalShowInterstitial(placement));
    }

    private void CheckShowFullWarning(GameEntity entity, OcCollectionZone zone, StockFormation pile)
    {
        // An upgrade hides the warning, but doesn't change whether the pile counts as full.
        var building = entity.Building;
        var isFull = !building.HasUpgradeProcess
            && pile.GetSumCurrencyAmountsFromLootAnimations() >= zone.MaxResourceAmount(building.Level);
        // Compares with the stored state, so that a pile that stays full for many frames raises
        // the event once. As the state outlasts an upgrade, a pile that is still full afterwards
        // doesn't raise it again.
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
