using System.Globalization;

namespace Game.Ui;

/// <summary>Amounts as the player reads them.</summary>
public static class ExtensionsUi
{
    private static readonly string[] Units =
        ["", "K", "M", "B", "T", "QUADR", "QUINT", "SEXT", "SEPT", "OCT", "NON"];

    public static string ToFormatNumber(this int value) => ((long)value).ToFormatNumber();

    /// <summary>"999", "1.5K", "12.3K", "2.1B". Nothing is rounded up: nobody shall see what he doesn't have.</summary>
    public static string ToFormatNumber(this long value)
    {
        if (value < 1000)
            return value.ToString(CultureInfo.InvariantCulture);
        var (left, unit) = ((double)value, 0);
        for (; left >= 1000; left /= 1000)
            unit++;
        return (Math.Truncate(left * 10) * 0.1).ToString("G15", CultureInfo.InvariantCulture) + Units[unit];
    }
}
