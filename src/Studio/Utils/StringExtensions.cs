namespace Utils;

/// <summary>Time units that an offer shows. The first ones are for long times, the last ones for short times.</summary>
public enum ETimeFormat
{
    DHM_HMS = 0,
    DH_HM_MS = 1,
}

public static class StringExtensions
{
    public const string TIME_FORMAT_DH = @"dd\:hh";
    public const string TIME_FORMAT_HM = @"hh\:mm";
    public const string TIME_FORMAT_MS = @"mm\:ss";
    public const string TIME_FORMAT_DHM = @"dd\:hh\:mm";
    public const string TIME_FORMAT_HMS = @"hh\:mm\:ss";

    public static string ToTimeFormat(this TimeSpan time, ETimeFormat format)
    {
        var pattern = (format, time) switch
        {
            (ETimeFormat.DHM_HMS, { Days: >= 1 }) => TIME_FORMAT_DHM,
            (ETimeFormat.DHM_HMS, _) => TIME_FORMAT_HMS,
            (_, { Days: >= 1 }) => TIME_FORMAT_DH,
            (_, { Hours: >= 1 }) => TIME_FORMAT_HM,
            _ => TIME_FORMAT_MS,
        };
        return TimeUtils.Format(time, pattern);
    }
}
