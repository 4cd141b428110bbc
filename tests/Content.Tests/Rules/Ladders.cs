/*
 * Groups the levels of five tables by ID, and checks that each group counts up from 1 in the order
 * of the rows. The lookup with the building levels is used again afterwards, to find buildings
 * without rows, and requirements in the building and config tables that name a level which doesn't
 * exist. The local functions add to the same error list.
 */
using Game.Balancing;
using Game.Buildings;
using Game.Equipment;
using Game.Tables;
using Game.Trade;
using Game.Workshops;

namespace Content.Tests.Rules;

/// <summary>Levels start at 1 and have no gaps, and every level that is required exists.</summary>
public sealed class Ladders : ContentRule
{
    public override void Check(GameData gameData, KnownNames names, TableErrors errors)
    {
        var buildings = gameData.GetDataBase<BuildingsData>();
        // A lookup gives an empty sequence for an unknown key, so CheckLevel reports a misspelled
        // building as one without that level instead of throwing.
        var levels = buildings.BuildingTable.ToLookup(static row => row.BuildingID, static row => row.BuildLV);
        CheckLevels("BuildingsFullData", levels);
        CheckLevels("ConvertersData", gameData.GetDataBase<ConvertersData>().Data
            .ToLookup(static row => row.Id, static row => row.Level));
        CheckLevels("HousesData", gameData.GetDataBase<HousesData>().HousesTableData
            .ToLookup(static row => row.BuildingID, static row => row.Lv));
        // Rows without a building would otherwise form a ladder of their own under the empty ID.
        CheckLevels("MarketsData", gameData.GetDataBase<MarketsData>().MarketsTableData
            .Where(static row => row.BuildingID.Length > 0)
            .ToLookup(static row => row.BuildingID, static row => row.BuildLV));
        // All rows of this table form one ladder, so they share a constant key, which appears only
        // in the message.
        CheckLevels("ItemsUpgradeData", gameData.GetDataBase<ItemsData>().TableDataItemUpgrade
            .ToLookup(static _ => "items", static row => row.Level));

        // A building without rows has no group in the lookup, so CheckLevels can't notice it.
        foreach (var building in gameData.GetBuildingData().Where(building => !levels.Contains(building.Id)))
            errors.Add("BuildingsFullData", 0, "BuildingID", $"needs rows for the levels of {building.Id}");
        foreach (var (row, number) in buildings.BuildingTable.Select(static (row, index) => (row, index + 1)))
        {
            foreach (var need in row.Requirements.Where(static need => need.Building.Length > 0))
                CheckLevel("BuildingsFullData", number, "ReqLV", need.Building, need.Level);
        }

        foreach (var (row, number) in gameData.ConfigTableData.Select(static (row, index) => (row, index + 1)))
        {
            if (row.FeatureUnlock.Length > 0)
                CheckLevel("GameData", number, "ReqBuildingLv", row.ReqBuilding, row.ReqBuildingLv);
        }

        void CheckLevel(string table, int row, string column, string building, int level)
        {
            if (!levels[building].Contains(level))
                errors.Add(table, row, column, $"{building} has no level {level}");
        }

        void CheckLevels(string table, ILookup<string, int> ladders)
        {
            foreach (var ladder in ladders)
            {
                // Rows keep their order within a group, so 1, 2, 3 passes, while 1, 3, 2 and 1, 2,
                // 2 are errors.
                if (ladder.SequenceEqual(Enumerable.Range(1, ladder.Count())))
                    continue;

                errors.Add(table, 0, "",
                    $"the levels of {ladder.Key} must be 1, 2, 3..., but are {string.Join(", ", ladder)}");
            }
        }
    }
}
