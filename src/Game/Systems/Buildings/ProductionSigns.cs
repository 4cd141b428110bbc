/*
 * Brings the signs of one producing building up to date each time Refresh is called. The pile's
 * sign gets the waiting amount, and then either the workshop view or the plain capacity view gets
 * the progress, depending on whether the building has a converter. Production state is asked from
 * the production system; nothing is stored here.
 */
using System.Numerics;
using Engine.Tweens;
using Game.Controllers.Currencies;
using Game.Models.GameZones;
using Game.ObjectComponents.Buildings;
using Game.UiViews;
using Libs.OpenUI;

namespace Game.Systems.Buildings;

/// <summary>Says at a building what it makes, how much of it waits, and how far the next piece is.</summary>
public sealed class ProductionSigns(IProductionCurrencyExecuteSystem production, ICurrencyController currencyController)
{
    public void Refresh(GameEntity entity)
    {
        var (maker, level) = (entity.ProductionCurrency.Data, entity.BuildingView.BuildingView.Level);
        // An unbuilt building, or a level without a product, leaves the signs as they are.
        if (level == 0 || maker.GetDataByBuildingLevel(level)?.ProduceValue.Currency is not { } product)
            return;
        var zone = maker.CollectionZone;
        var waiting = zone.StockZone?.StockFormation?.GetSumCurrencyAmountsFromLootAnimations() ?? 0;
        if (zone.IconResource != product.Icon)
            zone.SetIconResource(product.Icon);
        if (zone.CollectTriggerZone?.CanvasTriggerZone is CanvasCollect sign)
            ShowPile(sign, zone, product.Icon, waiting, maker.MaxResourceAmount(level));
        var interval = production.GetProduceInterval(entity);
        // The share of the interval that has passed, at most 1: 3 of 4 seconds give 0.75, and 5 of
        // 4 give 1. An interval of zero gives 0 instead of a division by zero.
        var progress = interval > 0 ? Math.Min(entity.ProductionCurrency.AccumulatedTime / interval, 1) : 0;
        if (entity.HasResourceConverter)
            ShowWorkshop(entity, progress);
        else if (maker.UIBuildingCapacityView is { } view)
            ShowProgress(entity, view, product.Icon, progress);
    }

    private static void ShowPile(CanvasCollect sign, OcCollectionZone zone, Engine.Drawing.Picture? icon, long waiting,
        int capacity)
    {
        var text = waiting.ToFormatNumber();
        sign.View.ImageIcon.Picture = icon;
        // The cast comes before the division, as whole numbers would give 0 for 3 of 12 instead of
        // 0.25.
        sign.SetProgress(capacity > 0 ? (float)waiting / capacity : 0);
        // The text doubles as memory of what was last shown, so the icon is punched only when the
        // number as displayed changes, not on each refresh.
        if (sign.View.TextTriggerZone.Value == text)
            return;
        sign.View.TextTriggerZone.Value = text;
        var trigger = zone.CollectTriggerZone!;
        // The old punch is stopped and the scale reset first; otherwise the new one would start
        // from a half-swollen icon.
        trigger.PunchScaleTween?.Kill();
        sign.View.ImageIcon.Transform.LocalScale = Vector3.One;
        trigger.PunchScaleTween = sign.View.ImageIcon.Transform.PunchScale(0.1f, 0.1f);
    }

    private void ShowProgress(GameEntity entity, UiBuildingCapacityView view, Engine.Drawing.Picture? icon, float progress)
    {
        view.Object.Active = production.CanProduce(entity, checkResourceConverter: true);
        (view.IconCurrency.Picture, view.ImageProgress.Fill) = (icon, progress);
    }

    private void ShowWorkshop(GameEntity entity, float progress)
    {
        if (entity.ResourceConverter.Data.UiCurrencyConverterView is not { } view)
            return;
        // Only the yes or no of the multiplier matters here; its two details are discarded.
        var (isFull, isHurried) = (production.IsFull(entity), production.CheckSpeedMultiplier(entity, out _, out _));
        var material = entity.ResourceConverter.Data.Stock.Sum;
        view.RootIsFull.Active = isFull;
        view.TextStateOnOutCount.Value = material.ToFormatNumber();
        // A full workshop shows a complete bar and one that cannot produce an empty bar, whatever
        // time has accumulated.
        view.ConverterOnView.SetProgress(
            isFull ? 1 : production.CanProduce(entity, checkResourceConverter: true) ? progress : 0, isHurried);
        // The button is offered only if hurrying would help: not hurried already, not full, and
        // something left to make. Tickets do not decide whether it shows; they are passed on
        // separately.
        view.ShowSpeedUpButton(!isHurried && !isFull && production.GetAvailableProduceCount(entity) > 0,
            currencyController.HasTickets());
    }
}
