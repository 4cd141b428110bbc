/*
 * Turns rows into JSON, either sparse with one row per line or compact. Both ways run through
 * ToJson, which walks the columns of a row's RowType, and ToToken, which calls ToJson again for
 * nested objects. The isSparse flag is handed down that recursion, so nested objects leave out
 * cells by the same rule.
 */
using System.Collections;
using System.Globalization;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Game.Tables;

/// <summary>Writes tables in the format that <see cref="TableJson"/> reads.</summary>
public static class TableWriter
{
    /// <summary>Writes one row per line and leaves out empty cells, for files that are edited and compared by hand.</summary>
    public static string ToReadableText<T>(IReadOnlyCollection<T> rows) where T : class
    {
        var lines = rows.Select(static row => "  " + ToLine(ToJson(row, isSparse: true)));
        // Without rows the text still holds an empty list. The last row gets no comma, which JSON
        // forbids there.
        var list = rows.Count > 0 ? string.Join(",\n", lines) + "\n" : "";
        return $"{{\"{TableJson.ListName}\": [\n{list}]}}\n";
    }

    /// <summary>Writes every cell of every row without line breaks, for remote configurations.</summary>
    public static string ToCompactText<T>(IEnumerable<T> rows) where T : class =>
        new JObject { [TableJson.ListName] = new JArray(rows.Select(static row => ToJson(row, isSparse: false))) }
            .ToString(Formatting.None);

    public static string ToCompactText(object table) => ToJson(table, isSparse: false).ToString(Formatting.None);

    private static JObject ToJson(object row, bool isSparse)
    {
        var type = RowType.Of(row.GetType());
        var emptyRow = type.NewRow();
        var json = new JObject();
        foreach (var column in type.Columns)
        {
            var value = column.Get(row);
            // Null is left out in both formats. A sparse row also omits a cell that equals that of
            // a new row: a column that starts at 2 is omitted at 2 but written at 0.
            if (value is not null && !(isSparse && IsEmpty(value, column.Get(emptyRow))))
                json[column.Name] = ToToken(value, isSparse);
        }

        return json;
    }

    /// <summary>
    /// Collections go by their count, because Equals on arrays and lists compares references and
    /// would call two empty ones different.
    /// </summary>
    private static bool IsEmpty(object value, object? emptyValue) =>
        value is ICollection list ? list.Count == 0 : value.Equals(emptyValue);

    /// <summary>
    /// Strings and dictionaries are IEnumerable too, so their cases must stay above the list case.
    /// </summary>
    private static JToken ToToken(object value, bool isSparse) => value switch
    {
        string text => new JValue(text),
        int number => new JValue(number),
        bool flag => new JValue(flag),
        // Writes 2 instead of 2.0. The conversion to decimal prevents 0.1 from becoming 0.10000000149.
        float number => number == MathF.Truncate(number) ? new JValue((long)number) : new JValue((decimal)number),
        Enum member => new JValue(Convert.ToInt64(member, CultureInfo.InvariantCulture)),
        CurrencyAmount amount => ToJson(AmountCells.Of(amount), isSparse),
        RequiredBuildingData building => ToJson(RequirementCells.Of(building), isSparse),
        IDictionary dictionary => new JObject
        {
            ["pairs"] = new JArray(dictionary.Keys.Cast<object>().Select(key => ToPair(key, dictionary[key]!, isSparse))),
        },
        IEnumerable list => new JArray(list.Cast<object>().Select(item => ToToken(item, isSparse))),
        _ => ToJson(value, isSparse),
    };

    /// <summary>
    /// An array as a value gets an object around it: key 3 with 1 and 2 becomes
    /// {"key":3,"value":{"array":[1,2]}}.
    /// </summary>
    private static JObject ToPair(object key, object value, bool isSparse) => new()
    {
        ["key"] = ToToken(key, isSparse),
        ["value"] = value is Array list
            ? new JObject { ["array"] = ToToken(list, isSparse) }
            : ToToken(value, isSparse),
    };

    private static string ToLine(JObject row)
    {
        var cells = row.Properties().Select(static cell => $"\"{cell.Name}\": {cell.Value.ToString(Formatting.None)}");
        return $"{{{string.Join(", ", cells)}}}";
    }
}
