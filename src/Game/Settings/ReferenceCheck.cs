/*
 * Walks through each row of the shipped balance pages and reports names that are unknown. Columns
 * that declare what they refer to are checked alike for all rows, while the parameters of missions
 * and technologies are checked by the kind of their row. Faults are collected rather than thrown,
 * so one run reports them all.
 */
using Game.Models.Missions;
using Game.Models.Technologies;
using Game.Settings.Reading;
using Game.Settings.Tables;

namespace Game.Settings;

/// <summary>Finds the cells that name something which isn't there.</summary>
public static class ReferenceCheck
{
    public static void Run(GameData gameData, KnownNames names, TableFaults faults)
    {
        foreach (var page in BalancePages.Shipped.OfType<RowsPage>())
        {
            // Only columns with a declared reference are kept. Their cells must hold strings, as
            // the cast below relies on it.
            var columns = RowType.Of(page.RowType).Columns.Where(static column => column.Refers is not null).ToArray();
            var number = 0;
            foreach (var row in page.GetRows(gameData))
            {
                // Raised before use, so the first row is reported as 1.
                number++;
                foreach (var column in columns)
                    Check(page.Name, number, column.Name, column.Refers!.Value, (string)column.Get(row)!);
                CheckParameters(page.Name, number, row);
            }
        }

        void Check(string table, int row, string column, To kind, string name)
        {
            // An empty cell passes here; only parameters are required to be filled.
            if (name.Length > 0 && !names.Has(kind, name))
                faults.Add(table, row, column, $"there is no {kind} '{name}'");
        }

        // What a parameter has to be depends on the kind of its row.
        void CheckParameters(string table, int number, object row)
        {
            (IReadOnlyDictionary<string, To[]> kinds, string kind, string[] cells) = row switch
            {
                MissionData mission => (MissionTypes.Parameters, mission.MissionType,
                    [mission.ParamX, mission.ParamY, mission.ParamZ]),
                DailyMissionsScheme mission => (MissionTypes.Parameters, mission.MissionType,
                    [mission.ParamX, mission.ParamY, mission.ParamZ]),
                TechnoSequencesScheme level => (TechnologyKinds.Values, level.Type, [level.ValueX, level.ValueY]),
                _ => (MissionTypes.Parameters, "", Array.Empty<string>()),
            };
            // Rows of other tables come with an empty kind. A kind that isn't listed is passed
            // over without a fault.
            if (!kinds.TryGetValue(kind, out var parameters))
                return;
            // Runs over what the kind needs, so surplus cells are ignored. A kind may need at most
            // three parameters for missions and two for technologies.
            for (var i = 0; i < parameters.Length; i++)
            {
                // Rebuilds the column name from the position: i = 1 gives ParamY for a mission and
                // ValueY for a technology.
                var column = kinds == MissionTypes.Parameters ? $"Param{"XYZ"[i]}" : $"Value{"XY"[i]}";
                if (cells[i].Length == 0)
                    faults.Add(table, number, column, $"is empty; {kind} needs a {parameters[i]}");
                else
                    Check(table, number, column, parameters[i], cells[i]);
            }
        }
    }
}
