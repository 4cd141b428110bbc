/*
 * Puts saved progress back on one building, looked up in the record by the guid of its view.
 * Restore runs the steps in a fixed order: the player's level is applied first, because upgrade
 * prices are read for the level that the building has by then. Progress without a matching
 * component or saved entry is skipped.
 */
using Game.Goods;
using Game.Saves;
using Game.Tables;
using Game.Workshops;
using Game.World;

namespace Game.Buildings;

/// <summary>
/// Restores the payments, stock and production of a building, and the level of those that follow the player's level.
/// </summary>
public sealed class SavedProgressRestorer(
    IPlayerService playerService,
    BuildingUnlocker buildingUnlocker,
    IBuildTriggerZoneAddedReactiveSystem buildZones,
    IUpgradeTriggerZoneAddedReactiveSystem upgradeZones,
    ICollectionZoneAddedReactiveSystem collectionZones,
    IProductionCurrencyAddedReactiveSystem producers,
    ICurrencyController currencyController,
    IGameDataController gameDataController)
{
    public void Restore(GameEntity entity, LevelVo record)
    {
        var view = entity.Building;
        FollowPlayerLevel(entity, view);
        RestoreBuildPayment(entity, view, record);
        // Has to precede the upgrade payment: it removes the saved entry, so the same amount isn't
        // both refunded and credited to the zone.
        RefundPartialPayment(entity, record);
        RestoreUpgradePayment(entity, view, record);

        if (entity.HasBuildingCollectionZone && record.CollectionStockZone.TryGetValue(view.Guid, out var pile))
            collectionZones.SetCollectionStockZoneData(entity, pile);

        if (entity.HasProductionCurrency
            && record.ProductionCurrencyResourceConverterZoneAccumulated.TryGetValue(view.Guid, out var material))
        {
            producers.SetAccumulatedResourceConverterProgressAmount(entity, material);
        }
    }

    private void RestoreBuildPayment(GameEntity entity, BuildingView view, LevelVo record)
    {
        if (!entity.HasBuildTrigger || !record.BuildZoneAccumulated.TryGetValue(view.Guid, out var payment))
            return;

        // Goes by the current prices, not by the saved ones. If 30 of one good and 5 of another
        // were saved and only the first is still in the price, just the 30 are restored.
        foreach (var price in view.BuildingData.PricesBuild)
        {
            if (payment.TryGetValue(price.Id, out var amount))
                buildZones.SetAccumulatedProgressAmount(entity, amount, price.Id);
        }
    }

    private void RestoreUpgradePayment(GameEntity entity, BuildingView view, LevelVo record)
    {
        // The upgrade data is read only after CanUpgrade has agreed, as there may be no next level
        // to pay for.
        if (!entity.HasUpgradeTrigger || !record.UpgradeZoneAccumulated.TryGetValue(view.Guid, out var payment)
            || !upgradeZones.CanUpgrade(entity))
        {
            return;
        }

        foreach (var price in view.UpgradeData!.GetDataForLevel(view.Level).UpgradePrices)
        {
            if (payment.TryGetValue(price.Id, out var amount))
                upgradeZones.SetAccumulatedProgressAmount(entity, amount, price.Id);
        }

        // Called once after the loop, so that completion is judged with all saved amounts in
        // place.
        upgradeZones.CheckCompleteAfterSetAccumulatedProgressAmount(entity);
    }

    /// <summary>
    /// Refunds what older versions of the game have saved as partial payment for an upgrade that is now bought in a window.
    /// </summary>
    private void RefundPartialPayment(GameEntity entity, LevelVo record)
    {
        // Remove comes last in the condition, so other trigger types keep their entry. Once
        // removed, it can't be refunded again from the same record.
        if (entity is not { HasUpgradeTrigger: true, UpgradeTrigger.Data.UpgradeTriggerType: EUpgradeTrigger.Default }
            || !record.UpgradeZoneAccumulated.Remove(entity.Building.Guid, out var payment))
        {
            return;
        }

        foreach (var (id, amount) in payment)
        {
            if (currencyController.GetCurrencyDataById(id) is { } currency)
                currencyController.AddTransaction(new CurrencyAmount(currency, amount));
        }
    }

    /// <summary>Unlocks and upgrades a building whose level depends on the player's.</summary>
    private void FollowPlayerLevel(GameEntity entity, BuildingView view)
    {
        var playerLevel =
            gameDataController.CurrentGameData.GetShownPlayerLevel(playerService.Player.Level.CurrentValue);
        if (entity.HasUnlockByCastleLevelUp && view.Level == 0
            && playerLevel >= entity.UnlockByCastleLevelUp.Data.RequiredLevel)
        {
            buildingUnlocker.AnnounceUnlock(view);
        }

        // The player's level is capped by the building's maximum: with 12 and a maximum of 10, the
        // target is 10. Buildings are only raised, and one still at level 0 is left alone.
        var targetLevel = Math.Min(playerLevel, view.BuildingData.MaxLevel);
        if (entity.HasUpgradeByCastleLevelUp && view.Level >= 1 && view.Level < targetLevel)
            view.SetLevel(targetLevel);
    }
}
