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
    public static IEnumerable<T> InRecords<T>(this IReadOnlyList<T> rows, Func<T, string> id, Func<T, string> item)
    {
        for (var first = 0; first < rows.Count; first++)
        {
            if (id(rows[first]).Length == 0)
                continue;

            for (var i = first; i < Math.Min(first + MaxRowsOfRecord, rows.Count); i++)
            {
                if ((i > first && id(rows[i]).Length > 0) || item(rows[i]).Length == 0)
                    break;

                yield return rows[i];
            }
        }
    }

    /// <summary>Returns the rows of each record by id. If an id is repeated, only the first record counts.</summary>
    public static Dictionary<string, List<T>> RecordsById<T>(this IReadOnlyList<T> rows, Func<T, string> id,
        Func<T, string> item)
    {
        var records = new Dictionary<string, List<T>>();
        foreach (var record in rows.InRecords(id, item).SplitBy(row => id(row).Length > 0))
            records.TryAdd(id(record[0]), record);
        return records;
    }
}
