/*
 * Runs once the level of a building is known, and hands its saved payments and piles to the zone
 * systems. Restore first lets the building follow the player's level, then looks up each kind of
 * record by the building's Guid. A record is used only if the entity has the matching component.
 */
using Game.Dto;
using Game.Models.Buildings;
using Game.Services.Players;
using Game.Systems.Buildings;

namespace Game.Controllers.Buildings;

/// <summary>Gives a building back what the saved game knows beside its level: payments and piles.</summary>
// The zones are looked up late: they ask for the buildings controller in their turn.
public sealed class BuildingProgress(IPlayerService playerService, BuildingUnlocker unlocker,
    Lazy<IBuildTriggerZoneAddedReactiveSystem> buildZones, Lazy<IUpgradeTriggerZoneAddedReactiveSystem> upgradeZones,
    Lazy<ICollectionZoneAddedReactiveSystem> collectionZones, Lazy<IProductionCurrencyAddedReactiveSystem> productions)
{
    public void Restore(GameEntity entity, LevelVo record)
    {
        var view = entity.BuildingView.BuildingView;
        // Has to come first: it may raise the level, and the upgrade prices below are read for the
        // level the building has then.
        FollowPlayerLevel(entity, view);
        if (entity.HasBuildTrigger && record.BuildZoneAccumulated.TryGetValue(view.Guid, out var paid))
        {
            foreach (var price in view.BuildingData.PricesBuild)
            {
                if (paid.TryGetValue(price.Id, out var amount))
                    buildZones.Value.SetAccumulatedProgressAmount(entity, amount, price.Id);
            }
        }

        // CanUpgrade is asked before UpgradeData is read, so a payment for a building that can't
        // be upgraded now isn't handed over.
        if (entity.HasUpgradeTrigger && record.UpgradeZoneAccumulated.TryGetValue(view.Guid, out paid)
            && upgradeZones.Value.CanUpgrade(entity))
        {
            foreach (var price in view.UpgradeData!.GetDataForLevel(view.Level).UpgradePrices)
            {
                if (paid.TryGetValue(price.Id, out var amount))
                    upgradeZones.Value.SetAccumulatedProgressAmount(entity, amount, price.Id);
            }

            // Called after all currencies are set, since the upgrade goes ahead only if the whole
            // price is paid.
            upgradeZones.Value.CheckCompleteAfterSetAccumulatedProgressAmount(entity);
        }

        if (entity.HasBuildingCollectionZone && record.CollectionStockZone.TryGetValue(view.Guid, out var pile))
            collectionZones.Value.SetCollectionStockZoneData(entity, pile);
        if (entity.HasProductionCurrency
            && record.ProductionCurrencyResourceConverterZoneAccumulated.TryGetValue(view.Guid, out var taken))
            productions.Value.SetAccumulatedResourceConverterProgressAmount(entity, taken);
    }

    private void FollowPlayerLevel(GameEntity entity, BuildingView view)
    {
        var playerLevel = playerService.Player.Level.CurrentValue;
        // With player level 5 and MaxLevel 3 this is 3: a building at level 1 goes to 3, one at 3
        // stays.
        var risen = Math.Min(playerLevel, view.BuildingData.MaxLevel);
        if (entity.HasUnlockByCastleLevelUp && view.Level == 0
            && playerLevel >= entity.UnlockByCastleLevelUp.Data.RequiredLevel)
            unlocker.Show(view);
        if (entity.HasUpgradeByCastleLevelUp && view.Level >= 1 && view.Level < risen)
            view.SetLevel(risen);
    }
}
