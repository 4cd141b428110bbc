/*
 * Moves loot from the pile of a built building to the hero and keeps the building's full state and
 * warning up to date. The trigger methods only mark or unmark a zone as active; Update polls that
 * mark and starts a collection when none is running. Depending on the loot, the items go onto the
 * hero's back or are credited as currency, and both ways shrink the pile through Take and finish
 * in EndCollection. The handles CurrencyTween and DropInPlayerSequence on the trigger are the lock
 * between frames, so whoever ends a collection has to clear them.
 */
using Engine.Composition;
using Engine.Entities;
using Engine.Scenes;
using Engine.Tweens;
using Game.Controllers.Ads;
using Game.Controllers.Characters;
using Game.Controllers.Currencies;
using Game.Dao;
using Game.Models.Character;
using Game.Models.Formation;
using Game.Models.Loot;
using Game.ObjectComponents.Buildings;
using Game.Signals;
using R3;

namespace Game.Systems.Buildings;

public interface ICollectionZoneExecuteSystem
{
    Observable<GameEntity> OnCollectFromStockComplete { get; }

    Observable<GameEntity> OnStockZoneFull { get; }

    void SetActivateTriggerZone(GameEntity entity);

    void SetDeactivateTriggerZone(GameEntity entity);
}

/// <summary>Hands piles to the hero who stands at them, and warns of full ones.</summary>
public sealed class CollectionZoneExecuteSystem(GameContext context, SignalBus signalBus,
    ICurrencyController currencyController, ICharactersController charactersController, IAdController adController,
    IGameDataController gameDataController) : ICollectionZoneExecuteSystem, IUpdateSystem
{
    /// <summary>
    /// Seconds between two items setting out for the hero's back.
    /// </summary>
    private const float StackSpacing = 0.07f;

    private readonly Group<GameEntity> _zones = context.GetGroup(
        GameMatcher.AllOf(GameMatcher.BuildingView, GameMatcher.BuildingCollectionZone).NoneOf(GameMatcher.Destroyed));
    private readonly Subject<GameEntity> _onCollectFromStockComplete = new();
    private readonly Subject<GameEntity> _onStockZoneFull = new();

    public Observable<GameEntity> OnCollectFromStockComplete => _onCollectFromStockComplete;

    public Observable<GameEntity> OnStockZoneFull => _onStockZoneFull;

    /// <summary>
    /// Nothing is collected here; the next Update sees the mark, which stays until the hero leaves,
    /// so loot that lands meanwhile is collected too.
    /// </summary>
    public void SetActivateTriggerZone(GameEntity entity) => entity.BuildingCollectionZone.Data.LastActiveEntity = entity;

    /// <summary>What has set out still arrives; the rest stays.</summary>
    public void SetDeactivateTriggerZone(GameEntity entity)
    {
        var zone = entity.BuildingCollectionZone.Data;
        zone.LastActiveEntity = null;
        if (zone.CollectTriggerZone is not { DropInPlayerSequence: { } running } trigger)
            return;
        // Both handles are cleared after the kill, since Update would otherwise take the
        // collection for a running one and refuse to start another when the hero returns.
        running.Kill();
        trigger.DropInPlayerSequence = null;
        trigger.CurrencyTween = null;
    }

    public void Update()
    {
        using var _ = _zones.GetEntities(out var entities);
        foreach (var entity in entities)
        {
            var zone = entity.BuildingCollectionZone.Data;
            if (entity.BuildingView.BuildingView.Level == 0 || zone.StockZone?.StockFormation is not { } pile)
                continue;
            // Both handles must be null: this runs on each update, and a second collection would
            // reach for the same items while the first is under way.
            if (pile.LootAnimations.Count > 0 && zone.LastActiveEntity is not null
                && zone.CollectTriggerZone is { CurrencyTween: null, DropInPlayerSequence: null }
                && charactersController.PlayerMain is { } hero && hero.Exists())
                Collect(entity, zone, pile, hero);
            ShowWhetherFull(entity, zone, pile);
        }
    }

    private void Collect(GameEntity entity, OcCollectionZone zone, StockFormation pile, CharacterView hero)
    {
        // The first item decides for the whole pile. If it is to be carried and the hero has no
        // room, nothing happens now and a later update tries again.
        if (pile.LootAnimations[0].CurrencyAmount?.Currency?.ShouldPlayerStack == true)
        {
            if (hero.CanStack())
                CollectToStack(entity, zone, pile, hero);
            return;
        }

        var trigger = zone.CollectTriggerZone!;
        // The first callback ends the collection, the second takes an item out of the pile, and
        // the third credits its amount. Removal and credit are separate steps, and an item without
        // an amount leaves the pile but adds nothing.
        trigger.DropInPlayerSequence = currencyController.GetSetCurrencyLootListByZone(trigger, pile.LootAnimations,
            hero.Transform, playSound: false, () =>
            {
                trigger.DropInPlayerSequence = null;
                EndCollection(entity);
            }, item =>
            {
                item.SetBlockDestroy(false);
                item.SetNeedShowResourceIndicator(true);
                Take(entity, pile, item);
            }, item =>
            {
                if (item.CurrencyAmount is not { } amount)
                    return;
                currencyController.AddCurrency(amount);
                zone.CollectCurrency(amount);
            });
    }

    /// <summary>The newest first, as many as the hero can carry.</summary>
    private void CollectToStack(GameEntity entity, OcCollectionZone zone, StockFormation pile, CharacterView hero)
    {
        var trigger = zone.CollectTriggerZone!;
        var flight = new Sequence();
        trigger.CurrencyTween = flight;
        // CanStack is asked again for each item because ReserveStackPlace has just used up a
        // place. Removal happens at once in this loop and only the flights are staggered: the
        // items start at 0, 0.07 and 0.14 seconds, and so on.
        for (var i = 0; hero.CanStack() && pile.LootAnimations.Count > 0; i++)
        {
            var item = pile.LootAnimations[^1];
            hero.ReserveStackPlace(item);
            Take(entity, pile, item);
            flight.CallAt(i * StackSpacing, () => item.DropInCharacterStack(item.CurrencyAmount!, hero));
        }

        // Only the lock waits for the flights. EndCollection runs right away, since the pile and
        // its saved amounts are already final here.
        flight.OnComplete(() => trigger.CurrencyTween = null).EndWith(trigger);
        EndCollection(entity);
    }

    /// <summary>
    /// Rewrites the saved amounts from what is left, so it must come after the removal, or the item
    /// taken would be saved as still lying there. This only changes the data in memory; the save is
    /// requested in EndCollection.
    /// </summary>
    private void Take(GameEntity entity, StockFormation pile, LootAnimation item)
    {
        pile.FreeItem(item);
        pile.RemoveLootAnimation(item);
        gameDataController.CurrentGameData.LevelVo.CollectionStockZone[entity.BuildingView.BuildingView.Guid] =
            [.. pile.GetCurrencyAmountsFromLootAnimations()];
    }

    /// <summary>
    /// Requests the save before observers and advertisements are told. The second advertisement
    /// signal is sent only while the delayed event is available.
    /// </summary>
    private void EndCollection(GameEntity entity)
    {
        signalBus.Fire<SignalSaveGame>();
        _onCollectFromStockComplete.OnNext(entity);
        signalBus.Fire(new SignalShowInterstitial(AdPlacement.AdInterstitialEventResourceCollected));
        if (!adController.HasEventDelayCollectAvailable)
            return;
        // A building that produces without a converter counts as market, and so does one with a
        // trade tent or cashier, even if it has a converter.
        var isMarket = entity is { HasProductionCurrency: true, HasResourceConverter: false } || entity.HasTradeTent
            || entity.HasCashier;
        signalBus.Fire(new SignalShowInterstitial(isMarket
            ? AdPlacement.AdInterstitialEventMarketGoldCollectDelay
            : AdPlacement.AdInterstitialEventResourceCollectDelay));
    }

    private void ShowWhetherFull(GameEntity entity, OcCollectionZone zone, StockFormation pile)
    {
        var building = entity.BuildingView.BuildingView;
        // Reaching the limit is enough: with a maximum of 10, a sum of 10 is full. During an
        // upgrade the result is false, whatever lies there.
        var isFull = !building.HasUpgradeProcess
            && pile.GetSumCurrencyAmountsFromLootAnimations() >= zone.MaxResourceAmount(building.Level);
        // OnStockZoneFull fires on the change to full, not on each update. During an upgrade
        // zone.IsFull keeps its value while the warning below is hidden, so a pile that is still
        // full afterwards shows the warning again without a second event.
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
