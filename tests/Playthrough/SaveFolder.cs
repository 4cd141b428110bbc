using System.Text;
using Content.Tests.Play;
using Dao;
using Game.Saves;
using Newtonsoft.Json.Linq;

namespace Playthrough;

/// <summary>
/// Copies of the folder in which the game keeps what it saves. <c>./play --data COPY</c> goes on with one.
/// </summary>
internal static class SaveFolder
{
    /// <summary>Clocks that go on with a copy shall never be behind it.</summary>
    private static readonly DateTime Beginning = new(2026, 1, 1, 9, 0, 0, DateTimeKind.Utc);

    /// <param name="save">A folder, or the file itself.</param>
    public static string FileIn(string save) => File.Exists(save) ? save : Path.Combine(save, GameDataDao.FileName);

    /// <summary>Time goes on where the copy was made, and the copy stays as it is.</summary>
    /// <param name="from">Null for a new game.</param>
    public static GameLoop Open(string? from)
    {
        var loop = new GameLoop(from is null ? Beginning : TimeOf(from));
        if (File.Exists(from))
            File.Copy(from, FileIn(Directory.CreateDirectory(loop.Module<DataFolder>().Path).FullName));
        else if (from is not null)
            Copy(from, loop.Module<DataFolder>().Path);
        return loop;
    }

    /// <summary>Saves as if he left the game now, and copies that.</summary>
    public static void Keep(HomePlayer player, GameLoop loop, string folder)
    {
        player.Ask<IGameDataDao>().SaveImmediate(player.Ask<IGameDataController>().GetCurrentGameDataForSaveOnly());
        loop.Module<Preferences>().Flush();
        Copy(loop.Module<DataFolder>().Path, folder);
    }

    /// <summary>Since the game was begun, however often it was left.</summary>
    public static TimeSpan Played(GameLoop loop) => loop.Clock.UtcNow - Beginning;

    private static DateTime TimeOf(string folder)
    {
        var record = VersionedBytes.ConvertFromBytes(File.ReadAllBytes(FileIn(folder)))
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
