using Game.Tables;

namespace Game.Buildings;

/// <summary>The goods that any step of any building costs: whoever sells them may miss them later.</summary>
public sealed class BuildingMaterials(GameData gameData)
{
    private HashSet<string>? _goods;

    public bool Contains(string good) => (_goods ??= Find()).Contains(good);

    private HashSet<string> Find() => gameData.GetBuildingData().SelectMany(static building => building.PricesBuild)
        .Concat(gameData.GetUpgradeBuildingData().SelectMany(static building => building.ResourceLevels.Values)
            .SelectMany(static step => step.UpgradePrices))
        .Select(static price => price.Id).ToHashSet();
}
