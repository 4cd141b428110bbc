using Migration;

namespace Game.Saves;

/// <summary>Lifts buildings that others, which the player has already, now ask for.</summary>
public sealed class BuildingMigration : ABuildingLevelMigration
{
    public IReadOnlyList<BuildingDependencies> BuildingDependencies { get; init; } = [];

    public override string HelpDescription => "Change building level if ";

    public override void Migrate(MigrationEventArgs args)
    {
        foreach (var (existing, wanted) in BuildingDependencies)
        {
            if (Find(existing.Id) is not { } building)
                Log.Warning($"error buildingInfo.Id not found {existing.Id}");
            else if (building.Level >= existing.Level)
                Lift(wanted);
        }
    }

    private void Lift(BuildingInfo[] wanted)
    {
        foreach (var (id, level) in wanted)
        {
            if (Find(id) is { } building && building.Level < level)
                SetLevel(building, level);
        }
    }
}

public sealed record BuildingInfo(string Id, int Level);

/// <param name="ExistsBuilding">At this level or above it, the others have to have theirs.</param>
public sealed record BuildingDependencies(BuildingInfo ExistsBuilding, params BuildingInfo[] BuildingToChange);
