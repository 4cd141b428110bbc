namespace Game.Controllers.Daily;

/// <summary>When a new day begins, for everybody at the same moment.</summary>
internal static class DayChange
{
    private const int MinutesInDay = 24 * 60;

    /// <summary>The next midnight after a moment. It keeps the moment's seconds.</summary>
    public static DateTime After(DateTime moment) => moment.AddMinutes(MinutesInDay - (60 * moment.Hour) - moment.Minute);

    /// <summary>
    /// The moment that counts. What was written on a later day than today was written by another clock than today's, and
    /// nobody knows which of them is wrong: until the clock reaches that day again, a moment of today's clock stands in.
    /// </summary>
    public static DateTime Counting(DateTime written, DateTime standIn, DateTime now) =>
        standIn != default && IsLaterDay(written, now) ? standIn : written;

    /// <summary>What stands in for a moment from now on; default if nothing has to.</summary>
    /// <param name="fresh">The moment as today's clock would write it.</param>
    public static DateTime StandIn(DateTime written, DateTime standIn, DateTime now, DateTime fresh)
    {
        if (!IsLaterDay(written, now))
            return default;
        return standIn == default || IsLaterDay(standIn, now) ? fresh : standIn;
    }

    private static bool IsLaterDay(DateTime written, DateTime now) => written > After(now).AddMinutes(1);
}
