namespace Game.Tables;

internal static class UniqueRows
{
    /// <summary>Removes rows with the same values in their unique columns as an earlier row.</summary>
    public static void DropRepeated<T>(List<T> rows, string table, TableErrors errors)
    {
        var keys = RowType.Of(typeof(T)).Columns.Where(static column => column.IsUnique).ToArray();
        if (keys.Length == 0)
            return;

        var seen = new HashSet<string>();
        var number = 0;
        rows.RemoveAll(row =>
        {
            number++;
            var cells = keys.Select(key => $"{key.Get(row!)}").ToArray();
            if (cells.Contains("") || seen.Add(string.Join('\n', cells)))
                return false;

            errors.Add(table, number, keys[0].Name, $"repeats {string.Join(' ', cells)}; only the first one is used");
            return true;
        });
    }
}
