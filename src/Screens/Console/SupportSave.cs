using System.Globalization;

namespace Game.UiViews.Console;

/// <summary>A game that a player has sent. Its id tells the version, his device, the day and the time.</summary>
public sealed record SupportSave(string Id, string Version, DateTime Time)
{
    public string Caption => string.Create(CultureInfo.InvariantCulture, $"{Time:MM/dd/yyyy : HH:mm:ss} v:{Version}");

    /// <returns>Null for whatever else lies there.</returns>
    public static SupportSave? Read(string id) => id.Split(' ') is [var version, _, var day, var time]
        && DateTime.TryParseExact($"{day} {time}", "MM_dd_yyyy HH:mm:ss", CultureInfo.InvariantCulture,
            DateTimeStyles.None, out var sent)
            ? new SupportSave(id, version, sent)
            : null;
}
