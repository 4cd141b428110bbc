using System.Globalization;

namespace Game.Ui;

/// <summary>Formats amounts for the player.</summary>
public static class ExtensionsUi
{
    private static readonly string[] Units =
        ["", "K", "M", "B", "T", "QUADR", "QUINT", "SEXT", "SEPT", "OCT", "NON"];

    /// <summary>
    /// Format of numbers that the player reads, in his language. Files and services always use the invariant culture.
    /// </summary>
    public static NumberFormatInfo NumberFormat { get; set; } = NumberFormatInfo.InvariantInfo;

    public static string ToFormatNumber(this int value) => ((long)value).ToFormatNumber();

    /// <summary>
    /// Formats like "999", "1.5K", "12.3K" or "2.1B". Always rounds down, so that the player never sees more than he has.
    /// </summary>
    public static string ToFormatNumber(this long value)
    {
        if (value < 1000)
            return value.ToString(NumberFormat);

        var valueInUnits = (double)value;
        var unitIndex = 0;
        while (valueInUnits >= 1000)
        {
            valueInUnits /= 1000;
            unitIndex++;
        }

        var roundedDown = Math.Truncate(valueInUnits * 10) * 0.1;

        // 15 digits hide the rounding error of the multiplication, which would turn 1.7 into 1.7000000000000002.
        return roundedDown.ToString("G15", NumberFormat) + Units[unitIndex];
    }

    /// <summary>Formats an amount that the player still needs. Rounds up, so that this amount is always enough.</summary>
    public static string ToFormatMissing(this long value)
    {
        var unit = 1L;
        for (var valueInUnits = value; valueInUnits >= 1000; valueInUnits /= 1000)
            unit *= 1000;

        // One decimal is shown.
        var step = Math.Max(1, unit / 10);
        var roundedUp = (value + step - 1) / step * step;
        return roundedUp.ToFormatNumber();
    }

    /// <summary>
    /// Formats a value that is shown beside another one. The value is written in full if both would look the same otherwise.
    /// </summary>
    public static string ToFormatNumber(this long value, long other)
    {
        var text = value.ToFormatNumber();
        return value != other && text == other.ToFormatNumber() ? value.ToString(NumberFormat) : text;
    }
}
