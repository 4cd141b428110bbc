using System.Text;
using Dao;
using Game.Saves;
using Newtonsoft.Json.Linq;

namespace Content.Tests.Play;

/// <summary>
/// Whoever changes the saved game has to ask for a save. If nobody has, the change isn't in the file when the game is left,
/// and a later one may not come.
/// </summary>
internal static class SaveCheck
{
    /// <summary>Clocks, and what is stamped on it with each save: nobody asks for one because of them.</summary>
    private static readonly string[] Stamps =
        [nameof(GameDataVo.UtcTime), nameof(GameDataVo.LastLevelIndex), nameof(GameDataVo.PlayedSeconds)];

    /// <summary>Logs as an error what differs after the game has ended.</summary>
    public static void Compare(GameDataVo? record, DataFolder folder)
    {
        var file = folder.Combine(GameDataDao.FileName);
        if (record is null || !File.Exists(file) || VersionedBytes.ConvertFromBytes(File.ReadAllBytes(file)) is not { } saved)
            return;
        var written = JObject.Parse(Encoding.UTF8.GetString(saved.Data));
        var differences = Differences(JObject.Parse(record.ToJson()), written).ToList();
        if (differences.Count > 0)
            Log.Error($"Nobody has asked for a save after a change: {string.Join("; ", differences)}");
    }

    private static IEnumerable<string> Differences(JObject record, JObject file) =>
        from property in record.Properties()
        let now = property.Value
        let saved = file[property.Name]
        where !Stamps.Contains(property.Name) && !JToken.DeepEquals(now, saved)
        from difference in now is JObject part && saved is JObject old ? Differences(part, old) : [$"{now}, in the file {saved}"]
        select $"{property.Name} {difference}";
}
