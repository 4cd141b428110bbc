/*
 * Reads version, level and mission out of a save's name with regular expressions, once on
 * creation, and defines the order in which saves are listed.
 */
using System.Globalization;
using System.Text.RegularExpressions;

namespace Game.UiViews.Console;

/// <summary>The version, level and mission that are part of a saved game's name. Missing parts are 0.</summary>
public sealed partial record SaveInfo(string Text)
{
    /// <summary>Sorts by version, the newest first, and then by level and mission.</summary>
    public static readonly Comparer<SaveInfo> Comparer = Comparer<SaveInfo>.Create(Compare);

    /// <summary>
    /// Both separators are accepted: "1_12_3" and "1.12.3" give 1.12.3. Comparing as Version puts
    /// 1.12 above 1.9, which text wouldn't.
    /// </summary>
    public Version Version { get; } =
        Version.TryParse(VersionRegex().Match(Text).Value.Replace('_', '.'), out var version) ? version : new Version(0, 0, 0);

    public int Level { get; } = ParseNumber(LevelRegex().Match(Text));

    public int Mission { get; } = ParseNumber(MissionRegex().Match(Text));

    private static int Compare(SaveInfo first, SaveInfo second)
    {
        // The operands are swapped to put the newest version first, unlike the level and mission
        // below.
        var versionOrder = second.Version.CompareTo(first.Version);
        if (versionOrder != 0)
            return versionOrder;

        var levelOrder = first.Level.CompareTo(second.Level);
        return levelOrder != 0 ? levelOrder : first.Mission.CompareTo(second.Mission);
    }

    [GeneratedRegex(@"\d+[_.]\d+[_.]\d+")]
    private static partial Regex VersionRegex();

    /// <summary>
    /// Searching from the right finds the last occurrence: "lv2 lvl 15" gives 15.
    /// </summary>
    [GeneratedRegex(@"lvl?\s?(\d+)", RegexOptions.IgnoreCase | RegexOptions.RightToLeft)]
    private static partial Regex LevelRegex();

    [GeneratedRegex(@"mission\s?(\d+)", RegexOptions.IgnoreCase | RegexOptions.RightToLeft)]
    private static partial Regex MissionRegex();

    /// <summary>
    /// A failed match has an empty group, which gives 0, as does a number too large for an int.
    /// </summary>
    private static int ParseNumber(Match match) =>
        int.TryParse(match.Groups[1].Value, CultureInfo.InvariantCulture, out var number) ? number : 0;
}
