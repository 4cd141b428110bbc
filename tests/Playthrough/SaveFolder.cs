using System.Text;
using Content.Tests.Play;
using Dao;
using Game.Saves;
using Newtonsoft.Json.Linq;

namespace Playthrough;

/// <summary>Copies of the folder with the game's saved data. <c>./play --data COPY</c> continues one.</summary>
internal static class SaveFolder
{
    /// <summary>
    /// Start time of new games. It is in the past, so that the clock of a machine that continues a copy is never behind it.
    /// </summary>
    private static readonly DateTime StartTime = new(2026, 1, 1, 9, 0, 0, DateTimeKind.Utc);

    /// <param name="save">A folder, or the saved game itself.</param>
    public static string GetFile(string save) => File.Exists(save) ? save : Path.Combine(save, GameDataDao.FileName);

    /// <summary>Starts a loop with a copy of a saved game, at the time at which it was saved.</summary>
    /// <param name="from">The saved game, or null for a new one.</param>
    public static GameLoop Open(string? from)
    {
        var loop = new GameLoop(from is null ? StartTime : ReadTime(from));
        var folder = loop.Module<DataFolder>().Path;
        if (File.Exists(from))
        {
            Directory.CreateDirectory(folder);
            File.Copy(from, GetFile(folder));
        }
        else if (from is not null)
        {
            Copy(from, folder);
        }

        return loop;
    }

    /// <summary>Saves the game and copies its data folder.</summary>
    public static void SaveCopy(HomePlayer player, GameLoop loop, string folder)
    {
        player.GetService<IGameDataDao>().SaveImmediate(player.GetService<IGameDataController>().GetCurrentGameDataForSaveOnly());
        loop.Module<Preferences>().Flush();
        Copy(loop.Module<DataFolder>().Path, folder);
    }

    /// <summary>Returns the time played since the game was first started, in all sessions together.</summary>
    public static TimeSpan GetPlayedTime(GameLoop loop) => loop.Clock.UtcNow - StartTime;

    private static DateTime ReadTime(string folder)
    {
        var record = VersionedBytes.ConvertFromBytes(File.ReadAllBytes(GetFile(folder)))
            ?? throw new InvalidDataException($"{folder} holds no saved game");
        return JObject.Parse(Encoding.UTF8.GetString(record.Data)).Value<DateTime>(nameof(GameDataVo.UtcTime));
    }

    private static void Copy(string from, string to)
    {
        Directory.CreateDirectory(to);
        foreach (var file in Directory.GetFiles(from))
            File.Copy(file, Path.Combine(to, Path.GetFileName(file)), overwrite: true);
    }
}
