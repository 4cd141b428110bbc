using System.Globalization;

namespace Utils;

/// <summary>Texts for timers.</summary>
public static class TimeUtils
{
    public static string ToHmsString(this int seconds) => TimeSpan.FromSeconds(seconds).ToHmsString();

    /// <summary>A second that has begun is still shown: a timer ends at 00:00, not one second before.</summary>
    public static string ToHmsString(this float seconds) =>
        TimeSpan.FromSeconds((long)Math.Ceiling(seconds)).ToHmsString();

    public static string ToHmsString(this TimeSpan time) => Format(time,
        time.Days >= 1 ? @"dd\:hh\:mm\:ss" : time.Hours >= 1 ? @"hh\:mm\:ss" : @"mm\:ss");

    /// <summary>"0:59:05", and "26:00:00" beyond a day.</summary>
    public static string ToCountdown(this TimeSpan time) => $"{(int)time.TotalHours}:{Format(time, @"mm\:ss")}";

    private static string Format(TimeSpan time, string pattern) => time.ToString(pattern, CultureInfo.InvariantCulture);
}
