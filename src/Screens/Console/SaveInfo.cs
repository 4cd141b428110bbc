using System.Globalization;
using System.Text.RegularExpressions;

namespace Game.UiViews.Console;

/// <summary>The version, level and mission that are part of a saved game's name. Missing parts are 0.</summary>
public sealed partial record SaveInfo(string Text)
{
    /// <summary>Sorts by version, the newest first, and then by level and mission.</summary>
    public static readonly Comparer<SaveInfo> Comparer = Comparer<SaveInfo>.Create(static (one, other) =>
        (other.Version, one.Level, one.Mission).CompareTo((one.Version, other.Level, other.Mission)));

    public Version Version { get; } =
        Version.TryParse(VersionRegex().Match(Text).Value.Replace('_', '.'), out var version) ? version : new Version(0, 0, 0);

    public int Level { get; } = Number(LevelRegex().Match(Text));

    public int Mission { get; } = Number(MissionRegex().Match(Text));

    [GeneratedRegex(@"\d+[_.]\d+[_.]\d+")]
    private static partial Regex VersionRegex();

    [GeneratedRegex(@"lvl?\s?(\d+)", RegexOptions.IgnoreCase | RegexOptions.RightToLeft)]
    private static partial Regex LevelRegex();

    [GeneratedRegex(@"mission\s?(\d+)", RegexOptions.IgnoreCase | RegexOptions.RightToLeft)]
    private static partial Regex MissionRegex();

    private static int Number(Match match) =>
        int.TryParse(match.Groups[1].Value, CultureInfo.InvariantCulture, out var number) ? number : 0;
}
