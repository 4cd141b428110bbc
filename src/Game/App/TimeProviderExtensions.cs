using System.Globalization;
using Utils;

namespace Game.App;

public static class TimeProviderExtensions
{
    private const int MinutesPerDay = 24 * 60;

    /// <summary>
    /// Returns a saved start time, but never a later one than now. The system clock may have been wrong when it was saved.
    /// </summary>
    public static DateTime GetStart(this ITimeProvider timeProvider, DateTime savedStart) =>
        savedStart > timeProvider.UtcNow ? timeProvider.UtcNow : savedStart;

    /// <summary>
    /// Finds the saved start time of an object. A start time later than now is corrected, also in the saved game.
    /// </summary>
    public static bool TryGetStart(this ITimeProvider timeProvider, Dictionary<string, DateTime> starts, string guid,
        out DateTime start)
    {
        if (!starts.TryGetValue(guid, out start))
            return false;

        start = timeProvider.GetStart(start);
        starts[guid] = start;
        return true;
    }

    /// <summary>Returns the whole seconds since the year 1, which is the unit of saved times.</summary>
    public static long GetUtcNowSeconds(this ITimeProvider timeProvider) =>
        timeProvider.UtcNow.Ticks / TimeSpan.TicksPerSecond;

    /// <summary>Returns the minutes until the end of the day.</summary>
    public static int GetResetTimeMinute(this ITimeProvider _, DateTime dateTime) =>
        MinutesPerDay - dateTime.Minute - (60 * dateTime.Hour);

    /// <summary>Returns for example "04:05", or "1:05:09" from one hour on.</summary>
    public static string GetTimerValue(float leftTimeSeconds)
    {
        var remainingTime = TimeSpan.FromSeconds(leftTimeSeconds);
        return remainingTime.TotalHours < 1
            ? remainingTime.ToString(@"mm\:ss", CultureInfo.InvariantCulture)
            : remainingTime.ToCountdown();
    }

    /// <summary>Returns for example "45" up to one minute, and "01:01" beyond.</summary>
    public static string GetTimerValueClampSeconds(float leftTimeSeconds) => leftTimeSeconds <= 60
        ? ((int)leftTimeSeconds).ToString(CultureInfo.InvariantCulture)
        : GetTimerValue(leftTimeSeconds);
}
