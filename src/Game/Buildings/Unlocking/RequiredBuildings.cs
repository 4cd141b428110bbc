using Game.Tables;

namespace Game.Buildings;

internal static class RequiredBuildings
{
    /// <summary>Returns a required building that isn't built or is below the required level, or null if there is none.</summary>
    public static RequiredBuildingData? FindMissing(this IBuildingsProvider buildingsProvider,
        IReadOnlyList<RequiredBuildingData> required)
    {
        if (required.Count == 0)
            return null;

        using var _ = buildingsProvider.GetAllBuildings(out var buildings);

        // With a required level of 0 the building still has to be built.
        return buildings.Select(static building => building.BuildingView.BuildingView)
            .Where(static view => !view.IsEnemy)
            .Select(view => required.FirstOrDefault(wanted =>
                wanted.BuildingId == view.BuildingData.Id && (view.Level == 0 || view.Level < wanted.Level)))
            .FirstOrDefault(static missing => missing is not null);
    }
}
