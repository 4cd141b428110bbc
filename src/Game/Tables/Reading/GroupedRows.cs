using Utils;

namespace Game.Tables;

/// <summary>
/// Records that span several rows: the first row has the id of the record and its first item, the rows below have an
/// item each and no id.
/// </summary>
public static class GroupedRows
{
    private const int MaxRowsOfRecord = 100;

    /// <summary>Returns the rows of all records. A record ends before the first row without an item.</summary>
    public static IEnumerable<T> InRecords<T>(this IReadOnlyList<T> rows, Func<T, string> getId, Func<T, string> getItem)
    {
        for (var firstIndex = 0; firstIndex < rows.Count; firstIndex++)
        {
            if (getId(rows[firstIndex]).Length == 0)
                continue;

            var endIndex = Math.Min(firstIndex + MaxRowsOfRecord, rows.Count);
            for (var i = firstIndex; i < endIndex; i++)
            {
                var isNextRecord = i > firstIndex && getId(rows[i]).Length > 0;
                if (isNextRecord || getItem(rows[i]).Length == 0)
                    break;

                yield return rows[i];
            }
        }
    }

    /// <summary>Returns the rows of each record by id. If an id is repeated, only the first record counts.</summary>
    public static Dictionary<string, List<T>> RecordsById<T>(this IReadOnlyList<T> rows, Func<T, string> getId,
        Func<T, string> getItem)
    {
        var records = new Dictionary<string, List<T>>();
        foreach (var record in rows.InRecords(getId, getItem).SplitBy(row => getId(row).Length > 0))
            records.TryAdd(getId(record[0]), record);
        return records;
    }
}
