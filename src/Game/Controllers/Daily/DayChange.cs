namespace Game.Controllers.Daily;

/// <summary>When a new day begins, for everybody at the same moment.</summary>
internal static class DayChange
{
    private const int MinutesInDay = 24 * 60;

    /// <summary>The next midnight after a moment. It keeps the moment's seconds.</summary>
    public static DateTime After(DateTime moment) => moment.AddMinutes(MinutesInDay - (60 * moment.Hour) - moment.Minute);

    /// <summary>More than a day ahead: it was written while the clock was wrong, and would be waited for in vain.</summary>
    public static bool IsFromWrongClock(DateTime written, DateTime now) => written > After(now).AddMinutes(1);
}
