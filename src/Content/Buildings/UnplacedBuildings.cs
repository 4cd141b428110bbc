using Game.Buildings;

namespace Content.Buildings;

/// <summary>Builds everything on the home island that has a function, without placing it.</summary>
public static class UnplacedBuildings
{
    /// <returns>The buildings by id. They refer to each other, but work on their own too.</returns>
    public static IReadOnlyDictionary<string, BuildingView> Build(Assets assets)
    {
        var buildings = new HomeBuildings(assets).Build().ToList();
        buildings.AddRange([PorterPost.Build(assets, buildings), GoodsCart.Build(assets)]);
        return buildings.ToDictionary(static building => building.BuildingData.Id);
    }
}
