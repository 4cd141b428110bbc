using Migration;

namespace Game.Buildings;

/// <summary>Raises the level of buildings that are now required by others which the player already has.</summary>
public sealed class BuildingMigration : ABuildingLevelMigration
{
    public IReadOnlyList<BuildingDependencies> BuildingDependencies { get; init; } = [];

    public override string HelpDescription => "Change building level if ";

    public override void Migrate(MigrationEventArgs args)
    {
        foreach (var (existingBuilding, requiredBuildings) in BuildingDependencies)
        {
            if (Find(existingBuilding.Id) is not { } building)
                Log.Warning($"error buildingInfo.Id not found {existingBuilding.Id}");
            else if (building.Level >= existingBuilding.Level)
                RaiseLevels(requiredBuildings);
        }
    }

    private void RaiseLevels(BuildingInfo[] requiredBuildings)
    {
        foreach (var (id, level) in requiredBuildings)
        {
            if (Find(id) is { } building && building.Level < level)
                SetLevel(building, level);
        }
    }
}

public sealed record BuildingInfo(string Id, int Level);

/// <param name="ExistsBuilding">
/// If the player has this building with at least this level, the others are raised to theirs.
/// </param>
public sealed record BuildingDependencies(BuildingInfo ExistsBuilding, params BuildingInfo[] BuildingToChange);
