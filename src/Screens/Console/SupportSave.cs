using System.Globalization;

namespace Game.UiViews.Console;

/// <summary>A saved game that a player has sent. Its id consists of the version, the device id, the date and the time.</summary>
public sealed record SupportSave(string Id, string Version, DateTime Time)
{
    public string Caption => string.Create(CultureInfo.InvariantCulture, $"{Time:MM/dd/yyyy : HH:mm:ss} v:{Version}");

    /// <returns>Null if the id has another format.</returns>
    public static SupportSave? Read(string id)
    {
        if (id.Split(' ') is not [var version, _, var day, var time])
            return null;

        var hasTime = DateTime.TryParseExact($"{day} {time}", "MM_dd_yyyy HH:mm:ss", CultureInfo.InvariantCulture,
            DateTimeStyles.None, out var sendingTime);
        return hasTime ? new SupportSave(id, version, sendingTime) : null;
    }
}
