using Game.Goods;

namespace Game.Buildings;

/// <summary>All that could be built or improved now.</summary>
public sealed class OpenSteps(IBuildingsProvider buildings, IBuildTriggerZoneAddedReactiveSystem buildZones,
    IUpgradeTriggerZoneAddedReactiveSystem upgradeZones)
{
    /// <summary>Enough of a good for whichever step comes next.</summary>
    public long Needs(string good) => buildings.GetBuildingsThatBringXp().SelectMany(PriceOf)
        .Where(price => price.Id == good).Select(static price => price.Amount).DefaultIfEmpty().Max();

    /// <summary>What is left to pay of its next level.</summary>
    public IReadOnlyList<CurrencyAmount> PriceOf(GameEntity building) => building.BuildingView.BuildingView.Level == 0
        ? buildZones.GetCurrencyAmountsLeftToComplete(building)
        : upgradeZones.GetCurrencyAmountsLeftToComplete(building);
}
