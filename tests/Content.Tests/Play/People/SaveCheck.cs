using System.Text;
using Dao;
using Game.Saves;
using Newtonsoft.Json.Linq;

namespace Content.Tests.Play;

/// <summary>
/// Code that changes the saved game has to request a save. Without a request, the change is missing in the file when the
/// game is closed, unless another save follows.
/// </summary>
internal static class SaveCheck
{
    /// <summary>Clocks and other values that are updated with each save, and need no save themselves.</summary>
    private static readonly string[] IgnoredProperties = [nameof(GameDataVo.UtcTime), nameof(GameDataVo.PlayedSeconds)];

    /// <summary>Compares the saved game with its file after the game has ended, and logs the differences as an error.</summary>
    public static void Compare(GameDataVo? savedGame, DataFolder folder)
    {
        var file = folder.Combine(GameDataDao.FileName);
        if (savedGame is null || !File.Exists(file)
            || VersionedBytes.ConvertFromBytes(File.ReadAllBytes(file)) is not { } content)
        {
            return;
        }

        var written = JObject.Parse(Encoding.UTF8.GetString(content.Data));
        var differences = Differences(JObject.Parse(savedGame.ToJson()), written).ToList();
        if (differences.Count > 0)
            Log.Error($"These changes were made without requesting a save: {string.Join("; ", differences)}");
    }

    private static IEnumerable<string> Differences(JObject current, JObject written) =>
        from property in current.Properties()
        let currentValue = property.Value
        let writtenValue = written[property.Name]
        where !IgnoredProperties.Contains(property.Name) && !JToken.DeepEquals(currentValue, writtenValue)
        from difference in currentValue is JObject currentPart && writtenValue is JObject writtenPart
            ? Differences(currentPart, writtenPart)
            : [$"{currentValue}, in the file {writtenValue}"]
        select $"{property.Name} {difference}";
}
