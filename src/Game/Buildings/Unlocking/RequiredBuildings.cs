namespace Game.Buildings;

internal static class RequiredBuildings
{
    /// <summary>One that the player doesn't have yet, or not at that level.</summary>
    public static RequiredBuildingData? FindMissing(this IBuildingsProvider buildingsProvider,
        IReadOnlyList<RequiredBuildingData> required)
    {
        if (required.Count == 0)
            return null;
        using var _ = buildingsProvider.GetAllBuildings(out var buildings);
        // Even a required level of 0 asks for a building that stands.
        return buildings.Select(static building => building.BuildingView.BuildingView)
            .Where(static view => !view.IsEnemy)
            .Select(view => required.FirstOrDefault(wanted =>
                wanted.BuildingId == view.BuildingData.Id && (view.Level == 0 || view.Level < wanted.Level)))
            .FirstOrDefault(static missing => missing is not null);
    }
}
