using Migration;

namespace Game.Buildings;

/// <summary>Changes the level of buildings whose current level is in a certain range.</summary>
public sealed class BuildingLevelMigration : ABuildingLevelMigration
{
    /// <summary>Ranges by the id of the building. The first range that contains the level is used.</summary>
    public IReadOnlyDictionary<string, BuildingLevel[]> Buildings { get; init; } =
        new Dictionary<string, BuildingLevel[]>();

    public override string HelpDescription =>
        "Building Level Migration: currentLevel <= range.Key.y & currentLevel >= range.Key.x";

    public override void Migrate(MigrationEventArgs args)
    {
        foreach (var (id, ranges) in Buildings)
        {
            if (Find(id) is not { } building)
                continue;

            var change = Array.Find(ranges, range => range.Low <= building.Level && building.Level <= range.High);
            if (change is not null)
                SetLevel(building, change.ChangeTo);
        }
    }
}

public sealed record BuildingLevel(int Low, int High, int ChangeTo);
