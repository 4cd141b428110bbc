using Migration;

namespace Game.Saves;

/// <summary>Gives buildings within a range of levels another one.</summary>
public sealed class BuildingLevelMigration : ABuildingLevelMigration
{
    /// <summary>By the id of the building; the first range that fits counts.</summary>
    public IReadOnlyDictionary<string, BuildingLevel[]> Buildings { get; init; } =
        new Dictionary<string, BuildingLevel[]>();

    public override string HelpDescription =>
        "Building Level Migration: currentLevel <= range.Key.y & currentLevel >= range.Key.x";

    public override void Migrate(MigrationEventArgs args)
    {
        foreach (var (id, ranges) in Buildings)
        {
            if (Find(id) is { } building
                && Array.Find(ranges, range => range.Low <= building.Level && building.Level <= range.High) is { } fitting)
                SetLevel(building, fitting.ChangeTo);
        }
    }
}

public sealed record BuildingLevel(int Low, int High, int ChangeTo);
