/*
 * Rows that BuildingDefinitions fills on export and copies into the definitions on import. The
 * first record describes the building itself, the second its upgrades by level, and both are
 * matched to definitions by Id.
 */
using Game.Tables;

namespace Game.Buildings;

/// <summary>A building definition in a remote configuration.</summary>
public sealed record BuildingDataJson
{
    [Unique]
    [Refers(ReferenceKind.Building)]
    public string Id { get; init; } = "";

    public IReadOnlyList<CurrencyAmount> PricesBuild { get; init; } = [];

    public IReadOnlyList<CurrencyAmount> AddCurrencyOnBuild { get; init; } = [];

    public IReadOnlyList<RequiredBuildingData> RequiredBuildings { get; init; } = [];

    /// <summary>
    /// Stays 0 if it isn't set, and the import copies that 0 over the definition's value.
    /// </summary>
    public int MaxLevel { get; init; }

    public int BuildTime { get; init; }
}

/// <summary>The upgrades of a building in a remote configuration.</summary>
public sealed record BuildingUpgradeDataJsonImport
{
    [Unique]
    public string Id { get; init; } = "";

    public IReadOnlyDictionary<int, UpgradeBuildingJson> ResourceLevels { get; init; } =
        new Dictionary<int, UpgradeBuildingJson>();
}
