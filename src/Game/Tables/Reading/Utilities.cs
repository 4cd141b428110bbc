using System.Globalization;
using System.Text;

namespace Game.Tables;

/// <summary>Reads the cells of spreadsheets.</summary>
public static class Utilities
{
    private static readonly string[] TrueOptions = ["true", "yes"];

    /// <summary>The value of a setting or cell. Null for what no text can say, such as a colour.</summary>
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
        return type.IsEnum && Enum.GetNames(type).FirstOrDefault(
            name => name.Equals(text, StringComparison.OrdinalIgnoreCase)) is { } member
            ? Enum.Parse(type, member)
            : null;
    }

    public static bool CanParse(Type type) =>
        type == typeof(string) || type == typeof(int) || type == typeof(float) || type == typeof(bool) || type.IsEnum;

    public static int ParseInt(string text)
    {
        if (!TryParseInt(text, out var value) && text.Length > 0)
            Log.Warning($"Error at parsing '{text}' to Integer");
        return value;
    }

    /// <summary>Spreadsheets write the decimal comma or the point, as their language wants.</summary>
    public static float ParseFloat(string text) => TryParseFloat(text, out var value) ? value : 0;

    public static bool ParseBool(string text) => TrueOptions.Contains(text.ToLowerInvariant());

    public static bool TryParseInt(string text, out int value) =>
        int.TryParse(text, NumberStyles.Integer, CultureInfo.InvariantCulture, out value);

    public static bool TryParseFloat(string text, out float value) =>
        float.TryParse(text.Replace(',', '.'), NumberStyles.Float, CultureInfo.InvariantCulture, out value)
        && float.IsFinite(value);

    /// <summary>
    /// The cells of a line. Quotes hold a cell with commas together and are dropped; a doubled quote is no quote but
    /// two that leave nothing.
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
