/*
 * Turns JSON text into typed rows or a single object, guided by the columns that RowType finds in
 * the target type. Parse loads the text, then ReadValue picks a reader by type; the readers for
 * rows, lists and dictionaries call it again for nested values. Throughout, null means "no usable
 * value", so the caller keeps the default or leaves the item out. Each call of the two public
 * methods creates its own reader, because the row number and the column names seen so far belong
 * to one table.
 */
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

    /// <summary>Maximum number of characters of an invalid value in an error message.</summary>
    private const int MaxQuotedLength = 40;

    private readonly string _table;
    private readonly TableErrors _errors;
    /// <summary>
    /// Names of the top-level members in any row, even those whose cell is null or invalid.
    /// ReadRows needs them to find missing columns.
    /// </summary>
    private readonly HashSet<string> _foundColumns = [];
    /// <summary>
    /// Full names that were already reported, so that an unknown column gives one error and not one
    /// for each row.
    /// </summary>
    private readonly HashSet<string> _unknownColumns = [];
    /// <summary>
    /// Number of the row being read, from 1. It stays 0 for a single object, so its errors concern
    /// the whole table.
    /// </summary>
    private int _rowNumber;

    private TableJson(string table, TableErrors errors)
    {
        _table = table;
        _errors = errors;
    }

    /// <summary>Reads a list of rows from text of the form {"list": [{...}, ...]}. Returns null for any other text.</summary>
    public static List<T>? DeserializeList<T>(string text, string table, TableErrors errors) where T : class =>
        new TableJson(table, errors).ReadRows<T>(text);

    /// <summary>Reads a table that is a single object. Returns null if the text isn't one.</summary>
    public static T? DeserializeObject<T>(string text, string table, TableErrors errors) where T : class
    {
        var reader = new TableJson(table, errors);
        var json = reader.Parse(text);
        return json is null ? null : reader.ReadValue(json, typeof(T), "") as T;
    }

    private List<T>? ReadRows<T>(string text) where T : class
    {
        if (Parse(text) is not { } json)
            return null;

        // A missing member gives null here, which is refused like a member of another type.
        if (json[ListName] is not JArray list)
        {
            _errors.Add(_table, 0, "", $"has no \"{ListName}\" of rows");
            return null;
        }

        var rows = new List<T>(list.Count);
        foreach (var token in list)
        {
            _rowNumber++;

            // Unreadable rows are replaced by empty ones, so that the numbers of the following rows stay correct.
            var row = ReadValue(token, typeof(T), "") as T;
            rows.Add(row ?? (T)RowType.Of(typeof(T)).NewRow());
        }

        if (rows.Count == 0)
        {
            _errors.Add(_table, 0, "", "has no rows and is ignored", isHarmless: true);
            return null;
        }

        // One row with the column is enough. If it is missing everywhere, this is reported, but
        // the rows are still returned.
        foreach (var column in RowType.Of(typeof(T)).Columns)
        {
            if (column.IsRequired && !_foundColumns.Contains(column.Name))
                _errors.Add(_table, 0, column.Name, "this column is missing");
        }

        // Comes last, since removing rows ends the match between positions and row numbers: until
        // here, the row at index i has number i + 1.
        UniqueRows.DropRepeated(rows, _table, _errors);
        return rows;
    }

    private JObject? Parse(string text)
    {
        try
        {
            // Without this setting, Json.NET would turn strings that look like dates into date
            // values, and their original text would be lost.
            using var reader = new JsonTextReader(new StringReader(text)) { DateParseHandling = DateParseHandling.None };
            return JObject.Load(reader);
        }
        catch (JsonException exception)
        {
            _errors.Add(_table, 0, "", $"can't be read: {exception.Message}");
            return null;
        }
    }

    /// <summary>
    /// The order of the checks matters: types that can be parsed from a single text come first, and
    /// the two types with their own cell records must be caught before the general case of a row.
    /// </summary>
    private object? ReadValue(JToken token, Type type, string column)
    {
        if (Utilities.CanParse(type))
            return ReadCell(token, type, column);
        // An amount with an empty id becomes null, so the property keeps its default. The limits
        // of AmountCells apply, so an amount of -5 is read as 0.
        if (type == typeof(CurrencyAmount))
            return (ReadRow(token, typeof(AmountCells), column) as AmountCells)?.ToAmount();
        if (type == typeof(RequiredBuildingData))
            return (ReadRow(token, typeof(RequirementCells), column) as RequirementCells)?.ToRequirement();
        if (type.IsArray)
            return ReadList(token, type.GetElementType()!, column);
        if (!type.IsGenericType)
            return ReadRow(token, type, column);

        // Two type arguments mean a dictionary; any other generic type is read as a list of its
        // first argument.
        return type.GetGenericArguments() is [var keyType, var valueType]
            ? ReadDictionary(token, keyType, valueType, column)
            : ReadList(token, type.GetGenericArguments()[0], column);
    }

    /// <summary>
    /// Creates a row with default values and overwrites only the cells that could be read. The
    /// column is the path to a nested row, or empty for a row of the table itself.
    /// </summary>
    private object? ReadRow(JToken token, Type type, string column)
    {
        if (token is not JObject json)
            return Refuse(column, token, "a row");

        var rowType = RowType.Of(type);
        var row = rowType.NewRow();
        foreach (var (name, cell) in json)
        {
            var fullName = Join(column, name);
            if (column.Length == 0)
                _foundColumns.Add(name);

            if (!rowType.ByName.TryGetValue(name, out var rowColumn))
            {
                if (_unknownColumns.Add(fullName))
                    _errors.Add(_table, _rowNumber, fullName, "is unknown and ignored", isHarmless: true);
            }
            else if (cell is { Type: not JTokenType.Null } && ReadValue(cell, rowColumn.Type, fullName) is { } value)
            {
                // Set also reaches columns inside groups, since each RowColumn finds the object
                // that owns its property.
                rowColumn.Set(row, LimitValue(value, rowColumn.Limits, fullName));
            }
        }

        return row;
    }

    private Array? ReadList(JToken token, Type elementType, string column)
    {
        // Lists that are values of a dictionary are written as an object with a single member.
        var items = token as JArray ?? (token as JObject)?["array"] as JArray;
        if (items is null)
            return (Array?)Refuse(column, token, "a list");

        // Unreadable items are left out and the rest move up: [1, "x", 3] becomes 1 and 3 in a
        // list of numbers.
        var values = items.Select(item => ReadValue(item, elementType, column)).Where(static value => value is not null)
            .ToArray();
        // The array needs the exact element type, as an object[] can't be assigned to a property
        // such as IReadOnlyList<int>. A property of type List<T> can't take this result.
        var list = Array.CreateInstance(elementType, values.Length);
        Array.Copy(values, list, values.Length);
        return list;
    }

    /// <summary>Reads a dictionary, which is written as a list of pairs, since its order matters.</summary>
    private object? ReadDictionary(JToken token, Type keyType, Type valueType, string column)
    {
        if ((token as JObject)?["pairs"] is not JArray pairs)
            return Refuse(column, token, "a list of pairs");

        // The types are known only at run time, so the dictionary is built by reflection and
        // filled through the untyped IDictionary.
        var dictionaryType = typeof(OrderedDictionary<,>).MakeGenericType(keyType, valueType);
        var dictionary = (IDictionary)Activator.CreateInstance(dictionaryType)!;
        foreach (var pair in pairs)
        {
            if ((pair as JObject)?["key"] is not { } keyToken || pair["value"] is not { } valueToken
                || ReadCell(keyToken, keyType, column) is not { } key)
            {
                Refuse(column, pair, "a pair of key and value");
            }
            else if (dictionary.Contains(key))
            {
                _errors.Add(_table, _rowNumber, column, $"has '{key}' twice; only the first one is used");
            }
            else if (ReadValue(valueToken, valueType, Join(column, $"{key}")) is { } value)
            {
                // A key is added only with a readable value, so a later pair with the same key can
                // still be used if this one fails.
                dictionary.Add(key, value);
            }
        }

        return dictionary;
    }

    private object? ReadCell(JToken token, Type type, string column)
    {
        if (token is not JValue cell)
            return Refuse(column, token, "a single value");

        // The invariant culture keeps 1.5 as "1.5" whatever the language of the device.
        var text = cell.ToString(CultureInfo.InvariantCulture);
        if (type == typeof(string))
            return text;
        // An empty cell is no error; its column keeps the default. Only strings take over the
        // empty text.
        if (text.Length == 0)
            return null;
        if (type == typeof(bool))
            return text == "1" || Utilities.ParseBool(text);
        if (type.IsEnum)
            return ParseMember(text, type) ?? Refuse(column, token, $"one of {string.Join(", ", Enum.GetNames(type))}");

        return ReadNumber(cell, text, type, column);
    }

    /// <summary>
    /// Float columns take any number that parses. For the others, 2.5 is refused, while 3000000000
    /// becomes int.MaxValue, which LimitValue then lowers to 1000000000 if the column has the
    /// default limits.
    /// </summary>
    private object? ReadNumber(JValue cell, string text, Type type, string column)
    {
        if (!Utilities.TryParseFloat(text, out var number))
            return Refuse(column, cell, "a number");
        if (type == typeof(float))
            return number;

        if (Utilities.TryParseInt(text, out var integer))
            return integer;
        if (MathF.Abs(number) < int.MaxValue)
            return Refuse(column, cell, "a whole number");

        // Numbers beyond the integer range are reported later, when the limits of the column are checked.
        return number > 0 ? int.MaxValue : int.MinValue;
    }

    private static object? ParseMember(string text, Type type)
    {
        if (!Utilities.TryParseInt(text, out var number))
            return Utilities.Parse(text, type);

        // ToObject accepts numbers without a member, so they are checked here. Enums with flags
        // are exempt, because a combination such as 3 for 1 and 2 needs no member of its own.
        var member = Enum.ToObject(type, number);
        return Enum.IsDefined(type, member) || type.IsDefined(typeof(FlagsAttribute)) ? member : null;
    }

    /// <summary>
    /// Moves a number outside the limits to the nearest one and reports it; both limits are
    /// themselves valid. With the default limits, -3 becomes 0. Values other than int and float
    /// pass unchanged.
    /// </summary>
    private object LimitValue(object value, LimitsAttribute limits, string column)
    {
        if (value is not (int or float))
            return value;

        var number = Convert.ToDouble(value, CultureInfo.InvariantCulture);
        if (number >= limits.Min && number <= limits.Max)
            return value;

        var nearest = Math.Clamp(number, limits.Min, limits.Max);
        var size = number < nearest ? "small" : "large";
        var text = string.Create(CultureInfo.InvariantCulture, $"{number} is too {size}; {nearest} is used");
        _errors.Add(_table, _rowNumber, column, text, isHarmless: true);
        // The cast to object keeps the int boxed as an int. Without it, both branches would become
        // float, and an int property can't be set to that.
        return value is int ? (object)(int)nearest : (float)nearest;
    }

    /// <summary>Reports an invalid value, and returns null.</summary>
    private object? Refuse(string column, JToken token, string expected)
    {
        // Written without line breaks, and cut after 40 characters, since the token can be a whole
        // nested object.
        var text = token.ToString(Formatting.None);
        if (text.Length > MaxQuotedLength)
            text = text[..MaxQuotedLength] + "...";

        _errors.Add(_table, _rowNumber, column, $"{text} is not {expected}");
        return null;
    }

    /// <summary>
    /// Builds the path shown in errors, such as "price.amount" for a cell within a cell.
    /// </summary>
    private static string Join(string column, string name) => column.Length == 0 ? name : $"{column}.{name}";
}
