/*
 * Drops rows whose unique columns, taken together, repeat an earlier row, and reports each dropped
 * one.
 */
namespace Game.Tables;

internal static class UniqueRows
{
    /// <summary>Removes rows with the same values in their unique columns as an earlier row.</summary>
    public static void DropRepeated<T>(List<T> rows, string table, TableErrors errors)
    {
        var uniqueColumns = RowType.Of(typeof(T)).Columns.Where(static column => column.IsUnique).ToArray();
        if (uniqueColumns.Length == 0)
            return;

        var earlierKeys = new HashSet<string>();
        var rowNumber = 0;
        rows.RemoveAll(row =>
        {
            // Counts dropped rows too, so errors name the position in the list as it was passed,
            // from 1.
            rowNumber++;
            var cells = uniqueColumns.Select(column => $"{column.Get(row!)}").ToArray();
            // A row with an empty unique cell is kept and not remembered.
            if (cells.Contains(""))
                return false;

            // The separator keeps "a", "bc" apart from "ab", "c".
            var isRepeated = !earlierKeys.Add(string.Join('\n', cells));
            if (isRepeated)
            {
                errors.Add(table, rowNumber, uniqueColumns[0].Name,
                    $"repeats {string.Join(' ', cells)}; only the first one is used");
            }

            return isRepeated;
        });
    }
}
