using System.Globalization;

namespace Playthrough;

/// <param name="LastMission">Mission after which the run ends.</param>
/// <param name="Minutes">Maximum length of the run, in minutes of game time.</param>
/// <param name="SavesFolder">Folder for a copy of the saved game after each mission.</param>
/// <param name="From">Saved game to continue.</param>
/// <param name="DiaryFile">Log of everything that the player does.</param>
/// <param name="PicturesFolder">Folder for screenshots.</param>
/// <param name="PictureInterval">Seconds between two screenshots.</param>
/// <param name="IsNewcomer">Whether the player knows only what the game shows him.</param>
/// <param name="IsCollector">Whether the player collects all gifts and spends gems on coins.</param>
internal sealed record PlayOptions(
    int LastMission = int.MaxValue,
    double Minutes = double.MaxValue,
    string? SavesFolder = null,
    string? From = null,
    string? DiaryFile = null,
    string? PicturesFolder = null,
    double PictureInterval = 12,
    bool IsNewcomer = false,
    bool IsCollector = false)
{
    public const string Usage = """
        Usage: Playthrough [--player newcomer|collector] [--until mission:NUMBER] [--minutes NUMBER] [--save DIR] [--from SAVE]
                           [--diary FILE] [--pictures DIR] [--every SECONDS]
                         | --campaign [ISLANDS]
                         | --battle [--pictures DIR | --idle | --early | --weigh] ISLAND[xTIMES]...
                         | --fidget HOURS SEED [SAVE]
        """;

    private const string MissionPrefix = "mission:";

    /// <returns>Null if an argument isn't valid.</returns>
    public static PlayOptions? Read(IReadOnlyList<string> words)
    {
        var options = new PlayOptions();
        for (var i = 0; i < words.Count; i += 2)
        {
            if (i + 1 == words.Count)
                return null;

            var value = words[i + 1];
            switch (words[i])
            {
                case "--until" when value.StartsWith(MissionPrefix, StringComparison.Ordinal)
                    && int.TryParse(value[MissionPrefix.Length..], CultureInfo.InvariantCulture, out var last):
                    options = options with { LastMission = last };
                    break;
                case "--minutes" when double.TryParse(value, CultureInfo.InvariantCulture, out var minutes):
                    options = options with { Minutes = minutes };
                    break;
                case "--save":
                    options = options with { SavesFolder = value };
                    break;
                case "--from" when File.Exists(SaveFolder.GetFile(value)):
                    options = options with { From = value };
                    break;
                case "--diary":
                    options = options with { DiaryFile = value };
                    break;
                case "--player" when value is "newcomer" or "collector":
                    options = options with { IsNewcomer = value == "newcomer", IsCollector = value == "collector" };
                    break;
                case "--pictures":
                    options = options with { PicturesFolder = value };
                    break;
                case "--every" when double.TryParse(value, CultureInfo.InvariantCulture, out var seconds) && seconds > 0:
                    options = options with { PictureInterval = seconds };
                    break;
                default:
                    return null;
            }
        }

        return options;
    }
}
