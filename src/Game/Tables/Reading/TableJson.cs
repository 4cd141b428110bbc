using System.Collections;
using System.Globalization;
using System.Reflection;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Game.Tables;

/// <summary>
/// Reads tables from JSON. Errors are reported and skipped: an invalid cell keeps its default value, and a row with a
/// repeated id is removed. Only text that isn't a table at all is rejected.
/// </summary>
public sealed class TableJson
{
    internal const string ListName = "list";

    private readonly string _table;
    private readonly TableErrors _errors;
    private readonly HashSet<string> _seen = [];
    private readonly HashSet<string> _unknown = [];
    private int _row;

    private TableJson(string table, TableErrors errors)
    {
        _table = table;
        _errors = errors;
    }

    /// <summary>Reads a list of rows from text of the form {"list": [{...}, ...]}. Returns null for any other text.</summary>
    public static List<T>? DeserializeList<T>(string text, string table, TableErrors errors) where T : class =>
        new TableJson(table, errors).Rows<T>(text);

    /// <summary>Reads a table that is a single object. Returns null if the text isn't one.</summary>
    public static T? DeserializeObject<T>(string text, string table, TableErrors errors) where T : class
    {
        var reader = new TableJson(table, errors);
        return reader.Parse(text) is { } json ? reader.Value(json, typeof(T), "") as T : null;
    }

    private List<T>? Rows<T>(string text) where T : class
    {
        if (Parse(text) is not { } json)
            return null;

        if (json[ListName] is not JArray list)
        {
            _errors.Add(_table, 0, "", $"has no \"{ListName}\" of rows");
            return null;
        }

        var rows = new List<T>(list.Count);
        foreach (var token in list)
        {
            _row++;

            // Unreadable rows are replaced by empty ones, so that the numbers of the following rows stay correct.
            rows.Add(Value(token, typeof(T), "") as T ?? (T)RowType.Of(typeof(T)).NewRow());
        }

        if (rows.Count == 0)
        {
            _errors.Add(_table, 0, "", "has no rows and is ignored", isHarmless: true);
            return null;
        }

        foreach (var key in RowType.Of(typeof(T)).Columns)
        {
            if (key.IsRequired && !_seen.Contains(key.Name))
                _errors.Add(_table, 0, key.Name, "this column is missing");
        }

        UniqueRows.DropRepeated(rows, _table, _errors);
        return rows;
    }

    private JObject? Parse(string text)
    {
        try
        {
            using var reader = new JsonTextReader(new StringReader(text)) { DateParseHandling = DateParseHandling.None };
            return JObject.Load(reader);
        }
        catch (JsonException exception)
        {
            _errors.Add(_table, 0, "", $"can't be read: {exception.Message}");
            return null;
        }
    }

    private object? Value(JToken token, Type type, string column)
    {
        if (Utilities.CanParse(type))
            return Cell(token, type, column);
        if (type == typeof(CurrencyAmount))
            return (Row(token, typeof(AmountCells), column) as AmountCells)?.ToAmount();
        if (type == typeof(RequiredBuildingData))
            return (Row(token, typeof(RequirementCells), column) as RequirementCells)?.ToRequirement();
        if (type.IsArray)
            return List(token, type.GetElementType()!, column);

        return type.IsGenericType
            ? type.GetGenericArguments() is [var key, var value]
                ? Map(token, key, value, column)
                : List(token, type.GetGenericArguments()[0], column)
            : Row(token, type, column);
    }

    private object? Row(JToken token, Type type, string column)
    {
        if (token is not JObject json)
            return Refuse(column, token, "a row");

        var known = RowType.Of(type);
        var row = known.NewRow();
        foreach (var (name, cell) in json)
        {
            var place = Join(column, name);
            if (column.Length == 0)
                _seen.Add(name);
            if (!known.ByName.TryGetValue(name, out var found))
            {
                if (_unknown.Add(place))
                    _errors.Add(_table, _row, place, "is unknown and ignored", isHarmless: true);
            }
            else if (cell is { Type: not JTokenType.Null } && Value(cell, found.Type, place) is { } value)
            {
                found.Set(row, Limited(value, found.Limits, place));
            }
        }

        return row;
    }

    private Array? List(JToken token, Type element, string column)
    {
        if ((token as JArray ?? (token as JObject)?["array"] as JArray) is not { } items)
            return (Array?)Refuse(column, token, "a list");

        var values = items.Select(item => Value(item, element, column)).Where(static value => value is not null)
            .ToArray();
        var list = Array.CreateInstance(element, values.Length);
        Array.Copy(values, list, values.Length);
        return list;
    }

    /// <summary>Reads a dictionary. It is written as a list of pairs, since its order matters.</summary>
    private object? Map(JToken token, Type keyType, Type valueType, string column)
    {
        if ((token as JObject)?["pairs"] is not JArray pairs)
            return Refuse(column, token, "a list of pairs");

        var map = (IDictionary)Activator.CreateInstance(typeof(OrderedDictionary<,>).MakeGenericType(keyType, valueType))!;
        foreach (var pair in pairs)
        {
            if ((pair as JObject)?["key"] is not { } keyToken || pair["value"] is not { } valueToken
                || Cell(keyToken, keyType, column) is not { } key)
            {
                Refuse(column, pair, "a pair of key and value");
            }
            else if (map.Contains(key))
            {
                _errors.Add(_table, _row, column, $"has '{key}' twice; only the first one is used");
            }
            else if (Value(valueToken, valueType, Join(column, $"{key}")) is { } value)
            {
                map.Add(key, value);
            }
        }

        return map;
    }

    private object? Cell(JToken token, Type type, string column)
    {
        if (token is not JValue cell)
            return Refuse(column, token, "a single value");

        var text = cell.ToString(CultureInfo.InvariantCulture);
        if (type == typeof(string))
            return text;
        if (text.Length == 0)
            return null;
        if (type == typeof(bool))
            return text == "1" || Utilities.ParseBool(text);
        if (type.IsEnum)
            return Member(text, type) ?? Refuse(column, token, $"one of {string.Join(", ", Enum.GetNames(type))}");
        if (!Utilities.TryParseFloat(text, out var number))
            return Refuse(column, token, "a number");
        if (type == typeof(float))
            return number;
        if (Utilities.TryParseInt(text, out var whole))
            return whole;

        // Numbers beyond the integer range are reported later, when the limits of the column are checked.
        return MathF.Abs(number) < int.MaxValue
            ? Refuse(column, token, "a whole number")
            : number > 0 ? int.MaxValue : int.MinValue;
    }

    private static object? Member(string text, Type type)
    {
        if (!Utilities.TryParseInt(text, out var number))
            return Utilities.Parse(text, type);

        var member = Enum.ToObject(type, number);
        return Enum.IsDefined(type, member) || type.IsDefined(typeof(FlagsAttribute)) ? member : null;
    }

    private object Limited(object value, LimitsAttribute limits, string column)
    {
        if (value is not (int or float))
            return value;

        var number = Convert.ToDouble(value, CultureInfo.InvariantCulture);
        if (number >= limits.Min && number <= limits.Max)
            return value;

        var nearest = Math.Clamp(number, limits.Min, limits.Max);
        _errors.Add(_table, _row, column, string.Create(CultureInfo.InvariantCulture,
            $"{number} is too {(number < nearest ? "small" : "large")}; {nearest} is used"), isHarmless: true);
        return value is int ? (object)(int)nearest : (float)nearest;
    }

    private object? Refuse(string column, JToken token, string wanted)
    {
        var text = token.ToString(Formatting.None);
        _errors.Add(_table, _row, column, $"{(text.Length > 40 ? text[..40] + "..." : text)} is not {wanted}");
        return null;
    }

    private static string Join(string column, string name) => column.Length == 0 ? name : $"{column}.{name}";
}
