using System.Globalization;
using System.Text;

namespace Game.Tables;

/// <summary>Parses table cells and settings.</summary>
public static class Utilities
{
    private static readonly string[] TrueOptions = ["true", "yes"];

    /// <summary>Returns the value of a setting or cell. Null for types that can't be written as text, such as colours.</summary>
    public static object? Parse(string? text, Type type)
    {
        text ??= "";
        if (type == typeof(string))
            return text;
        if (type == typeof(int))
            return ParseInt(text);
        if (type == typeof(float))
            return ParseFloat(text);
        if (type == typeof(bool))
            return ParseBool(text);
        if (!type.IsEnum)
            return null;

        var member = Array.Find(Enum.GetNames(type), name => name.Equals(text, StringComparison.OrdinalIgnoreCase));
        return member is null ? null : Enum.Parse(type, member);
    }

    public static bool CanParse(Type type) =>
        type == typeof(string) || type == typeof(int) || type == typeof(float) || type == typeof(bool) || type.IsEnum;

    public static int ParseInt(string text)
    {
        if (!TryParseInt(text, out var value) && text.Length > 0)
            Log.Warning($"Error at parsing '{text}' to Integer");
        return value;
    }

    /// <summary>
    /// Parses a number with a decimal point or a decimal comma: spreadsheets use either, depending on their language.
    /// </summary>
    public static float ParseFloat(string text) => TryParseFloat(text, out var value) ? value : 0;

    public static bool ParseBool(string text) => TrueOptions.Contains(text.ToLowerInvariant());

    public static bool TryParseInt(string text, out int value) =>
        int.TryParse(text, NumberStyles.Integer, CultureInfo.InvariantCulture, out value);

    public static bool TryParseFloat(string text, out float value) =>
        float.TryParse(text.Replace(',', '.'), NumberStyles.Float, CultureInfo.InvariantCulture, out value)
        && float.IsFinite(value);

    /// <summary>
    /// Splits a line of comma-separated values. Quotes enclose cells that contain commas, and are always removed. They can't
    /// be escaped by doubling them.
    /// </summary>
    public static string[] Split(string line)
    {
        var cells = new List<string>();
        var cell = new StringBuilder();
        var isQuoted = false;
        foreach (var character in line)
        {
            switch (character)
            {
                case '"':
                    isQuoted = !isQuoted;
                    break;
                case ',' when !isQuoted:
                    cells.Add(cell.ToString());
                    cell.Clear();
                    break;
                default:
                    cell.Append(character);
                    break;
            }
        }

        cells.Add(cell.ToString());
        return [.. cells];
    }
}
