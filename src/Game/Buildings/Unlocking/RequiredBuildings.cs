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

        using var _ = buildingsProvider.GetAllBuildings(out var entities);
        foreach (var entity in entities)
        {
            var view = entity.Building;
            if (view.IsEnemy)
                continue;

            // With a required level of 0 the building still has to be built.
            var missing = required.FirstOrDefault(requirement => requirement.BuildingId == view.BuildingData.Id
                && (view.Level == 0 || view.Level < requirement.Level));
            if (missing is not null)
                return missing;
        }

        return null;
    }
}
