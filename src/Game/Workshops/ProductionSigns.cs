/*
 * Translates the state of production into icons, texts and progress bars, and stores no state of
 * its own. Refresh handles changes of amount or level and ends with ShowProgress, which also runs
 * on its own while a building is working. ShowMaterial is separate and only concerns the material
 * of workshops. Workshops show their progress in the converter view, other buildings in the
 * capacity view.
 */
using Game.Goods;
using Game.Tables;
using Game.Ui;
using Game.World;

namespace Game.Workshops;

/// <summary>Updates the signs of buildings that produce goods: the product, the progress and whether the pile is full.</summary>
public sealed class ProductionSigns(
    IProductionCurrencyExecuteSystem production,
    ICurrencyController currencyController,
    ShelfLayout shelfLayout)
{
    /// <summary>Called when the amount of material or products has changed.</summary>
    public void Refresh(GameEntity entity)
    {
        var producer = entity.ProductionCurrency.Data;
        var level = entity.Building.Level;
        // Level 0 is ruled out before the lookup, which would log an error for a level without a
        // table row.
        if (level == 0 || producer.GetDataByBuildingLevel(level)?.ProduceValue.Currency is not { } product)
            return;

        var zone = producer.CollectionZone;
        if (zone.IconResource != product.Icon)
            zone.SetIconResource(product.Icon);
        if (zone.CollectTriggerZone?.CanvasTriggerZone is CanvasCollect sign)
            sign.View.ImageIcon.Picture = product.Icon;

        if (entity is { HasResourceConverter: true, ResourceConverter.Data: { UiCurrencyConverterView: { } view } workshop })
        {
            view.RootIsFull.Active = production.IsFull(entity);
            view.TextStateOnOutCount.Value = workshop.Stock.Sum.ToFormatNumber();
        }
        else if (producer.UIBuildingCapacityView is { } capacityView)
        {
            capacityView.IconCurrency.Picture = product.Icon;
            capacityView.IsFullRoot.Active = production.IsFull(entity);
        }

        // Progress events are only raised while a building works. This call updates the bar and
        // the visibility when production has stopped, for example because the pile is full.
        ShowProgress(entity);
    }

    /// <summary>Shows the material beside a workshop. The visible pile is as full as the stock.</summary>
    public void ShowMaterial(GameEntity entity)
    {
        var workshop = entity.ResourceConverter.Data;
        var building = entity.Building;
        if (workshop.StockZoneDrop is not { StockFormation: { } pile } zone)
            return;

        zone.Show(building.Level > 0);
        // A building that isn't at work gets an empty list, so no material is laid out even if
        // some is in stock.
        var materials = building.IsAtWork ? workshop.GetDataByBuildingLevel(building.Level)?.RequiredCurrency : null;
        shelfLayout.Show(pile, [.. (materials ?? []).Select(GetVisibleAmount)]);

        (CurrencyData Currency, long Amount) GetVisibleAmount(ProductionCurrencyConvertData material)
        {
            var progress = workshop.Stock[material.RequiredCurrency.Id].Progress;

            // ShelfLayout keeps the last slot free.
            var visibleSlotCount = pile.Items.Count - 1;
            // Rounded up, so that even a small remainder is visible as one piece. With 11 items,
            // 10 slots can be filled: a progress of 0.25 gives 2.5 and shows 3 pieces, 0.01 shows
            // 1, and 0 shows none.
            return (material.RequiredCurrency.Currency!, (long)MathF.Ceiling(progress * visibleSlotCount));
        }
    }

    /// <summary>Called in every frame while the building is producing.</summary>
    public void ShowProgress(GameEntity entity)
    {
        var interval = production.GetProduceInterval(entity);
        // The interval is 0 if the level has no data, which must not lead to a division by zero.
        // The limit is needed because the time can pass the interval before it is reset: 2.1 of 2
        // seconds would give 1.05.
        var progress = interval > 0 ? Math.Min(entity.ProductionCurrency.AccumulatedTime / interval, 1) : 0;
        var isWorking = production.CanProduce(entity, checkResourceConverter: true);
        if (entity.HasResourceConverter)
        {
            ShowWorkshop(entity, isWorking, isWorking ? progress : 0);
        }
        else if (entity.ProductionCurrency.Data.UIBuildingCapacityView is { } view)
        {
            view.Object.Active = isWorking;
            view.ImageProgress.Fill = progress;
        }
    }

    private void ShowWorkshop(GameEntity entity, bool isWorking, float progress)
    {
        if (entity.ResourceConverter.Data.UiCurrencyConverterView is not { } view)
            return;

        var isFull = production.IsFull(entity);
        var isSpedUp = production.CheckSpeedMultiplier(entity, out _, out _);
        view.ShowWork(isWorking);
        // A full pile stops the work, so the progress passed in is 0. The bar is shown as complete
        // instead, to tell a full workshop from one that lacks material.
        view.ConverterOnView.SetProgress(isFull ? 1 : progress, isSpedUp);

        // A speed-up is only offered if it would have an effect: none is running, the pile has
        // space, and the material suffices for at least one product.
        var canSpeedUp = !isSpedUp && !isFull && production.GetAvailableProduceCount(entity) > 0;
        view.ShowSpeedUpButton(canSpeedUp, currencyController.HasTickets());
    }
}
