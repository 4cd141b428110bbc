namespace Game.Daily;

/// <summary>When a new day begins, for everybody at the same moment.</summary>
internal static class DayChange
{
    private const int MinutesInDay = 24 * 60;

    /// <summary>The next midnight after a moment. It keeps the moment's seconds.</summary>
    public static DateTime After(DateTime moment) =>
        moment.AddMinutes(MinutesInDay - (60 * moment.Hour) - moment.Minute);

    /// <summary>Days that a wrong clock has brought early are over: they don't begin again.</summary>
    /// <param name="spentDays">Their numbers.</param>
    public static DateTime After(DateTime moment, IReadOnlySet<int> spentDays)
    {
        do
            moment = After(moment);
        while (spentDays.Contains(Number(moment)));
        return moment;
    }

    /// <summary>
    /// A clock that was ahead has been put right: earlier days that were used show that this one follows them, and it has
    /// given nothing yet. Without them the later days may be the right ones.
    /// </summary>
    public static bool IsPutRight(DateTime now, IReadOnlySet<int> spentDays)
    {
        var today = Number(now);
        return !spentDays.Contains(today) && spentDays.Any(day => day > today) && spentDays.Any(day => day < today);
    }

    public static int Number(DateTime moment) => DateOnly.FromDateTime(moment).DayNumber;
}
