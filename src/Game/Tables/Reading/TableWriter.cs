using System.Collections;
using System.Globalization;
using System.Text;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Game.Tables;

/// <summary>Writes tables in the format that <see cref="TableJson"/> reads.</summary>
public static class TableWriter
{
    /// <summary>Writes one row per line and leaves out empty cells, for files that are edited and compared by hand.</summary>
    public static string ForPeople<T>(IReadOnlyCollection<T> rows) where T : class
    {
        var text = new StringBuilder($"{{\"{TableJson.ListName}\": [\n");
        var left = rows.Count;
        foreach (var row in rows)
            text.Append("  ").Append(OneLine(Row(row, isSparse: true))).Append(--left > 0 ? ",\n" : "\n");
        return text.Append("]}\n").ToString();
    }

    /// <summary>Writes every cell of every row without line breaks, for remote configurations.</summary>
    public static string Compact<T>(IEnumerable<T> rows) where T : class =>
        new JObject { [TableJson.ListName] = new JArray(rows.Select(static row => Row(row, isSparse: false))) }
            .ToString(Formatting.None);

    public static string Compact(object table) => Row(table, isSparse: false).ToString(Formatting.None);

    private static JObject Row(object row, bool isSparse)
    {
        var type = RowType.Of(row.GetType());
        var empty = type.NewRow();
        var json = new JObject();
        foreach (var column in type.Columns)
        {
            var value = column.Get(row);
            if (value is not null && !(isSparse && IsEmpty(value, column.Get(empty))))
                json[column.Name] = Token(value, isSparse);
        }

        return json;
    }

    private static bool IsEmpty(object value, object? empty) =>
        value is ICollection list ? list.Count == 0 : value.Equals(empty);

    private static JToken Token(object value, bool isSparse) => value switch
    {
        string text => new JValue(text),
        int number => new JValue(number),
        bool flag => new JValue(flag),
        // Writes 2 instead of 2.0. The conversion to decimal prevents 0.1 from becoming 0.10000000149.
        float number => number == MathF.Truncate(number) ? new JValue((long)number) : new JValue((decimal)number),
        Enum member => new JValue(Convert.ToInt64(member, CultureInfo.InvariantCulture)),
        CurrencyAmount amount => Row(AmountCells.Of(amount), isSparse),
        RequiredBuildingData building => Row(RequirementCells.Of(building), isSparse),
        IDictionary map => new JObject
        {
            ["pairs"] = new JArray(map.Keys.Cast<object>().Select(key => new JObject
            {
                ["key"] = Token(key, isSparse),
                ["value"] = map[key] is Array list
                    ? new JObject { ["array"] = Token(list, isSparse) }
                    : Token(map[key]!, isSparse),
            })),
        },
        IEnumerable list => new JArray(list.Cast<object>().Select(item => Token(item, isSparse))),
        _ => Row(value, isSparse),
    };

    private static string OneLine(JObject row)
    {
        var cells = row.Properties().Select(static cell => $"\"{cell.Name}\": {cell.Value.ToString(Formatting.None)}");
        return $"{{{string.Join(", ", cells)}}}";
    }
}
