using System.Globalization;
using Utils;

namespace Game.World;

public static class TimeProviderExtensions
{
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

    /// <summary>"04:05", and "1:05:09" from an hour on.</summary>
    public static string GetTimerValue(float leftTimeSeconds)
    {
        var left = TimeSpan.FromSeconds(leftTimeSeconds);
        return left.TotalHours < 1
            ? left.ToString(@"mm\:ss", CultureInfo.InvariantCulture)
            : left.ToCountdown();
    }
}
