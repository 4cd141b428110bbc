/*
 * Sets up the piles of goods at buildings and keeps their look, sign and saved copy in step.
 * Connect wires a building that has a collection zone: its trigger passes activation and
 * deactivation on to the collection system, and changes of the level or the pile refresh what is
 * shown. SetCollectionStockZoneData replaces the whole content of a pile, and
 * RemoveCollectionStockZoneData goes through it as well. Initialize has to run so that piles are
 * hidden when the timer of an upgrade starts.
 */
using Game.Buildings;
using Game.Effects;
using Game.Goods;
using Game.Tables;
using Game.Ui;
using Game.World;
using R3;

namespace Game.Workshops;

/// <inheritdoc/>
public sealed class CollectionZoneAddedReactiveSystem(
    GameContext gameContext,
    GameData gameData,
    PoolController poolController,
    ICollectionZoneExecuteSystem pileCollection,
    StockSaving stockSaving,
    IUpgradeTriggerZoneAddedReactiveSystem upgradeZones)
    : ABuildingRoleSystem(gameContext, GameMatcher.BuildingCollectionZone),
    ICollectionZoneAddedReactiveSystem, IInitializeSystem
{
    public void Initialize() => upgradeZones.OnStartTimer
        .Where(static start => start.Entity.HasBuildingCollectionZone).Subscribe(start => CheckShow(start.Entity));

    public void SetCollectionStockZoneData(GameEntity entity, IReadOnlyList<CurrencyAmount> data)
    {
        if (!entity.HasBuildingCollectionZone
            || entity.BuildingCollectionZone.Data.StockZone?.StockFormation is not { } pile)
        {
            return;
        }

        var zone = entity.BuildingCollectionZone.Data;
        var building = entity.Building;

        // Done before the pile is cleared, since the data may come from it.
        CurrencyAmount[] amounts = [.. data.Select(AddCurrencyData).OfType<CurrencyAmount>()];
        var pieces = PileShares.ConvertToMaxVisualAmount(amounts, zone.MaxVisualAmount(building.Level));
        ClearStockFormation(pile);
        foreach (var piece in pieces)
        {
            if (pile.GetFreeItem() is not { } slot)
            {
                // Pieces without a slot are left out, and the save below then holds just those on
                // the pile.
                Log.Error($"SetCollectionStockZoneData error not found free item in Stock {building.Object.Name}");
                break;
            }

            var item = poolController.SpawnLootAnimation(piece.Currency!);
            item.SetCurrencyAmount(piece);
            pile.Add(item, slot);
            StockFormation.PutInSlot(item, slot);
        }

        // Keeps the saved game in sync with the pile.
        stockSaving.Write(building, pile);
    }

    /// <summary>
    /// Takes away whole kinds, whatever amounts the data contains: with 20 wood and 3 stone on the
    /// pile, an entry for 5 wood leaves just the stone.
    /// </summary>
    public void RemoveCollectionStockZoneData(GameEntity entity, IReadOnlyList<CurrencyAmount> data)
    {
        if (!entity.HasBuildingCollectionZone || entity.Building.Level == 0
            || entity.BuildingCollectionZone.Data.StockZone?.StockFormation is not { } pile)
        {
            return;
        }

        var remainingPieces = pile.GetCurrencyAmountsFromLootAnimations()
            .Where(piece => data.All(removed => removed.Id != piece.Id));
        SetCollectionStockZoneData(entity, [.. remainingPieces]);
    }

    public void TriggerActivate(GameEntity entity, Collider? collider) =>
        pileCollection.SetActivateTriggerZone(entity);

    public void TriggerDeactivate(GameEntity entity, Collider? collider) =>
        pileCollection.SetDeactivateTriggerZone(entity);

    public void ClearStockFormation(StockFormation stockFormation)
    {
        // The loop runs over a copy, so that items may leave the pile while they are destroyed.
        foreach (var item in stockFormation.LootAnimations.ToArray())
            item.DestroyProcess();
        stockFormation.Clear();
    }

    protected override void Connect(GameEntity entity)
    {
        var zone = entity.BuildingCollectionZone.Data;
        var building = entity.Building;
        if (zone.CollectTriggerZone is { } trigger)
        {
            // Evaluated whenever it is asked for, so it follows the pile and the upgrade without a
            // subscription.
            trigger.IsUseful = () => zone.StockZone is { IsEmpty: false } && !building.HasUpgradeProcess;
            trigger.OnActivate.Subscribe(collider => TriggerActivate(entity, collider)).EndWith(trigger);
            trigger.OnDeactivate.Subscribe(collider => TriggerDeactivate(entity, collider)).EndWith(trigger);
        }

        zone.StockZone?.SetGuidBuildingOwner(building.Guid);
        building.OnLevelChange.Subscribe(_ => CheckShow(entity)).EndWith(building);
        CheckShow(entity);
        if (zone.StockZone?.StockFormation is { } pile)
            ConnectPile(entity, pile);
    }

    private void ConnectPile(GameEntity entity, StockFormation pile)
    {
        var building = entity.Building;
        stockSaving.ConnectPile(building, pile);
        pile.Changed.Subscribe(_ => ShowAmount(entity, pile)).EndWith(building);
        // The capacity depends on the level, so the sign may have to change even if the pile
        // doesn't.
        building.OnLevelChange.Subscribe(_ => ShowAmount(entity, pile)).EndWith(building);
        ShowAmount(entity, pile);
    }

    /// <summary>Shows on the sign of the zone how much is on the pile.</summary>
    private static void ShowAmount(GameEntity entity, StockFormation pile)
    {
        var zone = entity.BuildingCollectionZone.Data;
        if (zone.CollectTriggerZone is not { CanvasTriggerZone: CanvasCollect sign } trigger)
            return;

        var amount = pile.GetSumCurrencyAmountsFromLootAnimations();
        var capacity = zone.MaxResourceAmount(entity.Building.Level);
        // Set before the text is compared, as the bar can move while the amount stays the same: 30
        // fills a quarter of 120, but only a fifth of 150. A capacity of 0 gives an empty bar
        // instead of a division by zero.
        sign.SetProgress(capacity > 0 ? (float)amount / capacity : 0);

        var text = amount.ToFormatNumber();
        if (sign.View.TextTriggerZone.Value == text)
            return;

        sign.View.TextTriggerZone.Value = text;
        // The old punch is stopped and the scale reset first; otherwise the new one could start
        // from an icon that is still enlarged, and leave it at the wrong size.
        trigger.PunchScaleTween?.Kill();
        sign.View.ImageIcon.Transform.LocalScale = Vector3.One;
        trigger.PunchScaleTween = sign.View.ImageIcon.Transform.PunchScale(0.1f, 0.1f);
    }

    /// <summary>
    /// During an upgrade the pile is hidden, but the trigger stays active and merely isn't useful.
    /// The warning has to be switched off here, since the update loop of
    /// CollectionZoneExecuteSystem, which turns it on, skips buildings of level 0.
    /// </summary>
    private static void CheckShow(GameEntity entity)
    {
        var zone = entity.BuildingCollectionZone.Data;
        var building = entity.Building;
        var isBuilt = building.Level > 0;
        zone.CollectTriggerZone?.Object.Active = isBuilt;
        zone.StockZone?.Show(isBuilt && !building.HasUpgradeProcess);
        if (!isBuilt && zone.UiBuildingFullWarningView is { } warning)
            warning.Object.Active = false;
    }

    /// <summary>
    /// Adds the currency to a saved amount, which only has its id. Returns null if that currency doesn't exist any more.
    /// Invalid amounts are clamped, so that their sum can't overflow.
    /// </summary>
    private CurrencyAmount? AddCurrencyData(CurrencyAmount amount)
    {
        // An amount that already has its currency keeps it; others are looked up by id. A saved
        // amount of -5 becomes 0.
        var currency = amount.Currency ?? gameData.GetCurrencyData(amount.Id);
        return currency is null ? null : new(currency, Math.Clamp(amount.Amount, 0, int.MaxValue));
    }
}
