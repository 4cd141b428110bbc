/*
 * Fills the building definitions and their upgrade data from table rows, and answers questions
 * about the names and numbers that levels show. ApplyData needs the rows to be loaded: it groups
 * them by building, sends the row of level 1 to FillDefinition and the later ones to FillUpgrades,
 * and both convert cells with the same helpers. The queries read the same rows again at each call.
 * GetMaxLevel and GetMaxOverrideLevel rely on the levels of a building being listed in ascending
 * order without gaps.
 */
using Game.Tables;

namespace Game.Buildings;

/// <summary>Table with one row for each level of each building. The building definitions are filled from it.</summary>
public sealed class BuildingsData : DataContainerBase
{
    public List<BuildingScheme> BuildingTable { get; } = [];

    public override void ApplyData()
    {
        // Rows without an ID have to go first, or they would form a group of their own below.
        BuildingTable.RemoveAll(static row => row.BuildingID.Length == 0);
        foreach (var levels in BuildingTable.GroupBy(static row => row.BuildingID))
        {
            if (levels.FirstOrDefault(static row => row.BuildLV == 1) is { } firstLevel)
                FillDefinition(firstLevel);

            var upgradeLevels = levels.Where(static row => row.BuildLV > 1)
                .OrderBy(static row => row.BuildLV).ToArray();
            // A building with a single level needs no upgrade data, so it must not reach the error
            // in FillUpgrades.
            if (upgradeLevels.Length > 0)
                FillUpgrades(levels.Key, upgradeLevels);
        }
    }

    /// <summary>
    /// Counts rows instead of reading their level numbers: rows for levels 1, 2 and 3 give 3, and
    /// an unknown ID gives 0.
    /// </summary>
    public int GetMaxLevel(string id) => BuildingTable.Count(row => row.BuildingID == id);

    /// <summary>Returns the name and level number that replace the usual ones at this level, if there are any.</summary>
    public bool TryGetBuildingOverrideData(string id, int level, out BuildingOverrideData data)
    {
        var row = FindRows(id, level).FirstOrDefault(static row => row.OverrideDisplayName.Length > 0);
        data = row is null ? default : new(id, row.OverrideDisplayName, row.OverrideDescription, row.OverrideDisplayLv);
        return row is not null;
    }

    /// <summary>
    /// Doesn't depend on a replacement name: a row with only a description succeeds here but fails
    /// in TryGetBuildingOverrideData.
    /// </summary>
    public bool TryGetBuildingOverrideDescription(string id, int level, out string description)
    {
        description = FindRows(id, level).Select(static row => row.OverrideDescription)
            .FirstOrDefault(static text => text.Length > 0, "");
        return description.Length > 0;
    }

    /// <summary>
    /// Returns the displayed number of the last level that has the same replacement name as this one, or 0 if it has none.
    /// </summary>
    public int GetMaxOverrideLevel(string id, int level)
    {
        var maxShownLevel = 0;
        // Follows the table order. If levels 1 to 5 show 1, 2, 3, 1, 2, starting at level 2 gives
        // 3 and starting at level 4 gives 2.
        foreach (var row in BuildingTable.Where(row => row.BuildingID == id && row.BuildLV >= level))
        {
            // The numbers start again with the next name.
            if (row.OverrideDisplayName.Length == 0 || row.OverrideDisplayLv < maxShownLevel)
                break;

            maxShownLevel = row.OverrideDisplayLv;
        }

        return maxShownLevel;
    }

    /// <summary>
    /// Converts the progress towards a level into displayed level numbers. They start again with each name that the levels
    /// have.
    /// </summary>
    public (int Current, int Target) CountShownLevels(string id, int level, int target)
    {
        // The name of the level being worked towards decides the numbering. The cap matters when
        // the target is already reached.
        var nextLevel = Math.Min(level + 1, target);
        var maxShownLevel = GetMaxOverrideLevel(id, nextLevel);
        if (maxShownLevel == 0)
            return (level, target);

        TryGetBuildingOverrideData(id, nextLevel, out var nextData);
        var hasSameName = TryGetBuildingOverrideData(id, level, out var currentData)
            && currentData.DisplayName == nextData.DisplayName;
        var shownLevel = hasSameName ? currentData.Level : 0;
        // Say levels 1 to 3 show 1 to 3 under one name, and levels 4 and 5 show 1 and 2 under the
        // next. Level 1 with target 5 gives (1, 3), cut off where the name ends. Level 3 with
        // target 5 gives (0, 2), as nothing of the next name is reached yet.
        return (shownLevel, Math.Min(maxShownLevel, shownLevel + target - level));
    }

    public bool HasBuildingInfo(string id, int level) => FindRows(id, level).FirstOrDefault() is { ShowInfo: true };

    private IEnumerable<BuildingScheme> FindRows(string id, int level) =>
        BuildingTable.Where(row => row.BuildingID == id && row.BuildLV == level);

    private void FillDefinition(BuildingScheme row)
    {
        if (GameData.GetBuildingData(row.BuildingID) is not { } building)
        {
            Log.Error("[BuildingTableData] TryParseBuildingData error not found BuildingData for "
                + $"id = {row.BuildingID}");
            return;
        }

        building.SetPriceBuild(ToCurrencyAmounts(row.Prices));
        building.SetRequiredBuildings(GetRequirements(row), GameData);
        building.SetAddCurrencyOnBuild(ToCurrencyAmounts(row.Rewards));
        building.SetMaxLevel(GetMaxLevel(row.BuildingID));
        building.SetBuildTime(row.BuildTime);
    }

    /// <summary>
    /// Levels must be unique here, since ToDictionary throws on a duplicate key. The row for level
    /// 2 is stored under 1, so a building finds its next upgrade by its present level.
    /// </summary>
    private void FillUpgrades(string id, IEnumerable<BuildingScheme> levels)
    {
        var templateId = id + UpgradeBuildingData.NameEnd;
        if (GameData.GetUpgradeBuildingData().FirstOrDefault(data => data.Id == templateId) is not { } upgrades)
        {
            Log.Error("[BuildingTableData] TryParseUpgradeBuildingData error not found UpgradeBuildingData for "
                + $"id = {id}; find for templateId = {templateId}");
            return;
        }

        // The data of an upgrade belongs to the level before it.
        var upgradeByLevel = levels.ToDictionary(static row => row.BuildLV - 1, row => new UpgradeBuildingJson
        {
            BuildTime = row.BuildTime,
            UpgradePrices = ToCurrencyAmounts(row.Prices),
            AddCurrencyOnUpgrade = ToCurrencyAmounts(row.Rewards),
            RequiredBuildings = GetRequirements(row),
        });
        upgrades.SetResourceLevels(upgradeByLevel, GameData);
    }

    private List<CurrencyAmount> ToCurrencyAmounts(IEnumerable<BuildingAmount> cells)
    {
        var amounts = new List<CurrencyAmount>();
        foreach (var cell in cells)
            GameData.DeserializeAndAddCurrencyAmount(cell.Currency, cell.Value, amounts);
        return amounts;
    }

    private List<RequiredBuildingData> GetRequirements(BuildingScheme row)
    {
        var requirements = new List<RequiredBuildingData>();
        // Cells without a building or with a negative level are skipped, while level 0 is kept.
        foreach (var cell in row.Requirements.Where(static cell => cell.Building.Length > 0 && cell.Level >= 0))
        {
            if (GameData.GetBuildingData(cell.Building) is null)
            {
                Log.Error("[BuildingTableData] DeserializeAndAddRequiredBuilding error not found BuildingData for "
                    + $"id = {cell.Building}");
            }

            requirements.Add(new RequiredBuildingData { BuildingId = cell.Building, Level = cell.Level });
        }

        return requirements;
    }
}

/// <summary>
/// The default value, given out when a level has no replacement name, has null strings, so read it
/// only after a successful lookup.
/// </summary>
public readonly record struct BuildingOverrideData(string Id, string DisplayName, string Description, int Level);
