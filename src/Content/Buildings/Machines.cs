using Game.Buildings;

namespace Content.Buildings;

/// <summary>Everything that works on the home holm, to stand wherever it is wanted.</summary>
public static class Machines
{
    /// <returns>By the id of the building. They know each other, but can do without.</returns>
    public static IReadOnlyDictionary<string, BuildingView> Build(Assets assets)
    {
        var buildings = new HomeBuildings(assets).Build().ToList();
        buildings.AddRange([PorterPost.Build(assets, buildings), GoodsCart.Build(assets)]);
        return buildings.ToDictionary(static building => building.BuildingData.Id);
    }
}
