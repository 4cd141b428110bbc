using System.Globalization;
using Utils;

namespace Game.World;

public static class TimeProviderExtensions
{
    private const int MinutesPerDay = 24 * 60;

    /// <summary>
    /// When something saved began. The clock may have been ahead then: nothing has begun later than now.
    /// </summary>
    public static DateTime GetStart(this ITimeProvider timeProvider, DateTime saved) =>
        saved > timeProvider.UtcNow ? timeProvider.UtcNow : saved;

    /// <inheritdoc cref="GetStart"/>
    public static bool TryGetStart(this ITimeProvider timeProvider, Dictionary<string, DateTime> starts, string guid,
        out DateTime start)
    {
        if (!starts.TryGetValue(guid, out start))
            return false;
        starts[guid] = start = timeProvider.GetStart(start);
        return true;
    }

    /// <summary>Whole seconds since the year 1, the unit of saved times.</summary>
    public static long GetUtcNowSeconds(this ITimeProvider timeProvider) =>
        timeProvider.UtcNow.Ticks / TimeSpan.TicksPerSecond;

    /// <summary>Minutes until the day of this date ends.</summary>
    public static int GetResetTimeMinute(this ITimeProvider _, DateTime dateTime) =>
        MinutesPerDay - dateTime.Minute - (60 * dateTime.Hour);

    /// <summary>"04:05", and "1:05:09" from an hour on.</summary>
    public static string GetTimerValue(float leftTimeSeconds)
    {
        var left = TimeSpan.FromSeconds(leftTimeSeconds);
        return left.TotalHours < 1
            ? left.ToString(@"mm\:ss", CultureInfo.InvariantCulture)
            : left.ToCountdown();
    }

    /// <summary>"45" up to a minute, then "01:01".</summary>
    public static string GetTimerValueClampSeconds(float leftTimeSeconds) => leftTimeSeconds <= 60
        ? ((int)leftTimeSeconds).ToString(CultureInfo.InvariantCulture)
        : GetTimerValue(leftTimeSeconds);
}
