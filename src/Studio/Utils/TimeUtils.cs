using System.Globalization;

namespace Utils;

public static class TimeUtils
{
    public static string ToHmsString(this int seconds) => TimeSpan.FromSeconds(seconds).ToHmsString();

    public static string ToHmsString(this long seconds) => TimeSpan.FromSeconds(seconds).ToHmsString();

    /// <summary>
    /// Formats a time that is rounded up to whole seconds, so that a countdown shows 00:00 when it ends and not a second
    /// before.
    /// </summary>
    public static string ToHmsString(this float seconds) => ((double)seconds).ToHmsString();

    /// <inheritdoc cref="ToHmsString(float)"/>
    public static string ToHmsString(this double seconds) =>
        TimeSpan.FromSeconds((long)Math.Ceiling(seconds)).ToHmsString();

    public static string ToHmsString(this TimeSpan time)
    {
        var pattern = time switch
        {
            { Days: >= 1 } => @"dd\:hh\:mm\:ss",
            { Hours: >= 1 } => StringExtensions.TIME_FORMAT_HMS,
            _ => StringExtensions.TIME_FORMAT_MS,
        };
        return Format(time, pattern);
    }

    /// <summary>Formats a time like "0:59:05" or, for more than a day, "26:00:00".</summary>
    public static string ToCountdown(this TimeSpan time) =>
        $"{(int)time.TotalHours}:{Format(time, StringExtensions.TIME_FORMAT_MS)}";

    public static string SecondsToFormattedString(this long seconds) =>
        TimeSpan.FromSeconds(seconds).TimeSpanToFormattedString();

    public static string TimeSpanToFormattedString(this TimeSpan time)
    {
        var pattern = time switch
        {
            { Days: >= 1 } => @"d\d\ h\h\ m\m\ s\s",
            { Hours: >= 1 } => @"h\h\ m\m\ s\s",
            { Minutes: >= 1 } => @"m\m\ s\s",
            _ => @"s\s",
        };
        return Format(time, pattern);
    }

    internal static string Format(TimeSpan time, string pattern) => time.ToString(pattern, CultureInfo.InvariantCulture);
}
